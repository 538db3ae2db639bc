import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { FansModel } from './FansModel';

/** The drawing contest: likes, and whom they are given to. */
export class FansController extends BaseController {
  override readonly model: FansModel = new FansModel(this);

  getModel(): FansModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.addLikeNum': ({ like_num, adlike_num }) => {
      ownPlayer().setLikeNum(like_num);
      ownPlayer().setAdLikeNum(adlike_num);
      UIManager.getInstance().close(ScreenId.FansAd);
    },
    'match.matchHandler.addDraw': ({ data, like_num }) => {
      this.model.updateFansData(data);
      ownPlayer().setLikeNum(like_num);
    },
  };

  addLikeNum(): void {
    this.ask('game.userHandler.addLikeNum', {});
  }

  addDraw(id: number): void {
    if (id) this.ask('match.matchHandler.addDraw', { id });
  }
}
