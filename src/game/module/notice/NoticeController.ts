import { BaseController } from '#app/base/BaseController';
import { NoticeModel } from './NoticeModel';

/** Notices of the makers. */
export class NoticeController extends BaseController {
  override readonly model: NoticeModel = new NoticeModel(this);

  getModel(): NoticeModel {
    return this.model;
  }
}
