import { expect, test } from 'vitest';
import { GuideStep } from '#protocol/enums/GuideStep';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { TalentRecord } from '#protocol/routes/speHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { befriended } from '../support/befriended';
import { GuideFollower } from '../support/GuideFollower';
import { goHome } from '../support/home';
import { household } from '../support/rooms';

const ALL_EXPLAINED = 2 ** 14 - 1;
const MINUTE = 60_000;
const LIGHT = 'Home / TOP_LEFT > Room > LightFloat';

/** Here the guide waits for the player. */
const CHOICE_OF_HELPERS = 204809;

let game: Game;

test('after his first birthday a child learns to run, and has more energy for it', async () => {
  const guide_func = ALL_EXPLAINED & ~GuideStep.FuncGuideSpecialty;
  const player = household(1, { level: 1, record: { guide: 5, guide_func, exp: 385 } });
  game = await startGame({ player: { ...player, sections: { ...player.sections, ...befriended(302) } } });
  await goHome(game);
  await game.tap(LIGHT);
  const guide = new GuideFollower(game);
  for (let wish = await guide.next(); wish; wish = await guide.next()) {
    if (wish.item === CHOICE_OF_HELPERS) {
      await game.tap('SelectFriend > list > item0');
      await game.tap('SelectFriend > btnConfirm');
    } else await guide.obey(wish);
  }
  await game.screen('SpecialtyTrain');
  expect(await game.record()).toMatchObject({ guide_func: ALL_EXPLAINED, spe_learn_b: 16 });

  const { x, y } = await game.placeOf('Train > btnSpeed');
  await game.page.mouse.move(x, y);
  await game.page.mouse.down();
  await game.passTime(3200, 100);
  await game.page.mouse.up();
  await game.until('the server has heard of it', async () => (await game.record()).spe_learn_sub >= 180);
  await game.tap('Train > btnClose');
  await game.closed('SpecialtyTrain');

  await game.server.passTime(36 * MINUTE);
  await game.reload();
  await goHome(game);
  await game.tap(LIGHT);
  await game.tap('SpecialtyTrainResult > btnConfirm');
  await game.screen('Specialty');
  expect(await game.section<TalentRecord[]>('talents')).toEqual([{ sid: SpecialtyId.EnergyMax, lv: 1, exp: 400 }]);
  await game.tap('Specialty > btnClose');
  await game.waitForText('Home > viewEnergy > fontNum', '/103');
});
