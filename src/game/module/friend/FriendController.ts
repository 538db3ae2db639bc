import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { type RefusalTable, type ReplyTable, refusalOf } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box } from '#engine';
import { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import { ResultCode } from '#protocol/ResultCode';
import type { Collection, ReplyFields } from '#protocol/routes';
import type { BoardMessage, CircleEntry, FriendRecord } from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import type { UserInfo } from '#session/UserInfo';
import { type FriendEntry, FriendModel, FriendRedType } from './FriendModel';

/** A visit to a friend. The room stands upon this file, so it is handed in. */
export interface Visit {
  readonly friendUserinfo: UserInfo;
  /** Fetches what is missing, then goes there. */
  loadPreRes(): void;
  createRoom(parent: Box): void;
  playMotion(id: number): void;
  /** There is something to learn with. */
  readonly hasStudies: boolean;
  /** For whoever doesn't see what can be tapped in the room. */
  offerStudy(): void;
  /** Sweeps one thing up and says whether another still lies about. */
  sweep(): boolean;
  exitFirendHome(): void;
}

/** Friends, their messages, gifts and homes. */
export class FriendController extends BaseController {
  override readonly model: FriendModel = new FriendModel(this);

  /** Handed in at the start: who shows what friends say to posts. */
  takeCircle?: (circle: Record<string, Record<string, CircleEntry>>) => void;
  /** Players whose children are about as old. */
  getStrangers: () => readonly { id: number; face: string; name: string }[] = () => [];

  /** Who is being asked to become a friend. */
  private readonly adding = new Set<number>();

  override init(): void {
    super.init();
    for (const event of [EventName.RefreshPkList, EventName.FRIEND_RECOMMEND_UPDATE]) {
      EventCenter.getInstance().on(event, this, this.onUpdateRecommend);
    }
  }

  getModel(): FriendModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.friendHandler.reqFriendData': ({ friend, ask }) => {
      this.model.initFriendBaseData(friend);
      this.model.initApplays(ask);
      EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
      this.ask('game.friendHandler.reqFriendRoom', {});
    },
    'game.friendHandler.reqFriendRoom': ({ data, circle }) => {
      this.model.setFriendDetailInfo(data);
      this.takeCircle?.(circle);
    },
    'game.friendHandler.setFriend': ({ accept_friend, accept_message }) => {
      ownPlayer().setAcceptFriend(accept_friend);
      ownPlayer().setAcceptMessage(accept_message);
      EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
    },
    'game.friendHandler.findUser': ({ data }) => EventCenter.event(EventName.FRIEND_FIND_USER, data),
    'game.friendHandler.setSignature': ({ signature }) => {
      ownPlayer().setSignature(signature);
      GameUtil.flyTipsByKey(TextId.signatureSaved);
      EventCenter.event(EventName.UpdateSignature);
    },
    'game.friendHandler.giveFriend': ({ data }) => {
      this.updateFriends(data, EventName.FRIEND_SEND_GIFT_SUCCESS);
      GameUtil.flyTipsByKey(TextId.presentSent);
    },
    'game.friendHandler.getFriend': (reply) => this.retGetFriend(reply),
    'game.shopHandler.buyFriendShop': ({ friend_coin }) => ownPlayer().setFriendCoin(friend_coin),
    onFriend: (friend) => {
      this.model.appendFriendBaseInfo(friend);
      EventCenter.event(EventName.UPDATE_FRIEND_INFO);
    },
    onAddFriend: ({ friend, message }) => {
      if (!friend || !message) return;
      this.model.appendFriendBaseInfo(friend);
      this.model.appendFriendDetailInfo(message);
      this.model.deleteApply(friend.friend_id);
      EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
      EventCenter.event(EventName.UPDATE_FRIEND_INFO);
    },
    onFriendAsk: (request) => {
      this.model.appendApplyInfo(request);
      EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
    },
    onFriendDel: (id) => {
      this.model.delFriendInfo(id);
      EventCenter.event(EventName.UPDATE_FRIEND_INFO);
      this.model.checkRed();
    },
    onFriendMessage: (message) => this.onFriendMessage(message),
  };

  protected override readonly refusals: RefusalTable = {
    'game.friendHandler.findUser': (refusal) => {
      this.showErrorTips(refusal);
      EventCenter.event(EventName.FRIEND_FIND_USER);
    },
    'game.friendHandler.addFriend': (refusal) => {
      this.adding.clear();
      this.showErrorTips(refusal);
    },
    'game.friendHandler.refFriend': (refusal) => this.showErrorTips(refusal),
    'game.friendHandler.agreeFriend': (refusal) => this.showErrorTips(refusal),
    'game.friendHandler.delFriend': (refusal) => this.showErrorTips(refusal),
    'game.friendHandler.readFriend': (refusal) => this.showErrorTips(refusal),
    'game.friendHandler.setFriend': (refusal) => {
      this.showErrorTips(refusal);
      EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
    },
  };

  override PacketHandler(...packet: Packet): void {
    super.PacketHandler(...packet);
    // He is no friend any more, and has no board.
    if (refusalOf(...packet)?.code === ResultCode.FRIEND_NULL) UIManager.getInstance().close(ScreenId.FriendMessage);
  }

  /** What was on its way on the last connection is answered no more. */
  startData(): void {
    this.adding.clear();
    EventCenter.event(EventName.FRIEND_FIND_USER);
    this.model.initCfg();
    this.model.initActCdTime();
    this.sendPackFun('game.friendHandler.reqFriendData', {});
  }

  /** Friends grow, furnish and change their clothes: their windows show them as they are now. */
  lookAtFriends(): void {
    if (this.model.getFriendNum() > 0) this.sendPackFun('game.friendHandler.reqFriendRoom', {});
  }

  /** A friend has asked, written or given something. */
  getFriendTips(): boolean {
    const { model } = this;
    return model.getApplys().length > 0 || model.getMessageOrGiftRed(FriendRedType.MESSAGE) || model.canCollect();
  }

  private onUpdateRecommend(): void {
    this.model.updateRecommend(this.getStrangers());
  }

  // ---- finding and being found ----

  setAcceptAddFriend(isWelcome: boolean): void {
    this.ask('game.friendHandler.setFriend', { sign: Number(isWelcome), message: ownPlayer().getAcceptMessage() });
  }

  findUser(friend_id: number): void {
    this.sendPackFun('game.friendHandler.findUser', { friend_id });
  }

  addFriend(friend_id: number): void {
    // A second tap would be told not to ask twice.
    if (this.adding.has(friend_id)) return;
    this.adding.add(friend_id);
    const tell = () => {
      this.adding.delete(friend_id);
      this.model.addApplyId(friend_id);
      GameUtil.flyTipsByKey(TextId.friendRequestSent);
      EventCenter.event(EventName.FRIEND_ADD_USER, friend_id);
    };
    this.sendPackFun('game.friendHandler.addFriend', { friend_id }, this.whenGranted(tell));
  }

  refFriend(friend_id: number): void {
    const forget = () => this.forgetApply(friend_id, EventName.FRIEND_REF_USER);
    this.sendPackFun('game.friendHandler.refFriend', { friend_id }, this.whenGranted(forget));
  }

  agreeFriend(friend_id: number): void {
    if (this.model.getIsMaxCount()) {
      GameUtil.flyTipsByKey(TextId.friendListIsFull);
      return;
    }
    const forget = () => this.forgetApply(friend_id, EventName.FRIEND_AGREE_USER);
    this.sendPackFun('game.friendHandler.agreeFriend', { friend_id }, this.whenGranted(forget));
  }

  /** Also counts when the player has left the door before the answer was there. */
  private forgetApply(id: number, event: EventName.FRIEND_REF_USER | EventName.FRIEND_AGREE_USER): void {
    this.model.deleteApply(id);
    EventCenter.event(event, id);
    EventCenter.event(EventName.UPDATE_APPLY_FRIEND);
  }

  reqDelFriend(friend_id: number): void {
    const part = () => {
      this.model.delFriendInfo(friend_id);
      EventCenter.event(EventName.FRIEND_DELETE_INFO, friend_id);
      GameUtil.flyTipsByKey(TextId.deleted);
      this.model.checkRed();
    };
    this.sendPackFun('game.friendHandler.delFriend', { friend_id }, this.whenGranted(part));
  }

  // ---- what is written ----

  reqSetSign(signature: string): void {
    this.ask('game.friendHandler.setSignature', { signature });
  }

  /** To the friend whose board is open. */
  reqTalkFriend(message: string): void {
    const friend = this.friendHere();
    if (!friend) return;
    this.ask('game.friendHandler.talkFriend', { friend_id: friend.friend_id, message }, ({ data }) => {
      if (data) this.model.appendMessage(friend, data);
      EventCenter.event(EventName.FRIEND_MESSAGE_SUCCESS, true);
    });
  }

  reqReadFriend(): void {
    const friend = this.friendHere();
    if (!friend) return;
    const tell = () => {
      friend.see_message = 0;
      EventCenter.event(EventName.FRIEND_MESSAGE_SEED);
      this.model.checkRed();
    };
    this.sendPackFun('game.friendHandler.readFriend', { friend_id: friend.friend_id }, this.whenGranted(tell));
  }

  private onFriendMessage(message: BoardMessage): void {
    this.model.updateFriendMessage(message);
    const isBoardOpen = UIManager.getInstance().isShow(ScreenId.FriendMessage);
    if (isBoardOpen && this.model.getCurControlFriend()?.friend_id === message.uid) this.reqReadFriend();
  }

  private friendHere(): FriendEntry | undefined {
    const friend = this.model.getCurControlFriend();
    if (!friend) GameUtil.flyTipsByKey(TextId.friendNotFound);
    return friend;
  }

  // ---- gifts ----

  /** To one friend, or to all who had none today. */
  reqGiveFriend(friend_id = 0): void {
    this.ask('game.friendHandler.giveFriend', { friend_id });
  }

  reqGetFriend(friend_id = 0): void {
    this.ask('game.friendHandler.getFriend', { friend_id });
  }

  private retGetFriend(reply: ReplyFields<'game.friendHandler.getFriend'>): void {
    this.updateFriends(reply.data, EventName.FRIEND_GET_GIFT_SUCCESS);
    // The event of the coins shows both.
    ownPlayer().setFriendCoinLimit(reply.friend_coin_limit);
    ownPlayer().setFriendCoin(reply.friend_coin);
    GameUtil.flyTipsByKey(TextId.received);
  }

  private updateFriends(friends: Collection<FriendRecord> | undefined, event: EventName): void {
    if (!friends) return;
    for (const friend of Object.values(friends)) if (friend) this.model.appendFriendBaseInfo(friend, false);
    this.model.checkRed();
    EventCenter.event(event);
  }

  reqBuyFriendShop(shop_id: number): void {
    this.ask('game.shopHandler.buyFriendShop', { shop_id });
  }

  // ---- visits ----

  /** The visit that goes on, if the player isn't at home. */
  private visit: Visit | undefined;

  visitFriend(visit: Visit): void {
    this.visit = visit;
    visit.loadPreRes();
  }

  /** The friend whose home is being visited. */
  getFriendUserinfo(): UserInfo | null {
    return this.visit?.friendUserinfo ?? null;
  }

  createFriendRoom(): void {
    const screen = UIManager.getInstance().getView(ScreenId.FriendHome)?.view as Box | undefined;
    const parent = screen?.findByName('TOP_LEFT');
    if (parent) this.visit?.createRoom(parent);
  }

  /** Without a number the child does what he likes. */
  playMotion(id = 0): void {
    this.visit?.playMotion(id);
  }

  /** Plays something with the friend's cat, once it has rested from the last time. */
  playWithCat(play: number): void {
    const wait = this.model.getAcCanDoByType(FriendCooldownType.PlayPet);
    if (wait > 0) {
      GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.catRestsForSeconds, wait));
      return;
    }
    EventCenter.event(EventName.PET_UPDATE_ACTION, play);
    this.model.setActTimeByType(FriendCooldownType.PlayPet);
  }

  getVisit(): Visit | undefined {
    return this.visit;
  }

  /** A second tap finds the player on his way already. */
  goHome(): void {
    const { visit } = this;
    this.visit = undefined;
    visit?.exitFirendHome();
  }
}
