// npm test: installs and builds what is missing, then runs every check.
import { chdir } from 'node:process';
import { fileURLToPath } from 'node:url';
import { ensurePackages, runScript } from './build/packages.mjs';

chdir(fileURLToPath(new URL('..', import.meta.url)));
ensurePackages();
process.exitCode = runScript('tools/check.ts', ...process.argv.slice(2));
