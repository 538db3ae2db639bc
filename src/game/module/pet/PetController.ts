import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { type Box, clock } from '#engine';
import { FriendController } from '#game/module/friend/FriendController';
import { PopEmojiTips } from '#game/uicustom/PopEmojiTips';
import { PopIconTips } from '#game/uicustom/PopIconTips';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { type PetBonusRecord, PetModel } from './PetModel';
import { hasCatGift, isCatHome, livesWithCat } from './petRules';

type Play = Tables['cat_inter'];

const MINUTE_MS = 60_000;
/** What an item is bought with. */
const PAID_WITH_FLOWERS = 1;

/** The cat: what is done with it and for it, and what its bubbles show at the moment. */
export class PetController extends BaseController {
  override readonly model: PetModel = new PetModel(this);
  /** What it wishes for now. */
  private wish: Play | null = null;
  /** It has a gift and says so. */
  private showsGift = false;
  private popIcon: PopIconTips | undefined;
  private popEmoji: PopEmojiTips | undefined;

  override init(): void {
    super.init();
    const events = EventCenter.getInstance();
    events.on(EventName.PET_BUY_ACTION, this, this.sendCatAction);
    events.on(EventName.PET_USE_ACTION, this, this.sendUseAction);
    events.on(EventName.PET_SEND_GETGIFT, this, this.sendRewardCatGift);
    events.on(EventName.PET_SEND_FIND, this, this.sendFindPet);
  }

  getModel(): PetModel {
    return this.model;
  }

  /** The cat lives in the home of some stages of life only. */
  getPetModelIsOpen(): boolean {
    return livesWithCat(ownPlayer().getStage());
  }

  startData(): void {
    this.model.setPetInfo();
    this.sendReqActData();
    this.checkIsMaxClose();
  }

  /** Being together brings closeness by itself, minute by minute. */
  private checkIsMaxClose(): void {
    clock.cancel(this, this.onSendUpdateMood);
    if (this.model.getPetClose() >= (this.model.getPetInfo()?.max_close ?? 0)) return;
    clock.every(configValue(42, 'data1', 1) * MINUTE_MS, this.onSendUpdateMood, this);
  }

  private readonly onSendUpdateMood = (): void => {
    const cat = this.model.getPetInfo();
    if (!cat || !this.model.getIsInHome()) return;
    if (hasCatGift(cat, this.model.getPetMood())) {
      this.model.updatePetGift(true);
      EventCenter.event(EventName.PET_UPDATE_GIFTSTATE, true);
    }
    this.sendAddClose();
  };

  // ---- requests ----

  sendReqActData(): void {
    this.sendPackFun('game.actHandler.reqActData', {});
  }

  sendAddClose(): void {
    this.sendPackFun('game.actHandler.addClose', {});
  }

  /** Buys something for the cat, which is played with at once. */
  sendCatAction(type: number, id: number, price: number): void {
    const isForFlowers = type === PAID_WITH_FLOWERS;
    if ((isForFlowers ? ownPlayer().getFlower() : ownPlayer().getMoney()) < price) {
      GameUtil.flyTipsByKey(isForFlowers ? TextId.notEnoughFlowers : TextId.notEnoughCoins);
    } else if (this.model.getIsInHome()) {
      this.sendAddAction(id, type);
    }
  }

  sendAddAction(act_id: number, type = 0): void {
    this.ask('game.actHandler.reqAddActEx', { act_id, num: 1, type });
  }

  sendUseAction(act_id: number): void {
    this.ask('game.actHandler.reqUseAct', { act_id });
  }

  /** Looks for the cat, for coins or after an advert. */
  sendFindPet(pays = true): void {
    const price = this.model.getPetInfo()?.search_cost ?? 0;
    if (pays && ownPlayer().getMoney() < price) GameUtil.flyTipsByKey(TextId.notEnoughCoins);
    else this.ask('game.actHandler.reqFindCat', { type: Number(pays) });
  }

  sendRewardCatGift(): void {
    this.ask('game.actHandler.reqCatReward', {});
  }

  // ---- replies ----

