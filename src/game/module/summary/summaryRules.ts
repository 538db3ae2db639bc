import type { Tables } from '#content/table';
import { SummaryIndexType } from '#protocol/enums/SummaryIndexType';
import type { YearRecord } from '#protocol/routes/sumHandler';

type Row = Tables['age_index'];

/** 1 good, 2 fair, 3 quiet. */
const GRADES = [1, 2, 3] as const;
type Grade = (typeof GRADES)[number];

/** The three sides of a year; the thousands of a row's id. */
export enum SummaryCategory {
  Growth = 1,
  Unlock = 2,
  Social = 3,
}

export type Grades = Record<Grade, { num: number; arr: Row[] }>;
export type YearGrades = Partial<Record<SummaryCategory, Grades>>;

/** A year with what the summary makes of it. */
export interface SummaryRecord extends YearRecord {
  totalAttrLevel: number;
  index: YearGrades;
}

type Judged = Omit<SummaryRecord, 'index'>;

/** What the child has reached in one of the things that a year is judged by. */
export function reached(year: Judged, type: SummaryIndexType): number {
  switch (type) {
    case SummaryIndexType.Attr:
      return year.totalAttrLevel;
    case SummaryIndexType.Study:
      return year.learn;
    case SummaryIndexType.Work:
      return year.work;
    case SummaryIndexType.Flower:
      return year.flower;
    case SummaryIndexType.Out:
      return year.out_num;
    case SummaryIndexType.Decorate:
      return year.build;
    case SummaryIndexType.Clothes:
      return year.clothes;
    case SummaryIndexType.Ill:
      return year.event;
    case SummaryIndexType.Te:
      return readTalent(year.genius).level;
    case SummaryIndexType.School:
      return year.school ? year.school.split('_').length : 0;
    case SummaryIndexType.Pk:
      return year.pk;
    case SummaryIndexType.SendGift:
      return year.give_num;
    case SummaryIndexType.GetGift:
      return year.get_num;
    case SummaryIndexType.GetCat:
      return year.cat;
    default:
      return 0;
  }
}

/** "4_3" is talent 4 at level 3. */
export function readTalent(genius: string): { id: number; level: number } {
  const [id, level] = genius.split('_').map((part) => Number.parseInt(part, 10) || 0);
  return { id: id ?? 0, level: level ?? 0 };
}

function getIndexByValueAndCfg(value: number, { index1, index2 }: Pick<Row, 'index1' | 'index2'>): Grade {
  if (value >= index1) return 1;
  return value >= index2 ? 2 : 3;
}

/** Grades everything that a year is judged by; `rows` are those of its age. */
export function gradeYear(year: Judged, rows: readonly Row[]): YearGrades {
  const grades: YearGrades = {};
  for (const row of rows) {
    if (row.type === SummaryIndexType.NewStage) continue;
    const category = Math.floor(row.id / 10_000) as SummaryCategory;
    grades[category] ??= nothingGraded();
    const place = grades[category][getIndexByValueAndCfg(reached(year, row.type), row)];
    place.arr.push(row);
    place.num++;
  }
  return grades;
}

const nothingGraded = (): Grades => ({ 1: { num: 0, arr: [] }, 2: { num: 0, arr: [] }, 3: { num: 0, arr: [] } });

/** What a side of the year is told by: the most important of what went best. `draw` is from 0 up to but not including 1. */
export function choose(grades: Grades | undefined, draw: number): { row: Row; comment: string } | undefined {
  const grade = GRADES.find((candidate) => grades?.[candidate].num);
  if (!grades || !grade) return undefined;
  const { arr } = grades[grade];
  const highest = Math.max(...arr.map((row) => row.priority_lv));
  const candidates = arr.filter((row) => row.priority_lv === highest);
  const row = candidates[Math.floor(draw * candidates.length)]!;
  return { row, comment: row[`comment${grade}`] };
}

/** So many things of one grade make a side of the year stand out. */
const MANY = 3;

/** The badges by grade: all sides stand out, two of them, or only growth, discoveries or friends. */
const BADGES: Record<Grade, readonly [all: string, two: string, growth: string, unlock: string, social: string]> = {
  1: ['01', '11', '05', '04', '03'],
  2: ['10', '14', '16', '12', '13'],
  3: ['07', '15', '06', '08', '09'],
};
const NEW_STAGE = '00';
const NOTHING_STANDS_OUT = '02';

/** The picture that stands for the whole year. */
export function badgeOf(index: YearGrades, beginsStage: boolean): string {
  return `summary/znzj_icon_${beginsStage ? NEW_STAGE : badgeNumber(index)}.png`;
}

function badgeNumber(index: YearGrades): string {
  const sides = [SummaryCategory.Growth, SummaryCategory.Unlock, SummaryCategory.Social];
  for (const grade of GRADES) {
    const outstanding = sides.filter((side) => (index[side]?.[grade].num ?? 0) >= MANY);
    const [all, two, ...single] = BADGES[grade];
    if (outstanding.length === 3) return all;
    if (outstanding.length === 2) return two;
    if (outstanding[0]) return single[outstanding[0] - 1]!;
  }
  return NOTHING_STANDS_OUT;
}
