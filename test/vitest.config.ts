import { defineConfig } from 'vitest/config';

/** The play-throughs: each file plays the built game in a real browser against a server of its own. */
export default defineConfig({
  test: {
    root: '.',
    include: ['test/play/**/*.test.ts'],
    setupFiles: ['test/driver/everyTest.ts'],
    maxWorkers: 4,
    maxConcurrency: 3,
  },
});
