import { BaseModel } from '#app/base/BaseModel';
import type { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyTrainState } from '#protocol/enums/SpecialtyTrainState';
import type { Collection } from '#protocol/routes';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';

const ENERGY_MAX = 100;
const MOOD_MAX = 100;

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

  // What talents make better: without any, everything stays as it is.

  getEnergyMaxValue(): number {
    return ENERGY_MAX;
  }

  getMoodMax(): number {
    return MOOD_MAX;
  }

  /** Percent by which energy comes back faster. */
  getAddEnergyRecover(): number {
    return 0;
  }

  getMoodRecoverTime(seconds: number): number {
    return seconds;
  }

  getStudyTime(_type: AttrType, seconds: number): number {
    return seconds;
  }

  getStudyMoney(_type: AttrType, price: number): number {
    return price;
  }

  getMonthMoney(amount: number): number {
    return amount;
  }
}
