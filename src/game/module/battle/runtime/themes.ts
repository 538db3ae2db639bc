import { GameUtil } from '#app/common/GameUtil';
import type { View } from '#engine';
import { AttrType } from '#protocol/enums/AttrType';
import type { BattleUI } from '#ui/skin/battle/BattleUI';

export type Medal = View<typeof BattleUI>['MIDDLE_CENTER']['imgAttr'];

const looks: Readonly<Partial<Record<AttrType, { picture: string; tone: Medal['labAttr']['tone'] }>>> = {
  [AttrType.Morality]: { picture: 'battle/de.png', tone: 'rose' },
  [AttrType.Wisdom]: { picture: 'battle/zhi.png', tone: 'sky' },
  [AttrType.Physical]: { picture: 'battle/ti.png', tone: 'honey' },
  [AttrType.Taste]: { picture: 'battle/mei.png', tone: 'violet' },
  [AttrType.Labour]: { picture: 'battle/lao.png', tone: 'leaf' },
};

/** Makes a medal say what the match is about. */
export function paintMedal(medal: Medal, theme: AttrType): void {
  const look = looks[theme];
  if (!look) return;
  medal.skin = look.picture;
  medal.labAttr.tone = look.tone;
  medal.labAttr.text = GameUtil.getAttrCHN(theme);
}
