import { BaseModel } from '#app/base/BaseModel';

export class UpgradeModel extends BaseModel {}
