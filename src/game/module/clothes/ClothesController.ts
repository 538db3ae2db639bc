import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { hasScreen } from '#game/module/home/runtime/homeButton';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { isSuccess } from '#protocol/isSuccess';
import { ResultCode } from '#protocol/ResultCode';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { ClothesModel } from './ClothesModel';
import { SpecialOffer } from './SpecialOffer';

/** Outfits and clothes chips. What the player owns and has earned towards an outfit comes by push. */
export class ClothesController extends BaseController {
  override readonly model: ClothesModel = new ClothesModel(this);
  private readonly offer = new SpecialOffer(this.model, (id) => this.randClothes(id));
  /** How the outfit is obtained towards which a step is on its way. */
  private curPurchaseType = ClothesPurchaseType.ByDefault;

  getModel(): ClothesModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    switch (route) {
      case 'game.clothesHandler.reqAddNum':
        this.retAddNum(body);
        break;
      case 'game.clothesHandler.reqGetClothes':
        this.retGetClothes(body);
        break;
      case 'game.clothesHandler.reqChangeClothes':
        this.retChangeClothes(body);
        break;
      case 'game.userHandler.randClothes':
        this.onRandClothes(body);
        break;
      case 'onClothes':
        if (!body.clothes_id) break;
        this.model.updateClothesData(body);
        this.offer.checkOwned(body.clothes_id);
        break;
      case 'onClothesInv':
        if (body.clothes_id && body.friend_id) this.model.updateClothesInviteInfo(body);
        break;
    }
  }

  private get user() {
    return UserController.getInstance().getUserInfo();
  }

  // ---- getting and wearing ----

  /** One more step towards an outfit: an advertisement was watched, or the player signs in. */
  reqAddNum(clothes_id: number, type: ClothesPurchaseType): void {
    LoadingIndicator.getInstance().showLoading();
    this.curPurchaseType = type;
    this.sendPackFun('game.clothesHandler.reqAddNum', { clothes_id, type });
  }

  private retAddNum(reply: Reply<'game.clothesHandler.reqAddNum'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    GameUtil.flyTipsByKey(267);
    if (this.curPurchaseType === ClothesPurchaseType.BySign) this.user.setClothesSign(1);
  }

  /** Buys or claims an outfit, which then arrives as a push. */
  reqGetClothes(clothes_id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.clothesHandler.reqGetClothes', { clothes_id });
  }

  private retGetClothes(reply: Reply<'game.clothesHandler.reqGetClothes'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    if (reply.chip !== undefined) this.user.setChip(reply.chip);
    if (reply.money !== undefined) this.user.setMoney(reply.money);
    if (reply.event && !this.isGuiding()) this.showPhoto(reply.event);
  }

  /** The photo that comes with the outfit. */
  private showPhoto(event: number): void {
    const photo = ConfigManager.getInstance().getDataByType(ConfigTable.ILLUSTRATION_TYPE, 'event_friends_id', event);
    if (photo && hasScreen(ScreenId.OutStory)) UIManager.getInstance().open(ScreenId.OutStory, null, photo);
  }

  /** The guide to the wardrobe is running. */
  isGuiding(): boolean {
    const { isRunning, guideType, guideStep } = GuideDirector.getInstance();
    return isRunning && guideType === GuideType.FuncGuide && guideStep === GuideStep.FunGuideClothes;
  }

  reqChangeClothes(clothes_id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.clothesHandler.reqChangeClothes', { clothes_id });
  }

  private retChangeClothes(reply: Reply<'game.clothesHandler.reqChangeClothes'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) {
      GameUtil.flyTipsByKey(266);
      return;
    }
    GameUtil.flyTipsByKey(265);
    this.user.setClothesId(reply.clothes_id);
    EventCenter.event(EventName.RefreshClothes);
  }

  /** The player has helped a friend towards an outfit. */
  retAddFriendNum(reply: Reply<'game.clothesHandler.reqAddFriendNum'>): void {
    if (reply.code === ResultCode.Success) GameUtil.flyTipsByKey(268);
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

  private randClothes(id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.userHandler.randClothes', { id });
  }

  private onRandClothes(reply: Reply<'game.userHandler.randClothes'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    this.user.setClothesTime(reply);
    this.user.setSpecialId(reply.clothes_info);
    EventCenter.event(EventName.RefreshClothes);
    this.offer.setUnseen(true);
    this.timeDownSpecial();
  }
}
