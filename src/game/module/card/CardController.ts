import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { CardModel } from './CardModel';

/** The cards the player owns. */
export class CardController extends BaseController {
  override readonly model: CardModel = new CardModel(this);

  getModel(): CardModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.cardHandler.reqCardData': ({ data }) => {
      this.model.setCards(data);
      AchievementController.getInstance().checkAchievementBug();
    },
  };

  reqCardData(): void {
    this.sendPackFun('game.cardHandler.reqCardData', {});
  }
}
