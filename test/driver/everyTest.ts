// Set-up of every play-through: it closes what a test has opened, and fails it for what went wrong without a word.
import { afterAll, aroundEach, vi } from 'vitest';
import { slowness } from './Game';
import { closeBrowser } from './startGame';
import { TestRun } from './TestRun';

// Each step has a limit of its own, so that of a test is for those that go round in circles.
vi.setConfig({ testTimeout: 10 * 60_000 * slowness, hookTimeout: 2 * 60_000 * slowness });

aroundEach(async (runTest, { task }) => {
  const name = task.fullTestName.replace(/[^\w\u4e00-\u9fff]+/g, '-').slice(0, 80);
  const run = new TestRun(name, () => task.result?.state === 'fail');
  await run.play(async () => {
    await runTest();
    for (const game of run.games) await game.close();
  });
  const errors = [...run.games].flatMap((game) => game.unexpectedErrors());
  const told = new Set([...run.lastLooks, ...errors]);
  if (told.size) throw new Error([...told].join('\n'));
});

afterAll(closeBrowser);
