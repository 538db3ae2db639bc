import { defineConfig } from 'vitest/config';

/** The play-throughs: each file plays the built game in a real browser against a server of its own. */
export default defineConfig({
  test: {
    root: '.',
    include: ['test/play/**/*.test.ts'],
    setupFiles: ['test/driver/everyTest.ts'],
    // Each step has a limit of its own, so this one is for tests that go round in circles.
    testTimeout: 10 * 60_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
    maxConcurrency: 3,
  },
});
