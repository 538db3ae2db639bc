import { BaseController } from '#app/base/BaseController';
import { SignModel } from './SignModel';

/** Signing in day by day. */
export class SignController extends BaseController {
  override readonly model: SignModel = new SignModel(this);

  getModel(): SignModel {
    return this.model;
  }
}
