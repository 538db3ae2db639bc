import { BaseModel } from '#app/base/BaseModel';

export class CzModel extends BaseModel {
  getTodayCangetMonthCardReward(): boolean {
    return false;
  }

  getIsCollectMonthCard(): boolean {
    return false;
  }

  /** The host's price of a product as a text; "null" where it has told none. */
  getPriceBySkuid(_sku: string): string {
    return 'null';
  }
}
