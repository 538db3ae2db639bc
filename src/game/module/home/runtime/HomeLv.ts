import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { HomeLvUI } from '#ui/skin/home/spareWidgets';

/** The levels of the five attributes in a row; they lead to the report card. */
export class HomeLv extends HomeLvUI.Base {
  constructor() {
    super();
    this.listAttr.render = (cell, row) => cell.init(row);
    this.listAttr.items = AttrDisplayTable;
    this.onTap(() => UIManager.getInstance().open(ScreenId.Transcript));
  }
}
