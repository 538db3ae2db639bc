import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { WorkingAddItemUI } from '#ui/skin/working/WorkingAddItemUI';
import { WorkingController } from '../WorkingController';
import { WorkRequirementState } from '../WorkRequirementState';

const PASTELS = ['sky', 'leaf', 'honey', 'violet', 'rose'] as const;
const REACHED = '#86ad1c';
const LACKING = '#ff0000';

/** One step towards better pay: what it asks for, and the way there. */
export class WorkingAddItem extends WorkingAddItemUI.Base {
  private step?: Tables['work_addition'];
  private state = WorkRequirementState.NONE;

  constructor() {
    super();
    this.btnUp.onTap(() => this.goThere());
  }

  show(step: Tables['work_addition'], index: number): void {
    this.step = step;
    this.imgIcon.pastel = PASTELS[index % PASTELS.length];
    const uses = this.showStudy(step);
    const level = this.showLevel(step);
    this.state =
      uses < step.train_num
        ? WorkRequirementState.STUDY_NUM
        : level < step.work_lv
          ? WorkRequirementState.WORK_LV
          : WorkRequirementState.COMPLETE;
    this.btnUp.visible = this.state !== WorkRequirementState.COMPLETE;
    this.btnComplete.visible = !this.btnUp.visible;
  }

  /** Shows how often the study item was used, and tells it. */
  private showStudy({ build_id, train_num, stage_id }: Tables['work_addition']): number {
    const uses = DecorationController.getInstance().getModel().getBuildInfoByBuildId(build_id)?.num ?? 0;
    const item = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TYPE, 'build_id', build_id);
    if (item) {
      this.imgIcon.skin = `smallIcon/smallIcon_${stage_id}/${item.icon}`;
      this.htmlTime.html = conditionText(TextId.hintUseItem, item.name, uses, train_num);
    }
    return uses;
  }

  /** Shows the level of the slot, and tells it. */
  private showLevel({ work_id, work_lv, addition }: Tables['work_addition']): number {
    const level = WorkingController.getInstance().getModel().getWorkInfoById(work_id)?.lv ?? 0;
    const work = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.WORK_IMAGE, work_id);
    if (work) {
      this.htmlAdd.html = conditionText(TextId.hintReachLevel, work.name, level, work_lv);
      // Thousandths first, since 1.167 times 100 isn't exactly 116.7.
      const percent = Math.round(addition * 1000) / 10;
      this.labAdd.text = StringUtil.getInstance().getStringFormatByKey(TextId.incomeGrowsByPercent, percent);
    }
    return level;
  }

  private goThere(): void {
    const { step, state } = this;
    if (!step) return;
    const screens = UIManager.getInstance();
    if (state === WorkRequirementState.STUDY_NUM) {
      this.goToStudy(step.build_id);
      return;
    }
    screens.close(ScreenId.WorkingAddition);
    if (state === WorkRequirementState.WORK_LV) EventCenter.event(EventName.SHOW_WORK_DIR, [step.work_id]);
  }

  /** To the study item: where it is used, or where it is bought. */
  private goToStudy(buildId: number): void {
    const state = DecorationController.getInstance().getModel().getStudyBuildIsHave(buildId);
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', buildId);
    if (!row || state === StudyBuildState.MaxLimit) return;
    const screens = UIManager.getInstance();
    screens.close(ScreenId.Working);
    screens.close(ScreenId.WorkingAddition);
    screens.open(state === StudyBuildState.AlreadyOwned ? ScreenId.StudyUse : ScreenId.StudyDetail, null, row, true);
  }
}

/** The name, how far one is and how far one has to get. */
function conditionText(text: TextId, name: string, count: number, needed: number): string {
  const bold = (colour: string, value: number) => `<span color='${colour}'><b>${value}</b></span>`;
  const reached = bold(count >= needed ? REACHED : LACKING, Math.min(count, needed));
  return StringUtil.getInstance().getStringFormatByKey(text, `【${name}】`, reached, bold(REACHED, needed));
}
