import { defineConfig } from 'vite';

export default defineConfig({
  // The page may lie in any folder of a server.
  base: './',
  publicDir: false,
  build: {
    outDir: 'build/web',
    // Tables and pictures are built into the same folder.
    emptyOutDir: false,
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 2000,
  },
});
