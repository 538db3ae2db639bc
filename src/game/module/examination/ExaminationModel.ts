import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import type { Collection } from '#protocol/routes';
import type { SchoolRecord } from '#protocol/routes/schoolHandler';
import { UserController } from '#session/UserController';

export class ExaminationModel extends BaseModel {
  private readonly schools = new Map<number, SchoolRecord>();

  setSchoolInfo(schools: Collection<SchoolRecord>): void {
    this.schools.clear();
    for (const school of Object.values(schools)) this.schools.set(school.school_id, school);
  }

  getSchoolInfoById(id: number): SchoolRecord | undefined {
    return this.schools.get(id);
  }

  getSchoolCfgById(id: number): Tables['school_type'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.SCHOOL_TYPE, id);
  }

  /** The best school of his stage that has admitted the child: ids rise with the schools' rank. */
  getTopSchoolInfo(): SchoolRecord | null {
    const stage = UserController.getInstance().getUserInfo().getStage();
    const admitting = [...this.schools.values()].filter(
      ({ school_id, pass }) => pass && this.getSchoolCfgById(school_id)?.stage_id === stage,
    );
    return admitting.sort((one, other) => other.school_id - one.school_id)[0] ?? null;
  }

  /** The school that takes applications now. */
  checkHaveOpenExamination(): { school_id: number } | undefined {
    return undefined;
  }
}
