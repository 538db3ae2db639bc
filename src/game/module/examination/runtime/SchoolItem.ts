import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { SchoolAdmissionState } from '#protocol/enums/SchoolAdmissionState';
import { SchoolExamState } from '#protocol/enums/SchoolExamState';
import { SchoolItemUI } from '#ui/skin/examination/SchoolItemUI';
import { ExaminationController } from '../ExaminationController';
import { readPairs } from '../enrolmentRules';
import { schoolLook } from './schoolLook';

const ICON_SIZE = 26;

/** A school with what it asks for, and the way to its exam. */
export class SchoolItem extends SchoolItemUI.Base {
  private school?: Tables['school_type'];
  private admissionState = SchoolAdmissionState.NotPass;
  private examinationState = SchoolExamState.OutOfTime;

  constructor() {
    super();
    this.dic1.text = GameUtil.getDictionaryByKey(TextId.applicationNeeds);
    this.btnStart.onTap(() => this.onStart());
  }

  init(school: Tables['school_type']): void {
    this.school = school;
    const { icon, color } = schoolLook[school.type];
    this.window.imgIcon.skin = icon;
    this.window.viewStar.initStar(school.star);
    this.labName.text = school.school_name;
    this.labName.color = color;
    this.htmlContent.setContent(conditionsOf(school));
    this.judge(school.id);
    this.showState(school.id);
  }

  private judge(id: number): void {
    const exams = ExaminationController.getInstance().getModel();
    this.admissionState = exams.getSchoolIsPass(id) ? SchoolAdmissionState.Passed : SchoolAdmissionState.NotPass;
    if (!exams.getExaminationInTimeBySchoolId(id)) this.examinationState = SchoolExamState.OutOfTime;
    else if (!exams.getExaminationConditionIsMeetBySchoolId(id))
      this.examinationState = SchoolExamState.ConditionNotEnough;
    else this.examinationState = SchoolExamState.CanExamination;
  }

  private showState(id: number): void {
    const isPassed = this.admissionState === SchoolAdmissionState.Passed;
    const isOpen = !isPassed && this.examinationState !== SchoolExamState.OutOfTime;
    const next = ExaminationController.getInstance().getModel().getExaminationNextTimeBySchoolId(id);
    this.labPassed.visible = isPassed;
    this.imgOpen.visible = isOpen;
    this.btnStart.visible = this.labAge.visible = !isPassed;
    this.btnStart.tone = isOpen ? 'mint' : 'grey';
    this.LabTxt1.visible = !isPassed && !isOpen && next > 0;
    this.labAge.text = isOpen ? GameUtil.getDictionaryByKey(TextId.examIsOpen) : nextOpening(next);
  }

  private onStart(): void {
    if (this.admissionState === SchoolAdmissionState.Passed) GameUtil.flyTipsByKey(TextId.schoolAlreadyPassed);
    else if (this.examinationState === SchoolExamState.OutOfTime) GameUtil.flyTipsByKey(TextId.admissionHasNotBegun);
    else if (this.examinationState === SchoolExamState.ConditionNotEnough)
      GameUtil.flyTipsByKey(TextId.attributesAreTooLow);
    else {
      UIManager.getInstance().close(ScreenId.ExaminationIntroduction, false);
      UIManager.getInstance().open(ScreenId.ExaminationWelcome, null, this.school?.id);
    }
  }
}

function nextOpening(day: number): string {
  if (day === 0) return GameUtil.getDictionaryByKey(TextId.admissionIsOver);
  return StringUtil.getInstance().getStringFormatByKey(
    TextId.yearsAndDays,
    Math.floor(day / DAYS_PER_YEAR),
    day % DAYS_PER_YEAR,
  );
}

/** A line for each attribute, red while the child isn't that far. */
function conditionsOf({ condition }: Tables['school_type']): string {
  const texts = StringUtil.getInstance();
  return readPairs(condition)
    .map(([attribute, level]) => {
      const icon = texts.imgHtml(AttrDisplayTable[attribute - 1]?.icon ?? '', ICON_SIZE);
      const isMet = (HomeController.getInstance().getModel().getCurAttrInfo(attribute)?.lv ?? 0) >= level;
      const wanted = `Lv.${level}`;
      return texts.getStringFormatByKey(
        TextId.needsAttributeLevel,
        icon,
        isMet ? texts.colorHtml('#287c21', wanted) : texts.getRedHtml(wanted),
      );
    })
    .join('');
}
