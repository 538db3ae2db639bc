import { MsgHandlerBase } from '#app/base/MsgHandlerBase';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ItemType } from '#protocol/enums/ItemType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { ResultCode } from '#protocol/ResultCode';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { EventReporter } from '#session/EventReporter';
import { ownPlayer } from '#session/ownPlayer';
import type { RedPacketController } from './RedPacketController';
import type { RedPacketModel } from './RedPacketModel';
import { FULL_MONTH } from './redPacketRules';

/** Asks for red packets, on hosts that have them, and takes the answers. */
export class RedPacketMsg extends MsgHandlerBase<RedPacketController, RedPacketModel> {
  /** The packet that is being opened, until the server has answered, and how many envelopes there were before. */
  private curOpenData: { packet: RedPacket; envelopes: number } | undefined;

  private get host() {
    return PlatformManager.getInstance().getSdk();
  }

  reqRedPackData(): void {
    if (this.host.haveRedPacket) this.m_control.sendPackFun('game.redpackHandler.reqRedPackData', {});
  }

  /** Asks for the packet of a kind that each player gets once. */
  addPack(type: RedPacketType): void {
    if (!this.host.haveRedPacket || !this.host.haveRedPacketForAll || !this.m_model.canAskFor(type)) return;
    if (type === RedPacketType.Day30 && ownPlayer().getExp() < FULL_MONTH) return;
    this.m_control.sendPackFun('game.redpackHandler.addPack', { type });
  }

  reqOpenPack(packet: RedPacket): void {
    if (!this.host.haveRedPacket) return;
    this.curOpenData = { packet, envelopes: ownPlayer().getLsfNum() };
    const { id, type } = packet;
    this.m_control.ask('game.redpackHandler.reqOpenPack', { id, type, channel: this.m_model.channel });
  }

  reqRedRMB(id: number): void {
    if (this.host.haveRedPacket) this.m_control.ask('game.redpackHandler.reqRedRMB', { id });
  }

  reqRMB(): void {
    if (this.host.haveRedPacket) this.m_control.ask('game.redpackHandler.reqRMB', {});
  }

  override readonly replies: ReplyTable = {
    'game.redpackHandler.reqRedPackData': ({ data, data2 }) => {
      if (data) this.m_model.setPackets(data);
      this.resumeOpening();
      if (data2) this.m_model.initExchangeData(data2);
      this.addPack(RedPacketType.Login);
    },
    'game.redpackHandler.reqOpenPack': ({ type, num }) => this.retOpenPack(type, num),
    'game.redpackHandler.reqRedRMB': ({ lsf_num, red_rmb_num }) => {
      GameUtil.flyTipsByKey(TextId.envelopesExchanged);
      ownPlayer().setLsfNum(lsf_num);
      ownPlayer().setRMBNum(red_rmb_num);
    },
    'game.redpackHandler.reqRMB': ({ red_rmb_num }) => {
      const paid = ownPlayer().getRMBNum() - red_rmb_num;
      GameUtil.flyTipsByKey(TextId.withdrawnToWallet);
      EventReporter.getInstance().sendEventStr(`提现成功：年龄=${ownPlayer().getExp()}，金额=${paid}`);
      ownPlayer().setRMBNum(red_rmb_num);
    },
    onRedPackData: (packet) => {
      if (this.host.haveRedPacket) this.m_model.newRedPacket(packet);
    },
    onRedRecordData: (entry) => {
      if (this.host.haveRedPacket) this.m_model.newRecordData(entry);
    },
  };

  override readonly refusals: RefusalTable = {
    'game.redpackHandler.reqOpenPack': ({ code }) => {
      this.curOpenData = undefined;
      EventCenter.event(EventName.OPEN_RED_PACKET_FAILED);
      if (code !== ResultCode.OPEN_PACKET_FAIL) return;
      UIManager.getInstance().close(ScreenId.RedPacketOpen);
      EventCenter.event(EventName.GROUP_REDPACKET_FAIL_CLOSE);
      GameUtil.flyTipsByKey(TextId.packetDoesNotExist);
    },
    'game.redpackHandler.reqRMB': ({ code }) =>
      GameUtil.flyTipsByKey(WITHDRAWAL_REFUSED[code] ?? TextId.packetNotWithdrawn),
  };

  private retOpenPack(type: ItemType, num: number): void {
    if (!this.curOpenData) return;
    const { packet } = this.curOpenData;
    this.curOpenData = undefined;
    if (type === ItemType.LSF) {
      ownPlayer().addLsfNum(num);
      EventReporter.getInstance().sendEventStr(`获得利是封：年龄=${ownPlayer().getExp()}`);
    } else if (type === ItemType.MONEY) {
      ownPlayer().changeMoney(num);
    } else if (type === ItemType.FLOWER) {
      ownPlayer().changeFlower(num);
    }
    EventCenter.event(EventName.OPENED_RED_PACKET, [packet, type, num]);
    this.m_model.deleteRedPacket(packet.type, packet.id);
  }

  /** After a new login. The line may have broken before the answer: a packet that is gone has been opened. */
  private resumeOpening(): void {
    if (!this.curOpenData) return;
    const { packet, envelopes } = this.curOpenData;
    if (this.m_model.hasPacket(packet)) {
      // He may have watched a video for it.
      this.reqOpenPack(packet);
      return;
    }
    this.curOpenData = undefined;
    const gain = ownPlayer().getLsfNum() - envelopes;
    if (gain > 0) {
      EventCenter.event(EventName.OPENED_RED_PACKET, [packet, ItemType.LSF, gain]);
    } else {
      UIManager.getInstance().close(ScreenId.RedPacketOpen);
      EventCenter.event(EventName.GROUP_REDPACKET_SUCCESS_CLOSE);
    }
  }
}

const WITHDRAWAL_REFUSED: Partial<Record<number, TextId>> = {
  [ResultCode.CRASH_FAIL]: TextId.packetNotWithdrawn,
  [ResultCode.REQ_TASK_CASH_TIME]: TextId.noWithdrawalsLeftToday,
  [ResultCode.REQ_TASK_CASH_LIMIT]: TextId.dailyWithdrawalLimitReached,
  [ResultCode.REQ_TASK_CASH_MAX]: TextId.withdrawalLimitReached,
};
