import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { isSuccess } from '#protocol/isSuccess';
import { ResultCode } from '#protocol/ResultCode';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { ClothesModel } from './ClothesModel';

/** Outfits and clothes chips. */
export class ClothesController extends BaseController {
  override readonly model: ClothesModel = new ClothesModel(this);

  getModel(): ClothesModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    switch (route) {
      case 'game.clothesHandler.reqGetClothes':
        this.retGetClothes(body);
        break;
      case 'onClothes':
        if (body.clothes_id) this.model.updateClothesData(body);
        break;
      case 'onClothesInv':
        if (body.clothes_id && body.friend_id) this.model.updateClothesInviteInfo(body);
        break;
    }
  }

  /** Buys or claims an outfit, which then arrives as a push. */
  reqGetClothes(clothes_id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.clothesHandler.reqGetClothes', { clothes_id });
  }

  private retGetClothes(reply: Reply<'game.clothesHandler.reqGetClothes'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    const user = UserController.getInstance().getUserInfo();
    if (reply.chip !== undefined) user.setChip(reply.chip);
    if (reply.money !== undefined) user.setMoney(reply.money);
  }

  /** The player has helped a friend towards an outfit. */
  retAddFriendNum(reply: Reply<'game.clothesHandler.reqAddFriendNum'>): void {
    if (reply.code === ResultCode.Success) GameUtil.flyTipsByKey(268);
  }

  /** Offers a special outfit for some time, or goes on counting the time of the one on offer. */
  timeDownSpecial(): void {}
}
