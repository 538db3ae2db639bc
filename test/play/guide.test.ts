import { expect, test } from 'vitest';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { GuideFollower } from '../support/GuideFollower';
import { arrivedAt } from '../support/newcomer';

let game: Game;

const obeyToTheEnd = () => new GuideFollower(game).playToTheEnd();

test('a newcomer who does only what the guide asks ends up in the free game, with all that it promised', async () => {
  game = await startGame({ isNewcomer: true });
  expect(await game.record()).toMatchObject({ guide: 0, money: 100 });
  // On a slow line his mother, who speaks first, comes during the welcome, before what can wait.
  const files = await game.until('both have come', async () => {
    const all = await game.page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
    const both = all.map((name) => /mmz|later\.zip/.exec(name)?.[0]).filter(Boolean);
    return both.length > 1 && both;
  });
  expect(files).toEqual(['mmz', 'later.zip']);

  const shown = await obeyToTheEnd();
  expect([shown[0], shown.at(-1), shown.length]).toEqual([10001, 50003, 21]);

  const room = await game.section<BuildRecord[]>('room');
  expect(room.find(({ build_id }) => build_id === 10001)).toMatchObject({ lv: 1 });
  expect(room.find(({ build_id }) => build_id === 20003)).toMatchObject({ buy: 1, used: 1 });
  const { slots } = await game.section<{ slots: WorkSlot[] }>('work');
  expect(slots[0]).toMatchObject({ work_id: 1, lv: 2 });
  expect(await game.record()).toMatchObject({ guide: 5, learn_id: 20003 });

  // Its last word leads to the first reward.
  await game.screen('MainTask');
  const { money } = await game.record();
  await game.tap('MainTask > btnGet');
  await game.waitForText('MainTask > labProcess', '2/5');
  expect((await game.record()).money).toBeGreaterThanOrEqual(money + 300);
  await game.tap('MainTask > btnClose');

  await game.tap('Home / BOTTOM_CENTER > btnDecoration');
  await game.screen('Decoration');

  // The large pictures of the welcome don't stay in memory.
  const isKept = () => game.page.evaluate(() => !!window.game.textures.texture('guideWelcome/new_1.png'));
  await game.until('the welcome is forgotten', async () => {
    await game.passTime(5000);
    return !(await isKept());
  });
});

const everythingBut = (feature: number) => 2 ** 14 - 1 - feature;

test.each([
  { child: 'a newborn puts it on', stage: 1, dressed: 10001, shown: [400006, 400007, 400008], worn: 10002 },
  { child: 'a two-year-old has outgrown it', stage: 2, dressed: 20001, shown: [400006], worn: 20001 },
])('grandfather brings the first outfit, and $child', async ({ stage, dressed, shown, worn }) => {
  const record = { guide_func: everythingBut(4), stage, exp: (stage - 1) * 730, clothes_id: dressed };
  game = await startGame({ player: { record, sections: { rewardedTasks: [20] } } });
  expect(await obeyToTheEnd()).toEqual([400002, 0, ...shown]);
  expect(await game.record()).toMatchObject({ guide_func: everythingBut(0), clothes_id: worn });
  await game.screen('Clothes');
});

test('the first teacher comes for nothing when a study has begun', async () => {
  const { record, sections } = arrivedAt(4);
  const guides = { guide: 5, guide_func: everythingBut(16), flower: 0 };
  game = await startGame({ player: { record: { ...record, ...guides }, sections } });
  await game.tap('Home / TOP_LEFT > Room > NewItem');
  await game.tap('StudyUse > btnStudy');
  await game.screen('StudySpeedUp');
  expect(await obeyToTheEnd()).toEqual([160001, 160002]);
  await game.closed('StudySpeedUp');
  expect((await game.record()).learn_buff).toBeGreaterThan(0);
});

test('the first outing takes five seconds and makes the way out known', async () => {
  const record = { guide_func: everythingBut(8), mood_user: 20 };
  game = await startGame({ player: { record, sections: { rewardedTasks: [11] } } });
  // What is said when he is back may go with an impatient tap from before.
  const shown = (await obeyToTheEnd()).filter((item) => item !== 800007);
  expect(shown).toEqual([0, 800002, 800003, 800004, 800005, 800006, 800008, 800009, 800010]);
  expect(await game.record()).toMatchObject({ guide_func: everythingBut(0), out_id: 0 });
  await game.tap('Home / BOTTOM_RIGHT > btnOut > btn');
  await game.screen('Out');
});
