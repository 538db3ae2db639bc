import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';

/** The sign-in calendar: a present for each of the first days. */
export class SignModel extends BaseModel {
  /** Every day of the calendar is used. */
  getSignIsEnd(): boolean {
    const days = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SIGN_IN_TYPE) ?? [];
    return ownPlayer().getSignDay() >= days.length;
  }

  /** Who has flown west may have signed in for a day that is still to come there. */
  getTodayIsSigend(): boolean {
    return Number(ownPlayer().getSignTime()) >= ownPlayer().getYYMMDD();
  }

  getTodayCanSign(): boolean {
    return !this.getSignIsEnd() && !this.getTodayIsSigend();
  }

  getTodaySignCfg(): Tables['sign_in_type'] | null {
    return this.day(0);
  }

  getTomorrowSignCfg(): Tables['sign_in_type'] | null {
    return this.day(1);
  }

  /** The present of today or of a later day; null when the calendar has no such day. */
  private day(later: number): Tables['sign_in_type'] | null {
    const today = ownPlayer().getSignDay() + (this.getTodayIsSigend() ? 0 : 1);
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.SIGN_IN_TYPE, today + later);
  }
}
