/*
 * Leads to the daily screen and changes its face with sign-in, cram school and holiday activity.
 * Events make `chooseFace` gather the state of the models, `dailyFace` picks one face from it, and
 * `show` puts that face up with its caption and colour. The class countdown and the dot for
 * rewards are kept up to date apart from this.
 */
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { tr } from '#app/language/tr';
import { ResourcePath } from '#app/resource/ResourcePath';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ActivityController } from '#game/module/activity/ActivityController';
import { holidayLooks } from '#game/module/activity/holidayLooks';
import { CramController } from '#game/module/cram/CramController';
import { SignController } from '#game/module/daily/SignController';
import { InviteController } from '#game/module/invite/InviteController';
import { PlatformManager } from '#platform/PlatformManager';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { RoundButton } from '#ui/kit';
import { HomeDailyUI } from '#ui/skin/home/HomeDailyUI';
import { HomeDailyButton } from '#ui/skin/home/homeButtons';
import { type DailyFace, dailyFace } from './dailyFace';
import { showNews, unlock } from './homeButton';

/** To the day's matters: sign-in, cram school, holiday activity. Its face shows the most pressing one. */
export class HomeDaily extends RoundButton {
  private readonly matters = HomeDailyUI.build();

  constructor() {
    super(HomeDailyButton);
    // Taking the caption's place in the order moves the caption one up, so it is drawn over the
    // faces.
    this.addChildAt(this.matters, this.getChildIndex(this.caption));
    // Mirrors the bubble's background alone; the text beside it stays readable.
    this.matters.spCram.tips.sp.bg.scaleX = -1;
    this.matters.spCram.tips.sp.lab.text = tr('儿子睡着了，\n快去唤醒他！');
    this.chooseFace();
    // These events can change the face or the state of the class. `SIGN` and `UPGRADE_SUCCESS`
    // stand in the list for the dot as well, since signing in or growing up may touch both.
    listenWhileThere(
      this,
      () => this.chooseFace(),
      EventName.CRAM_STATE_START,
      EventName.CRAM_STATE_END,
      EventName.CRAM_SLEEP_START,
      EventName.CRAM_SLEEP_END,
      EventName.UPGRADE_SUCCESS,
      EventName.SIGN,
    );
    // The countdown touches only the clock and leaves the face and its animation alone.
    listenWhileThere(this, () => this.showClassTime(), EventName.CRAM_COUNT_DOWM);
    showNews(
      this.dot,
      hasRewards,
      EventName.RefreshInvite,
      EventName.WEEKEND_INVITE_UPDATE,
      EventName.WEEKEND_PUZZLE_UPDATE,
      EventName.WEEKEND_FIRST_RED,
      EventName.ActivityReward,
      EventName.ActivityComplete,
      EventName.ActivityRefresh,
      EventName.UPGRADE_SUCCESS,
      EventName.SIGN,
    );
    unlock(this, {
      feature: GuideStep.FuncGuideSign,
      action: GuideActionId.Sign,
      // After its introduction the screen opens at the sign-in tab, while an ordinary tap names no
      // tab.
      onIntroduced: () => UIManager.getInstance().open(ScreenId.Daily, null, DailyTabType.Sign),
    });
    this.onTap(() => UIManager.getInstance().open(ScreenId.Daily));
  }

  private chooseFace(): void {
    const sign = signModel();
    const cram = CramController.getInstance().getModel();
    const face = dailyFace({
      hasActivity: hasActivity(),
      isSignEnd: sign.getSignIsEnd(),
      isSigned: sign.getTodayIsSigend(),
      isCramOpen: cram.getCramIsOpen(),
      isInClass: cram.getIsInCram(),
    });
    this.show(face);
    // The present is tomorrow's only on that face and today's on the others, even where the
    // sign-in picture is hidden. Without a present the skin is emptied, so no old icon stays
    // behind.
    const present = face === 'tomorrow' ? sign.getTomorrowSignCfg() : sign.getTodaySignCfg();
    const icon = present && ResourcePath.getImgUrl(present.icon, 'home/');
    this.matters.spSign.imgSignType.skin = icon ?? '';
    this.matters.spCram.timeNum.visible = cram.getIsInCram();
    this.matters.spCram.tips.visible = cram.getIsInSleep();
  }

  private show(face: DailyFace): void {
    const { spNormal, spCram, spSpecial, spSign, aniNormal, aniSpecial, aniSign } = this.matters;
    // Looked up whichever face is shown, and its title is read at once in the table below. So each
    // value that `getCurActivity` can return needs an entry in `holidayLooks`, even when no
    // activity is on.
    const holiday = holidayLooks[ActivityController.getInstance().getModel().getCurActivity()];
    const faces = {
      activity: { part: spSpecial, animation: aniSpecial, text: holiday.title(), tint: 'honey' },
      cram: { part: spCram, animation: undefined, text: tr('周末课堂'), tint: 'sky' },
      today: { part: spSign, animation: aniSign, text: tr('今日签到'), tint: 'coral' },
      tomorrow: { part: spSign, animation: aniSign, text: tr('明日签到'), tint: 'coral' },
      normal: { part: spNormal, animation: aniNormal, text: tr('每日'), tint: 'coral' },
    } as const;
    const chosen = faces[face];
    // Compared by part and not by name, because `today` and `tomorrow` share `spSign`.
    for (const part of [spNormal, spCram, spSpecial, spSign]) part.visible = part === chosen.part;
    // The chosen animation isn't stopped, so a change from today to tomorrow doesn't interrupt it.
    // Cram school has none, and there all three stop.
    for (const animation of [aniNormal, aniSpecial, aniSign]) if (animation !== chosen.animation) animation.stop();
    chosen.animation?.play();
    // The icons of the feasts come after those of the home.
    if (face === 'activity') spSpecial.icon.skin = holiday.icon;
    this.text = chosen.text;
    this.face = chosen.tint;
  }

  private showClassTime(): void {
    const left = CramController.getInstance().getDirector().getCramRemainingTime();
    const { timeNum } = this.matters.spCram;
    // At zero the clock is hidden instead of showing an empty time.
    timeNum.visible = left > 0;
    if (left > 0) timeNum.value = TimeFormatter.getInstance().getFormatBySecond(left, 16);
  }
}

function signModel() {
  return SignController.getInstance().getModel();
}

function hasActivity(): boolean {
  const model = ActivityController.getInstance().getModel();
  return model.getActivityBtnNeedShow(model.getCurActivity());
}

/**
 * True as soon as one source has something to collect: invitations, the activity or today's
 * sign-in. Invitations are asked about only on hosts that have them. A new source also needs its
 * events in the constructor's list for the dot.
 */
function hasRewards(): boolean {
  const hasInvited =
    PlatformManager.getInstance().getSdk().haveInvite && InviteController.getInstance().getModel().getInviteRed();
  return (
    hasInvited || ActivityController.getInstance().getModel().getHaveRewardCanReceive() || signModel().getTodayCanSign()
  );
}
