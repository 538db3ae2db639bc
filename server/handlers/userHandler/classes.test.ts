/*
 * Checks the cram classes from beginning to end, with sleep and juice in between, and the
 * reminders for courses. `atSchool` sets the clock to the opening of one course and wraps the
 * routes in short calls. Time then moves only through `passSeconds`, so each expected number
 * follows from the seconds awake, asleep or with juice. What was learnt is measured as the
 * difference in the sum of all attributes, taken before and after.
 */
import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { shortAttributeNames } from '#protocol/attributeNames';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { CramRefusal } from '#protocol/ResultCode';
import { pointsOpenFor } from '../../state/classes';
import { beginSession } from '../../state/moments';
import { attributesBefore } from '../../state/stageAttributes';
import { testPlayer } from '../../testing/testPlayer';

/** Two hours after noon: wisdom, fifty points in 120 seconds. */
const course = tables.cram_school_course.find((row) => row.bg_time === '14:00:00')!;
/**
 * The test clock starts on a Monday at noon, so two hours and four days lead to Friday at 14:00.
 */
const [NOON_TO_CLASS, MONDAY_TO_FRIDAY] = [2 * 3600, 4 * 86400];
/**
 * Adding up all five shows as well when points went to an attribute that the course does not
 * teach.
 */
const points = ({ morality, wisdom, physical, taste, labour }: PlayerRecord) =>
  morality + wisdom + physical + taste + labour;

/** A toddler on a Friday, when the course has just opened; where testers have no say. */
async function atSchool(record: Partial<PlayerRecord> = {}, later = 0) {
  const game = await testPlayer({ stage: 2, exp: 800, flower: 32, ...record }, false);
  // `later` counts in seconds from the opening of the course and may be negative, to arrive before
  // it.
  game.passSeconds(MONDAY_TO_FRIDAY + NOON_TO_CLASS + later);
  const { ask } = game;
  return {
    ...game,
    begin: (id = course.id) => ask('game.userHandler.beginBackLearn', { id }).reply,
    // Returns the whole answer, as some tests look at the pushes, too; the other calls return just
    // the reply.
    end: () => ask('game.userHandler.endBackLearn', {}),
    drink: () => ask('game.userHandler.beginBuffBackLearn', {}).reply,
    finishJuice: () => ask('game.userHandler.endBuffBackLearn', {}).reply,
    // Type 1 puts him to sleep and 0 wakes him.
    sleep: (type = 1) => ask('game.userHandler.debuffBackLearn', { type }).reply,
  };
}

describe('a class', () => {
  test('teaches its points in its time, and once', async () => {
    const { begin, end, passSeconds, player } = await atSchool({ energy_state: EnergyState.NormalRecover });
    const before = points(player.record);
    const begun = begin();
    expect(begun).toMatchObject({ code: 200, bk_id: course.id, bk_left: 120 });
    // Asking again during the class gives the same answer and does not start the time anew.
    expect(begin()).toEqual(begun);
    // The rest that was going on has been ended by the class.
    expect(player.record.energy_state).toBe(EnergyState.No);
    passSeconds(118);
    // After 118 of 120 seconds it is too early, but one second more is enough: the end is accepted
    // a second before its time.
    expect(end().reply.code).toBe(CramRefusal.ClassGoesOn);
    passSeconds(1);

    const { reply, pushes } = end();
    // Compared to one decimal place, as points are gained in fractions.
    expect(points(player.record) - before).toBeCloseTo(course.exp, 1);
    expect(reply).toMatchObject({ code: 200, wisdom: player.record.wisdom });
    expect(pushes.map(([route]) => route)).toEqual(['onAttrData']);
    expect(player.record).toMatchObject({ bk_id: 0, bk_left: 0 });
    // A repeated end gives the same reply, for whoever missed the first, but pushes nothing, as
    // nothing more is gained.
    expect(end()).toEqual({ reply, pushes: [] });
  });

  // `wait` is added to the Friday opening, so three days lead to Monday. Both busy cases with 9e9
  // use a moment far ahead, so that they cannot be over yet.
  test.each([
    { name: 'on a Monday', wait: 3 * 86400, code: CramRefusal.Closed },
    { name: 'before its hour', wait: -60, code: CramRefusal.Closed },
    { name: 'long after it', wait: 3600 + 240, code: CramRefusal.Closed },
    { name: 'of a baby', record: { stage: 1 }, code: CramRefusal.TooYoung },
    { name: 'during a study', record: { learn_id: 20003, learn_exp: 9 }, code: CramRefusal.IsBusy },
    { name: 'during an outing', record: { out_id: 1, out_time: 9e9 }, code: CramRefusal.IsBusy },
    { name: 'during another', record: { bk_id: 50, bk_left: 60, bk_begin: 9e9 }, code: CramRefusal.IsBusy },
    { name: 'that does not exist', id: 99, code: 400 },
  ])('$name is refused', async ({ wait = 0, record, id, code }) => {
    const { begin, player } = await atSchool(record, wait);
    expect(begin(id).code).toBe(code);
    // One case has another class under way, so the check is that the wanted course was not
    // entered, and not that the id is 0.
    expect(player.record.bk_id).not.toBe(course.id);
  });

  test('begins with the film that he has watched in time', async () => {
    // Ninety seconds past the full hour is still accepted, whereas 240 is refused above.
    const { begin } = await atSchool({}, 3600 + 90);
    expect(begin().code).toBe(200);
  });

  test('is refused to somebody who knows enough, counting what classes have taught him', async () => {
    const { begin, end, passSeconds, world, player } = await atSchool();
    // Raises the remembered attribute so that just one point is still open. The first class may
    // begin on that, and what it teaches uses up the rest, so the second is refused.
    world.run(player, 'remember', (context) => {
      // A single point is missing.
      attributesBefore(context)[shortAttributeNames[course.type]!] += pointsOpenFor(context, course.type) - 1;
      return {};
    });
    expect(begin().code).toBe(200);
    passSeconds(120);
    end();
    expect(begin().code).toBe(CramRefusal.KnowsEnough);
  });

  test('that ends while nobody plays is over when he comes back', async () => {
    const { begin, passSeconds, player, world } = await atSchool();
    const before = points(player.record);
    begin();
    passSeconds(3600);
    // `beginSession` stands for his return. It has to settle the class by itself, as `end` is
    // never asked here.
    world.run(player, 'login', (context) => {
      beginSession(context);
      return {};
    });
    expect(player.record.bk_id).toBe(0);
    expect(points(player.record) - before).toBeCloseTo(course.exp, 1);
  });
});

