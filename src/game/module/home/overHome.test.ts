import { expect, test } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { controllers } from '#app/start/controllers';
import type { Box } from '#engine';
import { tap } from '#engine/testing';
import { CramController } from '#game/module/cram/CramController';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { openOverHome } from './runtime/homeButton';

/** What leads back, by the screen that hides the home's buttons. */
const waysBack: [screen: keyof typeof ScreenId, control: string][] = [
  ['Achievement', 'btnClose'],
  ['Clothes', 'btnClose'],
  ['CramSchool', 'btnLeft'],
  ['DailyWeekend', 'btnClose'],
  ['Decoration', 'btnClose'],
  ['ExaminationIntroduction', 'btnClose'],
  ['FriendIndexLayer', 'btnReturn'],
  ['Hall', 'btnClose'],
  ['Invite', 'btnClose'],
  ['Life', 'btnClose'],
  ['NewTurnTable', 'btnClose'],
  ['NpcMap', 'btnHome'],
  ['Out', 'btnCancel'],
  ['Pk', 'btnClose'],
  ['RedPacketExchange', 'btnClose'],
  ['Specialty', 'btnClose'],
  ['SpecialtyTrain', 'btnClose'],
  ['TurnTable', 'btnClose'],
  ['Working', 'btnClose'],
];

test.each(waysBack)('who leaves %s finds the buttons of his home again', async (screen, control) => {
  const game = await startBesideServer([6], { stage: 6, exp: 5800, guide: 5, guide_func: 2 ** 14 - 1 });
  for (const feature of [...controllers, CramController]) feature.getInstance();
  const screens = UIManager.getInstance();
  let areThere = true;
  EventCenter.listen(EventName.HomeUIHide, () => (areThere = false));
  EventCenter.listen(EventName.HomeUIShow, () => (areThere = true));
  openOverHome(ScreenId[screen]);
  game.play(2);
  expect([screens.isShow(ScreenId[screen]), areThere]).toEqual([true, false]);
  const root = screens.getView(ScreenId[screen])!.view as Box;
  tap(root.findByName(control) as Box);
  game.play(2);
  expect([screens.isShow(ScreenId[screen]), areThere]).toEqual([false, true]);
});
