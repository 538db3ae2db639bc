import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { AttrType } from '#protocol/enums/AttrType';
import { NpcActType } from '#protocol/enums/NpcActType';
import { NpcEventLine } from '#protocol/enums/NpcEventLine';
import { NpcEventType } from '#protocol/enums/NpcEventType';
import { NpcRestoreType } from '#protocol/enums/NpcRestoreType';
import { RankType } from '#protocol/enums/RankType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Body } from '#protocol/routes';
import { keepsakeRateOf, partnerState } from '../state/partners';
import { testPlayer } from '../testing/testPlayer';

const CLEVER = 1e6;
const ACT = 'game.npcHandler.npcAct';
const YARD = 1;
const SHOP = 2;
const PARK = 3;
const CINEMA = 4;
const STALLS = 7;

/** A pupil of that stage in town, with partners who like him so much at some of the places. */
async function inTown(stage: number, standing: [partner: number, place: number, favour?: number][], record = {}) {
  const able = { morality: CLEVER, wisdom: CLEVER, physical: CLEVER, taste: CLEVER, labour: CLEVER };
  const { exp } = tables.partner_lost_item.findLast((row) => row.stage_id === stage)!;
  const game = await testPlayer({ stage, exp, mod_num: 20, flower: 50, ...able, ...record });
  const state = partnerState.of(game.player);
  state.partners = standing.map(([npc_id, pos, num = 50]) => ({ npc_id, pos, num }));
  return {
    ...game,
    state,
    favour: (id: number) => state.partners.find(({ npc_id }) => npc_id === id)!.num,
    /** Pays for something and does it. */
    act(body: Partial<Body<typeof ACT>>, points = 2) {
      game.ask('game.npcHandler.subMod', { num: points });
      return game.ask(ACT, { type: NpcActType.LIWU, id: 0, npc_id: 1, buff: 0, ...body }).reply;
    },
  };
}

describe('who is in town', () => {
  test('nobody before middle school', async () => {
    const { ask } = await testPlayer({ stage: 5 });
    const partners = Object.values(ask('game.npcHandler.reqNpcData', {}).reply.npc!);
    expect(partners).toHaveLength(8);
    expect(partners.every(({ pos }) => pos === 0)).toBe(true);
    expect(ask('game.npcHandler.freshPos', {}).reply.code).not.toBe(200);
  });

  test('one at each place of his stage, and others after a while', async () => {
    const { ask, player } = await testPlayer({ stage: 6 });
    const placesOf = (stage: number) => tables.map_type.filter((row) => row.stage_id === stage).map(({ id }) => id);
    const standing = () => partnerState.of(player).partners.filter(({ pos }) => pos);
    const places = () =>
      standing()
        .map(({ pos }) => pos)
        .sort();
    ask('game.npcHandler.reqNpcData', {});
    expect(places()).toEqual(placesOf(6));

    const met = new Set<number>();
    for (let walk = 0; walk < 40; walk++) {
      ask('game.npcHandler.freshPos', {});
      for (const { npc_id } of standing()) met.add(npc_id);
    }
    expect(met.size).toBe(8);

    player.record.stage = 7;
    ask('game.npcHandler.reqNpcData', {});
    expect(places()).toEqual(placesOf(7));
  });

  test('whoever has something to tell waits where it will happen', async () => {
    const talk = tables.partner_event.find(({ partner_id, type }) => partner_id === 6 && type === NpcEventType.Talk)!;
    // She likes him enough for all that is still to come; that is told in its order.
    const { ask, state } = await inTown(6, [[6, 0, 900]]);
    const places = () => {
      const seen = Array.from({ length: 60 }, () => {
        ask('game.npcHandler.freshPos', {});
        return state.partners.find(({ npc_id }) => npc_id === 6)!.pos;
      });
      return [...new Set(seen)].sort();
    };
    expect(places()).toEqual([0, talk.map_id]);
    state.events.push({ npc_id: 6, id: talk.id, type: talk.type, line_id: NpcEventLine.LINE_0 });
    expect(places()).toEqual([0, YARD, SHOP, PARK]);
  });
});

