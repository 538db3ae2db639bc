/*
 * Fills the box for online time with a text, a bar and a list of gifts, from the mall's model and
 * the Online rows. It keeps nothing between calls, so MallItem simply calls it again whenever such
 * a row is drawn.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import type { Label, List } from '#engine';
import { ShopType } from '#protocol/enums/ShopType';
import type { Surface } from '#ui/kit';
import type { OnlineStep } from '#ui/skin/mall/onlineSteps';
import { MallController } from '../MallController';
import { barLength } from '../mallRules';

interface MinuteRewards {
  readonly imgValue: Surface;
  readonly list: List<Tables['shop_type'], OnlineStep>;
  readonly labOnlineTime: Label;
}

/** Shows how long the player has been here today, and which presents along the way he has taken. */
export function showMinutes({ imgValue, list, labOnlineTime }: MinuteRewards): void {
  const model = MallController.getInstance().getModel();
  const rows = model.rowsOf(ShopType.Online);
  const steps = rows.map(({ get_condition }) => get_condition);
  const minutes = model.getMinutes();
  // Gifts are taken in the order of the rows, so this count also says which are gone: 2 marks
  // cells 0 and 1 as taken.
  const taken = model.getShopDataByType(ShopType.Online)?.num ?? 0;

  // The last step is the goal; once it is reached, the exact minutes are no longer told.
  labOnlineTime.text =
    minutes >= (steps.at(-1) ?? 0)
      ? GameUtil.getDictionaryByKey(TextId.onlineOverAnHour)
      : StringUtil.getInstance().getStringFormatByKey(TextId.onlineForMinutes, minutes);
  imgValue.width = barLength(minutes, steps);
  imgValue.visible = imgValue.width > 0;
  // Set anew on each call, because the function holds the count of taken gifts from that call.
  list.render = (cell, row, index) => {
    const { skin, value } = GameUtil.getSplitRewardType(row.reward);
    cell.rewardType.skin = skin;
    cell.labGetNum.text = `+${value}`;
    cell.fontTime.text = `${row.get_condition}${GameUtil.getDictionaryByKey(TextId.minutesSuffix)}`;
    cell.imgCondition.skin = index < taken ? 'mall/sc_frame_01.png' : 'mall/sc_frame_02.png';
  };
  list.items = rows;
}
