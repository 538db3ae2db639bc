import { tables } from '#content/tables';
import { bonusPercent } from '#game/module/working/workingRules';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { dayOf } from '#server/world/ServerClock';
import type { GameOptions } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { goHome } from '../support/home';
import { hostDrawsFriends } from './hostDrawsFriends';
import { played, type Scene, scene } from './scene';

/** How often each study item has been used: enough for some of the steps towards better pay. */
const STUDIES = 4;
/** Today has begun already, so that its counts stay as they are given; no outfit is offered any more. */
const day = dayOf(TODAY);

/** Somebody in that stage whose slots have these levels. */
function worker(
  stage: number,
  levels: readonly number[],
  record: Partial<PlayerRecord> = {},
  coinsWaiting = 0,
): GameOptions {
  const works = tables.work_image.filter((work) => work.stage_id === stage);
  const steps = tables.work_addition.filter((step) => step.stage_id === stage);
  const slots = works.map(({ id }, i) => ({
    work_id: id,
    stage,
    lv: levels[i] ?? 0,
    time: TODAY,
    add: bonusPercent(
      steps.filter((step) => step.work_id === id),
      levels[i] ?? 0,
      () => 99,
    ),
  }));
  const room = tables.decorate_train_type
    .filter((item) => item.stage_id === stage)
    .map(({ build_id }) => ({ build_id, stage, type: 2, lv: 0, buy: 1, used: 1, num: STUDIES }));
  const firstDay = tables.age_type.find((age) => age.stage_id === stage)!.exp;
  return {
    player: {
      record: {
        stage,
        exp: firstDay + 20,
        last_stop_work: firstDay,
        money: 1260,
        flower: 326,
        clothes_rand_num: 99,
        ...record,
      },
      sections: { day, work: { slots, coinsWaiting, secondsWaiting: 0 }, ...(stage > 1 && { room }) },
    },
  };
}

const beginner = () => worker(1, [6, 2, 1]);
const later = () => worker(4, [30, 24, 18, 11, 4], { money: 8.642e10 });

export default [
  scene('Working, first days', 'Working', beginner),
  scene('Working, later', 'Working', later),
  scene('Working, finger', 'Working', beginner, 2),
  scene('WorkingAddition', 'WorkingAddition', later),
  played(
    'Offline',
    () => worker(1, [6, 2, 1], {}, 4860),
    async (game) => {
      await game.screen('Offline');
      await game.passTime(3000);
    },
  ),
  played(
    'Offline, friends',
    () => worker(1, [6, 2, 1], {}, 4860),
    async (game) => {
      await game.screen('Offline');
      await game.dismiss('Offline');
      await hostDrawsFriends(game);
      await game.open('Offline');
      await game.passTime(3000);
    },
  ),
  played(
    'MonthMoney',
    () => worker(1, [6, 2, 1], { stop_work: 1 }),
    async (game) => {
      await game.screen('MonthMoney');
      await game.passTime(3000);
    },
  ),
  scene('AgeRobot, free', 'AgeRobot', later),
  played('Home, robot waits', later, goHome),
  played('Home, robot hired', () => worker(4, [30, 24], { age_buff_time: TODAY / 1000 + 700 }), goHome),
  scene('AgeRobot, paid', 'AgeRobot', () => worker(4, [30], { age_buff_num: 1, age_count: 2 })),
] satisfies Scene[];
