import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';

const texts = [
  [OutItemCostType.Ad, 794],
  [OutItemCostType.Money, 795],
  [OutItemCostType.Turntable, 796],
  [OutItemCostType.Garbage, 797],
  [OutItemCostType.Invite, 798],
  [OutItemCostType.FriendSend, 799],
  [OutItemCostType.Flower, 800],
] as const;

/** Says how an item can be got. */
export function waysToGet(costType: number): string {
  const ways = texts.filter(([way]) => costType & way).map(([, text]) => GameUtil.getDictionaryByKey(text));
  const strings = StringUtil.getInstance();
  return strings.getStringFormatByKey(793, strings.getRedHtml(ways.join(',')));
}
