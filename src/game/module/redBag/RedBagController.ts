import { BaseController } from '#app/base/BaseController';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { BannerTipsManager } from '#app/tips/BannerTipsManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { RedBagModel } from './RedBagModel';
import { RedBagMsg } from './RedBagMsg';

/** The cash red-bag activity. */
export class RedBagController extends BaseController {
  override readonly model: RedBagModel = new RedBagModel(this);
  private readonly msg = new RedBagMsg(this, this.model);
  protected override readonly replies = this.msg.replies;
  protected override readonly refusals = this.msg.refusals;

  getModel(): RedBagModel {
    return this.model;
  }

  getMsg(): RedBagMsg {
    return this.msg;
  }

  /** Today lies within the activity. */
  getOpenTime(): boolean {
    const [from, to] = this.model.getOpenTime();
    const today = ownPlayer().getYYMMDD();
    return from <= today && today <= to;
  }

  getActivityCondition(): boolean {
    const isMeant = ownPlayer().getShowRed() === 1 || BannerTipsManager.getInstance().getRedPacket();
    return PlatformManager.getInstance().getSdk().haveRedBag && isMeant && this.getOpenTime();
  }

  /** Once a day, and for whoever comes by a red packet until he has seen it. */
  getIsFirstOpen(): boolean {
    const seen = LocalStorageManager.getInstance().getData(StorageKey.CASH_TIME);
    if (Number(seen) === ownPlayer().getYYMMDD()) return BannerTipsManager.getInstance().getRedPacket();
    this.markOpened();
    return true;
  }

  markOpened(): void {
    LocalStorageManager.getInstance().setData(StorageKey.CASH_TIME, String(ownPlayer().getYYMMDD()));
  }

  getCashData(): void {
    this.msg.reqCashData();
  }
}
