import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { ownPlayer } from '#session/ownPlayer';
import { BattleResultItemUI } from '#ui/skin/battle/BattleResultItemUI';

const MAX_WIDTH = 409;
const COUNT_MS = 2000;

/** Counts up what an attribute has gained, while its bar moves from where it was. The record has the gain already. */
export class BattleResultItem extends BattleResultItemUI.Base {
  /** `petBonus` is what the cat has added. */
  init({ type, icon, bgColor }: AttrDisplay, gain: number, petBonus = 0): void {
    this.imgAttr.skin = icon;
    this.imgValue.skin = bgColor;
    this.spAdd.visible = petBonus !== 0;
    this.spAdd.lblVal.text = `+${petBonus}`;
    const current = ownPlayer().getAttr(type);
    const setAttr = (points: number) => this.setAttr(type, points);
    if (gain <= 0) {
      this.fontNum.value = gain;
      setAttr(current);
      return;
    }
    GameUtil.roleNumFontClip(this.fontNum, gain, 0, COUNT_MS);
    const running = { points: Math.max(0, current - gain - petBonus) };
    setAttr(running.points);
    const onUpdate = () => setAttr(running.points);
    void clock.tween(running, { points: current }, { ms: COUNT_MS, owner: this, onUpdate });
  }

  private setAttr(type: AttrDisplay['type'], points: number): void {
    const level = HomeController.getInstance().getModel().getAttrInfoByTypeAndExp(type, points);
    if (!level) return;
    const { lv, curLvExp, maxLvExp, isMaxLv } = level;
    this.fontLv.value = lv;
    this.txtValue.value = isMaxLv ? GameUtil.getDictionaryByKey(TextId.atMaximumLevel) : `${curLvExp}/${maxLvExp}`;
    this.imgValue.width = isMaxLv ? MAX_WIDTH : Math.floor((curLvExp / maxLvExp) * MAX_WIDTH);
  }
}
