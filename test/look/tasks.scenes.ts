import { tables } from '#content/tables';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { dayOf } from '#server/world/ServerClock';
import type { GameOptions } from '../driver/startGame';
import { scene } from './scene';

const { GetMoney, StudyRateTime, CleanCount, OutNum, RecoverEnergy } = DailyTaskType;

/** Three of today's tasks are done, one of them was rewarded; some studies count towards achievements. */
function busyDay(record: Partial<PlayerRecord> = {}): GameOptions {
  const kinds = [GetMoney, StudyRateTime, CleanCount, OutNum, RecoverEnergy];
  const rows = kinds.map((kind) => tables.daily_task_type.find((row) => row.stage_id === 1 && row.task_type === kind)!);
  const dailyTasks = rows.map((row, i) => ({
    type: i + 1,
    task_id: row.id,
    num: i < 3 ? Number(row.task_condition) : 0,
    received: i === 1 ? 1 : 0,
  }));
  const room = tables.decorate_train_type
    .filter((item) => item.stage_id === 1)
    .map(({ build_id }, i) => ({ build_id, stage: 1, type: 2, lv: 0, buy: 1, used: 1, num: i }));
  return {
    player: {
      record: { money: 1260, flower: 326, wisdom: 4200, physical: 900, ...record },
      sections: { day: dayOf(Date.now()), dailyTasks, room, achievements: [1004] },
    },
  };
}

/** One friend was thanked, another one sits down. */
function withGuests(): GameOptions {
  const { record, sections } = busyDay().player!;
  const invites = [
    { id: 1, grid_pos: 1, name: '小华家', flag: 1, face: 'npc/ba_normal.jpg' },
    { id: 2, grid_pos: 2, name: '小明家', flag: 0, face: '' },
  ];
  return { player: { record, sections: { ...sections, invites } } };
}

export default [
  scene('Achievement, tasks', 'Achievement', busyDay(), 0),
  scene('Achievement, achievements', 'Achievement', busyDay(), 1),
  scene('Daily, first day', 'Daily', busyDay()),
  scene('Daily, signed in', 'Daily', busyDay({ sign_day: 4, sign_time: dayOf(Date.now()) })),
  scene('Daily, last day', 'Daily', busyDay({ sign_day: 6 })),
  scene('Daily, nothing left', 'Daily', { ...busyDay({ sign_day: 7 }), host: 'app' }),
  scene('Daily, invitations', 'Daily', withGuests(), DailyTabType.Invite),
  scene('Invite', 'Invite', withGuests()),
  scene('FansAd', 'FansAd'),
];
