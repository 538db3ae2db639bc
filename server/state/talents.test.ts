import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { EnergyState } from '#protocol/enums/EnergyState';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';
import { friendState } from './friends';
import { talentState } from './talents';
import { workState } from './work';

const LEVEL = 5;
const secondsOf = ({ world }: TestPlayer) => Math.floor(world.clock.now() / 1000);

/** Sleeps for so long and wakes up with the energy that has come back. */
const sleepFor = (seconds: number) => (game: TestPlayer) => {
  const change = (state: EnergyState) => game.ask('game.userHandler.sysEnergyState', { state, type: PaidWith.Nothing });
  change(EnergyState.NormalRecover);
  game.passSeconds(seconds);
  return change(EnergyState.No).reply.energy_num;
};

/** The mood after so long outside. */
const strollFor = (seconds: number) => (game: TestPlayer) => {
  const now = secondsOf(game);
  Object.assign(game.player.record, { out_id: 1, out_time: 9e9, mood_user: 0, mood_user_time: now });
  game.passSeconds(seconds);
  return game.ask('game.userHandler.sysMoodUser', {}).reply.mood_user;
};

test.each<{ talent: keyof typeof SpecialtyId; adds: 'points' | 'percent'; measure: (game: TestPlayer) => unknown }>([
  { talent: 'EnergyMax', adds: 'points', measure: sleepFor(3600) },
  { talent: 'EnergyAdd', adds: 'percent', measure: sleepFor(60) },
  { talent: 'MoodMax', adds: 'points', measure: strollFor(40_000) },
  { talent: 'MoodRecover', adds: 'percent', measure: strollFor(3600) },
  {
    talent: 'TeacherTime',
    adds: 'percent',
    measure: (game) => {
      const { result } = game.ask('game.roomHandler.reqSetLearnBuff', { type: PaidWith.Nothing }).reply;
      return result!.learn_buff - secondsOf(game);
    },
  },
  {
    talent: 'MonthMoney',
    adds: 'percent',
    measure: ({ ask, player }) => {
      player.record.stop_work = 1;
      return ask('game.userHandler.changeStopWork', { double: 60 }).reply.money;
    },
  },
  {
    talent: 'CreditCardMoney',
    adds: 'percent',
    measure: ({ ask }) => ask('game.userHandler.borrowMoney', {}).reply.money,
  },
  {
    talent: 'OfflineMoney',
    adds: 'percent',
    measure: ({ ask, passSeconds }) => {
      passSeconds(200);
      return (ask('game.workHandler.reqWorkData', {}).reply.data as { outlineMoney: number }).outlineMoney;
    },
  },
  {
    talent: 'LLK',
    adds: 'percent',
    measure: ({ ask }) =>
      ask('game.userHandler.endGame', { type: MiniGameType.LinkLink, num: 25, mul: 0 }).reply.flower,
  },
  {
    talent: 'GarbageMoney',
    adds: 'percent',
    measure: ({ ask, player, world }) => {
      Object.assign(world.dice, { roll: () => 0 });
      player.record.garbage_num = 1;
      ask('game.userHandler.reqCleanGarbage', { id: 104 });
      return player.record.money;
    },
  },
  {
    talent: 'PkTimes',
    adds: 'points',
    measure: ({ ask, player }) => {
      player.record.flower = 1e6;
      let times = 0;
      while (ask('game.cardHandler.reqBeginPK', { id: 101 }).reply.code === 200) times++;
      return times;
    },
  },
  {
    talent: 'FriendValue',
    adds: 'percent',
    measure: ({ ask, player }) => {
      const waiting = (friend_id: number) => ({ friend_id, get_gift: 1, give_gift: 0, see_message: 0 });
      friendState.of(player).friends = Array.from({ length: 9 }, (_, i) => waiting(i + 1));
      return ask('game.friendHandler.getFriend', { friend_id: 0 }).reply.friend_coin;
    },
  },
  {
    talent: 'CramTime',
    adds: 'points',
    measure: (game) => {
      const course = tables.cram_school_course.find(({ drink_exp }) => drink_exp > 0)!;
      const now = secondsOf(game);
      // He sleeps, so that only the juice teaches him.
      const juice = { bk_buff_begin: now, bk_buff_left: course.drink_time, bk_debuff_begin: now };
      Object.assign(game.player.record, { stage: 2, bk_id: course.id, bk_begin: now, bk_left: 1, ...juice });
      const { code: _, ...learned } = game.ask('game.userHandler.endBackLearn', {}).reply;
      return Math.max(...Object.values(learned));
    },
  },
])('$talent brings what its level promises', async ({ talent, adds, measure }) => {
  const outcome = async (lv: number) => {
    const game = await testPlayer({ money: 0, flower: 0, energy_num: 0, friend_coin: 0 });
    game.ask('game.workHandler.reqWorkData', {});
    workState.of(game.player).slots[0]!.lv = 10;
    talentState.set(game.player, [{ sid: SpecialtyId[talent], lv, exp: 0 }]);
    return measure(game) as number;
  };
  const row = tables.specialty_train.find(
    ({ specialty_id, lv }) => specialty_id === SpecialtyId[talent] && lv === LEVEL,
  );
  const [without, trained] = [await outcome(0), await outcome(LEVEL)];
  if (adds === 'points') expect(trained - without).toBeCloseTo(row!.train_data);
  else expect(Math.abs((trained / without - 1) * 100 - row!.train_data)).toBeLessThan(3);
});
