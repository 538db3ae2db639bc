import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { exchangeOffers } from '#game/module/weekend/weekendRules';
import { ExchangeCostType } from '#protocol/enums/ExchangeCostType';
import { ShopType } from '#protocol/enums/ShopType';
import { testPlayer } from '../testing/testPlayer';
import { setZone } from './calendar';

const HOUR = 3600_000;
const parcel = tables.shop_type.find(({ shop_id }) => shop_id === ShopType.Time)!;
const course = tables.cram_school_course.find((row) => row.bg_time === '9:00:00')!;
const film = exchangeOffers(tables.weekend_exchange, 2).find(({ cost_type }) => cost_type === ExchangeCostType.Ad)!;

type Ask = Awaited<ReturnType<typeof testPlayer>>['ask'];

/** Somebody who has had everything that the fifth of June 2026, a Friday, had for him. */
async function friday() {
  const record = { stage: 2, exp: 800, sign_day: 1, sign_time: '20260605', borrow_num: 10 };
  const game = await testPlayer(record, false);
  game.player.sections.day = '20260605';
  game.player.commit();
  return {
    ...game,
    /** Logs in where clocks are so many hours ahead of Greenwich's, when it is that late in Greenwich. */
    arrive(hoursAhead: number, greenwich: string) {
      game.world.clock.set(Date.parse(`2026-06-${greenwich}Z`));
      setZone(game.player, hoursAhead * 60);
    },
  };
}

describe.each([
  { where: 'eight hours ahead of Greenwich', hoursAhead: 8 },
  { where: 'seven hours behind it', hoursAhead: -7 },
])('$where', ({ hoursAhead }) => {
  test.each<{ name: string; before: string; from: string; take: (ask: Ask) => { code: number } }>([
    {
      name: 'the present of the day',
      before: '05T23:59',
      from: '06T00:01',
      take: (ask) => ask('game.userHandler.reqSign', {}).reply,
    },
    {
      name: 'a loan',
      before: '05T23:59',
      from: '06T00:01',
      take: (ask) => ask('game.userHandler.borrowMoney', {}).reply,
    },
    {
      name: "the weekend's stars for a film",
      before: '05T23:59',
      from: '06T00:01',
      take: (ask) => ask('game.inviteHandler.reqExchange', { id: film.id }).reply,
    },
    {
      name: 'the parcel at noon',
      before: '06T11:58',
      from: '06T12:00',
      take: (ask) => ask('game.shopHandler.getShop', { id: parcel.id }).reply,
    },
    {
      name: 'a class at nine',
      before: '06T08:59',
      from: '06T09:00',
      take: (ask) => ask('game.userHandler.beginBackLearn', { id: course.id }).reply,
    },
  ])('$name comes when the clock there says so', async ({ before, from, take }) => {
    const { arrive, ask, world } = await friday();
    const codes = [before, from].map((time) => {
      arrive(hoursAhead, time);
      world.clock.pass(-hoursAhead * HOUR);
      return take(ask).code === 200;
    });
    expect(codes).toEqual([false, true]);
  });
});

test.each([
  { way: 'from Los Angeles to Shanghai, where it is Saturday', from: -7, leaves: '05T19:00', hours: 13, to: 8 },
  { way: 'from London to Moscow after midnight', from: 1, leaves: '05T18:00', hours: 4, to: 3 },
  {
    way: 'from Shanghai to Los Angeles, back into Friday',
    from: 8,
    leaves: '05T17:00',
    hours: 12,
    to: -7,
    days: [1, 0],
  },
])('who flies $way finds the day that is there, and none twice', async ({ from, leaves, hours, to, days = [0, 1] }) => {
  const { arrive, ask, world, player } = await friday();
  const signs = () => Number(ask('game.userHandler.reqSign', {}).reply.code === 200);
  arrive(from, leaves);
  const signed = [signs()];
  world.clock.pass(hours * HOUR);
  setZone(player, to * 60);
  signed.push(signs());
  expect(signed).toEqual(days);
  world.clock.pass(48 * HOUR);
  expect(signs()).toBe(1);
});

test('who sets his phone to other zones every hour wins two days once', async () => {
  const { arrive, ask, passSeconds, player } = await friday();
  arrive(-12, '08T11:00');
  const begun = Array.from({ length: 10 * 24 }, () => {
    let days = 0;
    for (let ahead = -12 * 60; ahead <= 14 * 60; ahead += 30) {
      setZone(player, ahead);
      player.record.borrow_num = 10;
      ask('game.workHandler.reqGetMoney', {});
      if (player.record.borrow_num === 0) days++;
    }
    passSeconds(3600);
    return days;
  });
  const sum = (hours: number[]) => hours.reduce((total, days) => total + days, 0);
  expect(sum(begun)).toBeLessThanOrEqual(10 + 1 + 2);
  expect(sum(begun.slice(48))).toBe(8);
});
