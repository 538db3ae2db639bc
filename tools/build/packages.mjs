import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** The oldest minor version of each major one. For others npm leaves out parts of packages that the build needs. */
const oldestNode = { 20: 19, 22: 12 };
const stamp = 'node_modules/.installed-from';

/** Brings the packages that package-lock.json names, when they are not there yet or the list has changed. */
export function ensurePackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 23 && !(minor >= oldestNode[major]))
    stop(`This needs Node 22.12 or newer, or 20.19 or newer of Node 20; this is ${process.versions.node}.`);

  const wanted = createHash('sha1').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages (only when their list has changed) ...');
  // Whoever interrupts npm waits until it has cleaned up: it would take away what the next start installs meanwhile.
  const wait = () => {};
  process.on('SIGINT', wait);
  const npm = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  process.off('SIGINT', wait);
  if (npm.status !== 0)
    stop('The packages could not be installed. Is there a network? Then run the same command again.');
  writeFileSync(stamp, wanted);
}

/** Runs a TypeScript file of this project to its end and gives its exit code. */
export function runScript(file, ...args) {
  return spawnSync(process.execPath, ['--import', 'tsx', file, ...args], { stdio: 'inherit' }).status ?? 1;
}

function stop(message) {
  console.error(`\n${message}`);
  process.exit(1);
}
