import { drawing, picture } from '#art/atlas';
import type { MoodName } from '#art/figure/expressions';
import { soft } from '#art/kit/light';
import { group, place, rect, type Svg } from '#art/kit/svg';
import type { PersonName } from '#art/people/people';
import { type Gesture, halfHeight, halfPerson, portrait } from '#art/people/person';

const plaster: Svg = group(
  [rect(-15, -6, 30, 12, 6, { fill: '#F1C08F', filter: soft(2) }), rect(-5, -5, 10, 10, 2, { fill: '#FFE3C2' })],
  { transform: 'translate(35 33) rotate(-18)' },
);

const face = (
  file: string,
  who: PersonName,
  mood: MoodName = 'happy',
  more: { gesture?: Gesture; isHurt?: boolean } = {},
) =>
  picture(`npc/${file}.jpg`, () => portrait(who, { mood, gesture: more.gesture, onFace: more.isHurt ? plaster : '' }), {
    scale: 2,
    opaque: true,
  });

/** Other parents, relatives and classmates, by the number in their file's name. */
const others: Record<string, PersonName> = {
  '001': 'aunt',
  '002': 'cousin',
  '003': 'lady',
  '004': 'uncle',
  '005': 'ale',
  '006': 'xiaohe',
  '007': 'chubby',
  '008': 'bookish',
  '009': 'sporty',
  '010': 'uncle',
  '011': 'shopkeeper',
  '012': 'grandmother',
  '013': 'grandfather',
  '014': 'tutor',
  '015': 'friendMei',
  '016': 'friendLi',
};

/** Who examines and teaches at the schools from nursery to university. */
const examiners: Record<string, PersonName> = {
  '002': 'nurseryTeacher',
  '003': 'artTeacher',
  '004': 'teacher',
  '005': 'sportsTeacher',
  '006': 'scienceTeacher',
  '007': 'headmaster',
  '008': 'professor',
};

const cramTeachers: readonly PersonName[] = [
  'teacher',
  'tutor',
  'scienceTeacher',
  'artTeacher',
  'lady',
  'professor',
  'musicTeacher',
  'friendMei',
  'headmaster',
  'nurseryTeacher',
  'uncle',
  'grandfather',
  'sportsTeacher',
  'shopkeeper',
];

/** The mother who explains the game, from the hips up. */
const guide = (file: string, mood: MoodName, gesture: Gesture) =>
  picture(
    `common_s/${file}.png`,
    () => {
      const [width, height] = [289, 500];
      const scale = (height - 46) / halfHeight('mother');
      return drawing(width, height, place(width / 2 - 8, height, halfPerson('mother', { mood, gesture }), { scale }));
    },
    { scale: 1.5 },
  );

/** Who speaks in a story from beside the sheet, from the hips up. */
const speaker = (file: string, who: PersonName, mood: MoodName, gesture: Gesture) =>
  picture(
    `ending/${file}.png`,
    () => {
      const scale = 1.62;
      const height = Math.ceil(halfHeight(who) * scale) + 56;
      return drawing(300, height, place(150, height, halfPerson(who, { mood, gesture }), { scale }));
    },
    { scale: 1.5 },
  );

export default [
  speaker('mother', 'mother', 'joy', 'folded'),
  speaker('father', 'father', 'happy', 'greeting'),
  speaker('teacher', 'teacher', 'joy', 'folded'),
  guide('mmz', 'happy', 'folded'),
  guide('mmx', 'joy', 'greeting'),
  face('mom_normal', 'mother'),
  // The face of everybody who has no picture of their own: square, to fit a circle.
  picture('npc/mom_smile.jpg', () => portrait('mother', { mood: 'joy' }, 160, 160), { scale: 1.5, opaque: true }),
  face('mom_diss', 'mother', 'laugh'),
  face('mom_injured', 'mother', 'sad', { isHurt: true }),
  face('ba_normal', 'father'),
  face('ba_diss', 'father', 'laugh'),
  face('ba_injured', 'father', 'sad', { isHurt: true }),
  face('npc_jiajiao', 'tutor', 'joy'),
  ...Object.entries(others).flatMap(([number, who]) => [
    face(`npc_normal${number}`, who),
    face(`npc_injured${number}`, who, 'sad', { isHurt: true }),
  ]),
  ...Object.entries(examiners).flatMap(([number, who]) => [
    face(`teacher${number}_normal`, who),
    face(`teacher${number}_correct`, who, 'joy'),
  ]),
  ...cramTeachers.map((who, i) => face(`cram_teacher_${i + 1}`, who, i % 3 === 1 ? 'laugh' : 'happy')),
];
