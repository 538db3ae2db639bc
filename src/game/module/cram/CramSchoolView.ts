import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { figureData } from '#game/figure/figures';
import '#game/figure/motions/later';
import { FlyAttrLabel } from '#game/module/home/room/FlyAttrLabel';
import { readPoint } from '#game/module/home/room/roomRules';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import type { AttrType } from '#protocol/enums/AttrType';
import { ownPlayer } from '#session/ownPlayer';
import { CarmSchoolUI, carmSchoolResources } from '#ui/skin/cram/CarmSchoolUI';
import { CramController } from './CramController';
import { Debuff } from './CramDirector';

type Motion = 'read' | 'sleep' | 'sleeping' | 'wake' | 'drink';

const SPEECH_MS = 8000;
/** What he thinks while he is taught, one at a time. */
const thoughts: readonly TextId[] = [
  TextId.thinksNotesBeatMemory,
  TextId.thinksHeKnowsThis,
  TextId.thinksOfSnacks,
  TextId.thinksTeacherIsLooking,
  TextId.thinksKnowledgeRunsAway,
  TextId.thinksEffortLooksGood,
];
/** How he reads when he has drunk something; no column names it. */
const FAST = 'read_speed';
const GAIN_ICON_SIZE = 30;
/** Over his head. */
const GAIN = { x: 238, y: 330, nearest: 30, furthest: 70 };

/** The class room. The class goes on when the player leaves it. */
export class CramSchoolView extends BaseView<typeof CarmSchoolUI> {
  private cfg: Tables['cram_school_course'] | null = null;
  private forgetNext = () => {};
  /** Class and juice teach him in the same second: their gains rise beside each other. */
  private side = 1;

