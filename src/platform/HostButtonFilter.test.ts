import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { anchor, button, layout } from '#engine';
import { resetEngine } from '#engine/testing';
import { HostButtonFilter } from './HostButtonFilter';
import { PlatformManager } from './PlatformManager';
import { PlatformName } from './PlatformName';

const buttons = { btnSave: button({ x: -100 }), btnRestart: button({ x: 100 }) };
const PicturesUI = layout('Pictures', { MIDDLE_CENTER: anchor(buttons) });

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
});

test.each([
  { host: PlatformName.OPPO, screen: ScreenId.Transcript, canSave: false, restartX: 0 },
  { host: PlatformName.OPPO, screen: ScreenId.CircleImgDetail, canSave: false, restartX: 100 },
  { host: PlatformName.OPPO, screen: ScreenId.Setting, canSave: true, restartX: 100 },
  { host: PlatformName.VIVO, screen: ScreenId.Transcript, canSave: true, restartX: 100 },
])('on $host screen $screen can save a picture: $canSave', ({ host, screen, canSave, restartX }) => {
  vi.spyOn(PlatformManager.getInstance(), 'sdkName', 'get').mockReturnValue(host);
  HostButtonFilter.getInstance().init();
  const view = new BaseView(new UILayer(), PicturesUI);
  UIManager.getInstance().register(screen, view);
  UIManager.getInstance().open(screen);
  const { btnSave, btnRestart } = view.ui.MIDDLE_CENTER;
  expect([btnSave.visible, btnRestart.x]).toEqual([canSave, restartX]);
});
