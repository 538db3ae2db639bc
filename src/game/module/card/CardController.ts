import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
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
      EventCenter.event(EventName.RefreshSelfCard);
    },
  };

  reqCardData(): void {
    this.sendPackFun('game.cardHandler.reqCardData', {});
  }
}
