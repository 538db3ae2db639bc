/*
 * Plays studies and teachers through their requests, with a toy phone whose row in the table
 * supplies the expected numbers. `pupil` makes a player who owns the phone and hands out short
 * calls to begin, end or merely look, while `passSeconds` moves the clock between them. Points are
 * settled on requests, so the tests compare one late look with many early ones, and a lost answer
 * with a repeated question. The teacher tests use the same player but watch flowers, the end of
 * the lesson time and the pieces he is given.
 */
import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import { buildOf } from '../../state/room';
import { talentState } from '../../state/talents';
import { testPlayer } from '../../testing/testPlayer';

const PHONE = 20003;
const phone = tables.decorate_train_type.find((row) => row.build_id === PHONE)!;
/**
 * The code of a refusal for which the handler names no reason.
 */
const NOT_GRANTED = 400;

/** Somebody who owns the toy phone, which teaches `phone.add_exp` points in a minute. */
async function pupil(record: Partial<PlayerRecord> = {}) {
  // Without the test panel, because with it a study could be ended at any moment and 'too early'
  // would be granted.
  const made = await testPlayer({ mood_user: 60, ...record }, false);
  const { ask, player } = made;
  const build = buildOf(player, PHONE)!;
  // One bought copy at level 1. The cases below take this back with `buy: 0` or use it up.
  Object.assign(build, { buy: 1, lv: 1 });
  return {
    ...made,
    build,
    record: player.record,
    // The 99,999 points are the client's claim. The handler doesn't read them, and the reply must
    // show the points of the table.
    begin: () => ask('game.roomHandler.reqBeginLearn', { build_id: PHONE, learn_exp: 99_999 }).reply,
    end: () => ask('game.roomHandler.reqEndLearn', { train_type: phone.train_type }).reply,
    /** Any request brings the study up to date. */
    look: () => ask('game.roomHandler.sysVersion', {}),
  };
}

describe('a study', () => {
  test('costs energy, mood and a use, and gives the points of the table once', async () => {
    const { begin, end, passSeconds, build, record } = await pupil();
    // At mood 60 the energy has its plain price. The mood falls by a fifth of it, rounded up: a
    // price of 12 would take 3.
    const left = { energy_num: 100 - phone.decline_energy, mood_user: 60 - Math.ceil(phone.decline_energy / 5) };
    expect(begin()).toMatchObject({ code: 200, learn_exp: phone.add_exp, ...left });
    // `used` rises at the beginning, `num` only when the study has ended.
    expect(build).toMatchObject({ used: 1, num: 0 });
    passSeconds(phone.time);
    const learned = end();
    expect(learned).toMatchObject({ code: 200, result: { learn_id: 0, learn_exp: 0, wisdom: phone.add_exp } });
    // An answer that was lost comes again, and changes nothing more.
    expect(end()).toEqual(learned);
    expect([build.num, record.wisdom]).toEqual([1, phone.add_exp]);
  });

  test("that never began can't be ended", async () => {
    const { end } = await pupil();
    // Neither a running study nor a last one is known for a new player, so there is no answer to
    // repeat.
    expect(end().code).toBe(ResultCode.StudyHasEnded);
  });

  test('comes to the same points however often somebody looks', async () => {
    const { begin, end, look, passSeconds, record } = await pupil();
    begin();
    passSeconds(30);
    look();
    // Half of the sixty seconds have brought half of the points, though the study still runs.
    expect(record.wisdom).toBeCloseTo(phone.add_exp / 2, 1);
    // Ninety looks at a third of a second make the other thirty seconds. Rounding at each look
    // would add up here and miss the exact total expected below.
    for (let i = 0; i < 90; i++) {
      passSeconds(1 / 3);
      look();
    }
    expect([end().code, record.wisdom]).toEqual([200, phone.add_exp]);
  });

  test('ends by itself while nobody is connected, and makes room for the next', async () => {
    const { ask, begin, passSeconds, build, record } = await pupil();
    begin();
    passSeconds(3600);
    // An hour has passed for a study of a minute. Reading the room settles it, with the points of
    // one study and no more.
    expect(ask('game.roomHandler.reqRoomData', {}).reply.user_data).toMatchObject({ learn_id: 0, learn_exp: 0 });
    expect([record.wisdom, build.num]).toEqual([phone.add_exp, 1]);
    expect(begin().code).toBe(200);
  });

  test('with a thing that no longer exists is forgotten', async () => {
    // A study left over in the record with an id that has no row; it must not keep the child busy.
    const { look, record } = await pupil({ learn_id: 29_999, learn_exp: 50 });
    look();
    expect(record).toMatchObject({ learn_id: 0, learn_exp: 0 });
  });

  // The handler tolerates two seconds: one second early is granted, four are not.
  test.each([
    { name: 'too early', seconds: phone.time - 4, code: NOT_GRANTED },
    { name: 'by a client whose clock is a second ahead', seconds: phone.time - 1, code: 200 },
  ])('is asked to end $name', async ({ seconds, code }) => {
    const { begin, end, passSeconds, record } = await pupil();
    begin();
    passSeconds(seconds);
    expect(end().code).toBe(code);
    // The second that was missing costs no points.
    if (code === 200) expect(record.wisdom).toBe(phone.add_exp);
  });

  // `share` is the part of the points reached at half time, which is 0.5 at the usual pace. A
  // teacher doubles the pace, so all is learned by then; if he leaves after ten of the thirty
  // seconds, 10 × 2 + 20 = 40 of 60 are done, hence 2/3. The slow-down leaves two fifths of the
  // pace, a bad mood half of it.
  test.each([
    { name: 'with a teacher', record: { learn_buff: 2e9 }, share: 1 },
    { name: 'until the teacher leaves after ten seconds', teacherSeconds: 10, share: 2 / 3 },
    { name: 'through a slow-down', record: { learn_debuff: 2e9 }, share: 0.2 },
    { name: 'in a bad mood', record: { mood_user: 10 }, share: 0.25 },
  ])('goes its own pace $name', async ({ record: given = {}, teacherSeconds = 0, share }) => {
    const { begin, look, passSeconds, record, world } = await pupil(given);
    // The end is a moment in seconds on the test's clock, so it can't stand in the table of cases.
    if (teacherSeconds) record.learn_buff = world.clock.now() / 1000 + teacherSeconds;
    begin();
    passSeconds(phone.time / 2);
    look();
    expect(record.wisdom / phone.add_exp).toBeCloseTo(share, 2);
  });

  test('is shorter with a talent for it', async () => {
    const { begin, end, passSeconds, player } = await pupil();
    talentState.set(player, [{ sid: SpecialtyId.StudyWisdomTime, lv: 10, exp: 6500 }]);
    begin();
    // That is 54 of 60 seconds. The tolerance alone would reach only to 56, so the talent must
    // save the rest.
    passSeconds(phone.time * 0.9);
    expect(end().code).toBe(200);
  });
});

