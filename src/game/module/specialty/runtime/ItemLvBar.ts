import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { blueprint } from '#engine';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { Bar, type BarOptions } from '#ui/kit';
import { SpecialtyController } from '../SpecialtyController';
import type { SpeLvInfo } from '../talentRules';

/** How far the child is within the level of a talent. */
export class ItemLvBar extends Bar {
  /** Shows what he has learned so far. */
  init(id: SpecialtyId): void {
    const talents = SpecialtyController.getInstance().getModel();
    this.update(talents.getGetSpeLvInfoById(id, talents.getSpeDataById(id)?.exp ?? 0));
  }

  update(level: SpeLvInfo | undefined): void {
    if (!level) return;
    const { curLvExp, maxLvExp, isMaxLv } = level;
    this.text = isMaxLv ? GameUtil.getDictionaryByKey(TextId.atMaximumLevel) : `${curLvExp}/${maxLvExp}`;
    this.value = isMaxLv ? 1 : curLvExp / maxLvExp;
  }
}

export const levelBar = (options: BarOptions) => blueprint(() => new ItemLvBar(options));
