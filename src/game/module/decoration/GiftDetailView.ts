import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { ConditionLine } from '#game/uicustom/conditionList';
import { showBanner } from '#platform/showBanner';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { ownPlayer } from '#session/ownPlayer';
import { GiftDetailUI } from '#ui/skin/decoration/GiftDetailUI';
import { DecorationController } from './DecorationController';
import {
  explain,
  partsOf,
  pointAtButton,
  showConditions,
  showShortfall,
  showThing,
  whileOffered,
} from './runtime/goodsParts';

const BANNER = 1;

/** Offers a gift, which raises an attribute at once. */
export class GiftDetailView extends BaseView<typeof GiftDetailUI> {
  private info?: Tables['gift_type'];
  /** The row that names its price; without one there is nothing to buy. */
  private row?: Tables['decorate_type'];

  constructor(layer: UILayer) {
    super(layer, GiftDetailUI);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(partsOf(this.ui).btnBuy.onTap(() => this.buy()));
    const refresh = whileOffered(ScreenId.GiftDetail, () => this.refreshDetail());
    this.listen([EventName.UpdateMoney, EventName.UpdateFlower], refresh);
    this.whileOpen(showBanner(true, BANNER));
  }

  override open(info: Tables['gift_type'], withPointer = false): void {
    this.info = info;
    this.row = this.model.getDecorateRow(info.build_id);
    showThing(this.ui, info.name, info.desc, this.row?.icon ?? '', info.type);
    showConditions(this.ui, this.conditions(info));
    this.refreshDetail();
    if (withPointer) pointAtButton(this.ui);
  }

  private conditions({ explain1, explain2, exp, type, flower_num }: Tables['gift_type']): ConditionLine[] {
    const lines: ConditionLine[] = explain(explain1, exp, type).map((text) => [ConditionKind.Star, text]);
    if (explain2) lines.push([ConditionKind.Star, explain2]);
    if (flower_num > 0) lines.push([ConditionKind.Flower, flower_num]);
    if (this.row?.decorate_id) lines.push([ConditionKind.Build, this.row.decorate_id]);
    return lines;
  }

  private get isForFlowers(): boolean {
    return this.row?.purchase_type === PurchaseType.Flower;
  }

  /** What is missing of the price in its currency, 0 or less when there is enough. */
  private get shortfall(): number {
    return (this.row?.cost ?? 0) - (this.isForFlowers ? ownPlayer().getFlower() : ownPlayer().getMoney());
  }

  refreshDetail(): void {
    const { btnBuy } = partsOf(this.ui);
    const { row, shortfall, isForFlowers } = this;
    btnBuy.visible = row !== undefined;
    btnBuy.tone = isForFlowers ? 'rose' : 'honey';
    btnBuy.pays = isForFlowers ? 'flower' : 'coin';
    btnBuy.text = GameUtil.convertNum(row?.cost ?? 0);
    const text = isForFlowers ? TextId.flowersAreMissing : TextId.coinsAreMissing;
    const missing = GameUtil.convertNum(shortfall);
    showShortfall(this.ui, shortfall > 0 ? StringUtil.getInstance().getStringFormatByKey(text, missing) : '');
  }

  private buy(): void {
    const { info, row, shortfall, isForFlowers } = this;
    if (!info || !row) return;
    if (!isForFlowers && shortfall > 0) {
      GameUtil.flyTipsByKey(TextId.notEnoughCoins);
      return;
    }
    if (ownPlayer().getFlower() < info.flower_num || shortfall > 0) {
      GameUtil.showMall();
      return;
    }
    const needed = this.model.getMissingPrerequisite(row);
    if (needed) {
      const texts = StringUtil.getInstance();
      GameUtil.flyTips(texts.getStringFormatByKey(TextId.notOwnedYet, texts.getRedHtml(needed.name)));
      return;
    }
    const order = () => {
      UIManager.getInstance().close(ScreenId.GiftDetail);
      DecorationController.getInstance().reqBuyExp(row.cost, row.purchase_type, row.build_id, info.exp, info.type);
    };
    if (isForFlowers) GameUtil.showFlowerAlertByKey(row.cost, TextId.buyGift, order);
    else order();
  }
}
