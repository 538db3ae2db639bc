import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { TalentRefusal } from '#protocol/ResultCode';
import { friendState } from '../state/friends';
import { courseState, talentState } from '../state/talents';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const NOT_GRANTED = 400;
const COURSE = 2400;
const { EnergyMax, EnergyAdd, CreditCardMoney, TeacherTime } = SpecialtyId;

/** A child whose course table holds these talents. */
async function arranged(sids: SpecialtyId[], record: Partial<PlayerRecord> = {}) {
  const game = await testPlayer(record);
  const { ask, player } = game;
  for (const [index, sid] of sids.entries()) ask('game.speHandler.addSpeLearn', { pos: index + 1, sid, fid: '' });
  return {
    ...game,
    begin: () => ask('game.speHandler.beginSpeLearn', {}).reply,
    end: () => ask('game.speHandler.endSpeLearn', {}),
    hold: (add: number, sub = 1) => ask('game.speHandler.subSpeLearn', { add, sub }).reply,
    talents: () => talentState.of(player),
    courses: () => courseState.of(player),
  };
}

test('a training takes its time, is paid once and brings its experience once', async () => {
  const { begin, end, passSeconds, player, talents, courses } = await arranged([EnergyMax, EnergyAdd, EnergyMax]);
  const begun = begin();
  expect(begun).toMatchObject({ code: 200, spe_learn_b: 0 });
  expect(begin()).toEqual(begun);
  passSeconds(3 * COURSE - 2);
  expect(end().reply.code).toBe(TalentRefusal.InTraining);
  passSeconds(2);

  const { reply, pushes } = end();
  expect(reply).toMatchObject({
    code: 200,
    data: [
      { pos: 1, sid: 0 },
      { pos: 2, sid: 0 },
      { pos: 3, sid: 0 },
    ],
  });
  // Two courses of one talent count together.
  expect(pushes).toEqual([
    ['onSpeData', { sid: EnergyAdd, lv: 1, exp: 400 }],
    ['onSpeData', { sid: EnergyMax, lv: 2, exp: 800 }],
  ]);
  expect(player.record.spe_learn_time).toBe(0);
  expect(end()).toEqual({ reply, pushes: [] });
  expect(talents()).toHaveLength(2);
  expect(courses()).toHaveLength(3);
});

/** Befriends so many families whose children are in that stage. */
function findFriends({ world, player }: TestPlayer, count: number, stage = 1): number[] {
  return Array.from({ length: count }, (_, i) => {
    const friend = world.players.create(`friend ${i}`, 0, { stage });
    friendState.of(player).friends.push({ friend_id: friend.id, get_gift: 0, give_gift: 0, see_message: 0 });
    return friend.id;
  });
}

test('friends shorten a training, the more the older their children are', async () => {
  const game = await arranged([]);
  const { ask, begin, end, passSeconds } = game;
  const fid = [...findFriends(game, 1, 3), ...findFriends(game, 1, 5)].join('_');
  const { reply } = ask('game.speHandler.addSpeLearn', { pos: 1, sid: EnergyMax, fid });
  expect(reply).toMatchObject({ code: 200, data: { fid, f_add: 100 + 140 } });
  begin();
  passSeconds(COURSE - 242);
  expect(end().reply.code).toBe(TalentRefusal.InTraining);
  passSeconds(2);
  expect(end().reply.code).toBe(200);
});

describe('a course', () => {
  test.each([
    { name: 'in a place that is not there', pos: 4, code: NOT_GRANTED },
    { name: 'of a talent that does not exist', sid: 30 as SpecialtyId, code: NOT_GRANTED },
    { name: 'for older children', sid: CreditCardMoney, code: TalentRefusal.NotHisAge },
    { name: 'beyond what he can learn at his age', exp: 1399, code: TalentRefusal.NotHisAge },
    { name: 'with four helpers', helpers: [0, 1, 2, 3], code: TalentRefusal.NoHelper },
    { name: 'with one helper twice', helpers: [0, 0], code: TalentRefusal.NoHelper },
    { name: 'with somebody who helps elsewhere', helpers: [4], code: TalentRefusal.NoHelper },
    { name: 'with a stranger', helpers: [9], code: TalentRefusal.NoHelper },
    { name: 'during a training', record: { spe_learn_time: 1 }, code: TalentRefusal.InTraining },
  ])('$name is refused', async ({ pos = 1, sid = EnergyMax, helpers = [], exp = 0, record, code }) => {
    const game = await testPlayer();
    const { ask, player } = game;
    const friends = findFriends(game, 5);
    const fid = helpers.map((helper) => friends[helper] ?? 101).join('_');
    ask('game.speHandler.addSpeLearn', { pos: 2, sid: TeacherTime, fid: `${friends[4]}` });
    Object.assign(player.record, record);
    talentState.set(player, [{ sid: EnergyMax, lv: 0, exp }]);
    expect(ask('game.speHandler.addSpeLearn', { pos, sid, fid }).reply.code).toBe(code);
    expect(courseState.of(player)[0]).toMatchObject({ sid: 0 });
  });

  test('without its price, or without any course, is not begun', async () => {
    const { begin, ask, player } = await arranged([EnergyMax, EnergyAdd], { spe_learn_b: 15 });
    expect(begin().code).toBe(TalentRefusal.TooFewPoints);
    ask('game.speHandler.delSpeLearn', { pos: 1 });
    ask('game.speHandler.delSpeLearn', { pos: 2 });
    expect(begin().code).toBe(TalentRefusal.NoCourse);
    expect(player.record).toMatchObject({ spe_learn_b: 15, spe_learn_time: 0 });
  });

  test('leads no further than his age allows', async () => {
    const { begin, end, passSeconds, player, talents } = await arranged([EnergyMax]);
    talentState.set(player, [{ sid: EnergyMax, lv: 3, exp: 1200 }]);
    begin();
    passSeconds(COURSE);
    end();
    expect(talents()).toEqual([{ sid: EnergyMax, lv: 3, exp: 1399 }]);
  });
});

