import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import type { SpecialtyModel } from './SpecialtyModel';

type Talent = Tables['specialty_type'];
/** What comes first has the smaller numbers, the first of them counting most. */
type Place = (talent: Talent, talents: SpecialtyModel) => readonly number[];

export interface CourseOrder {
  /** As the device remembers it. */
  type: string;
  name: () => string;
  place: Place;
}

const experience = ({ id }: Talent, talents: SpecialtyModel) => talents.getSpeDataById(id)?.exp;

/** The ways in which the talents can be ordered; the first one holds until the player chooses. */
export const courseOrders: readonly CourseOrder[] = [
  { type: 'TYPE_NORMAL', name: () => tr('按解锁阶段'), place: ({ id, stage_id }) => [stage_id, id] },
  {
    type: 'TYPE_UP',
    name: () => tr('经验从低到高'),
    place(talent, talents) {
      const exp = experience(talent, talents);
      // Untrained ones count as the least, locked ones come last.
      if (exp !== undefined) return [1, exp, talent.id];
      return [talents.getSpeIsUnlockById(talent.id) ? 0 : 2, talent.id];
    },
  },
  {
    type: 'TYPE_DOWN',
    name: () => tr('经验从高到低'),
    place(talent, talents) {
      const exp = experience(talent, talents);
      return exp === undefined ? [1, talent.id] : [0, -exp, talent.id];
    },
  },
];

export function inOrder(rows: readonly Talent[], { place }: CourseOrder, talents: SpecialtyModel): Talent[] {
  const placed = rows.map((talent) => ({ talent, at: place(talent, talents) }));
  placed.sort((a, b) => {
    const i = a.at.findIndex((value, index) => value !== b.at[index]);
    return i < 0 ? 0 : a.at[i]! - b.at[i]!;
  });
  return placed.map(({ talent }) => talent);
}
