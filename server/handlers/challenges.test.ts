import { expect, test } from 'vitest';
import { families } from '#content/items/families';
import { CHALLENGES_KEPT } from '#game/module/pk/pkRules';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PkRefusal } from '#protocol/ResultCode';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import type { Player } from '../player/Player';
import { cardState } from '../state/cards';
import { challengeState, receiveChallenge } from '../state/challenges';
import { workIncome } from '../state/work';
import { testPlayer } from '../testing/testPlayer';

const NEIGHBOUR = families[0]!.home;

async function atTheFence(record: Parameters<typeof testPlayer>[0] = {}) {
  const game = await testPlayer({ flower: 20, name: '小明家', ...record });
  const { ask, passSeconds } = game;
  return {
    ...game,
    /** Gives the answer after the first blow. */
    begin(id: number) {
      const { reply } = ask('game.cardHandler.reqBeginPK', { id });
      passSeconds(10);
      return reply;
    },
    report: (type: number, double = 1, bid = NEIGHBOUR) => ask('game.cardHandler.reqWinPK', { type, double, bid }),
    settle: ({ bid, time }: Pick<ChallengeRecord, 'bid' | 'time'>) => ask('game.cardHandler.delBattle', { bid, time }),
  };
}

test('ten challenges a day; the fourth and the seventh cost two flowers', async () => {
  const { begin, passSeconds, player } = await atTheFence();
  const left = Array.from({ length: 11 }, () => begin(NEIGHBOUR).flower);
  expect(left).toEqual([20, 20, 20, 18, 18, 18, 16, 16, 16, 16, undefined]);
  expect(begin(NEIGHBOUR).code).toBe(PkRefusal.NoneLeftToday);
  passSeconds(86_400);
  expect(begin(NEIGHBOUR).fight_num).toBe(1);
  expect(player.record.flower).toBe(16);
});

test('who can’t pay keeps what he has and may come back', async () => {
  const { begin, player } = await atTheFence({ flower: 1, fight_num: 3 });
  expect(begin(NEIGHBOUR).code).toBe(PkRefusal.TooFewFlowers);
  expect([player.record.flower, player.record.fight_num]).toEqual([1, 3]);
});

test('one challenges neither oneself nor nobody', async () => {
  const { begin, player } = await atTheFence();
  for (const id of [player.id, 0, 999, 1.5]) expect(begin(id).code).toBe(PkRefusal.NoOpponent);
  expect(player.record.fight_num).toBe(0);
});

test('a victory is paid once, however often it is told', async () => {
  const { ask, begin, report, player } = await atTheFence({ flower: 0 });
  expect(report(1).reply.code).toBe(PkRefusal.NoOpponent);
  begin(NEIGHBOUR);
  expect(report(1, 1, 103).reply.code).toBe(PkRefusal.NoOpponent);
  expect(report(1, 50).reply.code).toBe(400);
  const first = report(1);
  expect(first.reply.result).toHaveLength(1);
  const after = structuredClone(player.record);
  expect(report(1).reply).toEqual(first.reply);
  expect(report(1, 2).reply.code).toBe(400);
  expect(report(0).reply.code).toBe(400);
  expect(player.record).toEqual(after);
  const tasks = Object.values(ask('game.mtaskHandler.reqMtaskData', {}).reply.data!);
  expect(tasks.find(({ type }) => type === MainTaskType.PK_TIMES)?.num).toBe(1);
});

test('nobody has won before the first blow but a tester, and whoever says so may still win', async () => {
  const { ask, passSeconds, report, world } = await atTheFence();
  const begin = () => ask('game.cardHandler.reqBeginPK', { id: NEIGHBOUR });
  begin();
  expect(report(1).reply.result).toHaveLength(1);
  Object.assign(world, { isTester: () => false });
  begin();
  passSeconds(9);
  expect(report(1).reply.code).toBe(400);
  passSeconds(1);
  expect(report(1).reply.result).toHaveLength(1);
});

test('a film doubles what a victory brings', async () => {
  const victories = async (double: number) => {
    const { begin, report, player } = await atTheFence({ stage: 3 });
    return Array.from({ length: 12 }, () => {
      player.record.fight_num = 0;
      begin(NEIGHBOUR);
      return report(1, double).reply.result![0]!;
    });
  };
  const once = await victories(1);
  expect(await victories(2)).toEqual(once.map((prize) => ({ ...prize, num: 2 * prize.num })));
});

test('a lost challenge brings nothing, also when it is called a victory later', async () => {
  const { begin, report } = await atTheFence();
  begin(NEIGHBOUR);
  expect(report(0)).toMatchObject({ reply: { code: 200, result: [], add: 0 } });
  expect(report(1).reply.code).toBe(400);
});

