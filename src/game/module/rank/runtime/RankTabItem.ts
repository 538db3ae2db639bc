import { tones } from '#art/kit/tones';
import type { RankType } from '#protocol/enums/RankType';
import { RankTabItemUI } from '#ui/skin/rank/RankTabItemUI';

export interface RankTab {
  type: RankType;
  icon: string;
  text: string;
}

/** One of the rankings, by its sign. */
export class RankTabItem extends RankTabItemUI.Base {
  init(isChosen: boolean, { icon, text }: RankTab): void {
    this.btn.chosen = isChosen;
    this.imgType.skin = icon;
    this.labType.text = text;
    this.labType.color = isChosen ? tones.coral.text : tones.milk.outline;
  }
}
