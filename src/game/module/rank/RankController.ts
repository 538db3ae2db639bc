import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { RankType } from '#protocol/enums/RankType';
import { ownPlayer } from '#session/ownPlayer';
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

  protected override readonly replies: ReplyTable = {
    'match.matchHandler.reqMatchList': (reply) => {
      // The partners have a ranking of their own.
      if (reply.type === RankType.Npc) return;
      this.model.setRankDataByType(reply.type, reply.list);
      EventCenter.event(EventName.UpdateRank);
    },
    'game.sdkHandler.getFriendReward': ({ flower }) => this.retFriendReward(flower),
  };

  protected override readonly refusals: RefusalTable = {
    'game.sdkHandler.getFriendReward': () => {
      GameUtil.flyTipsByKey(TextId.giftsNotReceived);
      void this.model.updateUserInteractiveStorage();
    },
  };

  /** Tells the host's friend ranking when the child's level in all has changed. */
  checkRankStorage(): void {
    const total = HomeController.getInstance().getModel().getTotalAttr();
    const storage = LocalStorageManager.getInstance();
    if (storage.getData(StorageKey.RANK_LV) === String(total)) return;
    PlatformManager.getInstance().getSdk().setUserRankStorage(total);
    storage.setData(StorageKey.RANK_LV, String(total));
  }

  reqMatchList(type: RankType): void {
    this.ask('match.matchHandler.reqMatchList', { type });
  }

  /** Turns so many gifts of host friends into flowers. */
  getFriendReward(num: number): void {
    const { openid, session_key } = PlatformManager.getInstance().getSdk().loginUserInfo ?? {};
    if (num > 0 && openid && session_key) this.ask('game.sdkHandler.getFriendReward', { openid, session_key, num });
  }

  private retFriendReward(flower: number): void {
    const user = ownPlayer();
    const gain = flower - user.getFlower();
    user.setFlower(flower);
    const strings = StringUtil.getInstance();
    if (gain > 0) GameUtil.flyTips(strings.getStringFormatByKey(TextId.allGiftsOpened, strings.flowerImgHtml(gain)));
    this.model.setFriendGiftNum(0);
    void this.model.updateUserInteractiveStorage();
  }
}
