import { beforeEach, expect, test } from 'vitest';
import { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { layout } from '#engine';
import { passTime, resetEngine, tapAt } from '#engine/testing';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { HomeFunc } from './HomeFunc';

beforeEach(() => {
  resetEngine();
  startSession();
  UserController.getInstance().getUserInfo().writeData({ stage: 2, guide: 5, guide_func: 16383 });
  for (const id of [ScreenId.Achievement, ScreenId.Notice, ScreenId.Setting]) {
    UIManager.getInstance().register(id, new BaseView(new UILayer(), layout(ScreenId[id], {})));
  }
});

test('the column folds up into its first button, and turns round on the way', () => {
  const column = new HomeFunc();
  const { imgBg } = column;
  const open = imgBg.height;
  const fold = () => tapAt(column, 45, imgBg.height - 8);
  const lowest = column.funcContainer.children[0]!;
  const place = lowest.y;

  fold();
  passTime(200);
  expect(imgBg.height).toBeCloseTo(open - 200, -1);
  fold();
  passTime(220);
  expect([imgBg.height, lowest.y, lowest.alpha]).toEqual([open, place, 1]);

  fold();
  passTime(open);
  expect([column.height, lowest.y, lowest.alpha]).toEqual([120, 0, 0]);
});