  constructor(layer: UILayer) {
    super(layer, CarmSchoolUI);
    this.setResources(carmSchoolResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxRoom;
  }

  private get controller() {
    return CramController.getInstance();
  }

  private get school() {
    return this.controller.getModel();
  }

  override initUI(): void {
    super.initUI();
    const { btnAdd, btnWake, btnLeft, btnTips } = this.parts;
    this.closeBy(btnLeft);
    this.whileOpen(btnAdd.onTap(() => this.drink()));
    this.whileOpen(btnWake.onTap(() => this.wake()));
    this.whileOpen(btnTips.onTap(() => this.explain()));
    this.listen([EventName.CRAM_STATE_START, EventName.CRAM_BUFF_END], () => this.showState());
    this.listen(EventName.CRAM_COUNT_DOWM, () => this.showTime());
    this.listen(EventName.CRAM_BUFF_COUNT_TIME_DOWN, () => this.showJuice());
    this.listen(EventName.CRAM_BUFF_START, () => this.drinks());
    this.listen(EventName.CRAM_ADD_ATTR_NUM, (type, amount) => this.showGain(type, amount));
    this.listen(EventName.CRAM_SLEEP_START, () => this.perform('sleep', () => this.showState()));
    this.listen(EventName.CRAM_SLEEP_END, () => this.wakes());
    this.listen(EventName.Relogin, () => this.leaveEmptyRoom());
    EventCenter.event(EventName.HomeUIHide);
  }

  /** For a new course the bell rings first. Without one the running class is shown. */
  override open(course = 0, hasBell = false): void {
    this.cfg = course ? this.school.getCourse(course) : this.school.getCurCourse();
    const { cfg } = this;
    if (!cfg) return;
    const { imgRoom, spFlower } = this.parts;
    const scene = this.school.getCurStageMotionCfg()?.scene_pic ?? '';
    imgRoom.skin = ResourcePath.getImgUrl(scene, 'school_action') ?? '';
    imgRoom.labCourse.text = cfg.course_name;
    imgRoom.labContent.text = cfg.course_content;
    // The teacher of the portrait, standing.
    imgRoom.imgTeacher.skin = `cramTeachers/${cfg.teacher_pic.replace('cram_', '').replace('.jpg', '.png')}`;
    spFlower.fontNum.value = cfg.drink_cost;
    this.showTime();
    this.showState();
    clock.after(SPEECH_MS, this.think, this);
    AudioManager.getInstance().prepare([SoundName.CHALK]);
    if (hasBell) this.ring(cfg.id);
  }

  override close(): void {
    this.ui.aniRing.stop();
    EventCenter.event(EventName.HomeUIShow);
  }

  /** The class may have ended while the device slept. Under the bell one still waits for it. */
  private leaveEmptyRoom(): void {
    if (!this.school.getIsInCram() && !this.parts.imgRoom.imgMask.visible) UIManager.getInstance().closeView(this);
  }

  private ring(course: number): void {
    this.parts.imgRoom.imgMask.visible = true;
    AudioManager.getInstance().playSound(SoundName.SCHOOL_BELL);
    this.whileOpen(this.ui.aniRing.onEnd(() => this.controller.beginBackLearn(course)));
    this.ui.aniRing.play();
  }

  // ---- what is going on ----

  private showTime(): void {
    this.parts.clock.fontTime.value = this.controller.getDirector().getCramRemainingTime();
  }

  private showJuice(): void {
    const { spBuff, spFlower } = this.parts;
    spBuff.visible = this.school.getIsInAddSpeed();
    spFlower.visible = !spBuff.visible;
    spBuff.labBuffTime.text = `${Math.max(0, this.controller.getDirector().getBuffRemainingTime())}s`;
  }

  /** What he does until something happens. */
  private showState(): void {
    this.forgetNext();
    this.parts.imgRoom.imgMask.visible = false;
    this.showJuice();
    const isAsleep = this.school.getIsInSleep();
    if (isAsleep) GameUtil.addFingerGuide(this.parts, this.parts.spGuide);
    this.play(isAsleep ? 'sleeping' : 'read', this.school.getIsInAddSpeed() ? FAST : undefined);
  }

  private drinks(): void {
    this.showJuice();
    this.think();
    this.perform('drink', () => this.showState());
  }

  private wakes(): void {
    this.perform('wake', () => {
      GameUtil.flyTipsByKey(TextId.chalkHasWokenHim);
      this.showState();
    });
  }

  /** Does something once, and what is left to do then. */
  private perform(motion: Motion, next: () => void): void {
    this.forgetNext();
    this.forgetNext = clock.after(this.play(motion), next, this);
  }

  /** Returns how many milliseconds it takes. */
  private play(motion: Motion, label?: string): number {
    const { aniMotion } = this.parts.imgRoom;
    const row = this.school.getCurStageMotionCfg();
    if (!row) return 0;
    const user = ownPlayer();
    const role = `school${row.stage_id}.ani`;
    const played = label ?? row[`${motion}_motion`];
    aniMotion.place(readPoint(row[`${motion}_motion_coordinate`]));
    void aniMotion.show({ role, motion: played, outfit: user.getClothesId() });
    return figureData(role).motions[played]?.ms ?? 0;
  }

  private showGain(type: AttrType, amount: number): void {
    if (amount <= 0) return;
    const icon = StringUtil.getInstance().imgHtml(GameUtil.getAttrSkinByType(type), GAIN_ICON_SIZE);
    this.side = -this.side;
    const x = GAIN.x + this.side * RandomUtil.getRandomNum(GAIN.nearest, GAIN.furthest);
    void FlyAttrLabel.rise(this.parts.imgRoom, x, GAIN.y, `${icon}&nbsp;+${amount}`);
  }

  /** What he has just thought gets its time before the next thought comes. */
  private readonly think = (): void => {
    clock.after(SPEECH_MS, this.think, this);
    const { tips } = this.parts.imgRoom;
    const thought = this.school.getIsInAddSpeed()
      ? TextId.thinksOnlyOfStudy
      : GameUtil.getRandomElementFromArr(thoughts);
    tips.sp.lab.text = GameUtil.getDictionaryByKey(thought ?? TextId.thinksOnlyOfStudy);
    tips.show();
  };

  // ---- what the player does ----

  private drink(): void {
    const { cfg, school } = this;
    if (!cfg) return;
    const obstacle = !school.getIsInCram()
      ? TextId.classHasNotBegun
      : school.getIsInSleep()
        ? TextId.wakeHimWithChalk
        : school.getIsInAddSpeed()
          ? TextId.juiceStillWorks
          : undefined;
    if (obstacle) {
      GameUtil.flyTipsByKey(obstacle);
      return;
    }
    const texts = StringUtil.getInstance();
    const points = SpecialtyController.getInstance().getModel().getCramAddValue(cfg.drink_exp);
    const attribute = texts.getRedHtml(GameUtil.getAttrCHN(cfg.type));
    const question = texts.getStringFormatByKey(TextId.drinkJuice, texts.getRedHtml(points), attribute);
    GameUtil.showFlowerAlertByContent(cfg.drink_cost, question, () => this.controller.beginBuffBackLearn());
  }

  private wake(): void {
    if (!this.cfg) return;
    if (this.school.getIsInSleep()) {
      AudioManager.getInstance().playSound(SoundName.CHALK);
      this.controller.debuffBackLearn(Debuff.Wake);
    } else GameUtil.flyTipsByKey(this.school.getIsInCram() ? TextId.chalkIsForSleepers : TextId.classHasNotBegun);
  }

  private explain(): void {
    const rules = [TextId.classGivesExperience, TextId.juiceKeepsHimAwake, TextId.chalkWakesHim]
      .map((id) => GameUtil.getDictionaryByKey(id))
      .join('');
    GameUtil.showBigAlertByContent(ComTipsView.OK, rules, null, null, null, false, false, 'left');
  }
}
