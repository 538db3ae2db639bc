import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { Digits, Timeline } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { letters, RoundButton } from '#ui/kit';
import { HomeSpeedUpUI } from '#ui/skin/home/homeButtons';
import { HomeController } from '../HomeController';
import { Countdown } from './Countdown';
import { unlock } from './homeButton';
import { wobbling } from './wobbling';

/** Hires a teacher, or tells how long the hired one still stays. */
export class HomeSpeedUp extends RoundButton {
  private readonly time = new Digits({
    ...letters.caption,
    x: this.width / 2,
    y: this.caption.y,
    anchor: [0.5, 0.5],
    name: 'time',
  });
  private readonly ani1: Timeline;
  private readonly countdown = new Countdown(
    this,
    (left) => {
      this.time.value = TimeFormatter.getInstance().getFormatBySecond(left, 16);
    },
    () => this.sayGoodbye(),
  );

  constructor() {
    super(HomeSpeedUpUI);
    this.addChild(this.time);
    this.ani1 = new Timeline(this, wobbling(24, 10, 20));
    unlock(this, {
      feature: GuideStep.FuncGuideTeacher,
      action: GuideActionId.ShowTeacher,
    });
    this.showTeacher();
    listenWhileThere(this, () => this.showTeacher(), EventName.StudySpeedUp);
    this.onTap(callTeacher);
  }

  private showTeacher(): void {
    const isHired = HomeController.getInstance().getModel().getIsInSpeedUpTime();
    this.countdown.stop();
    this.showHired(isHired);
    if (isHired) this.countdown.start(ownPlayer().getLearnBuff());
  }

  /** Like the time robot, only where the player is at home. */
  private sayGoodbye(): void {
    this.showHired(false);
    if (GameUtil.onlyHomeView()) GameUtil.flyTipsByKey(TextId.teacherHasLeft);
    EventCenter.event(EventName.StudySpeedTimeOut);
  }

  private showHired(isHired: boolean): void {
    this.time.visible = isHired;
    this.caption.visible = !isHired;
    this.dot.visible = !isHired;
    if (isHired) this.ani1.stop(0);
    else this.ani1.play();
  }
}

/** Offers to hire a teacher; one at a time is enough. */
export function callTeacher(): void {
  if (HomeController.getInstance().getModel().getIsInSpeedUpTime()) GameUtil.flyTipsByKey(TextId.teacherAlreadyHired);
  else UIManager.getInstance().open(ScreenId.StudySpeedUp);
}
