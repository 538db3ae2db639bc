import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { CreditCardController } from '#game/module/creditcard/CreditCardController';
import type { ConditionLine } from '#game/uicustom/conditionList';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { ownPlayer } from '#session/ownPlayer';
import { StudyDetailUI } from '#ui/skin/decoration/StudyDetailUI';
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

const BANNER = 2;

/** Offers a study item: for coins, or for an advertisement when only a few minutes of work are missing. */
export class StudyDetailView extends BaseView<typeof StudyDetailUI> {
  private info?: Tables['decorate_train_type'];
  /** The row that names its price; without one there is nothing to buy. */
  private row?: Tables['decorate_type'];
  private actualCost = 0;

  constructor(layer: UILayer) {
    super(layer, StudyDetailUI);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { btnBuy, btnAd } = partsOf(this.ui);
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(btnBuy.onTap(() => this.buy()));
    this.whileOpen(btnAd.onTap(() => this.buyForAdvert()));
    const refresh = whileOffered(ScreenId.StudyDetail, () => this.refreshDetail());
    this.listen(EventName.UpdateMoney, refresh);
    this.listen(EventName.UPDATE_ADV_JUMP, () => this.updateImg());
    this.updateImg();
    this.whileOpen(showBanner(true, BANNER));
  }

  override open(info: Tables['decorate_train_type'], withPointer = false): void {
    this.info = info;
    const row = this.model.getDecorateRow(info.build_id);
    const cost = this.model.getStudyCost(info);
    this.row = cost === undefined ? undefined : row;
    this.actualCost = cost ?? 0;
    showThing(this.ui, info.name, info.desc, row?.icon ?? '', info.train_type);
    showConditions(this.ui, this.conditions(info));
    this.refreshDetail();
    if (withPointer) pointAtButton(this.ui);
  }

  private conditions(info: Tables['decorate_train_type']): ConditionLine[] {
    const lines: ConditionLine[] = explain(info.purchase_explain, info.add_exp, info.train_type).map((text) => [
      ConditionKind.Star,
      text,
    ]);
    if (this.row?.decorate_id) lines.push([ConditionKind.Build, this.row.decorate_id]);
    const build = this.row && this.model.getBuildInfoByBuildId(info.build_id);
    if (build) {
      const left = `<b>${info.purchase_limit - build.buy}/${info.purchase_limit}</b>`;
      const texts = StringUtil.getInstance();
      lines.push([ConditionKind.Warn, texts.getStringFormatByKey(TextId.purchasesLeft, texts.getRedHtml(left))]);
    }
    return lines;
  }

  private updateImg(): void {
    payByAdvert(partsOf(this.ui).btnAd);
  }

  /** Coins that are missing, 0 or less when there are enough. */
  private get shortfall(): number {
    return this.actualCost - ownPlayer().getMoney();
  }

  private get needed(): Tables['decorate_type'] | null {
    return this.row ? this.model.getMissingPrerequisite(this.row) : null;
  }

  /** What the player can do now; coins may come in while the dialog is open. */
  refreshDetail(): void {
    const { btnBuy, btnAd } = partsOf(this.ui);
    const { shortfall, needed } = this;
    btnBuy.pays = 'coin';
    btnBuy.text = GameUtil.convertNum(this.actualCost);
    btnBuy.tone = shortfall > 0 || needed ? 'grey' : 'honey';
    btnAd.visible = shortfall > 0 && !needed && shortfall <= this.model.getStudyMoney();
    btnBuy.visible = this.row !== undefined && !btnAd.visible;
    const missing = GameUtil.convertNum(shortfall);
    showShortfall(
      this.ui,
      shortfall > 0 ? StringUtil.getInstance().getStringFormatByKey(TextId.coinsAreMissing, missing) : '',
    );
  }

  private buy(): void {
    const { info, row, needed } = this;
    if (!info || !row) return;
    if (this.shortfall > 0) this.offerLoan();
    else if (needed) this.showNeeded(needed);
    else if (this.isForSale()) this.order(info, row, this.actualCost, '金币', this.actualCost);
  }

  private offerLoan(): void {
    const screens = UIManager.getInstance();
    GameUtil.flyTipsByKey(TextId.notEnoughCoinsNow);
    screens.close(ScreenId.StudyDetail);
    screens.close(ScreenId.Decoration);
    if (!CreditCardController.getInstance().getIsMaxCount()) screens.open(ScreenId.CreditCard);
  }

  private showNeeded({ name, build_id }: Tables['decorate_type']): void {
    const texts = StringUtil.getInstance();
    GameUtil.flyTips(texts.getStringFormatByKey(TextId.notOwnedYet, texts.getRedHtml(name)));
    this.model.setPageIndex(DecorationPage.Bedroom);
    UIManager.getInstance().open(ScreenId.Decoration, null, build_id);
    UIManager.getInstance().close(ScreenId.StudyDetail);
  }

  private buyForAdvert(): void {
    const { info, row } = this;
    if (!info || !row || !this.isForSale()) return;
    // All coins that the server knows of are paid; the advertisement stands for the others.
    const buy = () => this.order(info, row, ownPlayer().getServerMoney(), '广告', 0);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.BuyStudy, buy);
  }

  private isForSale(): boolean {
    if (!this.info) return false;
    const state = this.model.getStudyBuildIsHave(this.info.build_id);
    if (state === StudyBuildState.AlreadyOwned)
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.alreadyBought, this.info.name));
    else if (state === StudyBuildState.MaxLimit) GameUtil.flyTipsByKey(TextId.cannotBuyAnyMore);
    return state === StudyBuildState.CanBuy;
  }

  /** After an advertisement on a bad line, another thing may be on offer by now. */
  private order(
    info: Tables['decorate_train_type'],
    row: Tables['decorate_type'],
    cost: number,
    paidWith: string,
    value: number,
  ): void {
    EventCenter.event(EventName.TRACK, ['renovation', '学习', info.build_id, info.name, paidWith, value]);
    UIManager.getInstance().close(ScreenId.StudyDetail);
    DecorationController.getInstance().reqBuyLearn(cost, row.purchase_type, info.build_id);
  }
}
