import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { TrashModel } from './TrashModel';

/** The trash can and the lost things that turn up while the room is swept. */
export class TrashController extends BaseController {
  override readonly model: TrashModel = new TrashModel(this);

  getModel(): TrashModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.cleanHandler.reqCleanData': ({ data }) => this.model.setTrashItemData(data),
    'game.cleanHandler.reqCleanReward': ({ id }) => this.model.removeTrashItem(id),
    'game.cleanHandler.reqGetReward': (reply) => this.retGetReward(reply),
    onClean: (find) => {
      this.model.updateTrashItem(find);
      GameUtil.flyTipsByKey(TextId.sweepingFoundSomething);
    },
  };

  reqCleanData(): void {
    this.sendPackFun('game.cleanHandler.reqCleanData', {});
  }

  /** Throws one of the finds away. */
  reqCleanReward(id: number): void {
    this.ask('game.cleanHandler.reqCleanReward', { id });
  }

  /** Takes all finds; type 1 pays with flowers. */
  reqGetReward(type = 0): void {
    this.ask('game.cleanHandler.reqGetReward', { type });
  }

  private retGetReward(reply: ReplyFields<'game.cleanHandler.reqGetReward'>): void {
    this.model.removeAllTrashItem();
    ownPlayer().setFlower(reply.flower);
    LocalStorageManager.getInstance().removeData(StorageKey.TRASH_REWARD_SIGN);
  }
}
