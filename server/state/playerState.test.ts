import { afterAll, expect, test } from 'vitest';
import { testPlayer } from '../testing/testPlayer';
import { playerState, states } from './playerState';

// Files share a process, and `savedPlayer.test.ts` asks for every section there is.
afterAll(() => {
  for (const name of ['pond', 'brook', 'spring', 'lake', 'well']) states.delete(name);
});

test('a section from before a new key gets it, and keeps what it has', async () => {
  const { player } = await testPlayer();
  player.sections.pond = { fish: 3, frogs: null };
  const pond = playerState('pond', () => ({ fish: 0, frogs: 1, ducks: 2 }));
  expect(pond.of(player)).toEqual({ fish: 3, frogs: 1, ducks: 2 });
  pond.of(player).ducks++;
  expect(pond.of(player).ducks).toBe(3);
});

const brook = playerState('brook', () => ({ fish: 0, names: [] }));

test.each([
  { stored: null, mended: { fish: 0, names: [] } },
  { stored: [null], mended: { fish: 0, names: [] } },
  { stored: 'pond', mended: { fish: 0, names: [] } },
  { stored: { fish: [], names: {}, ducks: 2 }, mended: { fish: 0, names: [], ducks: 2 } },
  { stored: { fish: 3, ducks: null }, mended: { fish: 3, names: [] } },
])('a damaged section keeps what makes sense: $stored', async ({ stored, mended }) => {
  const { player } = await testPlayer();
  player.sections.brook = stored;
  expect(brook.of(player)).toEqual(mended);
});

test('what nobody knew at first is kept once it is known', async () => {
  const { player } = await testPlayer();
  player.sections.spring = { since: 5 };
  const spring = playerState('spring', () => ({ since: undefined as number | undefined }));
  expect(spring.of(player).since).toBe(5);
});

test('a damaged list loses what is nothing', async () => {
  const { player } = await testPlayer();
  player.sections.lake = [null, { fish: 1 }];
  expect(playerState('lake', () => []).of(player)).toEqual([{ fish: 1 }]);
});

test('what one feature keeps is safe from another that takes the same name', () => {
  playerState('well', () => []);
  expect(() => playerState('well', () => ({}))).toThrow('"well"');
});
