import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { anchor, clock, findNode, layout, nodeAt, stage } from '#engine';
import { resetEngine, tap } from '#engine/testing';
import { NativeAdManager } from './NativeAdManager';
import { PlatformManager } from './PlatformManager';
import { PlatformSdk } from './PlatformSdk';

const reports: string[] = [];

class Host extends PlatformSdk {
  override haveNativeAds = true;
  override showInterstitialAd = () => void reports.push('asked');
  override reportAdShow = (id: string) => void reports.push(`shown ${id}`);
  override reportAdClick = (id: string) => void reports.push(`tapped ${id}`);
}

beforeEach(() => {
  vi.restoreAllMocks();
  resetEngine();
  Singleton.resetAll();
  ScreenAdapter.ins.init();
  reports.length = 0;
  PlatformManager.getInstance().setSdk(new Host());
  const layer = new UILayer();
  stage.root.addChild(layer);
  const view = new BaseView(layer, layout('Study', { MIDDLE_CENTER: anchor({}) }));
  UIManager.getInstance().register(ScreenId.StudyUse, view);
  UIManager.getInstance().open(ScreenId.StudyUse, null, tables.decorate_train_type[0]!);
  clock.tick(300);
});

const sendAd = (creativeType: number) => {
  const ad = { creativeType, adId: 'a', logoUrl: 'x/logo.png', clickBtnTxt: '去看看', imgUrlList: ['x/ad.png'] };
  EventCenter.event(EventName.AD_NATIVE_SHOW, [{ code: 0, adList: [ad] }]);
};

test("a picture of the host's is shown in the screen, and the host hears of it", () => {
  NativeAdManager.getInstance().showNativeUI(ScreenId.StudyUse);
  sendAd(3);
  expect(findNode('NativeUi')).toBeUndefined();
  sendAd(6);
  tap(nodeAt('NativeUi > btnClick'));
  expect(reports).toEqual(['asked', 'shown a', 'tapped a']);
  tap(nodeAt('NativeUi > btnClose'));
  expect(findNode('NativeUi')).toBeUndefined();
});
