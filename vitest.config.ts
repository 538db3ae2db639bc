import { defineConfig } from 'vitest/config';
import { screenNames } from '#tools/build/screenNames';

export default defineConfig({
  define: { SCREEN_NAMES: JSON.stringify(screenNames()) },
  test: {
    include: ['{src,server,content,art,tools}/**/*.test.ts'],
    isolate: false,
    setupFiles: ['test/support/node.ts'],
    // The first line of a failure names what is missing, instead of "Array(1)".
    chaiConfig: { truncateThreshold: 300 },
    // Most take milliseconds, but many run side by side on machines that have other things to do.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
