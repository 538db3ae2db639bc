import type { PersonName } from './people';

/** Who teaches at the cram school, in the order in which the classes name them. */
export const cramTeachers: readonly PersonName[] = [
  'nurseryTeacher',
  'professor',
  'headmaster',
  'teacher',
  'scienceTeacher',
  'tutor',
  'sportsTeacher',
  'swimmingTeacher',
  'gatekeeper',
  'artTeacher',
  'musicTeacher',
  'grandpa',
  'gardener',
  'shopkeeper',
];
