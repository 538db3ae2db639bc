import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import type { Box, Image, Label, List } from '#engine';

export interface Gift {
  imgIcon: string;
  txtName: string;
  txtNum: string | number;
}

type GiftCell = Box & {
  readonly icon: Image;
  readonly labName: Label;
  readonly labNum: Label;
};

/** One thing that a card or a pack brings. */
export function showGift({ icon, labName, labNum }: GiftCell, { imgIcon, txtName, txtNum }: Gift): void {
  icon.skin = imgIcon;
  labName.text = txtName;
  labNum.text = `+ ${txtNum}`;
}

export function monthCardRow(id: number): Tables['pay_monthcard'] | null {
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PAY_MONTHCARD, id);
}

/** Shows on a month card what it brings: every day, and at once. */
export function showGifts<Cell extends GiftCell>(
  card: Tables['pay_monthcard'] | null,
  daily: List<unknown, Cell>,
  atOnce: GiftCell,
): void {
  daily.render = (cell, gift) => showGift(cell, gift as Gift);
  if (!card) return;
  daily.items = dailyGifts(card);
  showGift(atOnce, firstGift(card));
}

/** What a month card brings every day. */
function dailyGifts(card: Tables['pay_monthcard']): Gift[] {
  const { daily_flower_num, daily_adcard_num, daily_turntable_max, outcoin_growth } = card;
  const text = GameUtil.getDictionaryByKey;
  return [
    { imgIcon: 'cz/cz_icon_08.png', txtName: text(TextId.flowers), txtNum: daily_flower_num },
    { imgIcon: 'home/cz_icon_23.png', txtName: text(TextId.videoSkipCard), txtNum: daily_adcard_num },
    { imgIcon: 'cz/cz_icon_25.png', txtName: text(TextId.wheelLimit), txtNum: daily_turntable_max },
    { imgIcon: 'cz/cz_icon_24.png', txtName: text(TextId.offlineIncome), txtNum: `${outcoin_growth}%` },
  ];
}

/** What it brings at once. */
function firstGift({ flower_num }: Tables['pay_monthcard']): Gift {
  const { skin, name, value } = GameUtil.getSplitRewardType(flower_num);
  return { imgIcon: skin, txtName: name, txtNum: value };
}
