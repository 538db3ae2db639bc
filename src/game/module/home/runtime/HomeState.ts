import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { type Box, baseOf, clock } from '#engine';
import { CramController } from '#game/module/cram/CramController';
import { OutController } from '#game/module/out/OutController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { MoodState } from '#protocol/enums/MoodState';
import { HomeStateUI } from '#ui/skin/home/HomeStateUI';
import { HomeController } from '../HomeController';
import { MoodManager } from '../MoodManager';
import { studyTickMs } from '../studyRules';
import { callTeacher } from './HomeSpeedUp';

const MAX_VALUE = 294;
const FADE_MS = 1000;

/** What the child studies, how fast and how long still. There while a study runs. */
export class HomeState extends baseOf(() => HomeStateUI) {
  constructor() {
    super();
    this.showMood();
    this.showStudy();
    this.showTime();
    this.showRate();
    listenWhileThere(this, () => this.showStudy(), EventName.ChangeAction);
    listenWhileThere(this, () => this.showTime(), EventName.UpdateAttr);
    listenWhileThere(this, () => this.showRate(), EventName.StudySpeedUp, EventName.StudySpeedTimeOut);
    listenWhileThere(this, () => this.showMood(), EventName.REFRESH_USER_MOOD);
    listenWhileThere(this, () => this.explainMood(), EventName.MOOD_STATE_TIPS);
    this.btnTeacher.onTap(callTeacher);
  }

  private showStudy(): void {
    if (this.home.getIsInStudy()) {
      if (!this.visible) this.alpha = 0;
      this.visible = true;
      this.showTime();
      clock.tween<Box>(this, { alpha: 1 }, { ms: FADE_MS });
    } else if (this.visible) {
      const onEnd = () => {
        this.visible = false;
      };
      clock.tween<Box>(this, { alpha: 0 }, { ms: FADE_MS, onEnd });
    }
    const activity = HomeController.getInstance().getRoomDirector().getRoleDirector()?.getData();
    if (activity) this.labState.showEffect(activityText(activity.name), 3);
    else this.labState.stopEffect();
  }

  /** The bar moves on evenly from tick to tick. */
  private showTime(): void {
    if (!this.visible) return;
    const { cfg, remainingTime } = this.home.getAddAttrInfo();
    if (!cfg) {
      this.numTime.value = '';
      return;
    }
    const speed = this.home.getSpeedRate();
    const wholeTime = SpecialtyController.getInstance().getModel().getStudyTime(cfg.train_type, cfg.time);
    const width = Math.floor((remainingTime / wholeTime) * MAX_VALUE);
    this.numTime.value = StringUtil.getInstance().getStringFormatByKey(TextId.seconds, remainingTime);
    this.numRate.value = `${speed}%`;
    clock.tween<Box>(this.imgValue, { width }, { ms: studyTickMs(speed) });
  }

  private showRate(): void {
    this.numRate.value = `${this.home.getSpeedRate()}%`;
    this.btnTeacher.visible =
      !this.home.getIsInSpeedUpTime() &&
      GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuideTeacher);
  }

  private showMood(): void {
    const isBad = MoodManager.getInstance().getCurMoodState() === MoodState.BAD;
    this.imgValue.skin = isBad ? 'home/frame_06.png' : 'home/zjmnew_frame_00.png';
  }

  private explainMood(): void {
    this.tips.sp.lab.text = GameUtil.getDictionaryByKey(TextId.badMoodSlowsStudy);
    this.tips.show();
  }

  private get home() {
    return HomeController.getInstance().getModel();
  }
}

function activityText(name: string): string {
  if (OutController.getInstance().getModel().getIsInOut()) return GameUtil.getDictionaryByKey(TextId.outNow);
  if (CramController.getInstance().getModel().getIsInCram()) return GameUtil.getDictionaryByKey(TextId.inClassNow);
  return StringUtil.getInstance().getStringFormatByKey(TextId.motionInProgress, name);
}
