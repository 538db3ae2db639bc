import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { HomeController } from '#game/module/home/HomeController';
import type { Collection } from '#protocol/routes';
import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import { ownPlayer } from '#session/ownPlayer';
import {
  isEnrolling,
  meetsConditions,
  needsSchool,
  nextEnrolment,
  type OpenExaminationInfo,
  openEnrolment,
} from './enrolmentRules';
import { drawRivals, EXAM_ROUND_COUNT } from './examinationRules';

type School = Tables['school_type'];
type Question = Tables['school_question_type'];

/** Who sits an exam. */
export interface Contestant {
  head: string;
  isme: boolean;
  /** The number that names a rival's face. */
  face?: number;
}

/** Which schools there are for the child, which take pupils, which have admitted him; and the exam that he sits. */
export class ExaminationModel extends BaseModel {
  private readonly schools = new Map<number, SchoolRecord>();
  private examinationArray: readonly Contestant[] = [];
  private curExaminationSchool = 0;
  private readonly exaResult = { rank: 0, score: 0 };

  override reset(): void {
    super.reset();
    this.schools.clear();
    this.examinationArray = [];
    this.curExaminationSchool = 0;
  }

  // ---- schools ----

  getSchoolCfgById(id: number): School | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.SCHOOL_TYPE, id);
  }

  /** From the easiest to the best. Babies and grown-ups have none. */
  getCurStageExaminationSchoolCfg(): readonly School[] {
    const stage = ownPlayer().getStage();
    return ConfigManager.getInstance().getDataByType(ConfigTable.SCHOOL_TYPE, 'stage_id', stage, false) ?? [];
  }

  getSchoolIsInCurStage(id: number): boolean {
    return this.getSchoolCfgById(id)?.stage_id === ownPlayer().getStage();
  }

  // ---- when the gates are open ----

  /** The school that takes pupils now and hasn't admitted the child. */
  checkHaveOpenExamination(): OpenExaminationInfo | null {
    const hasPassed = (id: number) => this.getSchoolIsPass(id);
    return openEnrolment(this.getCurStageExaminationSchoolCfg(), ownPlayer().getExp(), this.lastDay, hasPassed);
  }

  getExaminationInTimeBySchoolId(id: number): boolean {
    const school = this.getSchoolCfgById(id);
    return (
      needsSchool(ownPlayer().getStage()) && school !== null && isEnrolling(school, ownPlayer().getExp(), this.lastDay)
    );
  }

  /** Day of the child's life, 0 for never. */
  getExaminationNextTimeBySchoolId(id: number): number {
    const school = this.getSchoolCfgById(id);
    return needsSchool(ownPlayer().getStage()) && school ? nextEnrolment(school, ownPlayer().getExp()) : 0;
  }

  /** Is the child far enough for this exam? */
  getExaminationConditionIsMeetBySchoolId(id: number): boolean {
    const school = this.getSchoolCfgById(id);
    const levelOf = (attribute: number) => HomeController.getInstance().getModel().getCurAttrInfo(attribute)?.lv ?? 0;
    return needsSchool(ownPlayer().getStage()) && school !== null && meetsConditions(school, levelOf);
  }

  private get lastDay(): number {
    const years = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.AGE_TYPE) ?? [];
    return lastDayOfStage(years, ownPlayer().getStage());
  }

  // ---- what he has passed ----

  setSchoolInfo(schools: Collection<SchoolRecord>): void {
    this.schools.clear();
    for (const school of Object.values(schools)) this.updateSchoolInfo(school);
  }

  updateSchoolInfo(school: SchoolRecord): void {
    this.schools.set(school.school_id, school);
  }

  getSchoolInfoById(id: number): SchoolRecord | null {
    return this.schools.get(id) ?? null;
  }

  getSchoolIsPass(id: number): boolean {
    return Boolean(this.schools.get(id)?.pass);
  }

  /** The best school of his stage that has admitted the child: ids rise with the schools' rank. */
  getTopSchoolInfo(): SchoolRecord | null {
    const admitting = this.getCurStageExaminationSchoolCfg().filter(({ id }) => this.getSchoolIsPass(id));
    return this.getSchoolInfoById(Math.max(0, ...admitting.map(({ id }) => id)));
  }

  // ---- the exam ----

  /** The school whose exam he sits or has sat last, 0 for none. */
  getCurExaminationSchool(): number {
    return this.curExaminationSchool;
  }

  getCurSchoolCfg(): School | null {
    return this.getSchoolCfgById(this.curExaminationSchool);
  }

  setCurExaminationSchool(id: number): void {
    this.curExaminationSchool = id;
  }

  getExaminationArray(): readonly Contestant[] {
    return this.examinationArray;
  }

  setExaminationArray(contestants: readonly Contestant[]): void {
    this.examinationArray = contestants;
  }

  /** Ten questions of the school, other ones each time. */
  getQuestionInfo(): Question[] {
    const id = this.curExaminationSchool;
    const all = ConfigManager.getInstance().getDataByType(ConfigTable.QUESTION_TYPE, 'school_id', id, false) ?? [];
    const left = [...all];
    const drawn: Question[] = [];
    while (drawn.length < EXAM_ROUND_COUNT && left.length > 0)
      drawn.push(...left.splice(Math.floor(chance() * left.length), 1));
    return drawn;
  }

  /** What the others will have in the end. */
  getRobotInfo(): Tables['robot_type'] | null {
    const school = this.getCurSchoolCfg();
    const fields = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ROBOT_TYPE) ?? [];
    return school && drawRivals(fields, school.type, chance());
  }

  getExaResult(): Readonly<{ rank: number; score: number }> {
    return this.exaResult;
  }

  setExaResult(rank: number, score: number): void {
    Object.assign(this.exaResult, { rank, score });
  }
}