describe('action points', () => {
  test('come anew each day', async () => {
    const { ask, world, player } = await testPlayer({ mod_num: 1, mod_ex: 15 });
    world.clock.pass(24 * 3600 * 1000);
    ask('game.npcHandler.reqNpcData', {});
    expect(player.record).toMatchObject({ mod_num: 20, mod_ex: 0 });
  });

  test.each([-1, 0.5, 21, '3'])('are not spent in an amount of %s', async (num) => {
    const { ask, player } = await testPlayer({ mod_num: 20 });
    expect(ask('game.npcHandler.subMod', { num: num as number }).reply.code).not.toBe(200);
    expect(player.record.mod_num).toBe(20);
  });

  test('come back for films, a few times a day', async () => {
    const { ask, player } = await testPlayer({ mod_num: 2 });
    const replies = Array.from(
      { length: 4 },
      () => ask('game.npcHandler.addMod', { type: NpcRestoreType.VIDEO }).reply.code === 200,
    );
    expect(replies).toEqual([true, true, true, false]);
    expect(player.record).toMatchObject({ mod_num: 17, mod_ex: 15 });
  });
});

describe('something done together', () => {
  const gift = (partner: number, column: 'like' | 'dislike') =>
    tables.partner_gift.find((row) => row.stage_id === 6 && row[column].split(',').includes(String(partner)))!.id;
  const neutral = tables.partner_gift.find((row) => !/1/.test(row.like + row.dislike))!.id;
  const topic = (good: boolean) =>
    tables.partner_topic.find(
      (row) => row.stage_id === 6 && row.partner_id === 1 && row.likability_effect > 0 === good,
    )!.id;
  const film = (liked: boolean) =>
    tables.partner_movie.find(
      ({ type }) => tables.partner_npc_type.get(1)!.movie_like.split('_').includes(String(type)) === liked,
    )!.id;
  const dish = Number(tables.partner_npc_type.get(1)!.eat_like.split('_')[0]);

  test.each([
    { name: 'a present that she loves', stage: 6, place: SHOP, id: gift(1, 'like'), gain: 8, flowers: 5 },
    { name: 'a present', stage: 6, place: SHOP, id: neutral, gain: 4, flowers: 5 },
    { name: 'a present that she doesn’t want', stage: 6, place: SHOP, id: gift(1, 'dislike'), gain: -2, flowers: 5 },
    { name: 'a good topic', stage: 6, place: PARK, type: NpcActType.LIAOTIAN, id: topic(true), gain: 5 },
    { name: 'a poor topic', stage: 6, place: PARK, type: NpcActType.LIAOTIAN, id: topic(false), gain: -2 },
    { name: 'homework', stage: 6, place: YARD, type: NpcActType.XUEWXI, id: 0, buff: 4, gain: 5 },
    { name: 'her kind of film', stage: 7, place: CINEMA, type: NpcActType.MOVIE, id: film(true), gain: 8, flowers: 3 },
    { name: 'another film', stage: 7, place: CINEMA, type: NpcActType.MOVIE, id: film(false), gain: 0, flowers: 3 },
    { name: 'her favourite dish', stage: 8, place: STALLS, type: NpcActType.DINNER, id: dish, gain: 8, flowers: 3 },
  ])('$name', async ({ stage, place, type = NpcActType.LIWU, id, buff = 0, gain, flowers = 0 }) => {
    const { act, favour, ask } = await inTown(stage, [[1, place]]);
    expect(act({ type, id, buff })).toMatchObject({
      code: 200,
      mod_num: 18,
      flower: 50 - flowers,
      cur_road_blocks: { npc_id: 1, num: 50 + gain, pos: place },
    });
    // It was paid for once.
    expect(ask(ACT, { type, id, buff, npc_id: 1 }).reply.code).not.toBe(200);
    expect(favour(1)).toBe(50 + gain);
  });

  test('two things paid for one after the other can both be done', async () => {
    const { ask, favour } = await inTown(6, [[1, YARD]]);
    for (const num of [2, 0, 2]) ask('game.npcHandler.subMod', { num });
    const study = () => ask(ACT, { type: NpcActType.XUEWXI, id: 0, npc_id: 1, buff: 1 }).reply.code === 200;
    expect([study(), study(), study()]).toEqual([true, true, false]);
    expect(favour(1)).toBe(60);
  });

  const hers = tables.partner_topic.find((row) => row.stage_id === 6 && row.partner_id === 2)!;
  test.each([
    { name: 'somebody else’s topic', place: PARK, body: { type: NpcActType.LIAOTIAN, id: hers.id } },
    { name: 'homework for all subjects at once', place: YARD, body: { type: NpcActType.XUEWXI, buff: 31 } },
  ])('can’t be $name', async ({ place, body }) => {
    const { act, favour } = await inTown(6, [[1, place]]);
    expect(act(body).code).not.toBe(200);
    expect(favour(1)).toBe(50);
  });

  const present = { id: neutral, npc_id: 1 };
  const refused: [name: string, body: Partial<Body<typeof ACT>>, record?: Partial<PlayerRecord>, points?: number][] = [
    ['for a stranger', { ...present, npc_id: 9 }],
    ['for somebody who isn’t there', { ...present, npc_id: 2 }],
    ['that doesn’t exist', { ...present, id: 1 }],
    ['of another stage', { ...present, id: tables.partner_gift.find(({ stage_id }) => stage_id === 7)!.id }],
    ['that he can’t pay', present, { flower: 4 }],
    ['without action points', present, {}, 0],
    ['for the price of a visit', present, {}, 3],
    ['where there is no shop', { type: NpcActType.LIAOTIAN, id: topic(true) }],
    ['before he is good enough for her', { id: gift(3, 'like'), npc_id: 3 }, { taste: 0 }],
  ];
  test.each(refused)('no present %s', async (_name, body, record, points) => {
    const { act, player, favour } = await inTown(
      6,
      [
        [1, SHOP],
        [3, SHOP],
        [2, 0],
      ],
      record,
    );
    const { flower } = player.record;
    expect(act(body, points).code).not.toBe(200);
    expect([player.record.flower, favour(1), favour(3)]).toEqual([flower, 50, 50]);
  });
});

