import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { listConditions } from '#game/uicustom/conditionList';
import { inTwoLines } from '#game/uicustom/inTwoLines';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { ShareType } from '#protocol/enums/ShareType';
import { ClothesDetailUI } from '#ui/skin/clothes/ClothesDetailUI';
import { ClothesController } from './ClothesController';
import { showOutfit } from './showOutfit';

const { ByAd, ByChip, ByInvite, ByMoney, BySign, Special } = ClothesPurchaseType;

/** Texts that say what an outfit asks for. */
const conditionTexts: Readonly<Partial<Record<ClothesPurchaseType, readonly TextId[]>>> = {
  [ByChip]: [TextId.costsOutfitPieces],
  [ByMoney]: [TextId.costsCoins],
  [ByInvite]: [TextId.inviteFriendsForOutfit],
  [ByAd]: [TextId.watchAdvertForOutfit],
  [BySign]: [TextId.signInForOutfit, TextId.oneOutfitPerSignIn],
};

/** Between the parts below the description, and below the last one. */
const GAP = 28;
const FOOT = 46;
/** From one helper's picture to the next. */
const PLACE = 102;

/** One outfit that the child doesn't own yet, and the next step towards it. */
export class ClothesDetailView extends BaseView<typeof ClothesDetailUI> {
  private cfg?: Tables['clothes_type'];

  constructor(layer: UILayer) {
    super(layer, ClothesDetailUI);
  }

  private get controller() {
    return ClothesController.getInstance();
  }

  private get model() {
    return this.controller.getModel();
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const act = () => this.act();
    const { btnBuy, btnGet } = this.parts;
    this.whileOpen(this.ui.bgMask.onTap(() => this.leave()));
    this.whileOpen(this.ui.MIDDLE_CENTER.btnClose.onTap(() => this.leave()));
    this.whileOpen(btnBuy.onTap(act));
    this.whileOpen(btnGet.onTap(act));
    this.listen([EventName.RefreshClothes, EventName.UPDATE_ADV_JUMP], () => this.initState());
    this.whileOpen(showBanner());
  }

  override open(cfg?: Tables['clothes_type']): void {
    this.cfg = cfg;
    if (!cfg) return;
    const { txtName, txtDesc, imgRole, boxCondition } = this.parts;
    txtName.text = cfg.name;
    txtDesc.text = inTwoLines(cfg.desc);
    showOutfit(imgRole, cfg);
    const texts = conditionTexts[cfg.purchase_type] ?? [];
    boxCondition.visible = texts.length > 0;
    listConditions(
      boxCondition,
      texts.map((id) => [ConditionKind.Warn, StringUtil.getInstance().getStringFormatByKey(id, cfg.condition), true]),
    );
    this.initState();
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.ClothesDetail);
  }

  // ---- what there is to do ----

  /** Shows how far the player has come. */
  private initState(): void {
    const { cfg } = this;
    if (!cfg) return;
    const { btnBuy, btnGet, imgInvite } = this.parts;
    const isForSale = cfg.purchase_type === ByChip || cfg.purchase_type === ByMoney;
    btnBuy.visible = isForSale;
    btnGet.visible = !isForSale;
    imgInvite.visible = cfg.purchase_type === ByInvite;
    if (isForSale) {
      btnBuy.pays = cfg.purchase_type === ByChip ? 'chip' : 'coin';
      btnBuy.text = GameUtil.convertNum(cfg.condition);
    } else {
      this.showStep(cfg);
    }
    if (imgInvite.visible) this.showHelpers(cfg);
    this.layFoot();
  }

  private showStep(cfg: Tables['clothes_type']): void {
    const { btnGet } = this.parts;
    const canGet = this.model.getClothesIsCanGet(cfg.id);
    btnGet.redTips.visible = canGet;
    btnGet.tone = 'honey';
    btnGet.pays = undefined;
    btnGet.icon = undefined;
    if (canGet || cfg.purchase_type === Special) {
      btnGet.text = GameUtil.getDictionaryByKey(TextId.take);
      return;
    }
    const steps = this.model.getClothesInfoByClotheId(cfg.id)?.num ?? 0;
    const count = (text: TextId) => StringUtil.getInstance().getStringFormatByKey(text, steps, cfg.condition);
    if (cfg.purchase_type === ByInvite) {
      btnGet.text = count(TextId.sharesDone);
      btnGet.icon = 'common/yqhy_icon_00.png';
    } else if (cfg.purchase_type === BySign) {
      btnGet.text = count(TextId.signInsDone);
      btnGet.icon = 'common/rw_icon_01.png';
    } else {
      btnGet.text = count(TextId.advertsWatched);
      payByAdvert(btnGet);
    }
  }

  private showHelpers({ id, condition }: Tables['clothes_type']): void {
    const helpers = Object.values(this.model.getClothesInviteInfoByClothesId(id) ?? {});
    const places = Math.max(condition, helpers.length);
    const { listInvite } = this.parts.imgInvite;
    listInvite.items = Array.from({ length: places }, (_, place) => helpers[place]?.friend_face);
    listInvite.x = Math.max(10, (this.parts.imgInvite.width - places * PLACE) / 2);
  }

  /** Puts helpers and button below the conditions and ends the paper below them. */
  private layFoot(): void {
    const panel = this.parts;
    const { boxCondition, imgInvite, btnBuy, btnGet } = panel;
    let { y } = boxCondition;
    if (boxCondition.visible) y += boxCondition.height + GAP;
    if (imgInvite.visible) {
      imgInvite.y = y;
      y += imgInvite.height + GAP;
    }
    btnBuy.y = btnGet.y = y;
    panel.resize(panel.width, y + btnBuy.height + FOOT);
  }

  private act(): void {
    const { cfg, model } = this;
    if (!cfg) return;
    if (model.getClothesIsOwn(cfg.id)) {
      GameUtil.flyTipsByKey(TextId.outfitAlreadyOwned);
    } else if (model.getClothesIsCanGet(cfg.id)) {
      this.controller.reqGetClothes(cfg.id);
      if (cfg.purchase_type !== BySign) this.leave();
    } else {
      this.goOn(cfg);
    }
  }

  /** The outfit can't be had yet: takes the next step, or says what is missing. */
  private goOn({ id, purchase_type }: Tables['clothes_type']): void {
    const sdk = PlatformManager.getInstance().getSdk();
    const addStep = () => this.controller.reqAddNum(id, purchase_type);
    switch (purchase_type) {
      case ByChip:
        GameUtil.flyTipsByKey(TextId.notEnoughOutfitPieces);
        UIManager.getInstance().open(ScreenId.ClothesTips);
        this.leave();
        break;
      case ByMoney:
        GameUtil.flyTipsByKey(TextId.notEnoughCoinsForOutfit);
        break;
      case ByInvite:
        sdk.share(ShareType.ClothesShare, undefined, `&clothes_id=${id}`);
        break;
      case ByAd:
        sdk.splittingProcess(AdReason.ClothesAd, addStep, false, ShareType.None);
        break;
      case BySign:
        if (this.model.getIsCanClothesSign()) {
          addStep();
          this.leave();
        } else {
          GameUtil.flyTipsByKey(TextId.oneSignInPerDay);
        }
        break;
      case Special:
        GameUtil.flyTipsByKey(TextId.outfitConditionNotMet);
        break;
    }
  }
}
