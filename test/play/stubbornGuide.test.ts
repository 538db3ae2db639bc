import { expect, test } from 'vitest';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { WorkSlot } from '#protocol/routes/workHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { GuideFollower, type Wish } from '../support/GuideFollower';
import { arrivedAt } from '../support/newcomer';

const PHONE = 20003;

/** What each step of the beginners' guide shows, and the item after which it is done. */
const steps = [
  { step: 1, items: [10001, 10002, 10004, 10005, 10006], done: 10005 },
  { step: 2, items: [20001, 20003, 20004, 20005, 20006, 20007, 20008, 20009], done: 20006 },
  { step: 3, items: [30001, 30002, 30003], done: 30003 },
  { step: 4, items: [40001, 40002], done: 40002 },
  { step: 5, items: [50001, 50002, 50003], done: 50001 },
];

async function comeBack(game: Game, step: number): Promise<void> {
  await game.server.changePlayer(game.account, arrivedAt(step));
  await game.reload();
}

async function cutLine(game: Game): Promise<void> {
  await game.loseLine();
  await game.passTime(1000); // then it calls again, and the answer takes what time it needs
  await game.until('the game is connected again', async () => {
    const { online, busy } = await game.state();
    return online && !busy;
  });
}

/** A finger that slips: beside the control, on the dark part of the screen. */
async function tapBeside(game: Game, { x, y }: Wish): Promise<void> {
  const { width, height } = game.page.viewportSize()!;
  await game.page.touchscreen.tap((x + width / 2) % width, (y + height / 2) % height);
  await game.passTime(500);
}

test.concurrent.each(steps)(
  'step $step goes on after a wrong tap, a cut line and a reload',
  async ({ step, items, done }) => {
    const game = await startGame({ isNewcomer: true, player: arrivedAt(step) });
    const guide = new GuideFollower(game);
    const now = async () => (await guide.next())?.item;
    let isAtStart = true;
    for (const item of items) {
      if (!isAtStart) await comeBack(game, step);
      const wish = await guide.playTo(item);
      if (wish.isStrict) {
        await tapBeside(game, wish);
        expect(await now(), `after a wrong tap at ${item}`).toBe(item);
      }
      await cutLine(game);
      expect(await now(), `after a cut line at ${item}`).toBe(item);
      await game.reload();
      isAtStart = item <= done;
      expect(await now(), `after a reload at ${item}`).toBe(isAtStart ? items[0] : steps[step]?.items[0]);
    }
  },
);

test.concurrent.each([
  { item: 10005, step: 1, route: 'game.roomHandler.reqAddBuildLv', next: 10006, brings: { cot: 1 } },
  { item: 20006, step: 2, route: 'game.workHandler.reqAddWorkLv', next: 20007, brings: { cot: 1, smile: 1 } },
  { item: 30003, step: 3, route: 'game.roomHandler.reqBuyLearn', next: 40001, brings: { cot: 1, smile: 2, phones: 1 } },
  {
    item: 40002,
    step: 4,
    route: 'game.roomHandler.reqBeginLearn',
    next: 50001,
    brings: { cot: 1, smile: 2, phones: 1, studies: 1 },
  },
] as const)(
  'what $item is for comes once, though the server refuses it and the line breaks at the tap',
  async ({ item, step, route, next, brings }) => {
    const game = await startGame({ isNewcomer: true, player: arrivedAt(step) });
    const guide = new GuideFollower(game);
    const wish = await guide.playTo(item);
    await game.server.spoilNext(route, { code: 500 });
    await guide.obey(wish);
    await game.passTime(1000);
    await cutLine(game);
    await guide.playTo(next);

    const room = await game.section<BuildRecord[]>('room');
    const { slots } = await game.section<{ slots: WorkSlot[] }>('work');
    const phone = room.find(({ build_id }) => build_id === PHONE);
    expect({
      cot: room.find(({ build_id }) => build_id === 10001)?.lv,
      smile: slots[0]?.lv,
      phones: phone?.buy,
      studies: phone?.used,
    }).toEqual({ smile: 0, phones: 0, studies: 0, ...brings });
  },
);