describe('something lost', () => {
  const [lost, later] = tables.partner_lost_item.filter((row) => row.stage_id === 6 && row.partner_id === 1);
  const pick = 'game.npcHandler.addLost';

  test('is picked up once, and goes back to its owner', async () => {
    const { ask, favour, state } = await inTown(6, [
      [1, YARD],
      [2, SHOP],
    ]);
    const bring = (npc: number) => ask('game.npcHandler.backLost', { id: lost!.id, npc }).reply;
    expect(bring(1).code).not.toBe(200);
    expect(ask(pick, { id: lost!.id }).reply.cur_road_blocks).toEqual({ id: lost!.id });
    expect(ask(pick, { id: lost!.id }).reply.code).not.toBe(200);
    expect(bring(2).npc).toMatchObject({ num: 48 });
    expect(bring(1)).toMatchObject({ npc: { num: 58 }, item: { id: lost!.id } });
    expect(bring(1).code).not.toBe(200);
    expect([favour(1), state.lostItems[lost!.id]]).toEqual([58, { get: 1, give: 1 }]);
  });

  test.each([
    ['of nobody', 7, {}],
    ['that is still in her pocket', later!.id, { exp: later!.exp - 1 }],
    ['of another stage', tables.partner_lost_item.find(({ stage_id }) => stage_id === 7)!.id, {}],
  ])('isn’t there when it is something %s', async (_name, id, record) => {
    const { ask } = await inTown(6, [], record);
    expect(ask(pick, { id }).reply.code).not.toBe(200);
  });
});

