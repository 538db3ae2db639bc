import type { Packet } from '#app/base/PacketManager';
import { handlePacket, type PacketTable, type RefusalTable, type ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { FOLLOW_REWARD_CLOTHES_ID } from '#protocol/constants';
import { ItemType } from '#protocol/enums/ItemType';
import { isSuccess } from '#protocol/isSuccess';
import { GIFT_CODE_USED, ResultCode } from '#protocol/ResultCode';
import type { Reply, ReplyFields } from '#protocol/routes';
import type { LoginModel } from './LoginModel';
import { PlayerPushes } from './PlayerPushes';
import { renamePrice } from './playerConfig';
import { Retries } from './Retries';

/** A reward for sharing must not get lost, so it is asked for until there is an answer. */
const SHARE_REWARD_RETRY_MS = 1500;
const MAX_FAILURES = 3;

/** What players do with their own account: name and picture, codes, rewards, the days and the end of a life. */
export abstract class PlayerOperations extends PlayerPushes {
  /** The account that the player is to have from now on, until the server has answered. */
  private newAccount = '';
  private stopShareReward: () => void = () => {};
  private exchangeKey = '';
  protected readonly dayAndLifeRetries = new Retries(this);
  /** A new life has been asked for, and the server hasn't said yet whether it has begun. */
  protected isRestarting = false;
  private failedDays = 0;
  private failedRestarts = 0;

  abstract getModel(): LoginModel;
  /** Stops everything that runs for the current child. */
  abstract stopSomeReq(): void;
  /** Back to the Loading scene and through the whole login, with the child that the server has now. */
  protected abstract startNewLife(releaseStage: boolean): void;

  protected override readonly replies: ReplyTable = {
    'game.userHandler.changeAccount': () => this.retChangeAccount(),
    'chat.chatHandler.checkString': ({ is_dir }) => EventCenter.event(EventName.DirtyWordRet, [is_dir]),
    'game.userHandler.changeName': (reply) => this.retChangeName(reply),
    'match.matchHandler.checkExchange': () => this.retExchangeCode(),
    'match.matchHandler.exchange': () => UIManager.getInstance().close(ScreenId.ExchangeGift),
    'game.userHandler.userFlower': ({ flower }) => this.getUserInfo().setFlower(flower),
    'game.roomHandler.stageChange': () => this.beginAnew(),
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.changeAccount': (refusal) => {
      this.newAccount = '';
      this.showErrorTips(refusal);
    },
    'game.userHandler.changeName': (refusal) => {
      if (this.getUserInfo().getFlower() < renamePrice()) GameUtil.flyTipsByKey(TextId.notEnoughFlowers);
      else this.showErrorTips(refusal);
    },
    'match.matchHandler.checkExchange': ({ code }) => this.refuseCode(code),
    'match.matchHandler.exchange': ({ code }) => {
      // The screen has no other way out, and after a lost connection the gift may have been handed out already.
      UIManager.getInstance().close(ScreenId.ExchangeGift);
      this.refuseCode(code);
    },
  };

  /** What matters whether the server agrees or not. */
  private readonly operationReplies: PacketTable = {
    'game.userHandler.reqSetAuthorization': (reply) => this.retSetAuthorization(reply),
    'game.userHandler.shareReward': (reply) => this.retShareReward(reply),
    'game.clothesHandler.reqAddFriendNum': (reply) => this.household.takeThanks(reply),
    'game.workHandler.reqGetOutMoney': (reply) => this.retGetOutMoney(reply),
    'game.userHandler.reqAddExp': (reply) => this.retAddExp(reply),
    'game.userHandler.restart': (reply) => this.retRestart(reply),
    'game.userHandler.addExp': (reply) => this.retGmAddExp(reply),
  };

  override PacketHandler(...packet: Packet): void {
    if (!handlePacket(this.operationReplies, ...packet)) super.PacketHandler(...packet);
  }

  // ---- name, picture, account ----

  reqSetAuthorization(name: string, face: string, sex: number): void {
    this.sendPackFun('game.userHandler.reqSetAuthorization', { name, face, sex });
  }

  private retSetAuthorization(reply: Reply<'game.userHandler.reqSetAuthorization'>): void {
    if (!isSuccess(reply)) return;
    const user = this.getUserInfo();
    user.setName(reply.name);
    user.setFace(reply.face);
    user.setSex(reply.sex);
    user.setAuthorization(1);
    if (UIManager.getInstance().isShow(ScreenId.AvatarReplace)) {
      UIManager.getInstance().close(ScreenId.AvatarReplace);
      GameUtil.flyTipsByKey(TextId.changeSaved);
    } else {
      GameUtil.flyTipsByKey(
        PlatformManager.getInstance().getSdk().isAndroid ? TextId.synchronised : TextId.permissionGranted,
      );
    }
    EventCenter.event(EventName.AuthSuccess);
  }

  changeAccount(account: string): void {
    if (!account) return;
    this.newAccount = account;
    this.ask('game.userHandler.changeAccount', { account });
  }

  /** After a new login: a line often breaks while the player is away to prove the other account. */
  protected resumeAccount(): void {
    this.changeAccount(this.newAccount);
  }

  private retChangeAccount(): void {
    this.getUserInfo().setAccount(this.newAccount);
    // The next login of this run must use the new account too.
    this.getModel().setOpenid(this.newAccount);
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.openid = this.newAccount;
    sdk.isTourist = false;
    this.newAccount = '';
    EventCenter.event(EventName.BIND_ACCOUNT);
    GameUtil.flyTipsByKey(TextId.accountBound);
  }

  /** Answers with the event `DirtyWordRet`: true when the text holds a forbidden word. */
  checkString(text: string): void {
    this.ask('chat.chatHandler.checkString', { data: text });
  }

  /** Names the child. */
  changeName(name: string): void {
    this.ask('game.userHandler.changeName', { name });
  }

  private retChangeName(reply: ReplyFields<'game.userHandler.changeName'>): void {
    this.getUserInfo().setSonName(reply.son_name);
    this.getUserInfo().setFlower(reply.flower);
    UIManager.getInstance().close(ScreenId.Rename);
    GameUtil.flyTipsByKey(TextId.nameChanged);
  }

  // ---- rewards from outside the game ----

  shareReward(id: number): void {
    if (!id) return;
    const user = this.getUserInfo();
    const shares = user.getShareRewarTimes();
    const send = () => {
      // The line broke before the answer, and the new login has told that the share counts.
      if (user.getShareRewarTimes() > shares) this.stopShareReward();
      else this.sendPackFun('game.userHandler.shareReward', { id });
    };
    this.stopShareReward();
    this.stopShareReward = clock.every(SHARE_REWARD_RETRY_MS, send);
    send();
  }

  private retShareReward(reply: Reply<'game.userHandler.shareReward'>): void {
    this.stopShareReward();
    if (isSuccess(reply)) this.getUserInfo().setShareRewardTimes(reply.share_num);
    else if (reply.code === ResultCode.TimeLimit) GameUtil.flyTipsByKey(TextId.noTriesLeft);
  }

  /** The player came back from the game's account on the host and follows it, or doesn't. */
  checkFollow(followed: boolean): void {
    if (this.household.ownsOutfit(FOLLOW_REWARD_CLOTHES_ID)) return;
    if (followed) {
      this.household.fetchOutfit(FOLLOW_REWARD_CLOTHES_ID);
      PlatformManager.getInstance().getSdk().incFans();
    } else {
      GameUtil.flyTipsByKey(TextId.followForOutfits);
    }
  }

  exchangeCode(key: string): void {
    this.exchangeKey = key;
    this.ask('match.matchHandler.checkExchange', { ex_key: key });
  }

  private retExchangeCode(): void {
    UIManager.getInstance().open(ScreenId.ExchangeGift);
    UIManager.getInstance().close(ScreenId.ExchangeCode);
  }

  private refuseCode(code: number): void {
    GameUtil.flyTipsByKey(code === GIFT_CODE_USED ? TextId.giftCodeUsed : TextId.giftCodeWrong);
  }

  getExchangeGift(): void {
    this.ask('match.matchHandler.exchange', { ex_key: this.exchangeKey });
  }

  /** Counts an advertisement watched to its end. */
  addAdvTask(): void {
    this.sendPackFun('game.taskHandler.addAdvTask', {});
  }

  /** Helps the friend whose link for an outfit was followed. */
  reqAddFriendNum(clothes_id: number, friend_id: number): void {
    this.sendPackFun('game.clothesHandler.reqAddFriendNum', { clothes_id, friend_id });
  }

  // ---- money ----

  userFlower(num: number): void {
    this.ask('game.userHandler.userFlower', { num });
  }

  /** Collects the coins earned while the player was away; type 1 pays for the multiple with flowers. */
  reqGetOutMoney(double = 1, type = 0): void {
    this.sendPackFun('game.workHandler.reqGetOutMoney', { double, type });
  }

  private retGetOutMoney(reply: Reply<'game.workHandler.reqGetOutMoney'>): void {
    if (!isSuccess(reply)) return;
    this.getModel().setOfflineMoney(0);
    GameUtil.flyTips(StringUtil.getInstance().coinImgHtml(reply.money));
    this.getUserInfo().changeMoney(reply.money, true);
    this.getUserInfo().setFlower(reply.flower);
  }

  // ---- a day, a life ----

  /** Tells the server that the current day of the child's life is over. */
  reqAddExp(): void {
    this.sendPackFun('game.userHandler.reqAddExp', {});
  }

  private retAddExp(reply: Reply<'game.userHandler.reqAddExp'>): void {
    if (!isSuccess(reply)) {
      this.failedDays++;
      if (this.failedDays < MAX_FAILURES) this.dayAndLifeRetries.askAgain('game.userHandler.reqAddExp', {});
      return;
    }
    this.failedDays = 0;
    const user = this.getUserInfo();
    user.setChange(reply.if_change);
    user.setStage(reply.stage);
    user.setExp(reply.exp);
    user.setAddTime(reply.add_time);
    if (reply.serverTime) user.setServerTime(reply.serverTime);
    this.household.growOlder();
    EventCenter.event(EventName.UpdateExp);
  }

  reqRestart(): void {
    this.isRestarting = true;
    this.sendPackFun('game.userHandler.restart', {});
  }

  private retRestart(reply: Reply<'game.userHandler.restart'>): void {
    const succeeded = isSuccess(reply);
    if (!succeeded) {
      this.failedRestarts++;
      if (this.failedRestarts < MAX_FAILURES) {
        this.dayAndLifeRetries.askAgain('game.userHandler.restart', {});
        return;
      }
    }
    this.failedRestarts = 0;
    this.isRestarting = false;
    this.startNewLife(succeeded);
  }

  // ---- test panel ----

  gmAddExp(num: number): void {
    this.sendPackFun('game.userHandler.addExp', { num });
  }

  private retGmAddExp(reply: Reply<'game.userHandler.addExp'>): void {
    if (!isSuccess(reply)) return;
    this.getUserInfo().setExp(reply.exp);
    EventCenter.event(EventName.UpdateExp);
  }

  /** The goods arrive as a push. */
  reqAddItem(type = ItemType.MONEY, num = 1, id = 0): void {
    this.sendPackFun('game.itemHandler.reqAddItem', { type, id, num });
  }

  stageChange(stage: number): void {
    this.ask('game.roomHandler.stageChange', { stage });
  }

  /** Whatever runs and is open here makes place for the child as the server has him. */
  protected beginAnew(): void {
    this.stopSomeReq();
    this.failedRestarts = 0;
    this.isRestarting = false;
    this.startNewLife(true);
  }
}
