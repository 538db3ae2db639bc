import type { Tables } from '#content/table';

type StudyItem = Pick<Tables['decorate_train_type'], 'add_exp'>;

/** Points that one tick moves into the attribute: never none, or the study would have no end. */
export function pointsPerTick(item: StudyItem, studySeconds: number): number {
  return Math.max(1, Math.floor((100 * item.add_exp) / studySeconds)) / 100;
}

/** Seconds of study left at normal speed. */
export function studySecondsLeft(item: StudyItem, studySeconds: number, pointsLeft: number): number {
  return Math.round(pointsLeft / (item.add_exp / studySeconds));
}

/** Milliseconds from one tick to the next. */
export function studyTickMs(speedPercent: number): number {
  return Math.round(1000 / (speedPercent / 100));
}
