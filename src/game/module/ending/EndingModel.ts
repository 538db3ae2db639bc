import { BaseModel } from '#app/base/BaseModel';

export class EndingModel extends BaseModel {}
