import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

// Players who share a core slow each other down until they come too late for what they want to see.
const cores = availableParallelism();

/** The play-throughs: each file plays the built game in a real browser against a server of its own. */
export default defineConfig({
  test: {
    root: '.',
    include: ['test/play/**/*.test.ts'],
    setupFiles: ['test/driver/everyTest.ts'],
    maxWorkers: Math.min(4, cores),
    maxConcurrency: Math.min(3, cores),
  },
});
