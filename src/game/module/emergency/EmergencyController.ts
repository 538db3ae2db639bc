import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { BattleController } from '#game/module/battle/BattleController';
import { matchGains } from '#game/module/battle/battleRules';
import { HomeController } from '#game/module/home/HomeController';
import { tellPhotoOfPost } from '#game/module/out/tellPhoto';
import { PetController } from '#game/module/pet/PetController';
import type { PetBonusRecord } from '#game/module/pet/PetModel';
import { BattleState } from '#protocol/enums/BattleState';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ResultCode } from '#protocol/ResultCode';
import type { Body, ReplyFields } from '#protocol/routes';
import type { CircleEntry } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import { EmergencyModel } from './EmergencyModel';

const RESEND_MS = 1500;

/** How an event has ended, until the server has heard of it. */
interface Report {
  type: EmergencyType;
  body: Body<'game.eventHandler.reqCompletedEvent'>;
}

/** Events, how they end, and the friends’ circle. */
export class EmergencyController extends BaseController {
  override readonly model: EmergencyModel = new EmergencyModel(this);
  private report: Report | undefined;

  getModel(): EmergencyModel {
    return this.model;
  }

  setCurEmergencyId(id: number): void {
    this.model.setCurEmergencyId(id);
  }

  getCurEmergencyId(): number {
    return this.model.getCurEmergencyId();
  }

  protected override readonly replies: ReplyTable = {
    'game.eventHandler.reqCompletedEvent': (reply) => this.retCompletedEvent(reply),
    'game.eventHandler.buyEvent': (reply) => this.retBuyEvent(reply),
    'game.friendHandler.addEventLike': ({ data }) => this.retAddEventLike(data),
    'game.friendHandler.addEventMsg': ({ data }) => this.retAddEventMsg(data),
    onEvent: (event) => this.model.updateEmergencyProcessingInfos(event),
    onFriendAddLike: (entry) => this.retAddEventLike(entry),
    onFriendAddMessage: (entry) => this.addComment(entry),
    onFriendDelMessage: ({ nid, uid }) => this.deleteComment(nid, uid),
  };

  protected override readonly refusals: RefusalTable = {
    'game.eventHandler.reqCompletedEvent': ({ code }) => {
      if (!this.takeReport()) return;
      GameUtil.flyTipsByKey(code === ResultCode.DataNotFind ? TextId.eventNotFound : TextId.eventHasExpired);
      this.leaveBattle();
    },
  };

  // ---- the end of an event ----

  /**
   * Tells how the event has ended that the player was playing, again and again until there is an answer. `double` is for
   * a match how often its points count, 0 when it was lost or refused; for coins the seconds of income that are claimed.
   */
  reqCompletedEvent(type: EmergencyType, double = 0): void {
    const event_id = this.getCurEmergencyId();
    if (!event_id) {
      GameUtil.flyTipsByKey(TextId.eventFault);
      this.leaveBattle();
      return;
    }
    this.report = { type, body: { event_id, double, type: 0 } };
    this.sendReport();
    clock.every(RESEND_MS, this.sendReport, this);
  }

  private readonly sendReport = (): void => {
    if (this.report) this.sendPackFun('game.eventHandler.reqCompletedEvent', this.report.body);
  };

  /** The report that was answered. A second answer to it finds none. */
  private takeReport(): Report | undefined {
    const { report } = this;
    this.report = undefined;
    clock.cancel(this, this.sendReport);
    return report;
  }

  private retCompletedEvent(reply: ReplyFields<'game.eventHandler.reqCompletedEvent'>): void {
    const report = this.takeReport();
    if (!report) return;
    const { cur_road_blocks, obj } = reply;
    const { event_id, completed_time } = cur_road_blocks;
    // The first answer got lost: the login since then has brought what the player has gained.
    const isKnown = completed_time < ownPlayer().getLoginTime();
    this.model.removeEmergencyProcessingInfosById(event_id);
    this.model.updateEmergencyCompleteInfos(cur_road_blocks);
    this.setCurEmergencyId(0);
    if (report.type === EmergencyType.Pk)
      this.showMatchResult(report.body.double, obj && 'num' in obj ? obj : null, isKnown);
    else if (obj && 'money' in obj) this.receiveCoins(obj.money, isKnown);
  }

