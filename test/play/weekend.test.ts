import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { dayOf } from '#server/world/ServerClock';
import { startGame } from '../driver/startGame';
import { goHome, screensOverHome } from '../support/home';
import { household } from '../support/rooms';

const SATURDAY = new Date(2027, 0, 2, 10).getTime();
const EVERYTHING_EXPLAINED = 2 ** 14 - 1;
const WEEKEND = tables.weekend_puzzle_activity.get(1)!;

/** All pieces of the weekend's photo but the last. */
function eightPieces() {
  const event_id = WEEKEND.event_friends_id;
  const held = Array.from({ length: 8 }, (_, i) => [i + 1, { event_id, event_chip: i + 1 }]);
  return { holiday: {}, weekend: { [event_id]: Object.fromEntries(held) } };
}

test('on a Saturday the child brings the last piece of a photo, and soon after it is in the friends’ circle', async () => {
  const outing = tables.out_type.find(({ stage_id }) => stage_id === 2)!;
  const out = { out_id: outing.id, out_time: SATURDAY / 1000 - 60 };
  const player = household(2, { record: { guide: 5, guide_func: EVERYTHING_EXPLAINED, ...out } });
  Object.assign(player.sections!, { day: dayOf(SATURDAY), chips: eightPieces() });
  const game = await startGame({ time: SATURDAY, player });
  await game.until('the child is welcomed', async () => {
    const covering = await screensOverHome(game);
    for (const screen of covering) if (screen !== 'OutEnd') await game.dismiss(screen);
    await game.passTime(500);
    return covering.includes('OutEnd');
  });
  await game.tap('OutEnd > btnConfirm');
  await game.screen('WeekendFragmentReward');
  await game.waitForText('FragmentReward > labTips', '恭喜获得周末活动9号碎片！');
  await game.tap('FragmentReward > bgMask');
  await game.closed('WeekendFragmentReward');
  await goHome(game);
  const isPosted = async () => {
    await game.passTime(5000, 500);
    const events = await game.section<{ event_id: number }[]>('events');
    return events.some(({ event_id }) => event_id === WEEKEND.event_friends_id);
  };
  await game.until('the photo is there', isPosted);
  expect((await game.record()).out_id).toBe(0);
});
