/*
 * Fills one cell of the bag from an item's table row and answers a tap on it. The row is kept
 * first, then the count comes from the outing model and the price from the cost type. A later tap
 * works from that same row. What paymentFor returns decides twice: which price the cell shows, and
 * whether a tap opens the detail screen or only a tip.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { surfaces } from '#art/kit/surfaces';
import type { Tables } from '#content/table';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import { currencySkins } from '#ui/kit';
import { BagItemUI } from '#ui/skin/out/BagItemUI';
import { OutController } from '../OutController';
import { paymentFor } from '../outRules';
import { itemPicture } from './itemPicture';
import { waysToGet } from './waysToGet';

/** One of the things in the bag. A tap buys it or says where else it comes from. */
export class BagItem extends BagItemUI.Base {
  private row?: Tables['out_item'];

  constructor() {
    super();
    this.onTap(() => this.choose());
  }

  init(row: Tables['out_item']): void {
    // Must come before the count is read, since owned looks the item up by this row and falls back
    // to id 0 without one.
    this.row = row;
    this.imgFrame.art = row.rare ? surfaces.cellSpecial : surfaces.cell;
    this.imgRare.visible = row.rare > 0;
    this.labName.text = row.name;
    this.imgIcon.skin = itemPicture(row);
    this.fontNum.value = this.owned.item_num;
    this.labSource.html = waysToGet(row.cost_type);
    this.showPrice(row);
  }

  private showPrice({ cost, cost_type, way }: Tables['out_item']): void {
    const payment = paymentFor(cost_type);
    const { icon, fontCoinNum } = this.imgMoney;
    this.imgMoney.visible = payment === OutItemCostType.Money || payment === OutItemCostType.Flower;
    this.labFree.visible = !this.imgMoney.visible;
    // An item to be had by advert is called free; one with neither price nor advert shows the
    // row's own text.
    this.labFree.text = payment === OutItemCostType.Ad ? GameUtil.getDictionaryByKey(TextId.getItFree) : way;
    icon.skin = payment === OutItemCostType.Money ? currencySkins.coin : currencySkins.flower;
    fontCoinNum.value = cost;
  }

  private get owned() {
    return OutController.getInstance()
      .getModel()
      .getOutItemInfoById(this.row?.id ?? 0);
  }

  private choose(): void {
    if (!this.row) return;
    if (paymentFor(this.row.cost_type))
      UIManager.getInstance().open(ScreenId.OutItemDetail, null, this.row, this.owned);
    else GameUtil.flyTips(waysToGet(this.row.cost_type));
  }
}
