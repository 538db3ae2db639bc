import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { SATURDAY } from '../driver/today';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const settled = { guide: 5, guide_func: 2 ** 14 - 1 };
const course = tables.cram_school_course[2]!;
const now = SATURDAY / 1000;

/** In class since half a minute. */
const pupil =
  (stage: number, record: () => Partial<PlayerRecord> = () => ({})) =>
  () => ({
    time: SATURDAY,
    player: household(stage, {
      level: 2,
      record: { ...settled, bk_id: course.id, bk_begin: now, bk_left: 87, ...record() },
    }),
  });

export default [
  scene('Daily, cram school', 'Daily', { time: SATURDAY, player: household(3, { level: 2, record: settled }) }),
  scene('Daily, in class', 'Daily', pupil(3)),
  played('Home, he is in class', pupil(3), goHome),
  scene('CramSchool', 'CramSchool', pupil(3)),
  scene('CramSchool, big boy', 'CramSchool', pupil(7)),
  scene(
    'CramSchool, asleep',
    'CramSchool',
    pupil(5, () => ({ bk_debuff_begin: now })),
  ),
  scene(
    'CramSchool, juice',
    'CramSchool',
    pupil(2, () => ({ bk_buff_begin: now, bk_buff_left: 30 })),
  ),
] satisfies Scene[];
