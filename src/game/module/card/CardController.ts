import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { isSuccess } from '#protocol/isSuccess';
import { CardModel } from './CardModel';

/** The cards the player owns. */
export class CardController extends BaseController {
  override readonly model: CardModel = new CardModel(this);

  getModel(): CardModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route !== 'game.cardHandler.reqCardData' || !isSuccess(body)) return;
    this.model.setCards(body.data);
    AchievementController.getInstance().checkAchievementBug();
  }

  reqCardData(): void {
    this.sendPackFun('game.cardHandler.reqCardData', {});
  }
}
