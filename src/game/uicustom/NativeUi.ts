import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { NativeAd } from '#platform/NativeAdManager';
import { NativeUiUI } from '#ui/skin/host/NativeUiUI';

/** Shows an advertisement of the host inside a screen. */
export class NativeUi extends NativeUiUI.Base {
  constructor() {
    super();
    const follow = () => EventCenter.event(EventName.AD_NATIVE_CLICK);
    this.imgBg.onTap(follow);
    this.btnClick.onTap(follow);
  }

  setNativeInfo({ logoUrl, clickBtnTxt, imgUrlList }: NativeAd): void {
    this.imgLog.skin = logoUrl;
    this.btnClick.text = clickBtnTxt;
    this.imgBg.skin = imgUrlList[0] ?? '';
  }
}
