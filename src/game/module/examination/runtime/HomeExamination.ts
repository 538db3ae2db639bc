import { GameUtil } from '#app/common/GameUtil';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { Countdown } from '#game/module/home/runtime/Countdown';
import { openOverHome } from '#game/module/home/runtime/homeButton';
import { ownPlayer } from '#session/ownPlayer';
import { HomeExaminationUI } from '#ui/skin/home/HomeExaminationUI';
import { ExaminationController } from '../ExaminationController';
import type { OpenExaminationInfo } from '../enrolmentRules';

/** To the exams, and how long they are still open. It is there only while a school takes pupils. */
export class HomeExamination extends HomeExaminationUI.Base {
  private schoolInfo: OpenExaminationInfo | null = null;
  private readonly countdown = new Countdown(
    this,
    (seconds) => {
      this.labTime.value = TimeFormatter.getInstance().getFormatBySecond(seconds, 16);
    },
    () => {},
  );

  constructor() {
    super();
    this.tile.onTap(() => GameUtil.checkAuth(() => this.enter()));
    this.updateState();
    listenWhileThere(this, () => this.updateState(), EventName.UpdateExp);
  }

  private get exams() {
    return ExaminationController.getInstance().getModel();
  }

  private updateState(): void {
    const last = this.schoolInfo?.school_id;
    this.schoolInfo = this.exams.checkHaveOpenExamination();
    this.countdown.stop();
    this.visible = this.schoolInfo !== null;
    if (this.schoolInfo) this.showTimeLeft(this.schoolInfo);
    else UIManager.getInstance().close(ScreenId.ExaminationOpen);
    if (last) this.tellOfEnd(last);
  }

  private showTimeLeft({ reduceTime, isOverTime }: OpenExaminationInfo): void {
    this.spOverTime.visible = isOverTime;
    this.labTime.visible = !isOverTime;
    if (isOverTime) return;
    const user = ownPlayer();
    const year = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'stage_id', user.getStage());
    this.countdown.start(user.getServerTime() + (year?.initial_time ?? 0) * (reduceTime + 1));
  }

  /** The days count, not the countdown: while the child doesn't grow, the gate stays open. */
  private tellOfEnd(school: number): void {
    const isOver = !this.exams.getExaminationInTimeBySchoolId(school) && !this.exams.getSchoolIsPass(school);
    const isMuted = ownPlayer().getSchoolNote() !== 0;
    if (isOver && !isMuted && this.exams.getSchoolIsInCurStage(school) && GameUtil.onlyHomeView())
      UIManager.getInstance().open(ScreenId.ExaminationEnd, null, school);
  }

  private enter(): void {
    if (this.exams.checkHaveOpenExamination()) {
      openOverHome(ScreenId.ExaminationIntroduction);
    } else {
      GameUtil.flyTipsByKey(TextId.tooLateToApply);
      this.updateState();
    }
  }
}