test('victories bring what the reply shows', async () => {
  // The cat adds to some of them.
  const { begin, report, player, world } = await atTheFence({ stage: 3 });
  const income = () => world.run(player, 'income', (context) => ({ income: workIncome(context) })).reply;
  const kinds = new Set<ItemType>();
  for (let i = 0; i < 60; i++) {
    player.record.fight_num = 0;
    begin(NEIGHBOUR);
    const before = structuredClone(player.record);
    const { reply, pushes } = report(1);
    const { type, num, id } = reply.result![0]!;
    kinds.add(type);
    if (type === ItemType.FLOWER) expect(player.record.flower - before.flower).toBe(num);
    if (type === ItemType.ClothingChip) expect(player.record.chip - before.chip).toBe(num);
    // A push would show the card a second time.
    if (type === ItemType.FEATURE_CARD) {
      expect(reply.card).toMatchObject({ card_id: id, num: expect.any(Number) });
      expect(reply.card).toEqual(cardState.of(player).find(({ card_id }) => card_id === id));
      expect(pushes.map(([route]) => route)).not.toContain('onCard');
    }
    if (type === ItemType.MONEY) expect(income()).toMatchObject({ income: (player.record.money - before.money) / num });
    if (type === ItemType.ZHI) expect(player.record.wisdom - before.wisdom).toBe(num + reply.add!);
  }
  expect(kinds.size).toBeGreaterThan(5);
});

test('the client hears what a victory has raised before the reply opens the result', async () => {
  const { begin, player, world } = await atTheFence();
  const wins = Array.from({ length: 20 }, () => {
    player.record.fight_num = 0;
    begin(NEIGHBOUR);
    return world.answer(player, 'game.cardHandler.reqWinPK', { type: 1, double: 1, bid: NEIGHBOUR });
  });
  expect(wins.flatMap(({ early }) => early.map(({ route }) => route))).toContain('onUserAttr');
  expect(wins.flatMap(({ pushes }) => pushes.map(({ route }) => route))).not.toContain('onUserAttr');
});

test('who was challenged hears of it, and is rewarded for one defence a day against each', async () => {
  const { world, begin, report, player } = await atTheFence();
  const other = world.players.create('other', 0, { name: '小华家', flower: 0 });
  const fight = (type: number) => {
    begin(other.id);
    return report(type, 1, other.id);
  };
  expect(fight(0).pushes).toContainEqual(['onBattle', expect.objectContaining({ bid: player.id, flag: 0 })]);
  fight(0);
  fight(1);
  expect(challengeState.of(other).map(({ flag }) => flag)).toEqual([0, 1]);
  const settle = ({ bid, time }: ChallengeRecord) =>
    world.answer(other, 'game.cardHandler.delBattle', { bid, time }).reply;
  const [defence, defeat] = [...challengeState.of(other)] as [ChallengeRecord, ChallengeRecord];
  expect(settle(defence)).toMatchObject({ code: 200, battle_reward: 1, flower: 10 });
  expect(settle(defence)).toMatchObject({ code: PkRefusal.NoOpponent });
  expect(settle(defeat)).toMatchObject({ code: 200, battle_reward: 1, flower: 10 });
  expect(challengeState.of(other)).toEqual([]);
});

test('old results that nobody looks at make room for new ones', async () => {
  const { player, world } = await atTheFence();
  const rivals = Array.from({ length: 3 * CHALLENGES_KEPT }, (_, i) => world.players.create(`rival ${i}`, 0));
  world.run(player, 'challenges', (context) => {
    for (const rival of rivals) receiveChallenge(context, rival, true);
    return {};
  });
  const records = challengeState.of(player);
  expect(records).toHaveLength(2 * CHALLENGES_KEPT);
  expect(records.at(-1)!.bid).toBe(rivals.at(-1)!.id);
});

test('a defence that the day has no reward left for waits for tomorrow', async () => {
  const { settle, passSeconds, player } = await atTheFence({ battle_reward: 20, flower: 0 });
  const record = { bid: NEIGHBOUR, bname: '', bface: '', flag: 0, time: 5 };
  challengeState.set(player, [record]);
  expect(settle(record).reply.code).toBe(PkRefusal.RewardsAreOver);
  passSeconds(86_400);
  expect(settle(record).reply).toMatchObject({ code: 200, battle_reward: 1, flower: 10 });
});

test('families come by through the day, once the player knows what for', async () => {
  const visitsOf = async (guide_func: number) => {
    const { ask, passSeconds, player } = await atTheFence({ guide_func });
    passSeconds(86_400);
    for (let hour = 0; hour < 9; hour++) {
      ask('game.workHandler.reqGetMoney', {});
      passSeconds(3600);
    }
    return challengeState.of(player as Player).map(({ flag }) => flag);
  };
  expect(await visitsOf(0)).toEqual([]);
  expect((await visitsOf(GuideStep.FuncGuideSocialIcon)).sort()).toEqual([0, 0, 0, 1]);
});
