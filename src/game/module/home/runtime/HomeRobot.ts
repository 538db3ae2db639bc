import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { HomeRobotUI } from '#ui/skin/working/HomeRobotUI';
import { AgeGrowthTimer } from '../AgeGrowthTimer';
import { Countdown } from './Countdown';

/** Nobody hurries a baby. */
const FIRST_STAGE = 2;

/** To the time robot, and how long it still helps. */
export class HomeRobot extends HomeRobotUI.Base {
  private readonly countdown = new Countdown(
    this,
    (seconds) => {
      this.btn.labTime.value = TimeFormatter.getInstance().getFormatBySecond(seconds, 1);
    },
    () => this.endHelp(),
  );

  constructor() {
    super();
    this.btn.onTap(() => this.openRobot());
    this.showHelp();
    this.checkVisible();
    listenWhileThere(this, () => this.checkVisible(), EventName.UpdateExp, EventName.UpgradeChange);
    listenWhileThere(
      this,
      () => {
        this.checkVisible();
        this.showHelp();
      },
      EventName.AGE_BUFF_TIME_UPDATE,
    );
    this.once('destroyed', () => this.stopAnimations());
  }

  private checkVisible(): void {
    const isGuided = !GuideController.getInstance().getModel().getNewHandGuideIsCompleteByStep(GuideStep.GuideEnd);
    this.visible = !isGuided && ownPlayer().getStage() >= FIRST_STAGE && !ownPlayer().getChange();
  }

  private showHelp(): void {
    const isHired = ownPlayer().getAgeBuffTime() > ownPlayer().getServerTime();
    this.btn.labTime.visible = isHired;
    this.btn.imgSpeedUp.visible = !isHired;
    this.stopAnimations();
    if (isHired) {
      this.aniFast.play();
      this.countdown.start(ownPlayer().getAgeBuffTime());
    } else {
      this.countdown.stop();
      this.aniSlow.play();
    }
  }

  /** Nobody wants to hear of it in an exam, or at a wedding: there the button alone will tell. */
  private endHelp(): void {
    this.showHelp();
    if (GameUtil.onlyHomeView()) GameUtil.flyTipsByKey(TextId.robotHasLeft);
  }

  private stopAnimations(): void {
    this.aniSlow.stop();
    this.aniFast.stop();
  }

  private openRobot(): void {
    if (AgeGrowthTimer.getInstance().getCanSpeedUp()) UIManager.getInstance().open(ScreenId.AgeRobot);
    else GameUtil.flyTipsByKey(TextId.threeRobotsAtMost);
  }
}
