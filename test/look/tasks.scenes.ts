import { tables } from '#content/tables';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { DailyTaskType } from '#protocol/enums/DailyTaskType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { dayOf } from '#server/world/ServerClock';
import type { Game } from '../driver/Game';
import type { GameOptions } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { played, scene } from './scene';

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
      sections: { day: dayOf(TODAY), dailyTasks, room, achievements: [1004] },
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

/** The contest, which no screen shows. */
const hangDrawings = (game: Game, shown: 'box1' | 'box2') =>
  game.page.evaluate(
    async ({ shown, drawings }) => {
      const { stage, looseControls } = window.game;
      const page = (await looseControls()).DailyFansUI.build();
      const { box1, box2 } = page;
      box1.visible = shown === 'box1';
      box2.visible = shown === 'box2';
      box1.listFans.render = (cell, row) => cell.init(row);
      box1.listFans.items = drawings;
      for (const [place, { img, player_name }] of drawings.slice(0, 3).entries()) {
        [box2.imgPhoto1, box2.imgPhoto2, box2.imgPhoto3][place]!.skin = `fansPhoto/${img}`;
        [box2.labName1, box2.labName2, box2.labName3][place]!.text = player_name;
      }
      page.y = 60;
      stage.root.addChild(page);
    },
    { shown, drawings: tables.fan_works.filter(({ session }) => session === 3).slice(4, 8) },
  );

/** What stories ask of the player, in place of today's tasks: no screen has this page. */
async function askForStories(game: Game, hasTasks: boolean): Promise<void> {
  await game.open('Achievement');
  await game.screen('Achievement');
  await game.page.evaluate(async (hasTasks) => {
    const { findNode, looseControls } = window.game;
    const page = new (await looseControls()).StoryTaskBox();
    const errand = { desc: '奶奶的眼镜不见了，帮她找一找', reward: '8891:20', num: 1, target: 3, state: 0, claim() {} };
    const done = { ...errand, desc: '把信交给隔壁的小明', reward: '8888:600', target: 1, state: 1 };
    page.init(hasTasks ? [done, errand, { ...done, desc: '陪爸爸浇花', state: 2 }] : []);
    const pages = findNode('Achievement > vsMain')!;
    for (const other of pages.children) other.visible = false;
    pages.addChild(page);
  }, hasTasks);
}

export default [
  scene('Achievement, tasks', 'Achievement', busyDay(), 0),
  scene('Achievement, achievements', 'Achievement', busyDay(), 1),
  scene('Daily, first day', 'Daily', busyDay()),
  scene('Daily, signed in', 'Daily', busyDay({ sign_day: 4, sign_time: dayOf(TODAY) })),
  scene('Daily, last day', 'Daily', busyDay({ sign_day: 6 })),
  scene('Daily, nothing left', 'Daily', { ...busyDay({ sign_day: 7 }), host: 'app_pellam' }),
  scene('Daily, invitations', 'Daily', withGuests(), DailyTabType.Invite),
  scene('Invite', 'Invite', withGuests()),
  scene('FansAd', 'FansAd'),
  played('DailyFans', {}, (game) => hangDrawings(game, 'box1')),
  played('DailyFans, winners', {}, (game) => hangDrawings(game, 'box2')),
  played('StoryTaskBox', busyDay(), (game) => askForStories(game, true)),
  played('StoryTaskBox, nothing to do', busyDay(), (game) => askForStories(game, false)),
];
