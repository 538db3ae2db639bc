import { GameUtil } from '#app/common/GameUtil';
import type { AttrType } from '#protocol/enums/AttrType';
import { AttrNumUI } from '#ui/skin/common/AttrNumUI';

/** An attribute and its level. */
export class HomeAttrNum extends AttrNumUI.Base {
  init(attr: AttrType, level: number): void {
    this.imgAttr.skin = GameUtil.getAttrSkinByType(attr);
    this.fontLv.value = level;
  }
}
