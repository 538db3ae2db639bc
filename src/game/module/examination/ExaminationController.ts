import { BaseController } from '#app/base/BaseController';
import { ExaminationModel } from './ExaminationModel';

/** School entrance exams. */
export class ExaminationController extends BaseController {
  override readonly model: ExaminationModel = new ExaminationModel(this);

  getModel(): ExaminationModel {
    return this.model;
  }
}
