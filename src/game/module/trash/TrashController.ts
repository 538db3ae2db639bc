import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { isSuccess } from '#protocol/isSuccess';
import type { Reply } from '#protocol/routes';
import { UserController } from '#session/UserController';
import { TrashModel } from './TrashModel';

/** The trash can and the lost things that turn up while the room is swept. */
export class TrashController extends BaseController {
  override readonly model: TrashModel = new TrashModel(this);

  getModel(): TrashModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    switch (route) {
      case 'game.cleanHandler.reqCleanData':
        if (isSuccess(body)) this.model.setTrashItemData(body.data);
        break;
      case 'game.cleanHandler.reqCleanReward':
        LoadingIndicator.getInstance().hideLoading();
        if (isSuccess(body)) this.model.removeTrashItem(body.id);
        break;
      case 'game.cleanHandler.reqGetReward':
        this.retGetReward(body);
        break;
      case 'onClean':
        this.model.updateTrashItem(body);
        GameUtil.flyTipsByKey(896);
        break;
    }
  }

  reqCleanData(): void {
    this.sendPackFun('game.cleanHandler.reqCleanData', {});
  }

  /** Throws one of the finds away. */
  reqCleanReward(id: number): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.cleanHandler.reqCleanReward', { id });
  }

  /** Takes all finds; type 1 pays with flowers. */
  reqGetReward(type = 0): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.cleanHandler.reqGetReward', { type });
  }

  private retGetReward(reply: Reply<'game.cleanHandler.reqGetReward'>): void {
    LoadingIndicator.getInstance().hideLoading();
    if (!isSuccess(reply)) return;
    this.model.removeAllTrashItem();
    UserController.getInstance().getUserInfo().setFlower(reply.flower);
    LocalStorageManager.getInstance().removeData(StorageKey.TRASH_REWARD_SIGN);
  }
}
