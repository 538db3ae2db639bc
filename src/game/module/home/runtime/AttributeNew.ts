/*
 * Lists the rows of `AttrDisplayTable` and, if asked to, the child's age in years and days. `init`
 * fills the list and shows the age once; after that `UpdateExp` keeps the age up to date.
 */
import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { baseOf } from '#engine';
import { ownPlayer } from '#session/ownPlayer';
import { AttributeNewUI } from '#ui/skin/home/AttributeNewUI';

/** The five attributes of the child. */
export class AttributeNew extends baseOf(() => AttributeNewUI) {
  private tellsAge = false;

  /** With `tellsAge` the age stands in the place that the attributes leave free. */
  init(tellsAge = true): void {
    this.listAttr.render = (cell, row) => cell.init(row);
    this.listAttr.items = AttrDisplayTable;
    this.spBg.visible = this.labExp.visible = tellsAge;
    if (!tellsAge) return;
    this.showAge();
    // `init` may be called again, and the flag keeps it from adding a second listener. A later
    // `init(false)` hides the label but leaves the listener in place.
    if (!this.tellsAge) listenWhileThere(this, () => this.showAge(), EventName.UpdateExp);
    this.tellsAge = true;
  }

  private showAge(): void {
    const user = ownPlayer();
    this.labExp.text = StringUtil.getInstance().getStringFormatByKey(TextId.yearsAndDays, user.getAge(), user.getDay());
  }
}
