import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,server,content,art,tools}/**/*.test.ts'],
    isolate: false,
    setupFiles: ['test/support/node.ts'],
  },
});
