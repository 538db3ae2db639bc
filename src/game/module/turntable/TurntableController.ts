import { BaseController } from '#app/base/BaseController';
import { TurntableModel } from './TurntableModel';

/** The lucky wheel. */
export class TurntableController extends BaseController {
  override readonly model: TurntableModel = new TurntableModel(this);

  getModel(): TurntableModel {
    return this.model;
  }
}
