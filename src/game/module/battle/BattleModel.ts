import { BaseModel } from '#app/base/BaseModel';

export class BattleModel extends BaseModel {}
