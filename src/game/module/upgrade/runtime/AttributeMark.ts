/*
 * Fills the display of one attribute from the child's current level and the level that the best
 * title of his stage asks for, then has attributeMark turn the two into the digit that picks the
 * transcript icon.
 */
import { GameUtil } from '#app/common/GameUtil';
import { HomeController } from '#game/module/home/HomeController';
import { attributeNames } from '#protocol/attributeNames';
import type { AttrType } from '#protocol/enums/AttrType';
import type { AttributeName } from '#protocol/PlayerRecord';
import { AttributeMarkUI } from '#ui/skin/upgrade/AttributeMarkUI';
import { attributeMark } from '../transcriptRules';
import { UpgradeController } from '../UpgradeController';

/** How far the child has come with one attribute. */
export class AttributeMark extends AttributeMarkUI.Base {
  show(type: AttrType): void {
    const titles = UpgradeController.getInstance().getModel();
    const name = attributeNames[type] as AttributeName;
    const level = HomeController.getInstance().getModel().getCurAttrInfo(type)?.lv ?? 0;
    // The 1 also keeps attributeMark from dividing by a missing number: without titles, level 1
    // gives 100 percent.
    const best = titles.getCurMaxEvaluationCfg()?.[`${name}_lv`] ?? 1;
    this.imgAttr.skin = GameUtil.getAttrSkinByType(type);
    this.labAttr.text = GameUtil.getAttrCHN(type);
    this.fontLv.value = level;
    this.fontMax.value = best;
    this.imgTranscript.skin = `transcript/sj_icon_0${attributeMark(level, best, titles.getEvalutionLevel())}.png`;
  }
}
