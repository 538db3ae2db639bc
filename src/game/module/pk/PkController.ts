import { BaseController } from '#app/base/BaseController';
import { PkModel } from './PkModel';

/** Challenges between players. */
export class PkController extends BaseController {
  override readonly model: PkModel = new PkModel(this);

  getModel(): PkModel {
    return this.model;
  }
}
