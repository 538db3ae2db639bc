import { BaseModel } from '#app/base/BaseModel';

export class RedBagModel extends BaseModel {}
