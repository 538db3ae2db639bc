import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge'];

/** Software drawing gives the same pictures everywhere; the rest keeps the browser from calling home. */
const flags = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--mute-audio',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];

export async function launchBrowser() {
  return chromium.launch({ executablePath: findBrowser(), args: flags });
}

let found: string | undefined;

/** The browser of the setting BROWSER_PATH, else of PATH, else a newly installed one. */
export function findBrowser(): string {
  found ??= fromSetting() ?? fromPath() ?? fromDebian() ?? fromPlaywright();
  if (found) return found;
  throw new Error(
    'No browser to test with. Install Chromium or Chrome, or name one: BROWSER_PATH=/path/to/chrome npm test',
  );
}

function fromSetting(): string | undefined {
  const path = process.env.BROWSER_PATH;
  if (path && !existsSync(path)) throw new Error(`BROWSER_PATH names ${path}, which is not there.`);
  return path || undefined;
}

function fromPath(): string | undefined {
  const suffix = process.platform === 'win32' ? '.exe' : '';
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of names) if (isProgram(join(folder, name + suffix))) return join(folder, name + suffix);
  return undefined;
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function fromDebian(): string | undefined {
  if (process.getuid?.() !== 0 || !isProgram('/usr/bin/apt-get')) return undefined;
  console.log("Installing Chromium from the system's packages ...");
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  spawnSync('apt-get', ['update', '-qq'], { stdio: 'ignore', env });
  spawnSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], { stdio: 'ignore', env });
  return fromPath();
}

function fromPlaywright(): string | undefined {
  if (!existsSync(chromium.executablePath())) {
    console.log('Downloading a Chromium for the tests ...');
    spawnSync(process.execPath, ['node_modules/playwright-core/cli.js', 'install', 'chromium'], { stdio: 'inherit' });
  }
  return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
}
