/** Takes pictures of all ready-made controls: `catalogue.ts <folder>` */
import { mkdirSync } from 'node:fs';
import { createServer } from 'vite';
import { launchBrowser } from '../browser';
import { projectFolder } from './folders';

const folder = process.argv[2] ?? 'build/catalogue';
mkdirSync(folder, { recursive: true });
const server = await createServer({
  configFile: false,
  root: projectFolder,
  publicDir: 'build/web',
  cacheDir: 'build/cache/catalogue',
  logLevel: 'error',
  server: { port: 0, hmr: false },
});
await server.listen();
const address = server.resolvedUrls?.local[0] ?? '';
const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
page.on('console', (message) => message.type() === 'error' && console.error(message.text()));
page.on('pageerror', (error) => console.error(error.message));
for (const sheet of process.argv.slice(3).length ? process.argv.slice(3) : ['buttons', 'dialog', 'list']) {
  await page.goto(`${address}tools/art/catalogue/index.html?${sheet}`);
  await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 60_000 });
  await page.waitForTimeout(400);
  await page.screenshot({ path: `${folder}/${sheet}.png` });
}
await browser.close();
await server.close();
