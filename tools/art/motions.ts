/**
 * Takes a picture of what a figure does: `motions.ts role3.ani [motions] [outfits] [file]`, for example
 * `motions.ts role7.ani write,sweep 70001,70003`. In place of a motion, the build of a study item shows how he learns with
 * it. Needs built pictures.
 */
import { createServer } from 'vite';
import { launchBrowser } from '../browser';
import { projectFolder } from './folders';

const WIDTH = 1680;
const HEIGHT = 2990;

const [role = 'role3.ani', motions = '', outfits = '', file = 'build/motions.png'] = process.argv.slice(2);
const server = await createServer({
  configFile: false,
  root: projectFolder,
  publicDir: 'build/web',
  cacheDir: 'build/cache/motions',
  logLevel: 'error',
  server: { port: 0, hmr: false },
  optimizeDeps: { entries: ['tools/art/motions/page.ts'] },
});
await server.listen();
const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
page.on('pageerror', (error) => console.error(error.stack ?? error.message));
const query = new URLSearchParams({ role, ...(motions ? { motions } : {}), ...(outfits ? { outfits } : {}) });
await page.goto(`${server.resolvedUrls?.local[0] ?? ''}tools/art/motions/index.html?${query}`);
await page.waitForFunction(() => document.title.startsWith('ready'), undefined, { timeout: 60_000 });
await page.waitForTimeout(300);
// The page tells the sheet's height in stage units, of which 750 lie side by side.
const height = (Number((await page.title()).split(' ')[1]) * WIDTH) / 750;
await page.screenshot({ path: file, clip: { x: 0, y: 0, width: WIDTH, height: Math.min(height, HEIGHT) } });
console.log(file);
await browser.close();
await server.close();
