/*
 * Sends a toddler to the entrance exams and checks which refusal he gets and what is remembered.
 * An attempt begins with `beginTest`, needs its time, and is handed in with `endTest`; the school
 * state holds one entry per school with the number of attempts and whether he passed. The tests
 * move either the child's age in `exp` or the clock, since the gate depends on the first and the
 * paper on the second.
 */
import { expect, test } from 'vitest';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ExamRefusal } from '#protocol/ResultCode';
import { schoolState } from '../state/schools';
import { testPlayer } from '../testing/testPlayer';

const MUSHROOMS = 1;
const RAINBOW = 2;
const CLOUDS = 3;
const PRIMARY_SCHOOL = 4;
const HOUR = 3600;

const able = { morality: 8000, wisdom: 8000, physical: 8000, taste: 8000, labour: 8000 };
/** A toddler on a day on which the mushroom house takes pupils. */
const toddler = { stage: 2, exp: 820, ...able };

/**
 * The given record is spread last, so a case can change his age or knowledge.
 */
const toSchool = (record: Partial<PlayerRecord> = {}) => testPlayer({ ...toddler, ...record }, false);

test.each([
  { name: 'the gate is open', school: MUSHROOMS, code: 200 },
  { name: 'another school is open', school: RAINBOW, code: ExamRefusal.GateIsShut },
  { name: 'the window has closed', school: MUSHROOMS, record: { exp: 841 }, code: ExamRefusal.GateIsShut },
  { name: 'the last day of the stage, when all are open', school: CLOUDS, record: { exp: 1460 }, code: 200 },
  { name: 'he knows too little', school: MUSHROOMS, record: { wisdom: 0 }, code: ExamRefusal.KnowsTooLittle },
  { name: 'a school for older children', school: PRIMARY_SCHOOL, code: ExamRefusal.NotHisAge },
  { name: 'no school at all', school: 99, code: ExamRefusal.NotHisAge },
])('he wants to sit an exam: $name', async ({ school, record, code }) => {
  const { ask, player } = await toSchool(record);
  expect(ask('game.schoolHandler.beginTest', { school_id: school }).reply.code).toBe(code);
  // A refused attempt leaves no entry behind; a granted one counts at once, before anything is
  // handed in.
  expect(schoolState.of(player)).toEqual(code === 200 ? [{ school_id: school, num: 1, pass: 0 }] : []);
});

test('an exam counts once, and not before the last question had its time', async () => {
  const { ask, player, passSeconds } = await toSchool();
  const body = { school_id: MUSHROOMS };
  const handIn = () => ask('game.schoolHandler.endTest', body).reply;
  expect(handIn().code).toBe(ExamRefusal.NotSat);
  ask('game.schoolHandler.beginTest', body);
  // One second short of the eighty that the exam takes.
  passSeconds(79);
  expect(handIn().code).toBe(ExamRefusal.TooEarly);
  passSeconds(1);
  // The paper belongs to one school and can't be handed in at another.
  expect(ask('game.schoolHandler.endTest', { school_id: RAINBOW }).reply.code).toBe(ExamRefusal.NotSat);
  expect(handIn()).toMatchObject({ code: 200, cur_road_blocks: { ...body, num: 1, pass: 1 } });

  expect(handIn().code).toBe(ExamRefusal.HasPassed);
  expect(ask('game.schoolHandler.beginTest', body).reply.code).toBe(ExamRefusal.HasPassed);
  // The refused requests after the pass have not raised the number of attempts.
  expect(schoolState.of(player)).toEqual([{ ...body, num: 1, pass: 1 }]);
});

test('who has sat there may try again when the gate is shut, and hand in until the next day', async () => {
  const { ask, player, passSeconds } = await toSchool();
  const body = { school_id: MUSHROOMS };
  ask('game.schoolHandler.beginTest', body);
  // Past the window, which is already shut at 841.
  player.record.exp = 845;
  passSeconds(HOUR);
  expect(ask('game.schoolHandler.beginTest', body).reply).toMatchObject({ code: 200, cur_road_blocks: { num: 2 } });
  passSeconds(24 * HOUR);
  expect(ask('game.schoolHandler.endTest', body).reply.code).toBe(ExamRefusal.TooLate);
  // His attempt has lapsed with the day, so it no longer opens the shut gate for him.
  expect(ask('game.schoolHandler.beginTest', body).reply.code).toBe(ExamRefusal.GateIsShut);
});
