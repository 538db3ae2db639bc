import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { EnergyState } from '#protocol/enums/EnergyState';
import { PaidWith } from '#protocol/enums/PaidWith';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { FIRST_OUTING } from '#protocol/guideGoods';
import type { OutingOver, ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { RewardType } from '#session/RewardType';
import { UserController } from '#session/UserController';
import { OutModel } from './OutModel';
import { shorteningPrice } from './outRules';
import { tellPhoto } from './tellPhoto';

/** Seconds until the reminder of an outing whose length nobody has chosen. */
const SOON = 1000;

/** Sends the child out and welcomes it back. The server knows when that is. */
export class OutController extends BaseController {
  override readonly model: OutModel = new OutModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.CloseUIEND, this, () => this.model.showNextReward());
  }

  getModel(): OutModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.reqOut': (reply) => this.retOut(reply),
    'game.userHandler.reqOutOver': (reply) => this.retOutOver(reply),
    'game.userHandler.forceOutOver': (reply) => this.retForceOutOver(reply),
    'game.userHandler.reqOutSub': (reply) => this.retOutSub(reply),
    'game.itemHandler.reqOutItemData': ({ data }) => {
      this.model.initOutItemInfo(data);
      EventCenter.event(EventName.RefreshOutItem);
    },
    'game.itemHandler.changeOutItem': ({ money, flower }) => {
      ownPlayer().setMoney(money);
      ownPlayer().setFlower(flower);
    },
    onItemOut: (item) => {
      if (item?.item_type) this.model.updateOutItem(item);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.reqOutOver': (refusal) => {
      // The next push will be about something else.
      UserController.getInstance().setRewardType(RewardType.Usual);
      this.showErrorTips(refusal);
    },
  };

  // ---- out ----

  /** Sends the child out for so many minutes, with an item or with empty hands. */
  reqOut(minutes: number, itemId = 0): void {
    const home = HomeController.getInstance();
    if (home.getModel().getIsInRest() > EnergyState.No) {
      home.sysEnergyState(EnergyState.No, () => this.reqOut(minutes, itemId));
      return;
    }
    const withItem = itemId && this.model.getRandomOutByTimeAndItemId(minutes, itemId);
    const id = withItem || this.model.getRandomOutIdByTime(minutes);
    if (!id) {
      GameUtil.flyTipsByKey(TextId.outingDoesNotExist);
      return;
    }
    this.ask('game.userHandler.reqOut', { id, itemId, isGuide: false });
  }

  /** The first outing, which a guide explains. */
  reqGuideOut(): void {
    this.sendPackFun('game.userHandler.reqOut', { id: FIRST_OUTING, itemId: 0, isGuide: true });
  }

  private retOut(reply: ReplyFields<'game.userHandler.reqOut'>): void {
    ownPlayer().setOutId(reply.out_id);
    ownPlayer().setOutTime(reply.out_time);
    ownPlayer().setOutItem(reply.out_item);
    ownPlayer().setUserMoodTime(reply.mood_user_time);
    // The guide takes him out even from his bed.
    ownPlayer().setEnergyState(EnergyState.No);
    EventCenter.event(EventName.CHANGE_ENERGY_STATE);
    EventCenter.event(EventName.TRACK, ['out_time', reply.out_time]);
    this.tellOfChange();
    GameUtil.flyTipsByKey(TextId.heHasGoneOut);
    if (PlatformManager.getInstance().getSdk().reminderQuestion === 'afterwards') this.offerReminder();
  }

  /** Has the host ask whether the player wants to be told when the child is back. */
  offerReminder(): void {
    const accept = () => this.requestSubScribeMessageSuccess();
    PlatformManager.getInstance().getSdk().subScribeMessage(accept, SubscribeType.Out);
  }

  requestSubScribeMessageSuccess(): void {
    const { openid } = PlatformManager.getInstance().getSdk();
    const second = this.model.getOutTime() || SOON;
    this.sendPackFun('game.sdkHandler.pushMessage', { openid, second, type: SubscribeType.Out });
  }

  // ---- shorter ----

  /** Flowers for making the outing shorter, for a player who has paid for it so many times. */
  getConsumeByCurCount(count: number): number {
    return shorteningPrice(count, this.model.getOutConSumeCfg());
  }

  reqOutSub(type = PaidWith.Nothing): void {
    EventCenter.event(EventName.TRACK, ['is_cut_time', type === PaidWith.Nothing]);
    this.ask('game.userHandler.reqOutSub', { type });
  }

  private retOutSub(reply: ReplyFields<'game.userHandler.reqOutSub'>): void {
    ownPlayer().setFlower(reply.flower);
    ownPlayer().setOutTime(reply.out_time);
    ownPlayer().setOutAdv(reply.out_adv);
    ownPlayer().setUserMood(reply.mood_user);
    ownPlayer().updateOutCount(reply.out_count);
    EventCenter.event(EventName.UpdateOutTime);
    GameUtil.flyTipsByKey(TextId.outingShortened);
    // Whether flowers are taken is drawn anew the next time.
    LocalStorageManager.getInstance().removeData(StorageKey.OUT_SIGN);
  }

  // ---- home again ----

  /** Welcomes the child back; what it has brought comes as a push. */
  reqOutOver(): void {
    UserController.getInstance().setRewardType(RewardType.Outing);
    this.ask('game.userHandler.reqOutOver', {});
  }

  private retOutOver(reply: ReplyFields<'game.userHandler.reqOutOver'>): void {
    const hasStory = reply.event > 0 && this.openPhotoStory();
    this.comeHome(reply);
    // The story goes on with the guide when it closes.
    if (!hasStory) GuideDirector.getInstance().continueActionGuideByActionId(GuideActionId.OutEnd);
  }

  /** Tells how the photo was taken that the child has brought. */
  private openPhotoStory(): boolean {
    const photoId = this.model.getRow(ownPlayer().getOutId())?.illustration_id ?? 0;
    const photo = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, photoId);
    return tellPhoto(photo);
  }

  /** Calls the child back at once: it brings nothing. */
  forceOutOver(): void {
    this.ask('game.userHandler.forceOutOver', {});
  }

  private retForceOutOver(reply: ReplyFields<'game.userHandler.forceOutOver'>): void {
    UIManager.getInstance().close(ScreenId.Out);
    EventCenter.event(EventName.TRACK, ['is_early_come', true]);
    GameUtil.flyTipsByKey(TextId.heIsBackEarly);
    this.comeHome(reply);
  }

  private comeHome({ out_id, out_time, out_item, out_adv }: OutingOver): void {
    ownPlayer().setOutId(out_id);
    ownPlayer().setOutTime(out_time);
    ownPlayer().setOutItem(out_item);
    ownPlayer().setOutAdv(out_adv);
    this.tellOfChange();
    // The last minutes outside have done him good as well.
    HomeController.getInstance().sysMoodUser();
  }

  private tellOfChange(): void {
    HomeController.getInstance().getRoomDirector().getRoleDirector()?.changeAction();
    EventCenter.event(EventName.OutStateChange);
  }

  // ---- items ----

  reqOutItem(): void {
    this.ask('game.itemHandler.reqOutItemData', {});
  }

  /** `type` is 0 for coins, 1 for flowers. */
  reqBuyOutItem(id: number, num: number, money: number, type = 0): void {
    this.ask('game.itemHandler.changeOutItem', { id, num, money, type });
  }
}
