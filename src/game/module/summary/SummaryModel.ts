import { BaseModel } from '#app/base/BaseModel';
import type { YearRecord } from '#protocol/routes/sumHandler';

export class SummaryModel extends BaseModel {
  private years = new Map<number, YearRecord>();

  setYears(years: Record<string, YearRecord>): void {
    this.years = new Map(Object.values(years).map((year) => [year.age, year]));
  }

  getYear(age: number): YearRecord | undefined {
    return this.years.get(age);
  }
}