  protected override readonly replies: ReplyTable = {
    'game.actHandler.reqActData': ({ data }) => {
      this.model.setActionData(data);
      EventCenter.event(EventName.PET_SHOW_MODEL);
    },
    'game.actHandler.addClose': (reply) => this.retAddClose(reply),
    'game.actHandler.reqAddActEx': (reply) => this.retAddAction(reply),
    'game.actHandler.reqUseAct': (reply) => this.retUseAction(reply),
    'game.actHandler.reqFindCat': (reply) => this.retFindPet(reply),
    'game.actHandler.reqCatReward': (reply) => this.retCatReward(reply),
    onAct: (action) => {
      this.model.updateActionInfo(action);
      EventCenter.event(EventName.PET_UPDATE_CLOSE, this.model.getPetClose());
      EventCenter.event(EventName.PET_UPDATE_MOOD, this.model.getPetMood());
      EventCenter.event(EventName.PET_UPDATE_GOODS, action.act_id);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.actHandler.reqUseAct': () => GameUtil.flyTipsByKey(TextId.notEnoughTries),
    'game.actHandler.reqCatReward': () => GameUtil.flyTipsByKey(TextId.notEnoughTries),
  };

  private retAddClose(reply: ReplyFields<'game.actHandler.addClose'>): void {
    const gain = reply.close - this.model.getPetClose();
    this.updateClose(reply.close);
    EventCenter.event(EventName.PET_END_ACTION, [gain]);
  }

  private retAddAction(reply: ReplyFields<'game.actHandler.reqAddActEx'>): void {
    ownPlayer().setMoney(reply.money);
    ownPlayer().setFlower(reply.flower);
    this.updateClose(reply.close);
    this.updateMood(reply.mood);
    EventCenter.event(EventName.PET_UPDATE_ACTION, reply.act_id);
  }

  private retUseAction(reply: ReplyFields<'game.actHandler.reqUseAct'>): void {
    this.updateClose(reply.close);
    this.updateMood(reply.mood);
    EventCenter.event(EventName.PET_UPDATE_ACTION, reply.act_id);
  }

  private retFindPet(reply: ReplyFields<'game.actHandler.reqFindCat'>): void {
    const cat = this.model.getPetInfo();
    if (!cat) return;
    ownPlayer().setMoney(reply.money);
    this.updateClose(reply.close);
    this.updateMood(reply.mood);
    const isInHome = isCatHome(cat, reply.close);
    this.model.updatePetIsInHome(isInHome);
    if (isInHome) GameUtil.flyTipsByKey(TextId.catIsFound);
    EventCenter.event(EventName.PET_UPDATE_FIND, isInHome);
  }

  private retCatReward(reply: ReplyFields<'game.actHandler.reqCatReward'>): void {
    // The bubbles answer the new mood with a wish, which stays.
    this.updateMood(reply.mood);
    this.setPetShowInter(this.wish);
  }

  private updateClose(closeness: number): void {
    this.model.updatePetClose(closeness);
    EventCenter.event(EventName.PET_UPDATE_CLOSE, closeness);
  }

  private updateMood(mood: number): void {
    const cat = this.model.getPetInfo();
    this.model.updatePetMood(mood);
    this.model.updatePetGift(cat !== undefined && hasCatGift(cat, mood));
    EventCenter.event(EventName.PET_UPDATE_GIFTSTATE, this.model.getHaveGift());
    EventCenter.event(EventName.PET_UPDATE_MOOD, mood);
  }

  // ---- what the cat shows ----

  /** The cat was tapped. */
  showPetTool(): void {
    const isVisiting = FriendController.getInstance().getFriendUserinfo() !== null;
    if (this.wish || (this.showsGift && !isVisiting)) {
      UIManager.getInstance().open(ScreenId.PetSchedule, null, this.wish, this.showsGift);
    } else {
      EventCenter.event(
        EventName.PET_ERROR_TIPS,
        GameUtil.getDictionaryByKey(isVisiting ? TextId.friendsCatWantsNothing : TextId.catWantsNothing),
      );
    }
  }

  setPetShowInter(wish: Play | null, showsGift = false): void {
    this.wish = wish;
    this.showsGift = showsGift;
  }

  getPetShowInter(): Play | null {
    return this.wish;
  }

  /** Puts the thought bubble up. There is only one, and it goes with the room it is in. */
  showPopIcon(parent: Box, skin: string): PopIconTips {
    if (!this.popIcon || this.popIcon.destroyed) this.popIcon = new PopIconTips();
    this.popIcon.updateIcon(skin);
    parent.addChild(this.popIcon);
    return this.popIcon;
  }

  hidePopIcon(): void {
    this.setPetShowInter(null);
    this.popIcon?.removeFromParent();
  }

  showEmoji(parent: Box, skin: string): PopEmojiTips {
    if (!this.popEmoji || this.popEmoji.destroyed) this.popEmoji = new PopEmojiTips();
    this.popEmoji.setEmoji(skin);
    parent.addChild(this.popEmoji);
    return this.popEmoji;
  }

  hidePopEmoji(): void {
    this.popEmoji?.removeFromParent();
  }

  // ---- battles ----

  setBattleReward(bonus: PetBonusRecord | null | undefined): void {
    this.model.setBattleResult(bonus);
  }

  getBattleReward(): PetBonusRecord | null {
    return this.model.getBattleResult();
  }
}
