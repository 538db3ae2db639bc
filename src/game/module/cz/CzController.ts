import { BaseController } from '#app/base/BaseController';
import { CzModel } from './CzModel';

/** Recharge packs, month cards and gift packs. */
export class CzController extends BaseController {
  override readonly model: CzModel = new CzModel(this);

  getModel(): CzModel {
    return this.model;
  }
}
