import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { SchoolRecord } from '#protocol/routes/schoolHandler';

export class ExaminationModel extends BaseModel {
  private readonly schools = new Map<number, SchoolRecord>();

  setSchoolInfo(schools: Collection<SchoolRecord>): void {
    this.schools.clear();
    for (const school of Object.values(schools)) this.schools.set(school.school_id, school);
  }

  getSchoolInfoById(id: number): SchoolRecord | undefined {
    return this.schools.get(id);
  }

  /** The school that takes applications now. */
  checkHaveOpenExamination(): { school_id: number } | undefined {
    return undefined;
  }
}
