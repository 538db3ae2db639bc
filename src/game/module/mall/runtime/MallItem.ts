/*
 * Fills one row of the mall with a free reward and keeps its button in step with the player's
 * record. Filling a row writes what stays the same for its type, such as name, price, icon and
 * description, and ends by drawing the button. The button is drawn again on a shop event for this
 * type and on the UPDATE_ADV_JUMP event, so that step reads the record anew and sets every part
 * both ways. A tap passes the type to takeReward, which decides by the record and not by the
 * colour shown here.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { PastelName } from '#art/kit/tones';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { currencySkins } from '#ui/kit';
import { MallItemUI } from '#ui/skin/mall/MallItemUI';
import { MallController } from '../MallController';
import type { ShopReceiveData } from '../MallModel';
import { showMinutes } from './minuteRewards';
import { paintButton } from './paintButton';
import { hoursText, takeReward } from './takeReward';

export interface MallEntry {
  type: ShopType;
  /** A finger shows where flowers come from. */
  needFinger?: boolean;
}

/** Until the next row comes in. */
const ENTRANCE_MS = 250;
/**
 * The x of the button's words when no video mark stands beside them.
 */
const ALONE = 92;
/** Beside the mark of a video. */
const BESIDE = 116;

/**
 * Being a Record over ShopType, this won't compile until a new type has its entry.
 */
const pictures: Record<ShopType, { skin: string; pastel: PastelName }> = {
  [ShopType.Flower]: { skin: 'mall/sc_icon_02.png', pastel: 'rose' },
  [ShopType.Free]: { skin: 'mall/sc_icon_01.png', pastel: 'honey' },
  [ShopType.Genius]: { skin: 'mall/sc_icon_03.png', pastel: 'sky' },
  [ShopType.Time]: { skin: 'mall/sc_icon_00.png', pastel: 'mint' },
  [ShopType.Online]: { skin: '', pastel: 'rose' },
};

/** A free reward: what it is, and the button that gives it. */
export class MallItem extends MallItemUI.Base {
  /**
   * Read at each tap and event, so the handlers made once in the constructor follow the row when
   * it is given another type.
   */
  private type = ShopType.Flower;
  /**
   * Stays true after the first filling, so a row that is filled again doesn't slide in again.
   */
  private hasEntered = false;

  constructor() {
    super();
    this.boxRow.btn.onTap(() => takeReward(this.type));
    const showIfMine = (type: ShopType) => type === this.type && this.showButton();
    listenWhileThere(this, showIfMine, EventName.UPDATE_SHOP_STATE);
    listenWhileThere(this, () => this.showButton(), EventName.UPDATE_ADV_JUMP);
  }

  init({ type, needFinger }: MallEntry, index: number): void {
    // Comes first because isForVideo, description and showButton all read it.
    this.type = type;
    this.enter(index);
    const { boxNormal, boxTime, txtName, btn, imgCost, fontCostNum } = this.boxRow;
    // Only the type's first row is used here, also where the type has several. Without a row the
    // name stays empty and the price 0.
    const row = MallController.getInstance().getModel().rowsOf(type)[0];
    const isForFlowers = type === ShopType.Genius;
    boxTime.visible = type === ShopType.Online;
    boxNormal.visible = !boxTime.visible;
    txtName.text = row?.shop_name ?? '';
    txtName.x = boxTime.visible ? 28 : 228;
    imgCost.visible = fontCostNum.visible = isForFlowers;
    // For Genius this is the price in flowers that takeReward compares with the player's own. For
    // Time the same column holds an hour and for Online minutes, so the number is hidden there.
    fontCostNum.value = row?.get_condition ?? 0;
    btn.imgAction.text = isForFlowers ? tr('购买') : tr('领取');
    boxNormal.window.pastel = pictures[type].pastel;
    boxNormal.imgIcon.skin = pictures[type].skin;
    boxNormal.imgHot.visible = this.isForVideo;
    boxNormal.labDesc.html = this.description(row?.reward ?? '');
    this.showButton();
    if (needFinger && PlatformManager.getInstance().getSdk().fingerAllow) GameUtil.addFingerGuide(this, btn);
  }

