import { BaseModel } from '#app/base/BaseModel';

export class DailyModel extends BaseModel {}
