import type { Tables } from '#content/table';
import { SchoolLevel } from '#protocol/enums/SchoolLevel';

/** The better a school, the larger its house; its name has a colour of its own. */
export const schoolLook: Readonly<Record<SchoolLevel, { icon: string; color: string }>> = {
  [SchoolLevel.Normal]: { icon: 'examinationCommon/ks_icon_10.png', color: '#413026' },
  [SchoolLevel.Secondary]: { icon: 'examinationCommon/ks_icon_11.png', color: '#4e9cfe' },
  [SchoolLevel.Top]: { icon: 'examinationCommon/ks_icon_12.png', color: '#ff8400' },
};

/** Whoever examines there, calm and pleased. */
export const examinersOf = (school: Tables['school_type'] | null): string[] =>
  school ? [`npc/${school.teacher_normal}`, `npc/${school.teacher_correct}`] : [];
