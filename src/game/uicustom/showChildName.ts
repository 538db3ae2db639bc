import { StringUtil } from '#app/common/StringUtil';
import type { Label } from '#engine';

const GAP = 6;

/** Another player's child by its name, or by that of its parents with "的宝宝" behind it. */
export function showChildName(
  { labName, imgBB }: { labName: Label; imgBB: Label },
  { name, son_name }: { name: string; son_name?: string },
): void {
  labName.text = StringUtil.getInstance().getNewName(son_name || name);
  imgBB.visible = !son_name;
  imgBB.x = labName.textWidth + GAP;
}
