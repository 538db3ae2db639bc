import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideDirector } from '#app/guide/GuideDirector';
import { GuideType } from '#app/guide/GuideType';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, clock } from '#engine';
import { OutController } from '#game/module/out/OutController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { HomeOutStateUI } from '#ui/skin/home/HomeOutStateUI';
import { HomePopupSequencer } from '../HomePopupSequencer';
import { Countdown } from './Countdown';
import { openOverHome } from './homeButton';

const MAX_VALUE = 294;
const FADE_MS = 1000;
const POLL_MS = 1000;
/** His pictures in the order of his way. */
const STEPS = [2, 3, 4, 3, 2, 1];

/** How long the child is still out. Once the time is up and nothing covers the home, the outing's end opens. */
export class HomeOutState extends HomeOutStateUI.Base {
  private readonly countdown = new Countdown(
    this,
    (left) => this.showTime(left),
    () => EventCenter.event(EventName.OutStateChange),
  );

  constructor() {
    super();
    this.showOuting();
    listenWhileThere(this, () => this.showOuting(), EventName.OutStateChange);
    listenWhileThere(this, () => this.startClock(), EventName.UpdateOutTime);
    this.btnSpeedUp.onTap(() => {
      if (this.outing.getIsInOut() && !this.outing.OutIsEnd()) openOverHome(ScreenId.Out, true);
    });
  }

  private showOuting(): void {
    if (this.outing.getIsInOut()) {
      this.visible = true;
      this.alpha = 0;
      clock.tween<Box>(this, { alpha: 1 }, { ms: FADE_MS });
      if (!this.spOut.isPlaying) this.walk();
      this.startClock();
    } else if (this.visible) {
      clock.cancel(this, this.waitForEnd);
      clock.tween<Box>(this, { alpha: 0 }, { ms: FADE_MS, onEnd: () => this.hide() });
    }
  }

  private walk(): void {
    const stage = ownPlayer().getStage();
    this.spOut.skins = STEPS.map((step) => `walker_${stage}/zlu_0${step}.png`);
    this.spOut.play();
  }

  private hide(): void {
    this.visible = false;
    this.countdown.stop();
    this.spOut.stop();
  }

  private startClock(): void {
    if (!this.outing.getIsInOut()) return;
    this.countdown.stop();
    if (this.outing.OutIsEnd()) {
      this.showTime(0);
      clock.after(POLL_MS, this.waitForEnd, this);
    } else {
      this.countdown.start(ownPlayer().getOutTime());
    }
  }

  private showTime(left: number): void {
    this.labTime.value = TimeFormatter.getInstance().getFormatBySecond(left, 1);
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.OUT_TYPE, this.outing.getIsInOut());
    if (row) this.bar.imgMask.width = outingBarWidth(left, row.time);
  }

  private readonly waitForEnd = (): void => {
    if (!this.outing.OutIsEnd()) return;
    const guide = GuideDirector.getInstance();
    const isGuided = guide.guideType === GuideType.FuncGuide && guide.guideStep === GuideStep.FuncGuideOut;
    // Between two greetings the home lies bare, too.
    const isAtHome = GameUtil.onlyHomeView() && !HomePopupSequencer.getInstance().getIsRunning();
    const canOpen = guide.isRunning ? isGuided : isAtHome;
    const isAsked = UIManager.getInstance().isShow(ScreenId.OutEnd) || LoadingIndicator.getInstance().isShow;
    if (canOpen && !isAsked) UIManager.getInstance().open(ScreenId.OutEnd);
    // The outing is over when the server says so; until then the player may have to be asked again.
    clock.after(POLL_MS, this.waitForEnd, this);
  };

  private get outing() {
    return OutController.getInstance().getModel();
  }
}

/** Width of what is left of an outing of so many minutes. */
export function outingBarWidth(secondsLeft: number, minutes: number): number {
  return Math.min(MAX_VALUE, Math.floor((secondsLeft / (60 * minutes)) * MAX_VALUE));
}
