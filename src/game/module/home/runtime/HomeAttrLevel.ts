/*
 * Shows one attribute's icon and level, and sends a `TRACK` event when the level shown changes.
 * `init` binds it to a row, and `UpdateAttr` for the same type brings it up to date. The label
 * itself serves as the memory of the last level.
 */
import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { convertNum } from '#app/common/numberText';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import type { AttrType } from '#protocol/enums/AttrType';
import { tones } from '#ui/kit';
import { HomeAttrLevelUI } from '#ui/skin/home/HomeAttrLevelUI';
import { HomeController } from '../HomeController';
import { attributeTones } from './attributeTones';

/** An attribute's icon and level. A new level is reported. */
export class HomeAttrLevel extends HomeAttrLevelUI.Base {
  private data?: AttrDisplay;

  constructor() {
    super();
    const showOwn = (type: AttrType) => type === this.data?.type && this.showLevel();
    listenWhileThere(this, showOwn, EventName.UpdateAttr);
  }

  init(row: AttrDisplay): void {
    this.data = row;
    this.imgAttr.skin = row.icon;
    this.fontLv.color = tones[attributeTones[row.type]].text;
    this.showLevel();
  }

  private showLevel(): void {
    if (!this.data) return;
    const { type } = this.data;
    const level = HomeController.getInstance().getModel().getCurAttrInfo(type)?.lv;
    // Compares the written texts, so two levels that `convertNum` writes alike count as the same.
    // Without level data the label stays as it is.
    if (level === undefined || this.fontLv.value === convertNum(level)) return;
    // Written before the event goes out, so that a repeated call finds the level unchanged and
    // reports nothing.
    this.fontLv.value = convertNum(level);
    EventCenter.event(EventName.TRACK, ['quality_levelup', type, level]);
  }
}
