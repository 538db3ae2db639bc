/*
 * Turns an item's cost type into a sentence that names its sources, reading the number as a set of
 * bits.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';

const texts = [
  [OutItemCostType.Ad, TextId.watchingAdverts],
  [OutItemCostType.Money, TextId.buyingWithCoins],
  [OutItemCostType.Turntable, TextId.luckyWheel],
  [OutItemCostType.Garbage, TextId.sweeping],
  [OutItemCostType.Invite, TextId.invitingFriends],
  [OutItemCostType.FriendSend, TextId.friendsPresents],
  [OutItemCostType.Flower, TextId.buyingWithFlowers],
] as const;

/** Says how an item can be got. */
export function waysToGet(costType: number): string {
  // A type with the bits of Money and Flower gives the coins text and then the flowers text, in
  // the table's order and joined by a comma.
  const ways = texts.filter(([way]) => costType & way).map(([, text]) => GameUtil.getDictionaryByKey(text));
  const strings = StringUtil.getInstance();
  return strings.getStringFormatByKey(TextId.availableBy, strings.getRedHtml(ways.join(',')));
}
