import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { dayOf } from '#server/world/ServerClock';
import { startGame } from '../driver/startGame';
import { SATURDAY } from '../driver/today';
import { goHome, screensOverHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const EVERYTHING_EXPLAINED = 2 ** 14 - 1;
const WEEKEND = tables.weekend_puzzle_activity.get(1)!;
/** The first that a toddler can still wear. */
const OUTFIT = tables.weekend_clothes.get(2)!;
const PICNIC = 'DailyWeekend';

/** All pieces of the weekend's photo but the last. */
function eightPieces() {
  const event_id = WEEKEND.event_friends_id;
  const held = Array.from({ length: 8 }, (_, i) => [i + 1, { event_id, event_chip: i + 1 }]);
  return { holiday: {}, weekend: { [event_id]: Object.fromEntries(held) } };
}

function onSaturday(record = {}, sections = {}) {
  const player = household(2, { record: { guide: 5, guide_func: EVERYTHING_EXPLAINED, ...record } });
  Object.assign(player.sections!, { day: dayOf(SATURDAY), ...sections });
  return { time: SATURDAY, player };
}

test('on a Saturday stars are exchanged, and the third friend who comes brings an outfit', async () => {
  const friends = [1, 2].map((vid) => ({ vid, face: '' }));
  const weekend = { saturday: dayOf(SATURDAY), guests: friends };
  const game = await startGame(onSaturday({ star: 0, money: 0, name: '小明家' }, { weekend }));
  await goHome(game);
  await game.tap('Home > viewWeekend');
  await game.screen('DailyWeekend');

  const stall = (place: number) => `${PICNIC} > listReward > item${place} > btn`;
  await game.tap(stall(1));
  await waitForToast(game, '你还没有足够的幸运星哦！~');
  await game.tap(stall(0));
  await game.until('the stars are there', async () => (await game.record()).star === 5);
  await game.waitForText(`${PICNIC} > fontNum`, '5');
  const { flower } = await game.record();
  await game.tap(stall(2));
  await game.until('a star is a flower', async () => (await game.record()).flower === flower + 1);
  await game.waitForText(`${PICNIC} > listReward > item2 > labDesc`, '最多可购买（1/10）次');

  await game.tap(`${PICNIC} > listTab > item1`);
  await game.tap(`${PICNIC} > clothes > btnGet`);
  await waitForToast(game, '链接复制好了，发给朋友吧！');
  const guest = await startGame({ neighbourOf: game, isNewcomer: true, link: await game.copiedText() });
  // He counts once he has brought up his child for a week.
  await game.server.changePlayer(guest.account, { record: { exp: 7 } });
  await guest.passTime(60_000);
  await game.waitForText(`${PICNIC} > labProcess`, '3/3');
  await game.tap(`${PICNIC} > clothes > btnGet`);
  await waitForToast(game, '获得了新的服装！');
  const wardrobe = await game.section<{ clothes_id: number; own: number }[]>('wardrobe');
  expect(wardrobe.find(({ clothes_id }) => clothes_id === OUTFIT.clothes_id)?.own).toBe(1);
  await game.waitForText(`${PICNIC} > clothes > labDesc`, '已领取');
  await game.tap(`${PICNIC} > btnClose`);
  await game.closed('DailyWeekend');
  await game.waitFor('Home > viewWeekend');
});

test('on a Saturday the child brings the last piece of a photo, which is fetched at the picnic', async () => {
  const outing = tables.out_type.find(({ stage_id }) => stage_id === 2)!;
  const out = { out_id: outing.id, out_time: SATURDAY / 1000 - 60 };
  const game = await startGame(onSaturday(out, { chips: eightPieces() }));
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
  expect((await game.record()).out_id).toBe(0);

  await game.tap('Home > viewWeekend');
  await game.screen('DailyWeekend');
  await game.tap(`${PICNIC} > listTab > item2`);
  await game.tap(`${PICNIC} > chip > btnGet`);
  await game.screen('OutStory');
  const events = await game.section<{ event_id: number }[]>('events');
  expect(events.map(({ event_id }) => event_id)).toContain(WEEKEND.event_friends_id);
  expect((await game.record()).week_chip).toBe(1);
});
