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
  optimizeDeps: { entries: ['tools/art/catalogue/page.ts'] },
});
await server.listen();
const address = server.resolvedUrls?.local[0] ?? '';
const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
const problems = new Set<string>();
page.on('console', (message) => message.type() === 'error' && problems.add(message.text().split('\n')[0]));
page.on('pageerror', (error) => problems.add(error.stack ?? error.message));
for (const sheet of process.argv.slice(3).length ? process.argv.slice(3) : ['buttons', 'dialog', 'list']) {
  await page.goto(`${address}tools/art/catalogue/index.html?${sheet}`);
  await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 30_000 }).catch(() => {});
  await page.waitForTimeout(400);
  await page.screenshot({ path: `${folder}/${sheet}.png` });
}
for (const problem of [...problems].slice(0, 10)) console.error(problem);
await browser.close();
await server.close();
