import { BaseModel } from '#app/base/BaseModel';

export class GameHallModel extends BaseModel {}
