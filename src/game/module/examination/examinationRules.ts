import type { Tables } from '#content/table';
import { drawByWeight } from '#protocol/drawByWeight';
import { SchoolLevel } from '#protocol/enums/SchoolLevel';
import { readPairs } from './enrolmentRules';

/** Questions in an exam. */
export const EXAM_ROUND_COUNT = 10;
export const EXAM_POINTS_PER_ANSWER = 10;

const ANSWER_SECONDS: Readonly<Record<SchoolLevel, number>> = {
  [SchoolLevel.Normal]: 8,
  [SchoolLevel.Secondary]: 7,
  [SchoolLevel.Top]: 6,
};

/** Seconds for each question. The better the school, the quicker one has to be. */
export const answerSeconds = (level: SchoolLevel): number => ANSWER_SECONDS[level];

/** What a school asks of those who have sat its exam. */
export function qualificationOf({ qualification }: Tables['school_type']): { score: number; rank: number } {
  const asked = new Map(readPairs(qualification));
  return { score: asked.get(1) ?? 0, rank: asked.get(2) ?? 0 };
}

export function passesExam(school: Tables['school_type'], score: number, rank: number): boolean {
  const asked = qualificationOf(school);
  return score >= asked.score && rank <= asked.rank;
}

/** Draws what the five rivals will have at the end; `roll` is from 0 to below 1. */
export function drawRivals(
  fields: readonly Tables['robot_type'][],
  level: SchoolLevel,
  roll: number,
): Tables['robot_type'] | null {
  const ofLevel = fields.filter(({ type }) => type === level);
  return drawByWeight(ofLevel, ({ chance }) => chance, roll) ?? null;
}

/**
 * Does a rival know the answer? He ends with the marks that are meant for him: the more he still lacks, the surer he
 * gets. `roll` is from 0 to below 1.
 */
export function knowsAnswer(finalScore: number, score: number, roundsPlayed: number, roll: number): boolean {
  const lacking = Math.floor((finalScore - score) / EXAM_POINTS_PER_ANSWER);
  const percent = Math.round((lacking / (EXAM_ROUND_COUNT - roundsPlayed)) * 100);
  return percent >= Math.round(100 * roll);
}

/** Most marks first. Of those with the same marks the one with the lower number, and the player has the lowest. */
export function byRank<Contestant extends { id: number; score: number }>(all: readonly Contestant[]): Contestant[] {
  return all.toSorted((one, other) => other.score - one.score || one.id - other.id);
}

/** Between how many tables a rival changes his mind, the one he stays at included. Who is wrong may not move at all. */
export const drawMoves = (isRight: boolean, roll: number): number => Math.floor(3 * roll) + Number(isRight);

/** Does he get up in this second? The fewer are left, the more likely. */
export function isMoving(movesLeft: number, secondsLeft: number, roll: number): boolean {
  if (movesLeft <= 0 || secondsLeft <= 0) return false;
  return Math.round((movesLeft / secondsLeft) * 100) >= Math.round(100 * roll);
}

/** From this roll on he tries the right table before he has decided. */
const LUCKY_GUESS = 0.8;

/** Which of the four tables he walks to: his last move is his answer, the ones before are only tries. */
export function chooseTable(
  right: number,
  { isRight, isLast }: { isRight: boolean; isLast: boolean },
  roll: () => number,
): number {
  if (isLast ? isRight : roll() > LUCKY_GUESS) return right;
  return (right + 1 + Math.floor(3 * roll())) % 4;
}
