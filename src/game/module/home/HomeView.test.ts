import '#app/start/controllers';
import { expect, test } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { UILayers } from '#app/layer/UILayers';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { nodeAt, stage } from '#engine';
import { tapAt } from '#engine/testing';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { UserController } from '#session/UserController';
import { HomeController } from './HomeController';

test.each([
  ['imgUpgrade', 'btnDecoration'],
  ['btnDecoration', 'btnWorking'],
  ['btnWorking', 'btnDecoration'],
  ['viewMall', 'btnWorking'],
])('of %s and %s, tapped with both thumbs, one opens its screen', async (...buttons) => {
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
  const places = buttons.map((name) => {
    const button = nodeAt(`Home > ${name}`);
    return button.localToStage(button.width / 2, button.height / 2);
  });
  for (const { x, y } of places) tapAt(stage.root, x, y);
  play(1);
  expect(screens.openScreens()).toHaveLength(2);
});
