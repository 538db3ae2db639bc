import { test } from 'vitest';
import { tables } from '#content/tables';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';

const FIRST_DAY = new Date(2021, 1, 11, 10).getTime();
const PHOTO = tables.puzzle_activity.get(1)!;

/** On the first day of the holiday all pieces are there, and eight of them lie in the photo. */
function almostWhole() {
  const places = Array.from({ length: 9 }, (_, i) => i + 1);
  const pieces = Object.fromEntries(
    places.map((fragment) => [fragment, { fragment, num: fragment === 1 ? 1 : 0, compose: Number(fragment !== 1) }]),
  );
  const photos = { [PHOTO.id]: { pid: PHOTO.id, complete: 0, reward: 0, sub: 0 } };
  return { photos, pieces: { [PHOTO.id]: pieces }, offers: [], found: 0, watched: 0 };
}

async function openPhoto(game: Game): Promise<void> {
  await goHome(game);
  await game.tap('Home > viewDaily');
  await game.screen('Daily');
  await game.tap('Daily > listTab > item1');
  await game.tap('Daily > listActivity > item0');
  await game.screen('ActivityDetail');
}

test('the last piece finishes the photo of a holiday; its story is told and its gift opened', async () => {
  const record = { guide_func: 2 ** 14 - 1, flower: 0 };
  const game = await startGame({ player: { record, sections: { puzzles: almostWhole() } }, time: FIRST_DAY });
  await openPhoto(game);
  await game.tap('ActivityDetail > listCollect > item0 > imgFragment');
  await game.tap('ActivityDetail > listCollect > item0 > btnUse');
  await game.until('the photo is whole', async () => {
    await game.passTime(500, 50);
    return (await game.state()).screens.includes('OutStory');
  });
  await game.dismiss('OutStory');
  await game.closed('OutStory');
  await game.tap('ActivityDetail > btnGift');
  await game.screen('ActivityGift');
  await game.tapAt({ x: 180, y: 500 });
  await game.until('the gift is paid', async () => (await game.record()).flower === 80);
});
