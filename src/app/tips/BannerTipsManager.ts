import { Singleton } from '#app/base/Singleton';
import { GameUtil, type Handler } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { BannerEventName, EventName } from '#app/event/EventName';
import type { ScreenId } from '#app/screen/ScreenId';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { BannerTips } from './BannerTips';

interface BannerHandlers {
  readonly h_showHandler: Handler;
  readonly h_hideHandler: Handler;
}

/** How long a player of the first day sees advice instead of advertisements. */
const TIPS_MINUTES = 20;

/** Decides what a screen with room for a banner shows: the host's advertisement or, to new players, good advice. */
export class BannerTipsManager extends Singleton {
  private readonly h_BannerHandler = new Map<ScreenId, BannerHandlers>();
  private b_isRedpacket = false;
  private v_Banner: BannerTips | undefined;

  /** The home screen calls this whenever it opens; the advice begins anew. */
  init(): void {
    this.v_Banner?.destroy();
    this.v_Banner = new BannerTips();
    const events = EventCenter.getInstance();
    events.on(BannerEventName.SHOW_BANNER, this, this.onShowBanner);
    events.on(BannerEventName.HIDE_BANNER, this, this.onHideBanner);
    events.on(BannerEventName.UPDATE_HANDLER, this, this.onDisplayHandler);
    events.on(EventName.OpenUI, this, this.onShowHandler);
    events.on(EventName.CloseUI, this, this.onCloseHandler);
  }

  /** The game was started from a cash red packet. */
  setRedPacket(isRedPacket: boolean): void {
    this.b_isRedpacket = isRedPacket;
  }

  getRedPacket(): boolean {
    return this.b_isRedpacket;
  }

  /** A screen says how its banner is shown and hidden. */
  onDisplayHandler(h_showHandler: Handler, h_hideHandler: Handler, screen: ScreenId): void {
    this.h_BannerHandler.set(screen, { h_showHandler, h_hideHandler });
  }

  onShowBanner(screen: ScreenId, fadeMs?: number): void {
    const handlers = this.h_BannerHandler.get(screen);
    // A guide has the player's attention to itself.
    if (!handlers || UserController.getInstance().getIsGuiding()) return;
    if (this.isTipsTime()) this.v_Banner?.showBanner(fadeMs);
    else handlers.h_showHandler?.();
  }

  onHideBanner(screen: ScreenId, fadeMs?: number): void {
    const handlers = this.h_BannerHandler.get(screen);
    if (!handlers) return;
    // The time may have run out while the advice was on the screen.
    if (this.isTipsTime() || this.v_Banner?.visible) this.v_Banner?.hideBanner(fadeMs);
    else handlers.h_hideHandler?.();
  }

  private onShowHandler(screen: ScreenId): void {
    this.updatebtnShortcut();
    this.onShowBanner(screen);
  }

  private onCloseHandler(screen: ScreenId): void {
    this.updatebtnShortcut();
    this.onHideBanner(screen);
  }

  private isTipsTime(): boolean {
    const onlineMinutes = Math.floor(ownPlayer().getOnlineTime() / 60);
    return GameUtil.getIsNewUser() && onlineMinutes <= TIPS_MINUTES;
  }

  /** Only the home screen has room for the shortcut button that one of the hosts offers. */
  private updatebtnShortcut(): void {
    const sdk = PlatformManager.getInstance().getSdk();
    if (GameUtil.onlyHomeView()) sdk.showShortcut();
    else sdk.hideShortcut();
  }
}
