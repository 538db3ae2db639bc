import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { tellPhotoOfPost } from '#game/module/out/tellPhoto';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ResultCode } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { ClothesModel } from './ClothesModel';
import { nameOutfit } from './nameOutfit';
import { SpecialOffer } from './SpecialOffer';

/** Outfits and clothes chips. What the player owns and has earned towards an outfit comes by push. */
export class ClothesController extends BaseController {
  override readonly model: ClothesModel = new ClothesModel(this);
  private readonly offer = new SpecialOffer(this.model, (id) => this.randClothes(id));

  getModel(): ClothesModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.clothesHandler.reqAddNum': () => GameUtil.flyTipsByKey(TextId.outfitProgressGrew),
    'game.clothesHandler.reqGetClothes': (reply) => this.retGetClothes(reply),
    'game.clothesHandler.reqChangeClothes': (reply) => this.retChangeClothes(reply),
    'game.userHandler.randClothes': (reply) => this.onRandClothes(reply),
    onClothes: (outfit) => {
      if (!outfit.clothes_id) return;
      this.model.updateClothesData(outfit);
      this.offer.checkOwned(outfit.clothes_id);
    },
    onClothesInv: (help) => {
      if (help.clothes_id && help.friend_id) this.model.updateClothesInviteInfo(help);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.clothesHandler.reqChangeClothes': () => GameUtil.flyTipsByKey(TextId.outfitNotChanged),
  };

  // ---- getting and wearing ----

  /** One more step towards an outfit: an advertisement was watched, or the player signs in. */
  reqAddNum(clothes_id: number, type: ClothesPurchaseType): void {
    this.ask('game.clothesHandler.reqAddNum', { clothes_id, type }, () => {
      if (type === ClothesPurchaseType.BySign) ownPlayer().setClothesSign(1);
    });
  }

  /** Buys or claims an outfit, which then arrives as a push. */
  reqGetClothes(clothes_id: number): void {
    this.ask('game.clothesHandler.reqGetClothes', { clothes_id });
  }

  /** An outfit as a thank-you. Its player isn't at the wardrobe, where he would see it. */
  takePresent(clothes_id: number): void {
    this.ask('game.clothesHandler.reqGetClothes', { clothes_id }, () => nameOutfit(clothes_id));
  }

  private retGetClothes(reply: ReplyFields<'game.clothesHandler.reqGetClothes'>): void {
    if (reply.chip !== undefined) ownPlayer().setChip(reply.chip);
    if (reply.money !== undefined) ownPlayer().setMoney(reply.money);
    if (this.isGuiding()) return;
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    if (reply.event) tellPhotoOfPost(reply.event);
  }

  /** The guide to the wardrobe is running. */
  isGuiding(): boolean {
    const { isRunning, guideType, guideStep } = GuideDirector.getInstance();
    return isRunning && guideType === GuideType.FuncGuide && guideStep === GuideStep.FunGuideClothes;
  }

  reqChangeClothes(clothes_id: number): void {
    this.ask('game.clothesHandler.reqChangeClothes', { clothes_id });
  }

  private retChangeClothes(reply: ReplyFields<'game.clothesHandler.reqChangeClothes'>): void {
    GameUtil.flyTipsByKey(TextId.outfitChanged);
    ownPlayer().setClothesId(reply.clothes_id);
    EventCenter.event(EventName.RefreshClothes);
  }

  /** The player has helped a friend towards an outfit. */
  retAddFriendNum(reply: { code: number }): void {
    if (reply.code === ResultCode.Success) GameUtil.flyTipsByKey(TextId.friendWasHelped);
  }

  // ---- special offers ----

  /** Offers a special outfit for some time, or goes on counting the time of the one on offer. */
  timeDownSpecial(): void {
    this.offer.run();
  }

  getSpecialClothes(): Tables['clothes_type'] | null {
    return this.checkSpecialTime() ? null : this.model.getSpecialClothes();
  }

  /** True while nothing is on offer. */
  checkSpecialTime(): boolean {
    return this.offer.isOver();
  }

  /** The player has seen the offer: it needn't come up by itself any more. */
  updateShow(): void {
    this.offer.setUnseen(false);
  }

  /** The game asks by itself, and on a slow line again before it has the answer. */
  private randClothes(id: number): void {
    this.sendPackFun('game.userHandler.randClothes', { id });
  }

  private onRandClothes(reply: ReplyFields<'game.userHandler.randClothes'>): void {
    ownPlayer().setClothesTime(reply);
    ownPlayer().setSpecialId(reply.clothes_info);
    EventCenter.event(EventName.RefreshClothes);
    this.offer.setUnseen(true);
    this.timeDownSpecial();
  }
}
