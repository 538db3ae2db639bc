import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CardKind } from '#protocol/enums/CardKind';
import type { ReplyFields } from '#protocol/routes';
import type { CardInfo } from '#protocol/routes/cardHandler';
import { CardModel } from './CardModel';

/** The cards the player owns. */
export class CardController extends BaseController {
  override readonly model: CardModel = new CardModel(this);
  /** Takes the stored challenges, which come with the cards. */
  takeChallenges: (stored: ReplyFields<'game.cardHandler.reqCardData'>['battle']) => void = () => {};

  getModel(): CardModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.cardHandler.reqCardData': ({ data, battle }) => {
      this.model.setCardInfo(data);
      this.takeChallenges(battle);
      EventCenter.event(EventName.RefreshSelfCard);
    },
    'game.cardHandler.reqUseCard': ({ cur_road_blocks }) => this.model.updateCardInfo(cur_road_blocks),
    onCard: (card) => {
      this.model.updateCardInfo(card);
      showGetCard(card);
    },
  };

  reqCardData(): void {
    this.sendPackFun('game.cardHandler.reqCardData', {});
  }

  /** A trick was played. The battle goes on without waiting for the answer. */
  reqUseCard(card_id: number): void {
    this.sendPackFun('game.cardHandler.reqUseCard', { card_id });
  }
}

/** He has learned each thing once; of a trick it is told how many there are. */
function showGetCard({ card_id, num, type }: CardInfo): void {
  if (type === CardKind.Normal) UIManager.getInstance().open(ScreenId.CardReward, null, card_id);
  if (type === CardKind.Feature) UIManager.getInstance().open(ScreenId.CardReward, null, card_id, num);
}
