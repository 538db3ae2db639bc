import type { Tables } from '#content/table';
import { ClothesTabItemUI } from '#ui/skin/common/ClothesTabItemUI';

type Stage = Tables['room_type'];

/** The tab of a life stage. */
export class ClothesTabItem extends ClothesTabItemUI.Base {
  private data: Stage | undefined;

  init(isSelect: boolean, data: Stage, isLocked = false): void {
    this.data = data;
    this.btn.text = data.stage_name;
    this.btn.locked = isLocked;
    this.btn.chosen = isSelect;
  }

  getData(): Stage | undefined {
    return this.data;
  }
}
