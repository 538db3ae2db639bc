import { expect, test } from 'vitest';
import { KeptNumbers } from './KeptNumbers';

/** Everything in the game asks for its number. */
function ask(written: ConstructorParameters<typeof KeptNumbers>[1], things: Record<string, number>) {
  const numbers = new KeptNumbers('things.ts', written);
  const given = Object.entries(things).map(([name, steps]) =>
    Array.from({ length: steps }, (_, step) => numbers.of(name, step)),
  );
  return { given, mistakes: numbers.mistakes };
}

test('a thing keeps its number whatever comes before it, also when another one goes', () => {
  const written = { cot: 1, chair: [2, 3], lamp: 4 };
  expect(ask(written, { lamp: 1, chair: 2 })).toEqual({ given: [[4], [2, 3]], mistakes: [] });
});

test.each([
  {
    what: 'one more step',
    written: { cot: 1, chair: [2, 3] },
    things: { cot: 1, chair: 3 },
    mistakes: [
      "players will keep \"chair\" by a number that has to stay. Write the line 'chair': [2, 3, 4], A step that isn't the last has its number in its own place there, so that the others keep theirs.",
    ],
  },
  {
    what: 'a new name',
    written: { cot: 1, chair: 2 },
    things: { cot: 1, stool: 1 },
    mistakes: [
      'players will keep "stool" by a number that has to stay. If it only has a new name, change that in its old line ("chair"), else write the line \'stool\': 3,',
    ],
  },
  {
    what: 'a number that was given before',
    written: { cot: 1, chair: 1 },
    things: { cot: 1, chair: 1 },
    mistakes: ['1 stands there twice. 2 is free.'],
  },
  {
    what: 'a changed number',
    written: { cot: 1, chair: 3 },
    things: { cot: 1, chair: 1 },
    mistakes: ['2 has gone. Players may have it: its line stays as it was, even if the thing has left the game.'],
  },
])('$what is told with what to do', ({ written, things, mistakes }) => {
  expect(ask(written, things as never).mistakes).toEqual(mistakes.map((mistake) => `things.ts: ${mistake}`));
});
