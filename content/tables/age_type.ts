import { firstDay, stages } from '../economy/stages';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    age_type: AgeTypeRow;
  }
}

export interface AgeTypeRow {
  /** Whole years. */
  age: number;
  stage_id: number;
  /** Growth day on which the year begins. */
  exp: number;
  /** Growth day on which the stage ends. */
  max_exp: number;
  /** Seconds of one growth day. */
  initial_time: number;
  /** Hit points in a battle between players. */
  hp: number;
  /** 1 for the year that begins a new stage. */
  change: 0 | 1;
}

const LAST_AGE = 23;
const MOST_HP = 270;

/** A newborn can take 15 hits, a ten-year-old 85, a grown man as many as anybody. */
const hitPoints = (age: number) => Math.min(MOST_HP, Math.round(15 + 3.1742 * age + 0.38258 * age * age));

export default table(
  'age_type',
  Array.from({ length: LAST_AGE + 1 }, (_, age): AgeTypeRow => {
    const stage = stages.findLast((candidate) => candidate.firstAge <= age)!;
    return {
      age,
      stage_id: stage.id,
      exp: age * 365,
      max_exp: stage.lastDay,
      initial_time: stage.secondsADay,
      hp: hitPoints(age),
      change: age > 0 && firstDay(stage.id) === age * 365 ? 1 : 0,
    };
  }),
);
