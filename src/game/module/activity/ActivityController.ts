import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ItemType } from '#protocol/enums/ItemType';
import { ShareType } from '#protocol/enums/ShareType';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { ResultCode } from '#protocol/ResultCode';
import { ownPlayer } from '#session/ownPlayer';
import { ActivityModel } from './ActivityModel';

/** Seconds until the reminder of a photo whose day nobody has looked up. */
const SOON = 1000;

/** Photos in pieces that belong to a holiday. */
export class ActivityController extends BaseController {
  override readonly model: ActivityModel = new ActivityModel(this);

  getModel(): ActivityModel {
    return this.model;
  }

  private get sdk() {
    return PlatformManager.getInstance().getSdk();
  }

  reqActivityData(): void {
    this.sendPackFun('game.activityHandler.reqActivityData', {});
  }

  reqSub(pid: number): void {
    if (pid) this.ask('game.activityHandler.reqSub', { pid });
  }

  reqReward(pid: number): void {
    if (pid) this.ask('game.activityHandler.reqReward', { pid, channel: this.sdk.offerChannel });
  }

  reqCompose(pid: number, fragment: number): void {
    if (!pid || !fragment) return;
    const tell = () => EventCenter.event(EventName.ActivityComposeSuccess, [pid, fragment]);
    this.ask('game.activityHandler.reqCompose', { pid, fragment }, tell);
  }

  readyGive(pid: number, fragment: number): void {
    if (!pid || !fragment) return;
    this.ask('game.activityHandler.readyGive', { pid, fragment }, () => this.sharePiece(pid, fragment));
  }

  getGive(pid: number, fragment: number, other: number): void {
    if (pid && fragment && other) this.ask('game.activityHandler.getGive', { pid, fragment, other });
  }

  otherAsk(pid: number, fragment: number, other: number): void {
    if (pid && fragment && other) this.ask('game.activityHandler.otherAsk', { pid, fragment, other });
  }

  getFragment(pid: number, fragment: number): void {
    this.sendPackFun('game.activityHandler.getFragment', { pid, fragment });
  }

  /** The host will tell the player when the next photo opens. */
  requestSubScribeMessageSuccess(): void {
    const second = this.model.getActivitySubTime() || SOON;
    this.sendPackFun('game.sdkHandler.pushMessage', { openid: this.sdk.openid, second, type: SubscribeType.Holiday });
  }

  protected override readonly replies: ReplyTable = {
    'game.activityHandler.reqActivityData': ({ data }) => this.model.setActivityInfo(data),
    'game.activityHandler.reqSub': () => {
      GameUtil.flyTipsByKey(TextId.reminderSet);
      const accept = () => this.requestSubScribeMessageSuccess();
      if (this.sdk.reminderQuestion === 'afterwards') this.sdk.subScribeMessage(accept, SubscribeType.Holiday);
    },
    'game.activityHandler.reqReward': ({ type, num }) => {
      EventCenter.event(EventName.GetActivityGift);
      if (!this.sdk.haveRedPacket || type !== ItemType.LSF) return;
      ownPlayer().addLsfNum(num);
      UIManager.getInstance().open(ScreenId.RedPacketFastOpen, null, type, num);
    },
    'game.activityHandler.getGive': () => GameUtil.flyTipsByKey(TextId.received),
    'game.activityHandler.otherAsk': () => GameUtil.flyTipsByKey(TextId.presentSent),
    'game.activityHandler.getFragment': ({ piece_adv }) => {
      ownPlayer().setPieceAdv(piece_adv);
      EventCenter.event(EventName.FreshFragmentState);
    },
    onNewYear: ({ data, type }) => this.model.updateFragmentInfo(data, type),
    onActivity: (photo) => this.model.updateActivityInfo(photo),
  };

  protected override readonly refusals: RefusalTable = {
    'game.activityHandler.reqSub': ({ code }) =>
      GameUtil.flyTipsByKey(code === ResultCode.HasSubscribe ? TextId.reminderAlreadySet : TextId.notReceived),
    'game.activityHandler.reqReward': () => {
      GameUtil.flyTipsByKey(TextId.pieceNotReceived);
      // A tap there only asks for the gift again, so the player couldn't leave.
      UIManager.getInstance().close(ScreenId.ActivityGift);
      EventCenter.event(EventName.ActivityReward);
    },
    'game.activityHandler.reqCompose': () => {
      GameUtil.flyTipsByKey(TextId.pieceNotUsed);
      EventCenter.event(EventName.FreshFragmentState);
    },
    'game.activityHandler.readyGive': () => GameUtil.flyTipsByKey(TextId.notReceived),
    'game.activityHandler.getGive': () => GameUtil.flyTipsByKey(TextId.pieceAlreadyTaken),
    'game.activityHandler.otherAsk': () => GameUtil.flyTipsByKey(TextId.notReceived),
  };

  private sharePiece(pid: number, fragment: number): void {
    const title = StringUtil.getInstance().getStringFormatByKey(TextId.sendPieceByLink, photoNumber(pid), fragment);
    const card = { title, url: 'share/share6.jpg' };
    this.sdk.share(ShareType.SpriviteActivitySendShare, card, `&pid=${pid}&fragment=${fragment}`);
    GameUtil.flyTipsByKey(TextId.friendGetsPieceByLink);
  }
}

/** The number of a photo within its holiday. */
export function photoNumber(pid: number): number {
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PUZZLE_ACTIVITY, pid)?.img_order || 1;
}