test('points that have come back meanwhile count, and what is being taught stays on the table', async () => {
  const { ask, begin, hold, passSeconds } = await arranged([EnergyMax], { spe_learn_b: 0, spe_learn_t: 0 });
  expect(begin().code).toBe(TalentRefusal.TooFewPoints);
  passSeconds(8 * 1200);
  expect(begin()).toMatchObject({ code: 200, spe_learn_b: 0 });
  expect(ask('game.speHandler.delSpeLearn', { pos: 1 }).reply.code).toBe(TalentRefusal.InTraining);
  expect(hold(60).code).toBe(200);
});

describe('holding the button', () => {
  test('shortens the training for as many points as there are', async () => {
    const { begin, hold, end, passSeconds } = await arranged([EnergyMax]);
    begin();
    expect(hold(480, 100)).toEqual({ code: 200, spe_learn_sub: 420, spe_learn_t: 0 });
    expect(hold(60)).toEqual({ code: 200, spe_learn_sub: 420, spe_learn_t: 0 });
    passSeconds(COURSE - 420);
    expect(end().reply.code).toBe(200);
  });

  test.each([
    { name: 'for part of a second', add: 30 },
    { name: 'backwards', add: -60 },
    { name: 'for a text', add: '60' as never },
  ])('$name is refused', async ({ add }) => {
    const { begin, hold, player } = await arranged([EnergyMax]);
    begin();
    expect(hold(add, 0).code).toBe(NOT_GRANTED);
    expect(player.record).toMatchObject({ spe_learn_sub: 0, spe_learn_t: 100 });
  });

  test('costs nothing once the training is over', async () => {
    const { begin, hold, passSeconds } = await arranged([EnergyMax]);
    begin();
    passSeconds(COURSE);
    expect(hold(60, 16)).toEqual({ code: 200, spe_learn_sub: 0, spe_learn_t: 100 });
  });
});

describe('points', () => {
  test('of courses come back every twenty minutes, also while nobody plays, and never too many', async () => {
    const { ask, passSeconds, player } = await testPlayer({ spe_learn_b: 21 });
    const recover = () => ask('game.speHandler.addSpeLearnB', {}).reply;
    expect(recover().code).toBe(NOT_GRANTED);
    const start = player.record.spe_add_time;
    passSeconds(2500);
    expect(recover()).toEqual({ code: 200, spe_learn_b: 23, spe_add_time: start + 2400 });
    passSeconds(9999);
    expect(recover()).toMatchObject({ spe_learn_b: 24, spe_add_time: start + 12499 });
  });

  test('of speed come back by themselves; asking often loses none', async () => {
    const { ask, passSeconds } = await testPlayer({ spe_learn_t: 0 });
    let points = 0;
    for (let minute = 0; minute < 30; minute++) {
      passSeconds(60);
      points = ask('game.speHandler.sysSpeLearnT', {}).reply.spe_learn_t!;
    }
    expect(points).toBe(50);
  });

  test('of speed are had for a card, or for as many videos as he likes', async () => {
    const { ask, player } = await testPlayer({ spe_learn_t: 3, gift_cd: 1 });
    const refill = (type: number) => ask('game.speHandler.addSpeLearnT', { type }).reply;
    expect(refill(1)).toEqual({ code: 200, gift_cd: 0, spe_learn_t: 100 });
    expect(refill(1).code).toBe(TalentRefusal.NoCard);
    for (let film = 0; film < 12; film++) {
      player.record.spe_learn_t = 7;
      expect(refill(0).spe_learn_t).toBe(100);
    }
  });
});

test('talents shorten outings and speed the time robot up', async () => {
  const { ask, player, passSeconds } = await testPlayer({ exp: 7300, stage: 8 });
  const { record } = player;
  const outing = tables.out_type.find(({ stage_id, time }) => stage_id === 8 && time === 60)!;
  const day = tables.age_type.find(({ age }) => age === 20)!.initial_time!;
  talentState.set(player, [
    { sid: SpecialtyId.OutTime, lv: 5, exp: 2000 },
    { sid: SpecialtyId.AgeSpeed, lv: 10, exp: 6500 },
  ]);
  ask('game.userHandler.reqOut', { id: outing.id, itemId: 0, isGuide: false });
  expect(record.out_time - record.mood_user_time).toBe(3600 * 0.95);

  // A day takes so long at 160 percent; at the robot's own 150 it wouldn't be over yet.
  ask('game.userHandler.addAgeBuff', { type: 0 });
  passSeconds(Math.ceil(day / 1.6));
  expect(ask('game.userHandler.reqAddExp', {}).reply.exp).toBe(7301);
});
