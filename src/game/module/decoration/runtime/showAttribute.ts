import { GameUtil } from '#app/common/GameUtil';
import { attributeTones } from '#game/module/home/runtime/attributeTones';
import { AttrType } from '#protocol/enums/AttrType';
import { tones } from '#ui/kit';
import type { DecorationStudyItemUI } from '#ui/skin/decoration/attributeRow';

const icons: Readonly<Record<AttrType, string>> = {
  [AttrType.None]: 'decoration/xx_icon_01.png',
  [AttrType.Morality]: 'decoration/xx_icon_00.png',
  [AttrType.Wisdom]: 'decoration/xx_icon_01.png',
  [AttrType.Physical]: 'decoration/xx_icon_02.png',
  [AttrType.Taste]: 'decoration/xx_icon_03.png',
  [AttrType.Labour]: 'decoration/xx_icon_04.png',
};

/** Says on the left of a row which attribute its goods raise. */
export function showAttribute({ imgAttr }: InstanceType<typeof DecorationStudyItemUI.Base>, type: AttrType): void {
  const tone = attributeTones[type];
  imgAttr.pastel = tone === 'milk' ? 'grey' : tone;
  imgAttr.icon.skin = icons[type];
  imgAttr.labAttr.text = GameUtil.getAttrCHN(type);
  imgAttr.labAttr.color = tones[tone].text;
}
