import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import type { Collection } from '#protocol/routes';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';
import {
  ENERGY_MAX,
  MOOD_MAX,
  raised,
  reduced,
  studyPriceTalents,
  studyTimeTalents,
  talentEffect,
} from './talentRules';

export class SpecialtyModel extends BaseModel {
  private talents: TalentRecord[] = [];
  private courses: CourseSlotInfo[] = [];

  initData(talents: Collection<TalentRecord>): void {
    this.talents = Object.values(talents);
  }

  initCourseData(courses: Collection<CourseSlotInfo>): void {
    this.courses = Object.values(courses);
  }

  updateTalent(talent: TalentRecord): void {
    const known = this.getSpeDataById(talent.sid);
    if (known) Object.assign(known, talent);
    else this.talents.push(talent);
  }

  getSpeData(): TalentRecord[] {
    return this.talents;
  }

  getSpeDataById(id: number): TalentRecord | undefined {
    return this.talents.find((talent) => talent.sid === id);
  }

  getCourses(): CourseSlotInfo[] {
    return this.courses;
  }

  getSpeTrainType(): SpecialtyTrainState {
    return SpecialtyTrainState.TrainWait;
  }

  /** Enough course points for a course. */
  canStartLearn(): boolean {
    return false;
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

  getMoodRecoverTime(seconds: number): number {
    return reduced(seconds, this.effect(SpecialtyId.MoodRecover));
  }

  getStudyTime(type: AttrType, seconds: number): number {
    const talent = studyTimeTalents[type];
    return talent ? reduced(seconds, this.effect(talent)) : seconds;
  }

  getStudyMoney(type: AttrType, price: number): number {
    const talent = studyPriceTalents[type];
    return talent ? reduced(price, this.effect(talent)) : price;
  }

  getMonthMoney(amount: number): number {
    return raised(amount, this.effect(SpecialtyId.MonthMoney));
  }

  getMainTaskMoney(amount: number): number {
    return raised(amount, this.effect(SpecialtyId.MainTaskMoney));
  }

  private effect(id: SpecialtyId): number {
    const levels = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SPECIALTY_TRAIN) ?? [];
    return talentEffect(levels, this.talents, id);
  }
}
