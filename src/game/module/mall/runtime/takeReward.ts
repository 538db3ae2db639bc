/*
 * Decides what a tap on a mall reward leads to. The player's record comes first: a state that
 * forbids taking ends in a tip. Otherwise the fitting table row is chosen and the type picks the
 * way, through a video, through a purchase with flowers, or straight to the request. The record
 * isn't changed here. The text with the hours is built here too, for the row that MallItem shows.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { ownPlayer } from '#session/ownPlayer';
import { MallController } from '../MallController';

const { CdTime, MaxLimit, TimeOut } = ShopReceiveState;

/** Why a reward can't be had now. */
const tips: Record<ShopType, Partial<Record<ShopReceiveState, TextId>>> = {
  [ShopType.Flower]: { [CdTime]: TextId.goodsAreNotReady, [MaxLimit]: TextId.noGiftsLeftToday },
  [ShopType.Free]: { [CdTime]: TextId.goodsAreNotReady, [MaxLimit]: TextId.noGiftsLeftToday },
  [ShopType.Genius]: { [CdTime]: TextId.goodsAreNotReady, [MaxLimit]: TextId.noInspirationLeftToday },
  [ShopType.Time]: {
    [CdTime]: TextId.notTakeableNow,
    [MaxLimit]: TextId.noGiftsLeftToday,
    [TimeOut]: TextId.takenInThisPeriod,
  },
  [ShopType.Online]: { [CdTime]: TextId.notTakeableNow, [MaxLimit]: TextId.noGiftsLeftToday },
};

/** The player wants a free reward: he gets it, first watches a video, or hears why not. */
export function takeReward(type: ShopType): void {
  const mall = MallController.getInstance();
  const record = mall.getModel().getShopDataByType(type);
  if (!record?.receiveState) return;
  // A state without an entry for this type gives undefined and lets the player go on; CanReceive
  // is one of these.
  const tip = tips[type][record.receiveState];
  if (tip !== undefined) {
    GameUtil.flyTipsByKey(tip);
    return;
  }
  // Online counts the gifts taken, and that count is the index of the next one: after 2 gifts, row
  // 2 is the third. Time has its index in the record, and the other types use their first row.
  const place = type === ShopType.Time ? record.receiveIndex : type === ShopType.Online ? record.num : 0;
  const row = mall.getModel().rowsOf(type)[place];
  // When all the Online gifts are taken, the count points past the last row.
  if (!row) return;
  // Handed on as a callback, so that neither the request nor the tracking event goes out before
  // the video or the purchase calls it.
  const take = () => {
    mall.reqGetShop(row.id);
    EventCenter.event(EventName.TRACK, ['shop', row.id, row.shop_name]);
  };
  if (type === ShopType.Flower) watch(AdReason.MallFlower, take);
  else if (type === ShopType.Free) watch(AdReason.MallFree, take);
  else if (type === ShopType.Genius) buy(row, take);
  else mall.reqGetShop(row.id);
}

function watch(reason: AdReason, take: () => void): void {
  PlatformManager.getInstance().getSdk().splittingProcess(reason, take, false, ShareType.None);
}

function buy({ get_condition }: Tables['shop_type'], take: () => void): void {
  // Flowers equal to the price are enough: 50 buy something for 50, and 49 lead to the hint.
  if (get_condition > ownPlayer().getFlower()) GameUtil.showAlertByKey(AlertMode.OK, TextId.waysToGetFlowers);
  else GameUtil.showFlowerAlertByKey(get_condition, TextId.buyInspiration, take);
}

/** "Every day at 12 and at 18". */
export function hoursText(): string {
  const hours = MallController.getInstance()
    .getModel()
    .rowsOf(ShopType.Time)
    .map(({ get_condition }) => get_condition);
  return StringUtil.getInstance().getStringFormatByKey(TextId.freeAtTheseHours, ...hours);
}
