import { BaseController } from '#app/base/BaseController';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { RankModel } from './RankModel';

/** Rankings. */
export class RankController extends BaseController {
  override readonly model: RankModel = new RankModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateAttr, this, this.checkRankStorage);
  }

  getModel(): RankModel {
    return this.model;
  }

  /** Tells the host's friend ranking when the child's level in all has changed. */
  checkRankStorage(): void {
    const total = HomeController.getInstance().getModel().getTotalAttr();
    const storage = LocalStorageManager.getInstance();
    if (storage.getData(StorageKey.RANK_LV) === String(total)) return;
    PlatformManager.getInstance().getSdk().setUserRankStorage(total);
    storage.setData(StorageKey.RANK_LV, String(total));
  }
}
