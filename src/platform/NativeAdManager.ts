import { Singleton } from '#app/base/Singleton';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box } from '#engine';
import { NativeUi } from '#game/uicustom/NativeUi';
import { PlatformManager } from './PlatformManager';

/** An advertisement that the game draws itself. */
export interface NativeAd {
  creativeType: number;
  adId: string;
  logoUrl: string;
  clickBtnTxt: string;
  imgUrlList: readonly string[];
}

/** What a host sends when it is asked for such an advertisement. */
export interface NativeAnswer {
  code: number;
  adList?: readonly NativeAd[];
}

/** Where a screen has room for one: the name of a control, and the size. */
interface NativeStyle {
  readonly parent: string;
  readonly width: number;
  readonly height: number;
}

const STYLES: Partial<Record<ScreenId, NativeStyle>> = {
  [ScreenId.StudyUse]: { parent: 'MIDDLE_CENTER', width: 640, height: 320 },
};
/** The one kind of advertisement that is a picture with a button. */
const PICTURE = 6;
const BELOW_MIDDLE = 246;
const SCALE = 0.8;

/** Shows the advertisements of the host that leaves their drawing to the game. */
export class NativeAdManager extends Singleton {
  private panel?: NativeUi;
  private parent?: Box;
  private shown?: NativeAd;

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.AD_NATIVE_SHOW, this, this.onNativeShow);
    EventCenter.getInstance().on(EventName.AD_NATIVE_CLICK, this, this.onNativeClick);
  }

  /** Gets the panel ready for a screen that has room; it shows when the host has sent something. */
  showNativeUI(screen: ScreenId): void {
    const style = STYLES[screen];
    const parent = style && UIManager.getInstance().getView(screen)?.view?.findByName(style.parent);
    if (!parent) return;
    this.parent = parent;
    // A screen that closes takes the panel along.
    if (this.panel?.destroyed) this.panel = undefined;
    this.panel ??= ObjectPool.take(PoolSign.pNative, () => this.newPanel());
    this.panel.place({ x: 0, y: BELOW_MIDDLE, w: style.width, h: style.height, scale: SCALE });
    const host = PlatformManager.getInstance().getSdk();
    if (host.haveNativeAds) host.showInterstitialAd();
  }

  private newPanel(): NativeUi {
    const panel = new NativeUi();
    panel.btnClose.onTap(() => this.closeNativeUI());
    return panel;
  }

  closeNativeUI(): void {
    if (!this.panel) return;
    this.panel.removeFromParent();
    ObjectPool.give(PoolSign.pNative, this.panel);
    this.panel = undefined;
  }

  private onNativeShow({ code, adList }: NativeAnswer): void {
    const ad = code === 0 ? adList?.[0] : undefined;
    if (ad?.creativeType !== PICTURE || !this.panel || !this.parent || this.parent.destroyed) return;
    this.shown = ad;
    this.panel.setNativeInfo(ad);
    this.parent.addChild(this.panel);
    PlatformManager.getInstance().getSdk().reportAdShow(ad.adId);
  }

  private onNativeClick(): void {
    if (this.shown) PlatformManager.getInstance().getSdk().reportAdClick(this.shown.adId);
  }
}

declare module '#app/event/EventArguments' {
  interface EventArguments {
    [EventName.AD_NATIVE_SHOW]: [answer: NativeAnswer];
  }
}
