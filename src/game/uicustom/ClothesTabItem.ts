import type { Tables } from '#content/table';
import { colours, tones } from '#ui/kit';
import { ClothesTabItemUI } from '#ui/skin/common/ClothesTabItemUI';

type Stage = Tables['room_type'];

/** The tab of a life stage. */
export class ClothesTabItem extends ClothesTabItemUI.Base {
  private isSelect = false;
  private data: Stage | undefined;

  init(isSelect: boolean, data: Stage | undefined): void {
    if (!data) return;
    this.isSelect = isSelect;
    this.data = data;
    this.labName.text = data.stage_name;
    this.setIsSelect();
  }

  setIsSelect(): void {
    this.btn.chosen = this.isSelect;
    this.labName.color = this.isSelect ? tones.coral.text : colours.ink2;
  }

  getData(): Stage | undefined {
    return this.data;
  }
}
