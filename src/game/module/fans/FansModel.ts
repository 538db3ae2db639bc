import { BaseModel } from '#app/base/BaseModel';

export class FansModel extends BaseModel {}
