import { expect, test } from 'vitest';
import { testPlayer } from '../testing/testPlayer';
import { playerState } from './playerState';

test('a section from before a new key gets it, and keeps what it has', async () => {
  const { player } = await testPlayer();
  player.sections.pond = { fish: 3, frogs: null };
  const pond = playerState('pond', () => ({ fish: 0, frogs: 1, ducks: 2 }));
  expect(pond.of(player)).toEqual({ fish: 3, frogs: 1, ducks: 2 });
  pond.of(player).ducks++;
  expect(pond.of(player).ducks).toBe(3);
});
