import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { AttrType } from '#protocol/enums/AttrType';
import type { CramInfo, StageAttributes } from '#protocol/routes/attrHandler';
import { ownPlayer } from '#session/ownPlayer';
import { CramOpenState, courseState, FIRST_STAGE_WITH_CLASSES, isSchoolDay, pointsOpen } from './cramRules';

type Course = Tables['cram_school_course'];

/** One of them is on each day. */
const GROUPS = 5;
const order = [CramOpenState.IN_TIME, CramOpenState.NOT_TIME, CramOpenState.OUT_TIME];

/** What is taught today, whether the child is in class, and what classes can still teach him. */
export class CramModel extends BaseModel {
  private attributes: Record<string, StageAttributes> = {};
  /** Courses that the player is reminded of. */
  private pushArr: number[] = [];
  /** The one that he has asked for. */
  private subId = 0;

  /** Takes over with what the child has left each stage of life, and the class that was running. */
  initAttr({ data, user_data }: { data: Record<string, StageAttributes>; user_data?: CramInfo }): void {
    this.attributes = data;
    if (!user_data) return;
    ownPlayer().setCramStartTime(user_data.bk_begin);
    ownPlayer().setCranRemainingTime(user_data.bk_left);
    ownPlayer().setCramBuffTime(user_data.bk_buff_begin);
    ownPlayer().setCramBuffRemainingTime(user_data.bk_buff_left);
    ownPlayer().setCramDebuffTime(user_data.bk_debuff_begin);
    ownPlayer().setCramId(user_data.bk_id);
    ownPlayer().setAttributes(user_data);
  }

  /** A class has taught him something. */
  updateCurAttrData(attributes: StageAttributes | undefined): void {
    if (attributes) this.attributes[ownPlayer().getStage() - 1] = attributes;
  }

  // ---- courses ----

  /** Today's courses of an attribute, or all of them; those that are open now come first. */
  getCramCfgSortByType(type: AttrType): Course[] {
    const group = this.getTodayGroup();
    const courses = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CRAM_SCHOOL_COURSE) ?? [];
    return courses
      .filter((course) => course.course_group === group && (type === AttrType.None || course.type === type))
      .sort((a, b) => order.indexOf(this.checkCramOpenState(a)) - order.indexOf(this.checkCramOpenState(b)));
  }

  /** Drawn once a day, each as likely as the others. */
  getTodayGroup(): number {
    const storage = LocalStorageManager.getInstance();
    const drawn = Number(storage.getTimesData(StorageKey.CRAM_GROUP)) || GameUtil.getRandomNum(1, GROUPS + 1);
    storage.setTimesData(StorageKey.CRAM_GROUP, String(drawn));
    return drawn;
  }

  checkCramOpenState(course: Course): CramOpenState {
    return GmConfig.gmopen ? CramOpenState.IN_TIME : courseState(course, ownPlayer().getServerDate());
  }

  getCramIsOpen(): boolean {
    const isOldEnough = ownPlayer().getStage() >= FIRST_STAGE_WITH_CLASSES;
    return isOldEnough && (GmConfig.gmopen || isSchoolDay(ownPlayer().getServerDate()));
  }

  /** Points that classes may still bring to an attribute in this stage; 0 or less for none. */
  getCanCramAttrNumByType(type: AttrType): number {
    const before = ownPlayer().getStage() - 1;
    const tables = ConfigManager.getInstance();
    const limit = tables.getDataByIdFromObject(ConfigTable.AGE_EXP, before) ?? undefined;
    const levels = tables.getDataByNameFromArray(ConfigTable.TRAIN_TYPE) ?? [];
    return pointsOpen(type, this.attributes[before], limit, levels);
  }

  /** How he sits in class at his age. */
  getCurStageMotionCfg(): Tables['cram_school'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CRAM_SCHOOL, ownPlayer().getStage());
  }

  // ---- the running class ----

  /** The course that he is in. */
  getCurCourse(): Course | null {
    return this.getIsInCram() ? this.getCourse(ownPlayer().getCramId()) : null;
  }

  getCourse(id: number): Course | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CRAM_SCHOOL_COURSE, id);
  }

  getIsInCram(): boolean {
    return ownPlayer().getCramId() > 0;
  }

  /** He has drunk something. */
  getIsInAddSpeed(): boolean {
    return this.getIsInCram() && ownPlayer().getCramBuffTime() > 0;
  }

  getIsInSleep(): boolean {
    return this.getIsInCram() && ownPlayer().getCramDebuffTime() > 0;
  }

  /** Seconds awake after which he may fall asleep. */
  getSleepTime(): number {
    return configValue(135, 'data1', 30);
  }

  /** Draws whether he does. */
  checkCanSleep(): boolean {
    return configValue(135, 'data2', 50) >= Math.round(chance() * 100);
  }

  // ---- reminders ----

  setSubId(course: number): void {
    this.subId = course;
  }

  getSubId(): number {
    return this.subId;
  }

  initPushInfo(courses: number[]): void {
    this.pushArr = courses;
  }

  updatePushInfo(course: number): void {
    this.pushArr.push(course);
  }

  getCramIsSubById(course: number): boolean {
    return this.pushArr.includes(course);
  }
}
