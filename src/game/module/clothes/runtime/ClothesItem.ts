import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { surfaces } from '#art/kit/surfaces';
import type { Tables } from '#content/table';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { askForPass } from '#game/module/life/askForPass';
import { LifeController } from '#game/module/life/LifeController';
import { isOpenTo } from '#game/module/life/lifeRules';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import type { PastelName } from '#ui/kit';
import { ClothesItemUI } from '#ui/skin/clothes/ClothesItemUI';
import { ClothesController } from '../ClothesController';
import { bonusesOf } from '../clothesRules';

const PASTELS = ['sky', 'mint', 'leaf', 'honey', 'rose', 'violet'] as const satisfies readonly PastelName[];
const { ByAd, ByChip, ByInvite, ByMoney, BySign, ByWeekend, Special } = ClothesPurchaseType;

/** One outfit in the wardrobe: a tap on its picture tries it on. */
export class ClothesItem extends ClothesItemUI.Base {
  private row?: Tables['clothes_type'];

  constructor() {
    super();
    this.imgIcon.onTap(() => this.tryOn());
    this.btnUse.onTap(() => this.use());
    listenWhileThere(this, () => this.row && this.showState(this.row), EventName.UPDATE_ADV_JUMP);
  }

  show(row: Tables['clothes_type']): void {
    // On a slow line, the outfit that was here before would be seen until this one has come.
    if (row !== this.row) this.imgIcon.skin = '';
    this.row = row;
    this.label = `item${row.id}`;
    this.window.pastel = PASTELS[row.id % PASTELS.length]!;
    this.imgIcon.skin = `clothesIcon/${row.icon}`;
    const icons = bonusesOf(row).map(({ type }) => GameUtil.getRewardSkinByType(type));
    this.htmlValue.html = icons.map((icon) => StringUtil.getInstance().imgHtml(icon, 29)).join('&nbsp;');
    this.showState(row);
  }

  /** The time that is left for the outfit on offer. */
  showTime(time: string): void {
    if (this.row?.purchase_type === Special) this.boxTime.lbTime.value = time;
  }

  private get model() {
    return ClothesController.getInstance().getModel();
  }

  private showState(row: Tables['clothes_type']): void {
    const info = this.model.getClothesInfoByClotheId(row.id);
    const isOwned = info?.own === 1;
    const isWorn = row.id === ownPlayer().getClothesId();
    const isOffer = row.purchase_type === Special && !isOwned;

    this.imgBg.art = isWorn ? surfaces.cellWorn : isOffer ? surfaces.cellSpecial : surfaces.cell;
    this.spFlag.visible = isOffer || (isOwned && !isWorn && info.new);
    this.spFlag.text = isOffer ? tr('限时') : tr('新');
    this.spFlag.tone = isOffer ? 'violet' : 'coral';
    this.boxTime.visible = isOffer;
    this.htmlValue.visible = !isOffer;
    this.plateWorn.visible = isWorn;
    this.plateWorn.text = GameUtil.getDictionaryByKey(TextId.inUse);
    this.btnUse.visible = !isWorn;
    this.redTips.visible = !isWorn && !isOwned && this.model.getClothesIsCanGet(row.id);
    if (isOwned) this.showButton('mint', GameUtil.getDictionaryByKey(TextId.wear));
    else this.showWay(row, info?.num ?? 0);
  }

  /** How the outfit is to be had. */
  private showWay(row: Tables['clothes_type'], steps: number): void {
    const { btnUse } = this;
    const isAffordable = this.redTips.visible;
    const count = () => StringUtil.getInstance().getStringFormatByKey(TextId.advertsWatched, steps, row.condition);
    switch (row.purchase_type) {
      case ByChip:
        this.showButton(isAffordable ? 'sky' : 'grey', GameUtil.convertNum(row.condition));
        btnUse.pays = 'chip';
        break;
      case ByMoney:
        this.showButton(isAffordable ? 'mint' : 'grey', GameUtil.convertNum(row.condition));
        btnUse.pays = 'coin';
        break;
      case ByInvite:
        this.showButton('rose', count(), 'common/yqhy_icon_00.png');
        break;
      case BySign:
        this.showButton('sky', count(), 'common/rw_icon_01.png');
        break;
      case ByAd:
        this.showButton('violet', count());
        payByAdvert(btnUse);
        break;
      case ByWeekend:
        this.showButton('milk', row.context);
        break;
      case Special:
        if (steps >= row.condition) {
          this.showButton('violet', GameUtil.getDictionaryByKey(TextId.take));
        } else {
          this.showButton('violet', `${tr('免费')}(${steps}/${row.condition})`);
          payByAdvert(btnUse, true);
        }
        break;
      default:
        btnUse.visible = false;
    }
  }

  private showButton(tone: typeof this.btnUse.tone, text: string, icon?: string): void {
    const { btnUse } = this;
    btnUse.tone = tone;
    btnUse.pays = undefined;
    btnUse.icon = icon;
    btnUse.textSize = text.length > 4 ? 23 : 28;
    btnUse.text = text;
  }

  /** Shows it on the child. Nothing of it is kept. */
  private tryOn(): void {
    if (!this.row) return;
    EventCenter.event(EventName.TryWearClothes, [this.row.id]);
    TouchShopTrigger.getInstance().addGiftClothes();
  }

  private use(): void {
    const { row, model } = this;
    if (!row) return;
    if (model.getClothesIsOwn(row.id)) {
      if (model.getClothesIsCurStage(row.id)) ClothesController.getInstance().reqChangeClothes(row.id);
      else GameUtil.flyTipsByKey(TextId.outfitIsTooSmall);
    } else if (row.purchase_type === ByWeekend) {
      tellSource(row.id);
    } else if (row.purchase_type === Special && !model.getClothesIsCanGet(row.id)) {
      this.watchAdvert(row);
    } else {
      UIManager.getInstance().open(ScreenId.ClothesDetail, null, row);
    }
  }

  private watchAdvert({ id, purchase_type }: Tables['clothes_type']): void {
    const addStep = () => ClothesController.getInstance().reqAddNum(id, purchase_type);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.ClothesAd, addStep, false, ShareType.None);
  }
}

/** Says what brings an outfit that nobody sells. */
function tellSource(outfit: number): void {
  const task = LifeController.getInstance().getModel().getTaskOfOutfit(outfit);
  if (!task) GameUtil.flyTipsByKey(TextId.outfitComesFromEvents);
  else if (isOpenTo(task, ownPlayer().getPassCheck() > 0)) GameUtil.flyTips(tr('完成人生路线上的任务就能领到哦！'));
  else askForPass();
}
