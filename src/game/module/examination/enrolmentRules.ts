import type { Tables } from '#content/table';

type School = Tables['school_type'];

/** A number for each key, as the tables write it: "1:60|2:4". */
export function readPairs(text: string): readonly (readonly [key: number, value: number])[] {
  return text.split('|').flatMap((part) => {
    const [key, value] = part.split(':').map(Number);
    return key ? [[key, value || 0] as const] : [];
  });
}

/** From the toddler on a school has to admit the child before he grows into the next stage of life. */
export const needsSchool = (stage: number): boolean => stage > 1;

/** The days of the child's life on which the school begins to take pupils. */
const firstDays = ({ enrollment_time }: School): number[] => enrollment_time.split('|').map(Number);

/** Does the school take pupils on this day? On the last day of a stage of life every school does. */
export function isEnrolling(school: School, day: number, lastDay: number): boolean {
  return day === lastDay || firstDays(school).some((first) => day >= first && day <= first + school.duration);
}

export interface OpenExaminationInfo {
  school_id: number;
  /** Days that are left after today. */
  reduceTime: number;
  /** Today is the last day of the stage itself. */
  isOverTime: boolean;
}

/** The first school that takes pupils today and hasn't admitted the child yet. */
export function openEnrolment(
  schools: readonly School[],
  day: number,
  lastDay: number,
  hasPassed: (school: number) => boolean,
): OpenExaminationInfo | null {
  for (const school of schools) {
    if (hasPassed(school.id)) continue;
    for (const first of firstDays(school)) {
      const end = Math.min(first + school.duration, lastDay);
      if (day < first || day > end) continue;
      return { school_id: school.id, reduceTime: end - day, isOverTime: day === end && day === lastDay };
    }
  }
  return null;
}

/** The day on which the school takes pupils again, 0 for never. */
export function nextEnrolment(school: School, day: number): number {
  return firstDays(school).find((first) => first > day) ?? 0;
}

/** Is the child far enough for the school's exam? Asks for the levels of his attributes. */
export function meetsConditions({ condition }: School, levelOf: (attribute: number) => number): boolean {
  return readPairs(condition).every(([attribute, level]) => levelOf(attribute) >= level);
}
