/*
 * Draws one attribute: icon, name, level and a bar for the points towards the next level. `init`
 * binds the control to a row; from then on `UpdateAttr` redraws the values if it names this row's
 * type, and the start or end of a study moves the arrow. The last level shown is remembered, so
 * that a rise can be told from a first showing and celebrated.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { convertNum } from '#app/common/numberText';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { clock, ease } from '#engine';
import type { AttrType } from '#protocol/enums/AttrType';
import { tones } from '#ui/kit';
import { HomeAttrItemUI } from '#ui/skin/home/HomeAttrItemUI';
import { HomeController } from '../HomeController';
import { attributeTones } from './attributeTones';

/**
 * Width of the full bar, also used at the highest level.
 */
const MAX_WIDTH = 161;
/** Of what leaps at a new level. */
const GROWN = 1.6;

/** One attribute with its level and the way to the next one. An arrow bobs on the one that is studied. */
export class HomeAttrItem extends HomeAttrItemUI.Base {
  private data?: AttrDisplay;
  /** 0 until one is shown. */
  private level = 0;

  constructor() {
    super();
    // The event names the attribute that changed, and the other items leave it alone. Before
    // `init` there is no type to match.
    const showOwn = (type: AttrType) => type === this.data?.type && this.showValue();
    listenWhileThere(this, showOwn, EventName.UpdateAttr);
    listenWhileThere(this, () => this.showStudy(), EventName.StudyStart, EventName.StudyEnd);
  }

  init(row: AttrDisplay): void {
    this.data = row;
    // Forgets the level of the row shown before, so that a higher level of the new row doesn't
    // pass for a rise.
    this.level = 0;
    const tone = tones[attributeTones[row.type]];
    this.imgAttr.skin = row.icon;
    this.imgValue.skin = row.bgColor;
    this.labName.text = GameUtil.getAttrCHN(row.type);
    this.fontLv.color = tone.text;
    this.txtValue.outline = [tone.outline, 4];
    this.showValue();
    this.showStudy();
  }

  private showValue(): void {
    const info = this.data && HomeController.getInstance().getModel().getCurAttrInfo(this.data.type);
    if (!info) return;
    const { lv, curLvExp, maxLvExp, isMaxLv } = info;
    this.fontLv.value = convertNum(lv);
    // Levels of three digits are written smaller. This has to come before `showNewLevel`, which
    // takes the scale it finds as the one to return to.
    this.fontLv.scale.set(lv > 99 ? 0.8 : 1);
    if (this.level && lv > this.level) this.showNewLevel();
    this.level = lv;
    this.txtValue.value = isMaxLv ? GameUtil.getDictionaryByKey(TextId.atMaximumLevel) : `${curLvExp}/${maxLvExp}`;
    // With 50 of 200 points the bar is 40 wide, 40.25 rounded down. The highest level skips the
    // division.
    this.imgValue.width = isMaxLv ? MAX_WIDTH : Math.floor((curLvExp / maxLvExp) * MAX_WIDTH);
  }

  private showNewLevel(): void {
    const { imgAttr, fontLv, shine } = this;
    for (const part of [imgAttr, fontLv]) {
      // A level written at 0.8 leaps to 1.28 and settles back to 0.8 within 400 ms.
      const { scaleX, scaleY } = part;
      part.scale.set(scaleX * GROWN, scaleY * GROWN);
      void clock.tween(part.scale, { x: scaleX, y: scaleY }, { ms: 400, ease: ease.backOut(3) });
    }
    shine.play();
    // Only the sound depends on `isDrawn`; the movement is started either way.
    if (this.isDrawn) AudioManager.getInstance().playSound(SoundName.BTN_DISPLAY);
  }

  private showStudy(): void {
    const isStudied = this.data?.type === HomeController.getInstance().getModel().getAddAttrInfo().attType;
    this.imgUp.visible = isStudied;
    if (isStudied) this.ani1.play();
    else this.ani1.stop();
  }
}
