import { BaseModel } from '#app/base/BaseModel';

export class PkModel extends BaseModel {}
