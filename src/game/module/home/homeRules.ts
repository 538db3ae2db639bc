import type { Tables } from '#content/table';
import { MoodState } from '#protocol/enums/MoodState';

export interface AttrLevelInfo {
  lv: number;
  /** Points from this level to the next one, 0 at the top. */
  maxLvExp: number;
  /** Whole points gained above this level. */
  curLvExp: number;
  isMaxLv: boolean;
}

/** The level that an attribute's points make; the levels are the attribute's rows in rising order. */
export function attrLevel(levels: readonly Tables['train_type'][], points: number): AttrLevelInfo {
  const exp = Math.max(0, points);
  const reached = levels.findLastIndex((level) => level.exp <= exp);
  const level = levels[Math.max(0, reached)];
  const next = levels[Math.max(0, reached) + 1];
  return {
    lv: level.lv,
    maxLvExp: next ? next.exp - level.exp : 0,
    curLvExp: Math.floor(exp - level.exp),
    isMaxLv: !next,
  };
}

/** What makes a study faster or slower, all in percent. */
export interface StudyInfluences {
  /** More with a teacher, 0 without. */
  teacher: number;
  /** Less while the slow-down runs, 0 otherwise. */
  slowDown: number;
  /** More through bonds with partners. */
  partners: number;
  /** What the child's mood leaves of it. */
  mood: number;
}

/** Speed of a study in percent. */
export function studySpeed({ teacher, slowDown, partners, mood }: StudyInfluences): number {
  return Math.floor(((100 + teacher - slowDown + partners) * mood) / 100);
}

const DEFAULT_DAY_SECONDS = 480;

/** Seconds that a day of the child's life takes at an age in whole years. */
export function daySeconds(ages: readonly Tables['age_type'][], age: number): number {
  return ages.find((row) => row.age === age)?.initial_time || DEFAULT_DAY_SECONDS;
}

/** How many percent of normal speed the child ages at, by the seconds of hired help left; each hire brings `hireSeconds`. */
export function ageSpeed(helpLeft: number, hirePercent: number, hireSeconds: number): number {
  const hires = Math.min(MAX_AGE_HIRES, Math.ceil(Math.max(0, helpLeft) / hireSeconds));
  return speedOfHires(hires, hirePercent);
}

/** The speed after one more hire. */
export function nextAgeSpeed(helpLeft: number, hirePercent: number, hireSeconds: number): number {
  const hires = Math.min(MAX_AGE_HIRES, Math.ceil(Math.max(0, helpLeft) / hireSeconds) + 1);
  return speedOfHires(hires, hirePercent);
}

/** At most three hires work at a time. */
export function canHireForAge(helpLeft: number, hireSeconds: number): boolean {
  return helpLeft <= (MAX_AGE_HIRES - 1) * hireSeconds;
}

export const MAX_AGE_HIRES = 3;

function speedOfHires(hires: number, hirePercent: number): number {
  // Multiplied first and divided once, as the prices and screens expect it.
  return Math.floor(hirePercent ** hires / 100 ** (hires - 1));
}

/** Up to this value the mood is bad, and above the other one good. */
const BAD_MOOD = 10;
const GOOD_MOOD = 95;

export function moodState(mood: number): MoodState {
  if (mood <= BAD_MOOD) return MoodState.BAD;
  return mood > GOOD_MOOD ? MoodState.GOOD : MoodState.NORMAL;
}

/** Energy that a study takes: a good mood saves some percent of it, a bad one adds some. */
export function studyEnergy(cost: number, mood: MoodState, savedPercent: number, addedPercent: number): number {
  if (mood === MoodState.BAD) return cost + Math.floor((cost * addedPercent) / 100);
  if (mood === MoodState.GOOD) return cost - Math.floor((cost * savedPercent) / 100);
  return cost;
}

/** The child's mark: how many of the rising percent bounds his levels are above, out of the most that can be asked. */
export function gradeOf(levels: number, maximum: number, bounds: readonly number[]): number {
  const percent = maximum > 0 ? Math.ceil((levels / maximum) * 100) : 0;
  return bounds.filter((bound) => percent > bound).length;
}
