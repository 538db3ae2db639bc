import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { MoodState } from '#protocol/enums/MoodState';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { type ChildState, chooseForGuest, chooseMotion, nextPastimes } from './motionRules';

const motions = tables.motion_type;
const STUDY = 20053;
const OUTING = 431;
const idle: ChildState = { stage: 4, study: 0, isResting: false, mood: MoodState.NORMAL, outing: 0, levelOf: () => 0 };

test.each([
  {
    name: 'studies, whatever else he should do',
    child: { study: STUDY, isResting: true, outing: OUTING },
    does: STUDY,
  },
  { name: 'sleeps rather than being out', child: { isResting: true, outing: OUTING }, does: 421 },
  { name: 'is out', child: { outing: OUTING }, does: OUTING },
])('the child $name', ({ child, does }) => {
  expect(chooseMotion(motions, { ...idle, ...child }, () => 0)?.id).toBe(does);
});

test('left to himself he draws from all pastimes of his age', () => {
  const drawn = Array.from({ length: 100 }, (_, i) => chooseMotion(motions, idle, () => i / 100)?.id);
  const pastimes = motions.filter((row) => row.stage_id === 4 && row.type === MotionCategory.Leisure && !row.build_id);
  expect(new Set(drawn)).toEqual(new Set(pastimes.map((row) => row.id)));
});

test('one pastime follows another, but nobody sulks in high spirits', () => {
  const study = motions.find((row) => row.id === STUDY)!;
  const sulking = motions.find((row) => row.stage_id === 4 && row.motion === 'sulk')!;
  const next = (mood: MoodState) => nextPastimes(sulking, motions, { ...idle, mood });
  expect(nextPastimes(study, motions, idle)).toEqual([]);
  expect(next(MoodState.NORMAL)).toContain(sulking);
  expect(next(MoodState.GOOD)).toEqual(next(MoodState.NORMAL).filter((row) => row !== sulking));
  const happy = { ...idle, mood: MoodState.GOOD };
  const drawn = Array.from({ length: 100 }, (_, i) => chooseMotion(motions, happy, () => i / 100));
  expect(drawn).not.toContain(sulking);
});

test('a guest finds him learning, if he does, else at a pastime or asleep', () => {
  const seen = (study: number) =>
    Array.from({ length: 100 }, (_, i) => chooseForGuest(motions, { ...idle, study }, () => i / 100)!);
  expect(new Set(seen(STUDY).map(({ id }) => id))).toEqual(new Set([STUDY]));
  expect(new Set(seen(0).map(({ type }) => type))).toEqual(new Set([MotionCategory.Leisure, MotionCategory.Rest]));
});

test('a pastime that needs a thing waits until it is good enough', () => {
  const withBall = [{ ...motions[0]!, stage_id: 4, type: MotionCategory.Leisure, build_id: '10025:2' }];
  const draw = (level: number) =>
    chooseMotion(withBall, { ...idle, levelOf: (build) => (build === 10025 ? level : 0) }, () => 0);
  expect(draw(1)).toBeUndefined();
  expect(draw(2)).toBe(withBall[0]);
});

test('every age can study, play, sleep and go out', () => {
  for (let stage = 1; stage <= 8; stage++) {
    const own = motions.filter((row) => row.stage_id === stage);
    expect(own.filter((row) => row.type === MotionCategory.Leisure && !row.build_id).length).toBeGreaterThan(2);
    expect(own.some((row) => row.type === MotionCategory.Rest)).toBe(true);
    const ofStage = <Row extends { stage_id: number; motion_id: number }>(rows: readonly Row[]) =>
      rows.filter((row) => row.stage_id === stage).map((row) => row.motion_id);
    const used = [...ofStage(tables.decorate_train_type), ...ofStage(tables.out_type)];
    expect(used.filter((id) => !own.some((row) => row.id === id))).toEqual([]);
  }
});
