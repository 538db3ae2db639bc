import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { ENERGY_MAX, MOOD_MAX } from '#protocol/constants';
import type { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import type { Collection } from '#protocol/routes';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';
import { ownPlayer } from '#session/ownPlayer';
import {
  type Gain,
  gainsOf,
  isArranged,
  isHelping,
  levelAt,
  levelOf,
  mostExperience,
  raised,
  reduced,
  type SpeLvInfo,
  savedSeconds,
  studyPriceTalents,
  studyTimeTalents,
  trainingSeconds,
} from './talentRules';

/** The course that the child is in now. `trainingTime` of its `needTime` seconds are done. */
export interface TrainingInfo {
  sid: SpecialtyId;
  needTime: number;
  trainingTime: number;
  fid: string;
  pos: number;
}

/** The child's talents, what they make better, the three courses of the table and how far the training is. */
export class SpecialtyModel extends BaseModel {
  private readonly talents: TalentRecord[] = [];
  private readonly courses: CourseSlotInfo[] = [];
  /** The place that the player is filling. */
  private curPos = 0;

  /** Everything that he knows: after a new life begins, nothing. */
  initData(talents: Collection<TalentRecord>): void {
    this.talents.length = 0;
    for (const talent of Object.values(talents)) if (talent) this.updateSpe(talent, false);
  }

  updateSpe(talent: TalentRecord, notice = true): void {
    const known = this.getSpeDataById(talent.sid);
    if (known) Object.assign(known, talent);
    else this.talents.push({ ...talent });
    if (notice) EventCenter.event(EventName.UPDATE_SPE);
  }

  initCourseData(courses: Collection<CourseSlotInfo>): void {
    this.courses.length = 0;
    for (const course of Object.values(courses)) if (course) this.updateCourse(course, false);
    this.courses.sort((a, b) => a.pos - b.pos);
  }

  updateCourse(course: CourseSlotInfo, notice = true): void {
    const known = this.courses.find(({ pos }) => pos === course.pos);
    if (known) Object.assign(known, course);
    else this.courses.push({ ...course });
    if (notice) EventCenter.event(EventName.UPDATE_COURSE);
  }

  // ---- talents ----

  getSpeData(): TalentRecord[] {
    return this.talents;
  }

  getSpeDataById(id: number): TalentRecord | undefined {
    return this.talents.find((talent) => talent.sid === id);
  }

  getSpeCfgById(id: number): Tables['specialty_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.SPECIALTY_TYPE, id);
  }

  getspeTrainCfg(id: number, level: number): Tables['specialty_train'] | undefined {
    return this.levels.find((row) => row.specialty_id === id && row.lv === level);
  }

  /** The row of the level that the child has. */
  getCurLevelCfg(id: SpecialtyId): Tables['specialty_train'] | undefined {
    return levelOf(this.levels, this.talents, id);
  }

  getGetSpeLvInfoById(id: SpecialtyId, exp: number): SpeLvInfo | undefined {
    return levelAt(this.levels, id, exp);
  }

  getSpeIsUnlockById(id: number): boolean {
    const talent = this.getSpeCfgById(id);
    return talent !== null && ownPlayer().getStage() >= talent.stage_id;
  }

  /** The most experience that he can have at his age. */
  getSpeCurStageMaxExp(id: SpecialtyId): number {
    return mostExperience(this.levels, id, ownPlayer().getStage());
  }

  /** Is there a talent that he can still get better at, as old as he is? */
  canGetBetter(): boolean {
    const all = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SPECIALTY_TYPE) ?? [];
    return all.some(
      ({ id }) => this.getSpeIsUnlockById(id) && (this.getSpeDataById(id)?.exp ?? 0) < this.getSpeCurStageMaxExp(id),
    );
  }

  // ---- the course table ----

  getCourseData(): CourseSlotInfo[] {
    return this.courses;
  }

  setCurPos(pos: number): void {
    this.curPos = pos;
  }

  getCurPos(): number {
    return this.curPos;
  }

  getSelectedCourseNum(): number {
    return this.courses.filter(isArranged).length;
  }

  /** Course points for all that is arranged. */
  getSelectedCoursePointTotalNum(): number {
    return this.getSelectedCourseNum() * this.getCourseNeedPoint();
  }

  checkFriendIdIsSelected(friendId: number): boolean {
    return isHelping(this.courses, friendId);
  }

  // ---- course points ----

  getCoursePointLimit(): number {
    return configValue(140, 'data1', 24);
  }

  /** Seconds in which one comes back. */
  getCoursePointRecoverTime(): number {
    return configValue(140, 'data2', 60);
  }

  getCourseNeedPoint(): number {
    return configValue(141, 'data1', 8);
  }

  getCoursePointIsMax(): boolean {
    return ownPlayer().getSpeLearnB() >= this.getCoursePointLimit();
  }

  /** The second in which the next one is due. */
  getRecoverCourseTime(): number {
    return ownPlayer().getSpeAddTime() + this.getCoursePointRecoverTime();
  }

  canRecoverCoursePoint(): boolean {
    return ownPlayer().getServerTime() >= this.getRecoverCourseTime();
  }

  /** Enough course points for a course. */
  canStartLearn(): boolean {
    return ownPlayer().getSpeLearnB() >= this.getCourseNeedPoint();
  }

  // ---- training ----

  getSpeTrainType(): SpecialtyTrainState {
    if (!ownPlayer().getSpelearnTime()) return SpecialtyTrainState.TrainWait;
    return this.getTrainRemainingTime() > 0 ? SpecialtyTrainState.Training : SpecialtyTrainState.TrainEnd;
  }

  /** Seconds done, with those that the button has added. */
  getCurTrainingTime(): number {
    return ownPlayer().getServerTime() - ownPlayer().getSpelearnTime() + ownPlayer().getSpelearnSub();
  }

  getTrainingCfgTimeByid(id: SpecialtyId): number {
    return this.getCurLevelCfg(id)?.train_time ?? 0;
  }

  getSpeTrainNeedTime(): number {
    return trainingSeconds(this.levels, this.talents, this.courses);
  }

  getSpeTrainFriendAddTime(): number {
    return savedSeconds(this.courses);
  }

  /** Seconds; 0 or less when it is over. */
  getTrainRemainingTime(): number {
    if (!ownPlayer().getSpelearnTime()) return 0;
    return this.getSpeTrainNeedTime() - this.getCurTrainingTime() - this.getSpeTrainFriendAddTime();
  }

  /** The courses follow one another. In each the friends' help counts as done from the start. */
  getCurTrainingInfo(): TrainingInfo | null {
    let elapsed = this.getCurTrainingTime();
    for (const { sid, fid, f_add, pos } of this.courses.filter(isArranged)) {
      const needTime = this.getTrainingCfgTimeByid(sid);
      const own = Math.max(0, needTime - f_add);
      if (elapsed < own) return { sid, needTime, trainingTime: elapsed + f_add, fid, pos };
      elapsed -= own;
    }
    return null;
  }

  /** What the arranged courses will have brought when they are over. */
  getGains(): Gain[] {
    return gainsOf(this.levels, this.talents, this.courses, ownPlayer().getStage());
  }

  /** Seconds of training saved by each second in which the button is held. */
  getReduceRate(): number {
    return configValue(141, 'data2', 40);
  }

  /** Speed points that such a second costs. */
  getSpeedPerSecondeReduce(): number {
    return configValue(142, 'data1', 2);
  }

  // ---- what talents make better ----

  getEnergyMaxValue(): number {
    return ENERGY_MAX + this.effect(SpecialtyId.EnergyMax);
  }

  getMoodMax(): number {
    return MOOD_MAX + this.effect(SpecialtyId.MoodMax);
  }

  /** Percent by which energy comes back faster. */
  getAddEnergyRecover(): number {
    return this.effect(SpecialtyId.EnergyAdd);
  }

  /** What a loan is multiplied by. */
  getCreditMoneyAdd(): number {
    return 1 + this.effect(SpecialtyId.CreditCardMoney) / 100;
  }

  /** Percent by which the time robot works faster. */
  getAgeSpeedAdd(): number {
    return this.effect(SpecialtyId.AgeSpeed);
  }

  getStudyTime(type: AttrType, seconds: number): number {
    return this.change(seconds, studyTimeTalents[type], reduced);
  }

  getStudyMoney(type: AttrType, price: number): number {
    return this.change(price, studyPriceTalents[type], reduced);
  }

  readonly getMoodRecoverTime = (seconds: number) => this.change(seconds, SpecialtyId.MoodRecover, reduced);
  readonly getLLKRewardNum = (amount: number) => this.change(amount, SpecialtyId.LLK, raised);
  readonly getCoinRainRewardNum = (amount: number) => this.change(amount, SpecialtyId.CoinRain, raised);
  readonly getMonthMoney = (amount: number) => this.change(amount, SpecialtyId.MonthMoney, raised);
  readonly getMainTaskMoney = (amount: number) => this.change(amount, SpecialtyId.MainTaskMoney, raised);
  readonly getFriendMax = (amount: number) => this.change(amount, SpecialtyId.FriendValue, raised);
  readonly getBattleTime = (times: number) => times + this.effect(SpecialtyId.PkTimes);
  readonly getCramAddValue = (points: number) => points + this.effect(SpecialtyId.CramTime);

  private effect(id: SpecialtyId): number {
    return this.getCurLevelCfg(id)?.train_data ?? 0;
  }

  /** Where there is no such talent or level, the value stays as it is, fractions included. */
  private change(value: number, id: SpecialtyId | undefined, by: (value: number, percent: number) => number): number {
    const level = id && this.getCurLevelCfg(id);
    return level ? by(value, level.train_data) : value;
  }

  private get levels(): readonly Tables['specialty_train'][] {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SPECIALTY_TRAIN) ?? [];
  }
}
