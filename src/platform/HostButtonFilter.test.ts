import { beforeEach, expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { anchor, button, layout } from '#engine';
import { resetEngine } from '#engine/testing';
import { HostButtonFilter } from './HostButtonFilter';
import { PlatformManager } from './PlatformManager';
import { PlatformSdk } from './PlatformSdk';

const buttons = { btnSave: button({ x: -100 }), btnRestart: button({ x: 100 }) };
const PicturesUI = layout('Pictures', { MIDDLE_CENTER: anchor(buttons) });

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
});

test.each([
  { canSavePictures: false, screen: ScreenId.Transcript, hasButton: false, restartX: 0 },
  { canSavePictures: false, screen: ScreenId.CircleImgDetail, hasButton: false, restartX: 100 },
  { canSavePictures: false, screen: ScreenId.Setting, hasButton: true, restartX: 100 },
  { canSavePictures: true, screen: ScreenId.Transcript, hasButton: true, restartX: 100 },
])('pictures: $canSavePictures, screen $screen has its button: $hasButton', (row) => {
  const { canSavePictures, screen, hasButton, restartX } = row;
  PlatformManager.getInstance().setSdk(Object.assign(new PlatformSdk(), { canSavePictures }));
  HostButtonFilter.getInstance().init();
  const view = new BaseView(new UILayer(), PicturesUI);
  UIManager.getInstance().register(screen, view);
  UIManager.getInstance().open(screen);
  const { btnSave, btnRestart } = view.ui.MIDDLE_CENTER;
  expect([btnSave.visible, btnRestart.x]).toEqual([hasButton, restartX]);
});
