import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import type { Image, Label } from '#engine';

export interface Gift {
  imgIcon: string;
  txtName: string;
  txtNum: string | number;
}

interface GiftCell {
  readonly icon: Image;
  readonly labName: Label;
  readonly labNum: Label;
}

/** One thing that a card or a pack brings. */
export function showGift({ icon, labName, labNum }: GiftCell, { imgIcon, txtName, txtNum }: Gift): void {
  icon.skin = imgIcon;
  labName.text = txtName;
  labNum.text = `+ ${txtNum}`;
}

export function monthCardRow(id: number): Tables['pay_monthcard'] | null {
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PAY_MONTHCARD, id);
}

/** What a month card brings every day. */
export function dailyGifts(card: Tables['pay_monthcard']): Gift[] {
  const { daily_flower_num, daily_adcard_num, daily_turntable_max, outcoin_growth } = card;
  const text = GameUtil.getDictionaryByKey;
  return [
    { imgIcon: 'cz/cz_icon_08.png', txtName: text(182), txtNum: daily_flower_num },
    { imgIcon: 'home/cz_icon_23.png', txtName: text(198), txtNum: daily_adcard_num },
    { imgIcon: 'cz/cz_icon_25.png', txtName: text(350), txtNum: daily_turntable_max },
    { imgIcon: 'cz/cz_icon_24.png', txtName: text(351), txtNum: `${outcoin_growth}%` },
  ];
}

/** What it brings at once. */
export function firstGift({ flower_num }: Tables['pay_monthcard']): Gift {
  const { skin, name, value } = GameUtil.getSplitRewardType(flower_num);
  return { imgIcon: skin, txtName: name, txtNum: value };
}
