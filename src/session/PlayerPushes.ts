import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { ItemType } from '#protocol/enums/ItemType';
import type { AttributeName } from '#protocol/PlayerRecord';
import type { StageAttributes } from '#protocol/routes/attrHandler';
import type { ReceivedGoods } from '#protocol/routes/pushes';
import type { Household } from './Household';
import { RewardType } from './RewardType';
import type { UserInfo } from './UserInfo';

/** Tells the tasks of the cash red bag that an invited player came. */
const CASH_INVITE_KIND = 6;

type Goods = { [Key in keyof ReceivedGoods]-?: (received: NonNullable<ReceivedGoods[Key]>) => void };

/** What the server sends unasked for the player: rewards go into the record, and the player is told. */
export abstract class PlayerPushes extends BaseController {
  /** Handed in when the game starts. */
  household!: Household;
  private rewardType = RewardType.Usual;

  abstract getUserInfo(): UserInfo;

  /** How each kind of goods is stored and shown. */
  private readonly goods: Goods = {
    10001: (coins) => {
      this.getUserInfo().changeMoney(coins);
      this.tell(StringUtil.getInstance().coinImgHtml(coins));
    },
    10002: (attributes) => this.checkAttrReward(attributes, this.rewardType !== RewardType.Shown),
    10003: (flowers) => {
      this.getUserInfo().changeFlower(flowers);
      this.tell(StringUtil.getInstance().flowerImgHtml(flowers));
    },
    10004: (endsAt) => {
      this.getUserInfo().setLearnBuff(endsAt);
      EventCenter.event(EventName.StudySpeedUp);
      GameUtil.flyTipsByKey(TextId.studiesFaster);
    },
    10005: (endsAt) => {
      this.getUserInfo().setLearnDebuff(endsAt);
      EventCenter.event(EventName.StudySpeedDown);
      GameUtil.flyTipsByKey(TextId.studiesSlower);
    },
    10006: (chips) => {
      UIManager.getInstance().open(ScreenId.ClothesChipReward, null, chips);
      this.getUserInfo().changeChip(chips);
    },
    10007: (energy) => {
      const before = this.getUserInfo().getEnergyNum();
      this.getUserInfo().changeEnergyNum(energy);
      UIManager.getInstance().open(ScreenId.EnergyReward, null, energy, before);
    },
    10008: (stars) => {
      this.getUserInfo().changeStar(stars);
      GameUtil.flyTips(StringUtil.getInstance().starImgHtml(stars));
    },
    10009: (points) => {
      this.getUserInfo().changeSpeNum(points);
      GameUtil.flyTips(StringUtil.getInstance().speImgHtml(points));
    },
    10010: (cards) => {
      this.getUserInfo().changeOutCdNum(cards);
      this.showReward(ItemType.OUT_SPEED_CARD, cards);
    },
    10011: (cards) => {
      this.getUserInfo().changeTalentCdNum(cards);
      this.showReward(ItemType.TALENT_CARD, cards);
    },
    10012: (coins) => {
      this.getUserInfo().changeFriendCoin(coins);
      GameUtil.flyTips(StringUtil.getInstance().friendcoinHtml(coins));
    },
    10013: () => {
      this.getUserInfo().cash_invite.value += 1;
      EventCenter.event(EventName.UPDATE_CASH_INVITE, CASH_INVITE_KIND);
    },
    10014: (cards) => {
      this.getUserInfo().addAdvJump(cards);
      this.showReward(ItemType.ADV_JUMP, cards);
    },
  };

  override PacketHandler(...packet: Packet): void {
    const [route, body] = packet;
    if (route === 'onUserAttr') this.onUserAttr(body);
    else if (route === 'onAttrData') this.onAttrData(body);
    else super.PacketHandler(...packet);
  }

  onAttrData(attributes: StageAttributes): void {
    this.household.takeAttributes(attributes);
  }

  /** Says what the next push is about, before it is asked for. */
  setRewardType(kind: RewardType): void {
    this.rewardType = kind;
  }

  onUserAttr(received: ReceivedGoods | undefined): void {
    // Whole-number keys come in ascending order, whatever order the server wrote.
    for (const [key, value] of Object.entries(received ?? {})) {
      if (this.rewardType === RewardType.Outing) GameUtil.flyTipsByKey(TextId.outingFinds);
      const take = this.goods[Number(key) as keyof Goods] as ((value: unknown) => void) | undefined;
      take?.(value);
      this.rewardType = RewardType.Usual;
    }
  }

  private tell(goods: string): void {
    if (this.rewardType !== RewardType.Shown) GameUtil.flyTips(goods);
  }

  checkAttrReward(attributes: Partial<Record<AttributeName, number>>, showTip = true): void {
    for (const [name, amount] of Object.entries(attributes)) {
      if (amount > 0) this.addAttr(name as AttributeName, amount, showTip);
    }
  }

  addAttr(name: AttributeName, amount: number, showTip = true): void {
    const type = ATTRIBUTES.find((attribute) => attributeNames[attribute] === name);
    if (!type) return;
    this.getUserInfo().addAttr(type, amount);
    if (showTip) GameUtil.flyTips(StringUtil.getInstance().attrImgHtml(type, amount));
  }

  private showReward(item: ItemType, amount: number): void {
    UIManager.getInstance().open(ScreenId.CommonReward, null, item, amount);
  }
}
