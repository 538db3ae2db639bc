import { tables } from '#content/tables';
import { EnergyState } from '#protocol/enums/EnergyState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Game } from '../driver/Game';
import { TODAY } from '../driver/today';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const stages = [1, 2, 3, 4, 5, 6, 7, 8];
const stay = async () => {};

/** In the middle of a study with the first thing of the stage that has this motion. */
function studying(stage: number, motion: string): Partial<PlayerRecord> {
  const motions = tables.motion_type.filter((row) => row.stage_id === stage && row.motion === motion);
  const study = tables.decorate_train_type.find((row) => motions.some(({ id }) => id === row.motion_id))!;
  return { learn_id: study.build_id, learn_exp: study.add_exp };
}

const everyStage: Scene[] = stages.flatMap((stage) => [
  played(`Room ${stage}, empty`, { player: household(stage) }, stay),
  played(`Room ${stage}, complete`, { player: household(stage, { level: 5, studyItems: 20 }) }, stay),
  played(
    `Room ${stage}, studying`,
    {
      player: household(stage, {
        level: 3,
        studyItems: 8,
        record: studying(
          stage,
          ['assemble', 'dribble', 'skip', 'fiddle', 'climb', 'perform', 'row', 'read'][stage - 1]!,
        ),
      }),
    },
    stay,
  ),
  played(
    `Room ${stage}, sleeping with garbage`,
    {
      player: household(stage, {
        level: 2,
        studyItems: 4,
        record: { energy_state: EnergyState.NormalRecover, energy_num: 30, garbage_num: 12 },
      }),
    },
    stay,
  ),
]);

/** Home widgets that no screen places, one below the other. */
const spareWidgets = (game: Game) =>
  game.page.evaluate(async () => {
    const { stage, looseControls } = window.game;
    const { HomeCoinAndFlower, HomeFunc, HomeInvite, HomeLv, HomeRole } = await looseControls();
    const widgets = [new HomeLv(), new HomeRole(), new HomeInvite(), new HomeCoinAndFlower(), new HomeFunc()];
    for (const [i, widget] of widgets.entries()) {
      widget.position.set(80, 280 + i * 110);
      stage.root.addChild(widget);
    }
  });

const cleaning = { record: { auto_clean: TODAY / 1000 + 1500 } };
const finds = [309, 310, 309].map((c_id, i) => ({ id: i + 1, c_type: 8900, c_id }));

export default [
  ...everyStage,
  scene('TrashCollect, empty', 'TrashCollect', { player: household(3, { level: 2 }) }),
  scene('TrashCollect, cleaning, with finds', 'TrashCollect', {
    player: { ...household(3, cleaning), sections: { trashFinds: finds } },
  }),
  played('Home, spare widgets', { player: household(4, { level: 2 }) }, spareWidgets),
  scene('AdditionalReward, thing', 'AdditionalReward', { player: household(3) }, 8900, 309),
];