describe('an event', () => {
  const [talk, keepsake, photo] = tables.partner_event.filter((row) => row.partner_id === 1);
  const FINISH = 'game.npcHandler.finishEvent';

  test('happens once, where she is, when she likes him enough', async () => {
    const { ask, state } = await inTown(6, [[1, talk!.map_id, talk!.likability - 1]]);
    const finish = () => ask(FINISH, { id: talk!.id, line_id: NpcEventLine.LINE_0 }).reply;
    expect(finish().code).not.toBe(200);
    state.partners[0]!.num++;
    state.partners[0]!.pos = (talk!.map_id % 3) + 1;
    expect(finish().code).not.toBe(200);
    state.partners[0]!.pos = talk!.map_id;
    expect(finish().cur_road_blocks).toEqual({ npc_id: 1, id: talk!.id, type: NpcEventType.Talk, line_id: 0 });
    expect(finish().code).not.toBe(200);
  });

  test('that asks something wants an answer', async () => {
    const { ask } = await inTown(6, [[1, photo!.map_id, photo!.likability]]);
    const answer = (line_id: number) => ask(FINISH, { id: photo!.id, line_id }).reply.code;
    expect([answer(0), answer(3), answer(2), answer(1)].map((code) => code === 200)).toEqual([
      false,
      false,
      true,
      false,
    ]);
  });

  test('leaves a keepsake that helps with studying, in the next life, too', async () => {
    const { ask, state, player, world } = await inTown(6, [[1, YARD, photo!.likability]]);
    const rate = () => world.run(player, 'rate', (context) => ({ rate: keepsakeRateOf(context, AttrType.Wisdom) }));
    for (const { id } of [talk!, keepsake!]) ask(FINISH, { id, line_id: NpcEventLine.LINE_0 });
    expect(rate().reply).toMatchObject({ rate: 10 });
    state.partners[0]!.pos = photo!.map_id;
    ask(FINISH, { id: photo!.id, line_id: NpcEventLine.LINE_1 });
    expect(state.events).toHaveLength(3);
    expect(ask('game.userHandler.restart', {}).reply.code).toBe(200);
    // The photo stays in the album as well; the talk can be had again.
    expect(partnerState.of(player).events.map(({ id }) => id)).toEqual([keepsake!.id, photo!.id]);
    expect(rate().reply).toMatchObject({ rate: 10 });
  });
});

describe('flowers for a partner', () => {
  const send = 'match.matchHandler.addNpcMatch';

  test('are counted for all players together', async () => {
    const { ask, world } = await testPlayer({ flower: 30 });
    const other = world.players.create('other', 0, { flower: 5 });
    const counted = () =>
      Object.values(ask('match.matchHandler.reqMatchList', { type: RankType.Npc }).reply.list!).map(
        ({ id, point }) => [id, point] as const,
      );
    const before = counted();
    expect(before.map(([id]) => id)).toEqual(tables.partner_npc_type.map(({ id }) => id));
    expect(ask(send, { id: 4, num: 10 }).reply).toMatchObject({ list: { id: 4 }, flower: 20 });
    expect(world.answer(other, send, { id: 4, num: 5 }).reply).toMatchObject({ flower: 0 });
    expect(counted()).toEqual(before.map(([id, point]) => [id, id === 4 ? point + 15 : point]));
  });

  test.each([
    [4, -5],
    [4, 0],
    [4, 1.5],
    [4, 31],
    [9, 1],
  ])('partner %s gets no %s flowers', async (id, num) => {
    const { ask, player } = await testPlayer({ flower: 30 });
    expect(ask(send, { id, num }).reply.code).not.toBe(200);
    expect(player.record.flower).toBe(30);
  });
});
