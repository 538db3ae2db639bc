import type { Tables } from '#content/table';
import { studySpeed } from './homeRules';

type StudyItem = Tables['decorate_train_type'];

/** Points that one tick moves into the attribute: never none, or the study would have no end. */
export function pointsPerTick(item: Pick<StudyItem, 'add_exp'>, studySeconds: number): number {
  return Math.max(1, Math.floor((100 * item.add_exp) / studySeconds)) / 100;
}

/** Seconds of study left at normal speed. */
export function studySecondsLeft(item: Pick<StudyItem, 'add_exp'>, studySeconds: number, pointsLeft: number): number {
  return Math.round(pointsLeft / (item.add_exp / studySeconds));
}

/** Milliseconds from one tick to the next. */
export function studyTickMs(speedPercent: number): number {
  return Math.round(1000 / (speedPercent / 100));
}

/** Everything that the speed of a study depends on. */
export interface StudyPace {
  /** Seconds since 1970 at which the teacher leaves and the slow-down is over. */
  teacherEnd: number;
  slowDownEnd: number;
  /** Percent that these two add and take off. */
  teacher: number;
  slowDown: number;
  /** Percent that bonds with partners add. */
  partners: number;
  /** Percent that the mood leaves of it. */
  mood: number;
}

/** Speed of a study in percent at a moment in milliseconds. */
export function studySpeedAt(time: number, pace: StudyPace): number {
  return studySpeed({
    teacher: time < pace.teacherEnd * 1000 ? pace.teacher : 0,
    slowDown: time < pace.slowDownEnd * 1000 ? pace.slowDown : 0,
    partners: pace.partners,
    mood: pace.mood,
  });
}

/** How many seconds of study have passed between two moments in milliseconds, counted at normal speed. */
export function studiedSeconds(from: number, to: number, pace: StudyPace): number {
  const changes = [pace.teacherEnd * 1000, pace.slowDownEnd * 1000]
    .filter((time) => time > from && time < to)
    .sort((a, b) => a - b);
  let studied = 0;
  let time = from;
  for (const next of [...changes, to]) {
    studied += (Math.max(0, next - time) * studySpeedAt(time, pace)) / 100_000;
    time = next;
  }
  return studied;
}

/** What a study takes from the child's mood. */
export function moodForStudy(item: Pick<StudyItem, 'decline_energy'>): number {
  return Math.ceil(item.decline_energy / 5);
}
