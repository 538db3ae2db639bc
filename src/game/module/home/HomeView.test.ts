import '#app/start/controllers';
import { expect, test, vi } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { nodeAt, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { MainTaskController } from '#game/module/mainTask/MainTaskController';
import type { MainTaskInfo } from '#game/module/mainTask/MainTaskModel';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { UserController } from '#session/UserController';
import { HomeController } from './HomeController';

/** The home of a player who has just come, with everything in it. */
async function comeHome() {
  const { play } = await startBesideServer([1]);
  const screens = UIManager.getInstance();
  const place = { img: 'thing.png', img_size: '100:100', coordinate: '0,0' };
  const things = tables.decorate_type.map((row) => ({ ...row, ...place }));
  ConfigManager.getInstance().addTable('decorate_type', things);
  stage.root.addChildAt(UILayers.getInstance().UI_Main, 0);
  UserController.getInstance().startReqEveryInfo();
  HomeController.getInstance().enterRoom();
  play(1);
  screens.close(ScreenId.Notice);
  play(1);
  return { play, screens };
}

test.each([
  ['imgUpgrade', 'btnDecoration'],
  ['btnDecoration', 'btnWorking'],
  ['btnWorking', 'btnDecoration'],
  ['viewMall', 'btnWorking'],
])('of %s and %s, tapped with both thumbs, one opens its screen', async (...buttons) => {
  const { play, screens } = await comeHome();
  const places = buttons.map((name) => {
    const button = nodeAt(`Home > ${name}`);
    return button.localToStage(button.width / 2, button.height / 2);
  });
  for (const { x, y } of places) tapAt(stage.root, x, y);
  play(1);
  expect(screens.openScreens()).toHaveLength(2);
});

test('when all tasks of the stage are done, no hole is left in their place', async () => {
  await comeHome();
  const tasks = vi.spyOn(MainTaskController.getInstance().getModel(), 'getCurTask');
  const placeWith = (task: MainTaskInfo | null) => {
    tasks.mockReturnValue(task);
    EventCenter.event(EventName.REFRESH_MAIN_TASK);
    return nodeAt('Home > btnDecoration').x;
  };
  expect(placeWith(null)).toBeLessThan(placeWith({ order: 1 } as MainTaskInfo) - 100);
  tasks.mockRestore();
});
