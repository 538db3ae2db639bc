import { GameUtil, type Handler } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { chance, clock } from '#engine';
import type { PlatformFile } from '../platformFile';
import type { Dialog, HostAd, HostApi } from './HostApi';
import { HostBanner } from './HostBanner';
import { MiniGameSdk } from './MiniGameSdk';

export interface QQLikeApi extends HostApi {
  /** Offers to pin the game to the host's own list. */
  addColorSign?(): void;
}

const BANNER_SHOWS = 6;
const PIN_AFTER_S = 120;
const PIN_SPREAD_S = 60;

/** Two hosts that offer nearly the same: a banner that is renewed, a place to pin the game to, friends to add. */
export abstract class QQLikeSdk extends MiniGameSdk {
  declare protected readonly api: QQLikeApi;
  private readonly banner = new HostBanner(() => this.createBanner(), BANNER_SHOWS);

  protected abstract createBanner(): HostAd | undefined;
  /** Why the game wants to add friends. */
  protected abstract friendReason(): Dialog;

  protected override listenToHost(): void {
    super.listenToHost();
    this.offerPin();
  }

  /** Once a day, when the player has been here for a while. */
  private offerPin(): void {
    const storage = LocalStorageManager.getInstance();
    if (!this.api.addColorSign || storage.getDateTodayIsSave(StorageKey.COLOR_SIGN)) return;
    clock.after(1000 * (PIN_AFTER_S + Math.ceil(PIN_SPREAD_S * chance())), () => {
      storage.setDataByTime(StorageKey.COLOR_SIGN);
      this.api.addColorSign?.();
    });
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.qqGroup = file.qqGroup ?? '';
    this.banner.prepare();
    this.loadVideo();
  }

  override showBanner(): void {
    this.banner.show();
  }

  override hideBanner(): void {
    this.banner.hide();
  }

  override async addFriendAuthorize(handler: Handler = null): Promise<void> {
    if (await this.askLeave('setting.addFriend', this.friendReason(), () => true)) handler?.();
    else GameUtil.flyTipsByKey(TextId.noPermissionToAddFriends);
  }
}