  /** The rows slide in one after another. */
  private enter(index: number): void {
    if (this.hasEntered) return;
    this.hasEntered = true;
    this.ani1.stop(0);
    // Row 0 starts after 0 ms, row 3 after 3 * 250 = 750 ms.
    clock.after(ENTRANCE_MS * index, () => this.ani1.play(), this);
  }

  /**
   * The same two types that takeReward sends through watch; the two places have to change
   * together.
   */
  private get isForVideo(): boolean {
    return this.type === ShopType.Flower || this.type === ShopType.Free;
  }

  private description(reward: string): string {
    const texts = StringUtil.getInstance();
    const amount = GameUtil.getSplitRewardType(reward).value;
    switch (this.type) {
      case ShopType.Flower:
        return texts.getStringFormatByKey(TextId.flowersInOffer, amount) + texts.imgHtml(currencySkins.flower, 30);
      case ShopType.Genius:
        return (
          texts.getStringFormatByKey(TextId.inspirationInOffer, amount) +
          texts.imgHtmlSize('home/tc_icon_09.png', 30, 35)
        );
      case ShopType.Free:
        return GameUtil.getDictionaryByKey(TextId.surpriseGiftContents);
      case ShopType.Time:
        return GameUtil.getDictionaryByKey(TextId.timedGiftContents);
      default:
        return '';
    }
  }

  private showButton(): void {
    // There may be no record yet. Then neither flag below is true, and the button is grey, with
    // its words and no countdown.
    const record = MallController.getInstance().getModel().getShopDataByType(this.type);
    const { btn, labTips, boxTime } = this.boxRow;
    const { imgAd, imgAction, labTime, redTips } = btn;
    const canReceive = record?.receiveState === ShopReceiveState.CanReceive;
    // Online is left out because its box shows the minutes reached, so its button keeps the words.
    const isCounting = record?.receiveState === ShopReceiveState.CdTime && this.type !== ShopType.Online;
    if (this.type === ShopType.Online) showMinutes(boxTime);
    labTips.text = this.tips(record);
    labTips.place(this.type === ShopType.Online ? { x: 276, y: 24 } : { x: 228, y: 150 });

    // A countdown takes the place of both the mark and the words.
    imgAd.visible = this.isForVideo && !isCounting;
    imgAd.skin = GameUtil.getAdUrlByPlatform();
    imgAd.gray = !canReceive;
    imgAction.visible = !isCounting;
    imgAction.x = imgAd.visible ? BESIDE : ALONE;
    labTime.visible = isCounting;
    redTips.visible = canReceive && (this.type === ShopType.Time || this.type === ShopType.Online);
    const tone = this.isForVideo ? 'violet' : this.type === ShopType.Genius ? 'rose' : 'mint';
    // Both labels are coloured, whichever of them is visible now.
    paintButton(btn, canReceive ? tone : 'grey', imgAction, labTime);
    // The button is drawn many times, so a countdown from an earlier call has to be stopped once
    // the state has changed.
    if (isCounting) labTime.showEffect('', nextTime(record));
    else labTime.stopEffect();
  }

  private tips(record?: ShopReceiveData): string {
    if (this.type === ShopType.Time) return hoursText();
    if (this.type === ShopType.Online) return GameUtil.getDictionaryByKey(TextId.onlineTimeBringsGifts);
    // With max_time 5 and num 2 the text says 3.
    return record
      ? StringUtil.getInstance().getStringFormatByKey(TextId.offersLeftToday, record.max_time - record.num)
      : '';
  }
}

/** The second in which it is there again. */
function nextTime({ shop_id, time, cd_time }: ShopReceiveData): number {
  // For Time, cd_time is already the moment itself. For the others it is a span counted from time:
  // 1000 and 300 give 1300.
  return shop_id === ShopType.Time ? cd_time : time + cd_time;
}
