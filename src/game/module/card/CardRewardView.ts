import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { BELOW_CARD } from '#app/dialog/RewardView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import { chance } from '#engine';
import { CardFace } from '#protocol/enums/CardFace';
import { CardKind } from '#protocol/enums/CardKind';
import { CardRewardUI } from '#ui/skin/card/CardRewardUI';
import { CardController } from './CardController';
import type { CardRow } from './cardRules';

/** A card that the player has just got. Another one that comes meanwhile takes its place. */
export class CardRewardView extends BaseView<typeof CardRewardUI> {
  private card: CardRow | null = null;

  constructor(layer: UILayer) {
    super(layer, CardRewardUI);
  }

  override initUI(): void {
    super.initUI();
    this.whileOpen(FlyTipsManager.getInstance().makeRoom(BELOW_CARD));
    this.ui.MIDDLE_CENTER.boxPanel.labFeature.text = GameUtil.getDictionaryByKey(TextId.featureCardGained);
    this.closeBy(this.ui.bgMask);
  }

  /** Without a count it isn't said how many he has. */
  override open(cardId = 0, count = 0): void {
    if (!cardId) return;
    AudioManager.getInstance().playSound(SoundName.GET_CARD);
    this.card = CardController.getInstance().getModel().getCardCfgById(cardId);
    if (this.card) this.show(this.card, count);
  }

  override close(): void {
    if (this.card) EventCenter.event(EventName.GetCardEffect, this.card);
  }

  private show({ id, type, desc, talk }: CardRow, count: number): void {
    const { imgCardType, labFeature, viewCard, lblVal, txtDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    imgCardType.visible = type === CardKind.Normal;
    labFeature.visible = !imgCardType.visible;
    viewCard.init(id, CardFace.Open);
    lblVal.visible = count !== 0;
    lblVal.text = `x${count}`;
    const lines = talk.split('|');
    txtDesc.text = desc || lines[Math.floor(chance() * lines.length)]!;
  }
}
