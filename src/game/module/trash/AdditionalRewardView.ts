import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { CardFace } from '#protocol/enums/CardFace';
import { ItemType } from '#protocol/enums/ItemType';
import { AdditionalRewardUI } from '#ui/skin/room/AdditionalRewardUI';

/** Offers a lost thing, an outing's item or a card, for an advertisement. */
export class AdditionalRewardView extends BaseView<typeof AdditionalRewardUI> {
  constructor(layer: UILayer) {
    super(layer, AdditionalRewardUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnConfirm } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnCancel.onTap(() => this.leave()));
    this.whileOpen(btnConfirm.onTap(() => this.takeReward()));
  }

  override open(type: ItemType, id: number): void {
    const { imgIcon, viewCard, txtName, htmlContent } = this.ui.MIDDLE_CENTER.boxPanel;
    const isCard = type === ItemType.FEATURE_CARD;
    imgIcon.visible = !isCard;
    viewCard.visible = isCard;
    if (isCard) viewCard.init(id, CardFace.Open);
    const item = isCard ? null : ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.OUT_ITEM, id);
    if (item) imgIcon.skin = `outItem/stage_${item.stage_id}/${item.icon}`;
    const name = isCard
      ? `${viewCard.getCardCfg()?.name ?? ''}${GameUtil.getDictionaryByKey(TextId.cardSuffix)}`
      : (item?.name ?? '');
    txtName.text = name;
    htmlContent.html = StringUtil.getInstance().getStringFormatByKey(
      TextId.foundWhatWasLost,
      StringUtil.getInstance().getRedHtml(name),
    );
  }

  private takeReward(): void {
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.splittingProcess(AdReason.AdditionalReward, () => {
      HomeController.getInstance().reqGarbageReward();
      this.leave();
    });
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.AdditionalReward);
  }
}
