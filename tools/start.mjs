// npm start: installs and builds what is missing, then runs the local game server and prints where to play.
import { fork } from 'node:child_process';
import { chdir } from 'node:process';
import { fileURLToPath } from 'node:url';
import { ensurePackages } from './build/packages.mjs';

chdir(fileURLToPath(new URL('..', import.meta.url)));
ensurePackages();
const options = { execArgv: ['--import', 'tsx'] };
const build = fork('tools/build.ts', options);
let server;
// Comes when all is there but pictures: these are still drawn while the game runs, next always the one it asks for.
build.once('message', () => {
  server = fork('server/main.ts', ['--test-panel', ...process.argv.slice(2)], options);
  server.on('message', (picture) => build.connected && build.send(picture));
  server.on('exit', (code) => {
    process.exitCode = code ?? 1;
    build.kill();
  });
});
// Who ends this process alone means all of the game.
process.once('SIGTERM', () => (server ?? build).kill());
build.on('exit', (code) => {
  if (server?.connected) server.disconnect();
  if (code) process.exitCode = code;
});
