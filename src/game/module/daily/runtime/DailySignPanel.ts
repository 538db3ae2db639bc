import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import { baseOf } from '#engine';
import { WorkingController } from '#game/module/working/WorkingController';
import { FlyIconEffect } from '#game/uicustom/effect/FlyIconEffect';
import { ItemType } from '#protocol/enums/ItemType';
import { EventReporter } from '#session/EventReporter';
import { ReportEvent } from '#session/ReportEvent';
import { DailySignUI } from '#ui/skin/daily/DailySignUI';
import { SignController } from '../SignController';
import { presentOf } from '../signRules';

type Present = Tables['sign_in_type'];

/** Middle of today's present, alone and beside tomorrow's. */
const ALONE = 320;
const BESIDE = 174;

/** The sign-in: today's present, and what tomorrow will bring. */
export class DailySignPanel extends baseOf(() => DailySignUI) {
  /** The present that the player has asked for. */
  private awaited: Present | null = null;

  constructor() {
    super();
    this.btnSign.onTap(() => this.onBtnSign());
    listenWhileThere(this, () => this.onSigned(), EventName.SIGN);
  }

  private get model() {
    return SignController.getInstance().getModel();
  }

  init(): void {
    const today = this.model.getTodaySignCfg();
    const tomorrow = this.model.getTomorrowSignCfg();
    const canSign = this.model.getTodayCanSign();
    this.btnSign.tone = canSign ? 'honey' : 'grey';
    this.btnSign.text = canSign ? tr('签到') : tr('已签到');

    const { boxToday, boxTomorrow } = this;
    boxTomorrow.visible = tomorrow !== null;
    boxToday.visible = today !== null;
    boxToday.x = tomorrow ? BESIDE : ALONE;
    if (tomorrow) {
      boxTomorrow.imgIconTo.skin = `home/${tomorrow.icon}`;
      boxTomorrow.fontNumTo.value = amountOf(tomorrow);
      boxTomorrow.aniTomorrow.play();
    }
    if (today) {
      boxToday.fontDay.text = StringUtil.getInstance().getStringFormat(tr('第{0}天'), today.id);
      boxToday.imgIcon.skin = `home/${today.icon}`;
      boxToday.fontNum.value = amountOf(today);
    }
    boxToday.aniToday.visible = canSign;
    if (canSign) boxToday.aniToday.play();
    else boxToday.aniToday.stop();
  }

  private onBtnSign(): void {
    if (!this.model.getTodayCanSign()) {
      GameUtil.flyTipsByKey(TextId.alreadySignedInToday);
      return;
    }
    this.awaited = this.model.getTodaySignCfg();
    SignController.getInstance().reqSign();
    EventReporter.getInstance().sendEvent(ReportEvent.SignClick);
  }

  private onSigned(): void {
    this.init();
    if (!this.model.getTodayIsSigend()) return;
    const present = this.awaited;
    this.awaited = null;
    if (!present) return;
    const { type, num } = presentOf(present);
    if (type === ItemType.MONEY) GameUtil.showMoneyEffect(this.btnSign, 20, 350);
    else if (type === ItemType.FLOWER)
      FlyIconEffect.getInstance().createIcons(this.boxToday.imgIcon, 'home/qd_icon_02.png', num);
  }
}

/** Coins count in seconds of what work brings. */
function amountOf(present: Present): number {
  const { type, num } = presentOf(present);
  return type === ItemType.MONEY ? num * WorkingController.getInstance().getModel().getPerSecondWorkMoney() : num;
}
