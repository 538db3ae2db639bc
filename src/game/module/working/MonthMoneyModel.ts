import { BaseModel } from '#app/base/BaseModel';

export class MonthMoneyModel extends BaseModel {}
