import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { Tables } from '#content/table';
import { runningOuting } from '#game/module/out/runningOuting';
import { offerAtTouchEnd } from '#game/uicustom/offerAtTouchEnd';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ownPlayer } from '#session/ownPlayer';
import { CramItemUI } from '#ui/skin/cram/CramItemUI';
import { CramController } from '../CramController';
import { CramOpenState, FIRST_STAGE_WITH_CLASSES } from '../cramRules';

type Course = Tables['cram_school_course'];

const badges = {
  [CramOpenState.IN_TIME]: { text: () => tr('上课中'), tone: 'mint' },
  [CramOpenState.NOT_TIME]: { text: () => tr('未开始'), tone: 'sky' },
  [CramOpenState.OUT_TIME]: { text: () => tr('已下课'), tone: 'coral' },
} as const;

/** Friday, Saturday and Sunday; testers are taught on other days, too. */
const weekdays: Readonly<Record<number, TextId>> = { 5: TextId.friday, 6: TextId.saturday, 0: TextId.sunday };

/** A course of today: leads into class while it is open, and offers a reminder before. */
export class CramItem extends CramItemUI.Base {
  private cfg?: Course;

  constructor() {
    super();
    this.tips1.text = GameUtil.getDictionaryByKey(TextId.classTimePrefix);
    this.tips2.text = GameUtil.getDictionaryByKey(TextId.classContentPrefix);
    this.btnStart.onTap(() => this.start());
    const controller = CramController.getInstance();
    offerAtTouchEnd(
      this.btnStart,
      () => this.cfg && this.canBeReminded && controller.getModel().setSubId(this.cfg.id),
      () => this.canBeReminded && controller.offerReminder(),
    );
    listenWhileThere(this, () => this.showButton(), EventName.CRAM_SUB_SUCCESS);
  }

  private get school() {
    return CramController.getInstance().getModel();
  }

  private get state(): CramOpenState {
    return this.cfg ? this.school.checkCramOpenState(this.cfg) : CramOpenState.OUT_TIME;
  }

  /** It hasn't begun, and the host could tell the player when it does. */
  private get canBeReminded(): boolean {
    const isNew = this.cfg !== undefined && !this.school.getCramIsSubById(this.cfg.id);
    return isNew && this.state === CramOpenState.NOT_TIME && host().reminderQuestion !== undefined;
  }

  init(course: Course): void {
    this.cfg = course;
    const { text, tone } = badges[this.state];
    this.imgState.text = text();
    this.imgState.tone = tone;
    this.imgMask.visible = this.state === CramOpenState.OUT_TIME;
    this.htmlName.html = course.course_name;
    this.imgType.skin = this.imgType1.skin = GameUtil.getAttrSkinByType(course.type);
    this.imgType.x = this.htmlName.x + this.htmlName.width + 10;
    this.labNum.text = `+${course.exp}`;
    this.labDesc.text = course.course_content;
    this.print.imgTeacherName.text = course.teacher_name;
    this.print.imgTeacher.skin = ResourcePath.getImgUrl(course.teacher_pic, 'npc') ?? '';
    const day = weekdays[ownPlayer().getServerDate().getDay()];
    this.labTime.text = `${day ? GameUtil.getDictionaryByKey(day) : ''}  ${course.bg_time}-${course.ed_time}`;
    this.showButton();
  }

  private showButton(): void {
    const isOpen = this.state === CramOpenState.IN_TIME;
    const isSoon = this.state === CramOpenState.NOT_TIME && !this.school.getCramIsSubById(this.cfg?.id ?? 0);
    const isOffered = isSoon && this.canBeReminded;
    this.btnStart.visible = isOpen || isSoon;
    this.spSub.visible = isOffered;
    if (isOpen) {
      this.btnStart.text = tr('去上课');
      payByAdvert(this.btnStart, true);
    } else {
      Object.assign(this.btnStart, { tone: isOffered ? 'sky' : 'grey', pays: undefined, icon: undefined });
      this.btnStart.text = isOffered ? tr('订阅提醒') : tr('未开始');
    }
  }

  private start(): void {
    const { cfg } = this;
    const problem = cfg ? this.obstacle(cfg) : GameUtil.getDictionaryByKey(TextId.classNotFound);
    if (problem) GameUtil.flyTips(problem);
    else if (cfg && this.state === CramOpenState.IN_TIME) {
      const enter = () => CramController.getInstance().getDirector().preStartCramSchool(cfg.id);
      host().splittingProcess(AdReason.StartCram, enter);
    } else if (cfg) this.remind(cfg);
  }

  /** Why he can't go there now. It is told before the player watches anything. */
  private obstacle({ type }: Course): string {
    const text = (id: TextId) => GameUtil.getDictionaryByKey(id);
    const user = ownPlayer();
    if (this.school.getIsInCram()) return text(TextId.classGoesOn);
    if (user.getStage() < FIRST_STAGE_WITH_CLASSES) return text(TextId.tooYoungForClasses);
    if (this.state === CramOpenState.NOT_TIME) return '';
    if (this.state === CramOpenState.OUT_TIME || !this.school.getCramIsOpen()) return text(TextId.classesAreAtWeekends);
    if (this.school.getCanCramAttrNumByType(type) <= 0) {
      const texts = StringUtil.getInstance();
      return texts.getStringFormatByKey(TextId.needsNoMoreClasses, texts.getRedHtml(GameUtil.getAttrCHN(type)));
    }
    const isBusy = user.getLearnExp() > 0 || runningOuting(user) > 0;
    return isBusy ? text(TextId.heIsTooBusyForClass) : '';
  }

  private remind({ id }: Course): void {
    if (this.school.getCramIsSubById(id)) GameUtil.flyTipsByKey(TextId.classReminderAlreadySet);
    else if (!this.canBeReminded) GameUtil.flyTipsByKey(TextId.classIsNotOnYet);
    else {
      this.school.setSubId(id);
      if (host().reminderQuestion === 'afterwards') CramController.getInstance().offerReminder();
      if (host().reminderQuestion === 'never') CramController.getInstance().requestSubScribeMessageSuccess();
    }
  }
}

function host() {
  return PlatformManager.getInstance().getSdk();
}
