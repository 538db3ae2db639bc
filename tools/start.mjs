// npm start: installs and builds what is missing, then runs the local game server and prints where to play.
import { chdir } from 'node:process';
import { fileURLToPath } from 'node:url';
import { ensurePackages, runScript } from './build/packages.mjs';

chdir(fileURLToPath(new URL('..', import.meta.url)));
ensurePackages();
process.exitCode = runScript('tools/build.ts') || runScript('server/main.ts', '--test-panel', ...process.argv.slice(2));
