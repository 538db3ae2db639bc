import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { PlayerChange } from '#server/testDoor/TestActions';
import { dayOf } from '#server/world/ServerClock';
import type { Game } from '../driver/Game';
import { TODAY } from '../driver/today';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const itemOf = (build: number) => tables.decorate_train_type.find((row) => row.build_id === build)!;

/** Somebody in kindergarten whose room has some of everything, also things that are used up and sold out. */
function pupil(record: Partial<PlayerRecord> = {}): PlayerChange {
  // The special outfit of the day has been offered.
  const player = household(3, { level: 2, studyItems: 3, record: { exp: 5 * 365, clothes_rand_num: 1, ...record } });
  player.sections!.day = dayOf(TODAY);
  const room = player.sections!.room as BuildRecord[];
  const furniture = room.filter((build) => build.type === 1);
  for (const [i, lv] of [3, 1, 5, 0].entries()) furniture[i]!.lv = lv;
  const change = (build: number, made: Partial<BuildRecord>) => {
    const known = room.find((one) => one.build_id === build);
    if (known) Object.assign(known, made);
    else room.push({ build_id: build, stage: 3, type: 3, lv: 0, buy: 0, used: 0, num: 0, ...made });
  };
  const [first, second] = tables.decorate_train_type.filter((row) => row.stage_id === 3);
  change(first!.build_id, { buy: 1, lv: 1, used: 2 });
  change(second!.build_id, { buy: 2, lv: 1, used: second!.durable });
  const gift = tables.gift_type.find((row) => row.stage_id === 3)!;
  change(gift.build_id, { buy: gift.purchase_max });
  return player;
}

const money = 3e8;
const rich = { player: pupil({ money }) };
const poor = { player: pupil({ money: 100, flower: 5 }) };
const newborn = { player: { record: { money: 100_000 } } };

/** The page behind one of the three tabs. */
const tab = (index: number) => async (game: Game) => {
  await goHome(game);
  await game.open('Decoration');
  await game.screen('Decoration');
  await game.rest();
  await game.tap(`Decoration > tabMain > item${index}`);
};

const item = itemOf(20_034 + 5);
const gift = tables.gift_type.filter((row) => row.stage_id === 3)[5]!;

export default [
  scene('Decoration, furniture', 'Decoration', rich),
  scene('Decoration, finger', 'Decoration', rich, 10_019),
  scene('Decoration, newborn', 'Decoration', newborn),
  scene('Decoration, poor', 'Decoration', poor),
  played('Decoration, study items', rich, tab(1)),
  played('Decoration, gifts', rich, tab(2)),
  scene('StudyDetail', 'StudyDetail', rich, item),
  scene('StudyDetail, with finger', 'StudyDetail', newborn, itemOf(20_003), true),
  scene('StudyDetail, too dear', 'StudyDetail', poor, item),
  scene(
    'StudyUse',
    'StudyUse',
    rich,
    tables.decorate_train_type.find((row) => row.stage_id === 3),
  ),
  scene('StudyUse, used up', 'StudyUse', rich, tables.decorate_train_type.filter((row) => row.stage_id === 3)[1]),
  scene('GiftDetail', 'GiftDetail', rich, gift),
  scene('GiftDetail, too dear', 'GiftDetail', poor, gift),
  played('GiftReward, words', rich, async (game) => {
    await game.open('GiftReward', gift.build_id, gift.type, gift.exp);
    await game.waitFor('GiftReward > spContinue');
  }),
  played('GiftReward, gift', { player: pupil({ wisdom: 8000 }) }, async (game) => {
    await game.open('GiftReward', gift.build_id, gift.type, 600);
    await game.waitFor('GiftReward > spContinue');
    await game.tap('GiftReward > bgMask');
    await game.waitFor('GiftReward > imgContinue');
  }),
  scene('StudySpeedUp', 'StudySpeedUp', rich),
  scene('StudySpeedUp, first time', 'StudySpeedUp', rich, true),
  scene('EnergyTips', 'EnergyTips', { player: pupil({ energy_num: 12 }) }),
  scene('EnergyTips, too tired to study', 'EnergyTips', { player: { record: { energy_num: 2 } } }, true),
] satisfies Scene[];
