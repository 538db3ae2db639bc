import { BaseController } from '#app/base/BaseController';
import { AttrType } from '#protocol/enums/AttrType';
import { DecorationModel } from './DecorationModel';

const attrColors: Partial<Record<AttrType, string>> = {
  [AttrType.Morality]: '#6fb8d5',
  [AttrType.Wisdom]: '#85ae1b',
  [AttrType.Physical]: '#ff4e57',
  [AttrType.Taste]: '#ec51b6',
  [AttrType.Labour]: '#f2bc3b',
};

/** The room: its furniture, study items and gifts. */
export class DecorationController extends BaseController {
  override readonly model: DecorationModel = new DecorationModel(this);

  getModel(): DecorationModel {
    return this.model;
  }

  checkRoomRed(): void {
    this.model.checkRoomRed();
  }

  checkGiftRed(): void {
    this.model.checkGiftRed();
  }

  getAttrColor(type: AttrType): string {
    return attrColors[type] ?? '';
  }
}