test('who sleeps in class learns nothing until he is woken', async () => {
  const { begin, end, sleep, passSeconds, player } = await atSchool();
  expect(sleep().code).toBe(CramRefusal.NoClass);
  const before = points(player.record);
  begin();
  passSeconds(30);
  // Both times are equal because falling asleep settles the 30 seconds so far and starts the count
  // anew from this moment.
  expect(sleep()).toMatchObject({ code: 200, bk_left: 90, bk_debuff_begin: player.record.bk_begin });
  passSeconds(60);
  // The class goes on while he sleeps: 90 - 60 = 30 seconds are left.
  expect(sleep(0)).toMatchObject({ code: 200, bk_left: 30, bk_debuff_begin: 0 });
  passSeconds(30);
  end();
  // He was awake for 30 + 30 of 120 seconds, so half of the points are due: 25 of 50.
  expect(points(player.record) - before).toBeCloseTo(course.exp / 2, 1);
});

describe('a juice', () => {
  test('costs its flowers once and brings its points, also when the class ends before', async () => {
    const { begin, end, drink, sleep, passSeconds, player } = await atSchool({ flower: 40 });
    expect(drink().code).toBe(CramRefusal.NoClass);
    const before = points(player.record);
    begin();
    // Ten seconds of class are left, fewer than the 30 that the juice lasts.
    passSeconds(110);
    // The juice costs 32 flowers: 40 - 32 = 8.
    expect(drink()).toMatchObject({ code: 200, flower: 8, bk_buff_left: 30 });
    expect(drink().code).toBe(CramRefusal.HasJuice);
    // Nobody falls asleep while a juice works.
    expect(sleep().code).toBe(400);
    passSeconds(10);
    end();
    // The juice brings all its points, although only 10 of its 30 seconds have passed.
    expect(points(player.record) - before).toBeCloseTo(course.exp + course.drink_exp, 1);
    expect(player.record).toMatchObject({ flower: 8, bk_buff_begin: 0, bk_buff_left: 0 });
  });

  test('works for its time', async () => {
    const { begin, drink, finishJuice, passSeconds, player } = await atSchool();
    const before = points(player.record);
    begin();
    drink();
    passSeconds(15);
    // After half of its 30 seconds the juice is not finished yet.
    expect(finishJuice().code).toBe(CramRefusal.HasJuice);
    passSeconds(15);
    expect(finishJuice()).toMatchObject({ code: 200, bk_left: 90, bk_buff_begin: 0 });
    // 30 of 120 seconds give a quarter of the course, 12.5 of 50 points, and the juice is counted
    // in full on top.
    expect(points(player.record) - before).toBeCloseTo(course.exp / 4 + course.drink_exp, 1);
  });

  test('ends with a class whose end the game has slept through', async () => {
    const { begin, end, drink, finishJuice, passSeconds, player } = await atSchool();
    const before = points(player.record);
    begin();
    passSeconds(100);
    drink();
    // 100 + 60 seconds lie beyond the 120 of the class, so both class and juice are over by now.
    passSeconds(60);
    expect(finishJuice()).toMatchObject({ code: 200, bk_left: 0, bk_buff_begin: 0 });
    end();
    // The points of the course stop at their full number; the 40 seconds beyond the end bring
    // nothing more.
    expect(points(player.record) - before).toBeCloseTo(course.exp + course.drink_exp, 1);
  });

  test('is refused to the poor and to sleepers', async () => {
    // One flower short of the price of 32.
    const { begin, drink, sleep, player } = await atSchool({ flower: 31 });
    begin();
    expect(drink().code).toBe(CramRefusal.NoFlowers);
    player.record.flower = 32;
    sleep();
    expect(drink().code).toBe(CramRefusal.IsAsleep);
    // The price is still there, so the refusal for sleeping comes before anything is paid.
    expect(player.record.flower).toBe(32);
  });
});

test('a reminder of a course holds for its day', async () => {
  const { ask, passSeconds } = await atSchool();
  const remind = (second: number) => ask('game.sdkHandler.pushMessage', { openid: '', second, type: 3 }).reply.code;
  const kept = () => ask('game.sdkHandler.getPushMessage', { type: 3 }).reply.data;
  // Repeating a reminder is accepted but keeps a single entry, as the next line shows; 99 is
  // refused and not kept.
  expect([remind(7), remind(7), remind(99)]).toEqual([200, 200, 400]);
  expect(kept()).toEqual([{ second: 7 }]);
  passSeconds(86400);
  expect(kept()).toEqual([]);
});
