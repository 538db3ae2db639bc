import { BaseController } from '#app/base/BaseController';
import { GameHallModel } from './GameHallModel';

/** The game hall and its mini-games. */
export class GameHallController extends BaseController {
  override readonly model: GameHallModel = new GameHallModel(this);

  getModel(): GameHallModel {
    return this.model;
  }
}