// The tired child is one point of energy short. The one in a bad mood has exactly the plain price,
// which isn't enough because the mood raises it.
test.each([
  { name: 'another study runs', record: { learn_id: 20_001, learn_exp: 5 }, code: ResultCode.InStudyOthers },
  { name: 'the child is out', record: { out_id: 1 }, code: ResultCode.InStudyOthers },
  { name: 'the child is too tired', record: { energy_num: phone.decline_energy - 1 }, code: ResultCode.CE_LACK_EN },
  {
    name: 'a bad mood asks for more energy',
    record: { energy_num: phone.decline_energy, mood_user: 5 },
    code: ResultCode.CE_LACK_EN,
  },
  { name: 'the copy is used up', used: phone.durable, code: ResultCode.NumNotEnough },
  { name: 'nobody has bought it', buy: 0, code: ResultCode.NumNotEnough },
])('no study begins when $name', async ({ record: given, used = 0, buy = 1, code }) => {
  const { begin, build, record } = await pupil(given);
  // Has to follow `pupil`, which has just bought a fresh copy.
  Object.assign(build, { used, buy });
  const { energy_num } = record;
  expect(begin().code).toBe(code);
  // A refusal takes neither energy nor a use.
  expect([record.energy_num, build.used]).toEqual([energy_num, used]);
});

describe('a teacher', () => {
  test('comes for fifteen minutes, for flowers once', async () => {
    const { ask, record, world } = await pupil({ flower: 50 });
    const hire = () => ask('game.roomHandler.reqSetLearnBuff', { type: 1 }).reply;
    // The teacher costs 20 of the 50 flowers and stays 900 seconds.
    expect(hire().result).toMatchObject({ flower: 30, learn_buff: world.clock.now() / 1000 + 900 });
    // Asking again while he is there is refused, and the flowers stay at 30.
    expect([hire().code, record.flower]).toEqual([NOT_GRANTED, 30]);
  });

  test('sometimes brings pieces for an outfit, but only on arrival', async () => {
    const { ask, passSeconds, record } = await pupil();
    const hire = () => ask('game.roomHandler.reqSetLearnBuff', { type: 0 });
    // Each round begins after the last teacher has left, so its first call is an arrival and may
    // bring pieces. The five calls after it find him there and must add nothing.
    for (let i = 0; i < 40; i++) {
      hire();
      const { chip } = record;
      for (let again = 0; again < 5; again++) hire();
      expect(record.chip).toBe(chip);
      passSeconds(900);
    }
    expect(record.chip % 5).toBe(0);
    // With a chance of 0.3, forty arrivals bring about twelve presents. The bounds are wide enough
    // that chance hardly ever breaks them.
    expect(record.chip / 5).toBeGreaterThan(4);
    expect(record.chip / 5).toBeLessThan(25);
  });

  test('costs nothing when there are too few flowers: nobody comes', async () => {
    // One flower fewer than the price of 20.
    const { ask, record } = await pupil({ flower: 19 });
    expect(ask('game.roomHandler.reqSetLearnBuff', { type: 1 }).reply.code).toBe(ResultCode.NumNotEnough);
    expect(record).toMatchObject({ flower: 19, learn_buff: 0 });
  });
});
