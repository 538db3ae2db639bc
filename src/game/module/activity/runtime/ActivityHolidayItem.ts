import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { offerAtTouchEnd } from '#game/uicustom/offerAtTouchEnd';
import { PlatformManager } from '#platform/PlatformManager';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { ActivityHolidayItemUI } from '#ui/skin/activity/ActivityHolidayItemUI';
import { ActivityController } from '../ActivityController';
import { PhotoState } from '../activityRules';

/** A photo of the holiday: wrapped up, looked forward to, in pieces, or whole. */
export class ActivityHolidayItem extends ActivityHolidayItemUI.Base {
  private puzzleCfg?: Tables['puzzle_activity'];

  constructor() {
    super();
    this.tappable = true;
    this.onTap(() => this.openPhoto());
    offerAtTouchEnd(
      this.btnSubscribe,
      () => this.prepareReminder(),
      () => this.offerReminder(),
    );
    this.btnSubscribe.onTap(() => this.onBtnSubscribe());
    this.btnSubscribe.labYes.text = GameUtil.getDictionaryByKey(TextId.reminderIsOn);
    const events = [EventName.ActivitySub, EventName.RefreshHolidayItem, EventName.ActivityComplete] as const;
    listenWhileThere(this, () => this.draw(), ...events, EventName.ActivityRefresh, EventName.UpdateToday);
  }

  private get activity() {
    return ActivityController.getInstance();
  }

  private get info() {
    return this.activity.getModel().getActivityInfoById(this.puzzleCfg?.id ?? 0);
  }

  private get state(): PhotoState {
    return this.puzzleCfg ? this.activity.getModel().getPhotoState(this.puzzleCfg) : PhotoState.Closed;
  }

  init(row: Tables['puzzle_activity']): void {
    this.puzzleCfg = row;
    this.draw();
  }

  private draw(): void {
    if (!this.puzzleCfg) return;
    const { state, info } = this;
    const isWhole = state === PhotoState.Open && Boolean(info.complete);
    this.imgIntact.visible = this.whole.visible = isWhole;
    if (isWhole) this.imgIntact.skin = `circleImg/${this.puzzleCfg.img_puzzle}`;
    this.viewFragment.visible = state === PhotoState.Open && !isWhole;
    if (this.viewFragment.visible) this.viewFragment.nine.init(this.puzzleCfg, info);
    this.imgNotOpenBg.visible = state === PhotoState.Closed;
    const isNext = state === PhotoState.Next;
    this.imgNextOpenBg.visible = this.labNextOpenTime.visible = this.btnSubscribe.visible = isNext;
    this.labNextOpenTime.text = this.puzzleCfg.desc;
    this.btnSubscribe.tone = info.sub ? 'grey' : 'honey';
    this.btnSubscribe.tappable = !info.sub;
    this.btnSubscribe.labYes.visible = Boolean(info.sub);
    this.btnSubscribe.labNo.visible = !info.sub;
  }

  private openPhoto(): void {
    if (this.state !== PhotoState.Open) return;
    const screens = UIManager.getInstance();
    screens.close(ScreenId.ActivityHoliday);
    screens.open(ScreenId.ActivityDetail, null, this.puzzleCfg, this.info);
  }

  // ---- the reminder ----

  private get secondsToOpening(): number {
    if (!this.puzzleCfg) return 0;
    return TimeFormatter.getInstance().getDisSecondByNextDate(this.activity.getModel().getOpeningDay(this.puzzleCfg));
  }

  private prepareReminder(): void {
    const seconds = this.secondsToOpening;
    if (seconds > 0) this.activity.getModel().setActivitySubTime(seconds);
    else GameUtil.flyTipsByKey(TextId.tooLateForReminder);
  }

  private offerReminder(): void {
    if (this.secondsToOpening <= 0) return;
    const accept = () => this.activity.requestSubScribeMessageSuccess();
    PlatformManager.getInstance().getSdk().subScribeMessage(accept, SubscribeType.Holiday);
  }

  private onBtnSubscribe(): void {
    if (this.info.sub) GameUtil.flyTipsByKey(TextId.feastReminderAlreadySet);
    else this.activity.reqSub(this.puzzleCfg?.id ?? 0);
  }
}
