import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import { HomeController } from '#game/module/home/HomeController';
import { AttrType } from '#protocol/enums/AttrType';
import type { YearRecord } from '#protocol/routes/sumHandler';
import { ownPlayer } from '#session/ownPlayer';
import { gradeYear, type SummaryRecord } from './summaryRules';

/** The finished years of the child's life, graded. */
export class SummaryModel extends BaseModel {
  private readonly years = new Map<number, SummaryRecord>();
  /** A year has been summed up that the player hasn't looked at. */
  private readonly summaryRed = new RedDot(EventName.SUMMARY_RED);

  override reset(): void {
    this.years.clear();
    this.updateSummaryRed(false);
  }

  initSummaryData(years: Record<string, YearRecord> = {}): void {
    this.years.clear();
    for (const year of Object.values(years)) if (year) this.updateSummaryDataByAge(year);
  }

  getSummaryDataByAge(age: number): SummaryRecord | null {
    return this.years.get(age) ?? null;
  }

  /** Is there anything to look back on? */
  haveOldSummaryData(): boolean {
    const age = ownPlayer().getAge();
    return this.years.size > 1 || (this.years.size === 1 && !this.years.has(age));
  }

  updateSummaryDataByAge(year: YearRecord): void {
    const rows = ConfigManager.getInstance().getDataByType(ConfigTable.AGE_INDEX, 'age', year.age, false) ?? [];
    const judged = { ...year, totalAttrLevel: this.getTotalAttrLevel(year) };
    this.years.set(year.age, { ...judged, index: gradeYear(judged, rows) });
  }

  updateSummaryRed(isNew: boolean): void {
    this.summaryRed.isOn = isNew;
  }

  getSummaryRed(): boolean {
    return this.summaryRed.isOn;
  }

  getTotalAttrLevel({ de, zhi, ti, mei, lao }: YearRecord): number {
    const home = HomeController.getInstance().getModel();
    const points = [
      [AttrType.Morality, de],
      [AttrType.Wisdom, zhi],
      [AttrType.Physical, ti],
      [AttrType.Taste, mei],
      [AttrType.Labour, lao],
    ] as const;
    return points.reduce((sum, [type, exp]) => sum + (home.getAttrInfoByTypeAndExp(type, exp)?.lv ?? 0), 0);
  }
}
