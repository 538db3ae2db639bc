import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { tap } from '#engine/testing';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { InviteController } from '#game/module/invite/InviteController';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { UserController } from '#session/UserController';
import { ExchangeItem } from './runtime/ExchangeItem';
import { WeekendController } from './WeekendController';

const { CanReceive, Limit, Process, Received } = WeekendRewardState;
const outfits = tables.weekend_clothes.map(({ clothes_id }) => clothes_id);
const photos = tables.weekend_puzzle_activity.map((row) => row.event_friends_id) as [number, number];

async function startWeekend(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer([6], record);
  return { ...game, model: WeekendController.getInstance().getModel() };
}

test.each([
  { guests: 2, owned: 0, taken: 0, state: Process, current: outfits[0] },
  { guests: 3, owned: 0, taken: 0, state: CanReceive, current: outfits[0] },
  { guests: 3, owned: 1, taken: 0, state: CanReceive, current: outfits[1] },
  { guests: 3, owned: 4, taken: 0, state: Limit, current: outfits[3] },
  { guests: 0, owned: 0, taken: 1, state: Received, current: outfits[0] },
  // What he has outgrown comes last.
  { guests: 3, owned: 0, taken: 0, stage: 3, state: CanReceive, current: outfits[2] },
  { guests: 3, owned: 1, taken: 0, stage: 5, state: CanReceive, current: outfits[1] },
])('$guests guests with $owned outfits owned, reward taken: $taken', async ({ stage = 1, ...weekend }) => {
  const { model } = await startWeekend({ week_invite: weekend.taken, stage });
  const owned = outfits.slice(0, weekend.owned);
  vi.spyOn(ClothesController.getInstance().getModel(), 'getClothesIsOwn').mockImplementation((id) =>
    owned.includes(id),
  );
  model.setWeekendClothesInfo(Array.from({ length: weekend.guests }, (_, i) => ({ vid: i + 1, face: '' })));
  expect([model.getWeekendInviteState(), model.getCurInviteClothes()?.clothes_id]).toEqual([
    weekend.state,
    weekend.current,
  ]);
});

test('nine different pieces make a photo, and what lies under a wrong number is none of it', async () => {
  const { model } = await startWeekend();
  const [first, second] = photos;
  const piece = (event_chip: number, event_id = first) => ({ event_id, event_chip });
  model.initWeekendPuzzleData({ [first]: [piece(4), piece(2), piece(7, second)] });
  expect(model.getWeekendPuzzleInfoById(first)).toEqual([2, 4]);
  for (const place of [1, 1, 3, 5, 6, 7, 8]) model.updatePuzzle(piece(place));
  expect(model.getWeekendPuzzleState()).toBe(Process);
  model.updatePuzzle(piece(9));
  expect(model.getWeekendPuzzleState()).toBe(CanReceive);
  vi.spyOn(EmergencyController.getInstance().getModel(), 'getEmergencyCompleteInfosById').mockImplementation((id) =>
    id === first ? ({ event_id: id } as never) : null,
  );
  model.checkPuzzleState();
  expect([model.getWeekendPuzzleState(), model.getCurWeekendPuzzle()?.event_friends_id]).toEqual([Process, second]);
});

test.each([
  { when: 'on a Tuesday', isWeekend: false, done: 10, star: 0, text: TextId.exchangeOpensAtWeekends },
  { when: 'after ten times', isWeekend: true, done: 10, star: 5, text: TextId.noExchangesLeftToday },
  { when: 'without a star', isWeekend: true, done: 0, star: 0, text: TextId.notEnoughLuckyStars },
])('a stall sells nothing $when', async ({ isWeekend, done, star, text }) => {
  const { model, player } = await startWeekend({ star, stage: 1 });
  vi.spyOn(TimeFormatter.getInstance(), 'getIsWeekendBySecond').mockReturnValue(isWeekend);
  const row = tables.weekend_exchange.get(2)!;
  model.setExchangeTimesInfo([{ id: row.id, num: done }]);
  const stall = new ExchangeItem();
  stall.init(row);
  expect(stall.btn.gray).toBe(done === row.exchange_max);
  tap(stall.btn);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(text));
  expect(player.record.star).toBe(star);
});

test.each([
  { who: 'is tired', energy_num: 99, left: 0, said: [] },
  { who: 'has all of it', energy_num: 100, left: 2, said: ['宝宝精力满满，星星先留着吧！'] },
])('a stall leaves $left of the last stars to who $who', async ({ energy_num, left, said }) => {
  const row = tables.weekend_exchange.get(3)!;
  const SATURDAY = new Date(2026, 5, 6, 10).getTime();
  const { player, world, logIn } = await startWeekend({
    star: row.cost,
    stage: 1,
    energy_num,
    energy_time: SATURDAY / 1000,
  });
  clock.reset(SATURDAY);
  world.clock.set(SATURDAY);
  logIn();
  const stall = new ExchangeItem();
  stall.init(row);
  expect(Number(stall.btn.fontNeed.value)).toBe(row.cost);
  tap(stall.btn);
  expect(player.record.star).toBe(left);
  expect(vi.mocked(GameUtil.flyTips).mock.calls.flat()).toEqual(said);
});

test.each([
  { from: 'Friday', day: 5, rewards: [Process, Process] },
  { from: 'Saturday', day: 6, rewards: [Received, Received] },
])('who plays on from $from finds the stalls full again, and new rewards on each weekend', async ({ day, rewards }) => {
  const { ask, model, player, world, logIn } = await startWeekend({ stage: 1 });
  clock.reset(new Date(2026, 5, day, 23, 59).getTime());
  world.clock.set(clock.now);
  ask('game.inviteHandler.reqExchange', { id: 1 });
  Object.assign(player.record, { week_invite: 1, week_chip: 1 });
  logIn();
  InviteController.getInstance().reqInviteData();
  expect(model.getExchangeTimesInfoById(1)).toBe(1);
  world.clock.pass(120_000);
  clock.tick(120_000);
  UserController.getInstance().beginDay();
  expect(model.getExchangeTimesInfoById(1)).toBe(0);
  expect([model.getWeekendInviteState(), model.getWeekendPuzzleState()]).toEqual(rewards);
});
