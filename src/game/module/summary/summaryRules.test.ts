import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { YearRecord } from '#protocol/routes/sumHandler';
import { badgeOf, choose, type Grades, gradeYear, type SummaryCategory, type YearGrades } from './summaryRules';

const quietYear = { learn: 0, work: 0, flower: 0, out_num: 0, build: 0, clothes: 0, event: 0, genius: '', school: '' };
const year = (changes: Partial<YearRecord & { totalAttrLevel: number }>) =>
  ({ age: 2, totalAttrLevel: 0, ...quietYear, pk: 0, give_num: 0, get_num: 0, cat: 0, ...changes }) as Parameters<
    typeof gradeYear
  >[0];

/** So many good, fair and quiet things on each side of the year. */
const graded = (...sides: [number, number, number][]): YearGrades =>
  Object.fromEntries(
    sides.map((counts, i) => [i + 1, Object.fromEntries(counts.map((num, j) => [j + 1, { num, arr: [] }]))]),
  );

describe('what a year is judged by', () => {
  test.each([
    { name: 'levels that reach the first bound', age: 0, id: 10001, changes: { totalAttrLevel: 20 }, grade: 1 },
    { name: 'levels that reach the second', age: 0, id: 10001, changes: { totalAttrLevel: 17 }, grade: 2 },
    { name: 'levels below both', age: 0, id: 10001, changes: { totalAttrLevel: 16 }, grade: 3 },
    { name: 'two schools', age: 2, id: 20025, changes: { school: '3_5' }, grade: 1 },
    { name: 'one school', age: 2, id: 20025, changes: { school: '3' }, grade: 2 },
    { name: 'no school', age: 2, id: 20025, changes: {}, grade: 3 },
    { name: 'a talent at its second level', age: 2, id: 20024, changes: { genius: '4_2' }, grade: 1 },
    { name: 'no talent', age: 2, id: 20024, changes: {}, grade: 3 },
  ] as const)('$name', ({ age, id, changes, grade }) => {
    const rows = tables.age_index.filter((row) => row.age === age);
    const grades = gradeYear(year({ age, ...changes }), rows)[Math.floor(id / 10_000) as SummaryCategory]!;
    expect(grades[grade].arr).toContainEqual(expect.objectContaining({ id }));
  });
});

test('a side of the year is told by the most important of what went best', () => {
  const row = (id: number, priority_lv: number) => ({
    id,
    priority_lv,
    comment1: 'good',
    comment2: `fair ${id}`,
    comment3: 'quiet',
  });
  const grades = {
    1: { num: 0, arr: [] },
    2: { num: 3, arr: [row(1, 10), row(2, 20), row(3, 20)] },
    3: { num: 1, arr: [row(4, 100)] },
  } as unknown as Grades;
  expect([0, 0.49, 0.5, 0.99].map((draw) => choose(grades, draw)?.comment)).toEqual([
    'fair 2',
    'fair 2',
    'fair 3',
    'fair 3',
  ]);
  expect(choose(undefined, 0)).toBeUndefined();
});

test.each<{ name: string; index: YearGrades; badge: string }>([
  { name: 'all good', index: graded([3, 0, 0], [4, 0, 0], [3, 0, 0]), badge: '01' },
  { name: 'two good', index: graded([3, 0, 0], [3, 0, 0], [2, 2, 0]), badge: '11' },
  { name: 'growth good', index: graded([4, 0, 0], [2, 3, 0], [0, 3, 0]), badge: '05' },
  { name: 'discoveries good', index: graded([0, 0, 5], [3, 0, 0], [0, 3, 0]), badge: '04' },
  { name: 'friends good', index: graded([0, 0, 5], [0, 0, 3], [3, 0, 0]), badge: '03' },
  { name: 'all fair', index: graded([2, 3, 0], [2, 3, 0], [0, 3, 0]), badge: '10' },
  { name: 'two fair', index: graded([2, 3, 0], [2, 1, 0], [0, 3, 0]), badge: '14' },
  { name: 'friends fair', index: graded([0, 0, 5], [0, 0, 4], [0, 3, 0]), badge: '13' },
  { name: 'all quiet', index: graded([0, 0, 5], [0, 0, 4], [0, 0, 3]), badge: '07' },
  { name: 'friends quiet', index: graded([2, 2, 1], [1, 1, 1], [0, 0, 3]), badge: '09' },
  { name: 'nothing stands out', index: graded([2, 2, 1], [1, 1, 1], [1, 1, 1]), badge: '02' },
])('the badge of a year with $name', ({ index, badge }) => {
  expect(badgeOf(index, false)).toBe(`summary/znzj_icon_${badge}.png`);
  expect(badgeOf(index, true)).toBe('summary/znzj_icon_00.png');
});