  /** After a match that was declined there is nothing to show. `bonus` is the cat's. */
  private showMatchResult(double: number, bonus: PetBonusRecord | null, isKnown: boolean): void {
    const battle = BattleController.getInstance();
    if (battle.getBattleDirector().getBattleState() !== BattleState.BattleOver) return;
    PetController.getInstance().setBattleReward(bonus);
    // The rows of the result count up to what the child has now.
    const row = battle.getModel().getBattleCfgData();
    for (const { attribute, points } of row && !isKnown ? matchGains(row, double) : []) {
      ownPlayer().addAttr(attribute, points + (bonus?.num ?? 0));
    }
    battle.showResult(double);
  }

  /** A match whose result doesn't count is over all the same. */
  private leaveBattle(): void {
    if (UIManager.getInstance().isShow(ScreenId.Battle)) HomeController.getInstance().playBgMusic();
    BattleController.getInstance().getBattleDirector().exitBattle();
    UIManager.getInstance().close(ScreenId.Battle);
    EventCenter.event(EventName.HomeUIShow);
  }

  private receiveCoins(money: number, isKnown: boolean): void {
    if (!money) return;
    GameUtil.flyTips(StringUtil.getInstance().coinImgHtml(money));
    if (!isKnown) ownPlayer().changeMoney(money, true);
  }

  // ---- photos ----

  /** Buys a photo that nobody has taken. */
  buyEvent(illustration_id: number): void {
    this.ask('game.eventHandler.buyEvent', { illustration_id });
  }

  private retBuyEvent({ flower, data }: ReplyFields<'game.eventHandler.buyEvent'>): void {
    ownPlayer().setFlower(flower);
    this.model.updateEmergencyProcessingInfos(data);
    tellPhotoOfPost(data.event_id);
  }

  // ---- the friends' circle ----

  initEventMsg(circle: Record<string, Record<string, CircleEntry>> | undefined): void {
    if (!circle) return;
    this.model.talk.initLikeAndCommentList(circle);
    EventCenter.event(EventName.CircleTalkRefresh);
  }

  /** `like` is 0 to take it back. */
  addEventLike(nid: number, like: number): void {
    this.ask('game.friendHandler.addEventLike', { nid, like });
  }

  private retAddEventLike(entry: CircleEntry): void {
    const { nid, uid, like_time } = entry;
    this.model.talk.updateLikeInfo(entry);
    if (like_time) EventCenter.event(EventName.CIRCLE_ADD_LIKE, [nid, this.model.talk.checkIsSelf(uid)]);
    else EventCenter.event(EventName.CIRCLE_CANCEL_LIKE, [nid]);
  }

  /** `type` is 0 to write, 1 to delete what the player has written. */
  addEventMsg(nid: number, type: number, message: string): void {
    this.ask('game.friendHandler.addEventMsg', { nid, type, message });
  }

  private retAddEventMsg(entry: CircleEntry): void {
    if (entry.msg_time) {
      UIManager.getInstance().close(ScreenId.CircleWriteComment);
      this.addComment(entry);
    } else {
      this.deleteComment(entry.nid, ownPlayer().getCharacterId());
    }
  }

  private addComment(entry: CircleEntry): void {
    this.model.talk.updateCommentInfo(entry);
    EventCenter.event(EventName.CIRCLE_ADD_COMMENT, [entry.nid]);
  }

  private deleteComment(nid: number, uid: number): void {
    this.model.talk.deleteComment(nid, uid);
    EventCenter.event(EventName.CIRCLE_DELETE_COMMENT, [nid]);
  }
}
