import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, type Plugin } from 'vite';
import { screenNames } from '#tools/build/screenNames';
import { writeVersionPart } from '#tools/build/versionMap';

/** Parts that every player's page soon asks for, by the file each begins with. */
const SOON_NEEDED = ['AppEntry', 'WebSdk', 'WebGLRenderer', 'browserAll'];

/** Names these parts in the page itself, so that they come side by side instead of one after the other. */
const fetchAhead: Plugin = {
  name: 'fetch-ahead',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle = {} }) {
      const wanted = new Set<string>();
      const add = (file: string) => {
        const part = bundle[file];
        if (wanted.has(file) || part?.type !== 'chunk') return;
        wanted.add(file);
        part.imports.forEach(add);
      };
      for (const part of Object.values(bundle)) {
        if (part.type === 'chunk' && SOON_NEEDED.includes(part.name)) add(part.fileName);
      }
      return [...wanted].map((file) => ({
        tag: 'link',
        attrs: { rel: 'modulepreload', crossorigin: true, href: `./${file}` },
        injectTo: 'head' as const,
      }));
    },
  },
};

/** The folder that only the page's build writes to, and whose old files nobody asks for any more. */
const ASSETS = 'assets';

const removeOldAssets: Plugin = {
  name: 'remove-old-assets',
  writeBundle({ dir = '' }, bundle) {
    for (const file of readdirSync(join(dir, ASSETS))) {
      if (!(`${ASSETS}/${file}` in bundle)) rmSync(join(dir, ASSETS, file));
    }
  },
};

/** The page is known by the name of its first script, which is another one with any change to any script. */
const tellVersion: Plugin = {
  name: 'tell-version',
  writeBundle(_, bundle) {
    const first = Object.values(bundle).find((part) => part.type === 'chunk' && part.isEntry);
    writeVersionPart('page', { files: { 'index.html': first!.fileName } });
  },
};

export default defineConfig({
  // The page may lie in any folder of a server.
  base: './',
  publicDir: false,
  define: { SCREEN_NAMES: JSON.stringify(screenNames()) },
  plugins: [fetchAhead, removeOldAssets, tellVersion],
  build: {
    outDir: 'build/web',
    assetsDir: ASSETS,
    // Tables and pictures are built into the same folder.
    emptyOutDir: false,
    // Chromium 90 and Safari 15 can read it; `olderBrowsers.ts` teaches them the rest.
    target: 'es2022',
    modulePreload: { polyfill: false },
    // Whoever passes the page on passes on the licences of what is built into it.
    license: { fileName: 'licenses.txt' },
    // What all screens need comes as one file; in kilobytes.
    chunkSizeWarningLimit: 800,
  },
});
