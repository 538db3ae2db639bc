import { expect, test } from 'vitest';
import { KeptNumbers } from './KeptNumbers';

/** Everything in the game asks for its number. */
function ask(written: Record<string, number>, things: readonly string[]) {
  const numbers = new KeptNumbers('things.ts', written);
  return { given: things.map((name) => numbers.of(name)), mistakes: numbers.mistakes };
}

test('a thing keeps its number whatever comes before it, also when another one goes', () => {
  expect(ask({ cot: 1, chair: 2, lamp: 4, desk: 3 }, ['lamp', 'chair'])).toEqual({ given: [4, 2], mistakes: [] });
});

test.each([
  {
    what: 'one more between two others',
    written: { 'chair 1': 1, 'chair 3': 2 },
    things: ['chair 1', 'chair 2', 'chair 3'],
    mistakes: ['players will keep "chair 2" by a number that has to stay. Write the line \'chair 2\': 3,'],
  },
  {
    what: 'a new name',
    written: { cot: 1, chair: 2 },
    things: ['cot', 'stool'],
    mistakes: [
      'players will keep "stool" by a number that has to stay. If it only has a new name, change that in its old line ("chair"), else write the line \'stool\': 3,',
    ],
  },
  {
    what: 'a number that was given before',
    written: { cot: 1, chair: 1 },
    things: ['cot', 'chair'],
    mistakes: ['1 stands there twice. 2 is free.'],
  },
  {
    what: 'a changed number',
    written: { cot: 1, chair: 3 },
    things: ['cot', 'chair'],
    mistakes: ['2 has gone. Players may have it: its line stays as it was, even if the thing has left the game.'],
  },
])('$what is told with what to do', ({ written, things, mistakes }) => {
  expect(ask(written as never, things).mistakes).toEqual(mistakes.map((mistake) => `things.ts: ${mistake}`));
});
