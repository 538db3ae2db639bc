import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AttrType } from '#protocol/enums/AttrType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { ResultCode } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationModel } from './DecorationModel';

const attrColors: Partial<Record<AttrType, string>> = {
  [AttrType.Morality]: '#6fb8d5',
  [AttrType.Wisdom]: '#85ae1b',
  [AttrType.Physical]: '#ff4e57',
  [AttrType.Taste]: '#ec51b6',
  [AttrType.Labour]: '#f2bc3b',
};

/** The room: its furniture, study items and gifts. */
export class DecorationController extends BaseController {
  override readonly model: DecorationModel = new DecorationModel(this);

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.UpdateFlower, this, this.checkGiftRed);
  }

  getModel(): DecorationModel {
    return this.model;
  }

  checkRoomRed(): void {
    this.model.checkRoomRed();
  }

  checkGiftRed(): void {
    this.model.checkGiftRed();
  }

  getAttrColor(type: AttrType): string {
    return attrColors[type] ?? '';
  }

  protected override readonly replies: ReplyTable = {
    'game.roomHandler.reqAddBuildLv': (reply) => this.retAddBuildLv(reply),
    'game.roomHandler.reqBuyLearn': (reply) => this.retBuyLearn(reply),
    'game.roomHandler.reqBuyExp': (reply) => this.retBuyExp(reply),
  };

  protected override showErrorTips(refusal: { code: number }): void {
    if (refusal.code === ResultCode.MoneyNotEnough) GameUtil.flyTipsByKey(TextId.notEnoughCoins);
    else super.showErrorTips(refusal);
  }

  /** Improves a piece of furniture that now has the level `lv`. */
  reqAddBuildLv(cost: number, cost_type: PurchaseType, build_id: number, lv: number): void {
    this.ask('game.roomHandler.reqAddBuildLv', { cost, cost_type, build_id, lv });
  }

  private retAddBuildLv(reply: ReplyFields<'game.roomHandler.reqAddBuildLv'>): void {
    const { build_id, lv } = reply.cur_road_blocks;
    const bought = this.model.getUpgradeableDecorationByBuildIdAndLv(build_id, lv);
    this.model.updateRoomBuildInfo(reply.cur_road_blocks);
    UIManager.getInstance().close(ScreenId.Decoration);
    ownPlayer().setBuildNum(reply.result.build_num);
    GameUtil.flyTipsByKey(TextId.purchaseSucceeded);
    if (bought) this.changeValue(-reply.result.money, this.model.getPurchaseType(bought));
  }

  /** Buys a copy of a study item. */
  reqBuyLearn(cost: number, cost_type: PurchaseType, build_id: number): void {
    this.ask('game.roomHandler.reqBuyLearn', { cost, cost_type, build_id });
  }

  private retBuyLearn(reply: ReplyFields<'game.roomHandler.reqBuyLearn'>): void {
    this.model.updateStudyBuildInfo(reply.cur_road_blocks);
    UIManager.getInstance().close(ScreenId.Decoration);
    if (!GuideDirector.getInstance().isRunning) GameUtil.flyTipsByKey(TextId.furnitureBought);
    ownPlayer().changeMoney(-reply.result.money);
  }

  /** Buys a gift that raises an attribute. */
  reqBuyExp(cost: number, cost_type: PurchaseType, build_id: number, exp: number, type: AttrType): void {
    this.ask('game.roomHandler.reqBuyExp', { cost, cost_type, build_id, type, exp });
  }

  private retBuyExp(reply: ReplyFields<'game.roomHandler.reqBuyExp'>): void {
    const { build_id } = reply.cur_road_blocks;
    const gift = this.model.getDecorateGiftByState(ownPlayer().getStage()).find((row) => row.build_id === build_id);
    const row = this.model.getDecorateRow(build_id);
    // First the price: the page looks at what is left for another gift.
    if (row) this.changeValue(-reply.result.money, row.purchase_type);
    this.model.updateGiftBuildInfo(reply.cur_road_blocks);
    if (!gift) return;
    ownPlayer().addAttr(gift.type, gift.exp);
    UIManager.getInstance().open(ScreenId.GiftReward, null, build_id, gift.type, gift.exp);
  }

  changeValue(amount: number, costType: PurchaseType): void {
    const user = ownPlayer();
    if (costType === PurchaseType.Coin) user.changeMoney(amount);
    else if (costType === PurchaseType.Flower) user.changeFlower(amount);
  }
}
