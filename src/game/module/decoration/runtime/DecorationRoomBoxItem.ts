import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { View } from '#engine';
import { CreditCardController } from '#game/module/creditcard/CreditCardController';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { ownPlayer } from '#session/ownPlayer';
import type { PastelName } from '#ui/kit';
import { type DecorationLevelUI, DecorationRoomItemUI } from '#ui/skin/decoration/DecorationRoomItemUI';
import { DecorationController } from '../DecorationController';
import { smallIcon } from './goodsParts';

type LevelRow = Tables['decorate_type'];

const PASTELS = ['sky', 'mint', 'rose', 'honey', 'violet', 'leaf'] as const satisfies readonly PastelName[];
/** The names in the table end in their level: "婴儿床1级". */
const LEVEL_SUFFIX = 2;

/** One piece of furniture with its levels, and the way to the next one. */
export class DecorationRoomBoxItem extends DecorationRoomItemUI.Base {
  private group: readonly LevelRow[] = [];
  private pastel: PastelName = PASTELS[0];

  constructor() {
    super();
    this.btnUp.onTap(() => this.buyNext());
    listenWhileThere(this, () => this.showLevels(), EventName.UpdateRoomBuild, EventName.Relogin);
    listenWhileThere(this, () => this.showOffer(), EventName.UpdateMoney);
    // The guide has the first bed bought here, and with the bed the child moves in.
    GuideDirector.getInstance().rigisterActionInfo({
      action_id: GuideActionId.BuyBed,
      callback: () => HomeController.getInstance().getRoomDirector().createRole(),
    });
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  private get level(): number {
    const build = this.group[0]?.build_id;
    return build ? this.model.getBulidLv(build) : 0;
  }

  /** The level that can be bought; none at the top. */
  get next(): LevelRow | undefined {
    const { level } = this;
    return this.group.find((row) => row.lv === level + 1);
  }

  show(group: readonly LevelRow[], index: number): void {
    this.group = group;
    this.pastel = PASTELS[index % PASTELS.length];
    this.labName.text = group[0].name.slice(0, -LEVEL_SUFFIX);
    this.showLevels();
  }

  private showLevels(): void {
    const { level } = this;
    this.listIcon.render = (cell: View<typeof DecorationLevelUI>, row: LevelRow) => {
      cell.imgIcon.skin = smallIcon(row.icon);
      cell.imgIcon.pastel = this.pastel;
      cell.imgOwnerShip.visible = row.lv <= level;
      cell.imgLock.visible = row.lv > level;
    };
    this.listIcon.items = this.group;
    this.showOffer();
  }

  private showOffer(): void {
    const { next, btnUp } = this;
    this.imgComplete.visible = !next;
    btnUp.visible = next !== undefined;
    this.spRed.visible = next !== undefined && this.isAffordable(next);
    if (!next) return;
    const payment = this.model.getPurchaseType(next);
    const isForAdvert = payment === PurchaseType.Ad;
    btnUp.pays = isForAdvert ? 'advert' : payment === PurchaseType.Flower ? 'flower' : 'coin';
    btnUp.text = isForAdvert ? tr('看视频') : GameUtil.convertNum(next.cost);
    const tone = isForAdvert ? 'violet' : payment === PurchaseType.Flower ? 'rose' : 'mint';
    btnUp.tone = this.spRed.visible ? tone : 'grey';
  }

  private isAffordable(row: LevelRow): boolean {
    const user = ownPlayer();
    const payment = this.model.getPurchaseType(row);
    if (payment === PurchaseType.Ad) return true;
    return row.cost <= (payment === PurchaseType.Flower ? user.getFlower() : user.getMoney());
  }

  private buyNext(): void {
    const { next, level } = this;
    if (!next) return;
    const needed = this.model.getMissingPrerequisite(next);
    if (needed) {
      const texts = StringUtil.getInstance();
      GameUtil.flyTips(texts.getStringFormatByKey(TextId.notOwnedYet, texts.getRedHtml(needed.name)));
      return;
    }
    const payment = this.model.getPurchaseType(next);
    const order = (cost: number, paidWith: string) => {
      DecorationController.getInstance().reqAddBuildLv(cost, payment, next.build_id, level);
      EventCenter.event(EventName.TRACK, ['renovation', '卧室', next.id, next.name, paidWith, cost]);
    };
    if (payment === PurchaseType.Ad) {
      PlatformManager.getInstance()
        .getSdk()
        .splittingProcess(AdReason.BuyRoom, () => order(0, '广告'));
    } else {
      this.model.checkCostEnough(next, () => order(next.cost, '金币'), offerLoan);
    }
  }
}

function offerLoan(): void {
  if (CreditCardController.getInstance().getIsMaxCount()) return;
  UIManager.getInstance().open(ScreenId.CreditCard);
  UIManager.getInstance().close(ScreenId.Decoration);
}
