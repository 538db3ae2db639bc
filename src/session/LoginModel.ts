import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { LearnInfo } from '#protocol/routes/roomHandler';
import { LoadingStep } from './LoadingStep';
import { ownPlayer } from './ownPlayer';
import { rewardedShares } from './playerConfig';
import type { UserInfo } from './UserInfo';

/** Who logs in, how far the login has come, and the player record. */
export class LoginModel extends BaseModel {
  /** The player's account on the host. Alone it is enough to log in, so it never goes into a log. */
  private openid?: string;
  private inviteId = 0;
  private offlineMoney = 0;
  private loadingStep = LoadingStep.START;
  private readonly userinfo: UserInfo = ownPlayer();

  getUserinfo(): UserInfo {
    return this.userinfo;
  }

  setUserinfo(body: PlayerRecord & { server_time: number }): void {
    const { character_id, off_exp: unseen } = this.userinfo;
    this.userinfo.writeData(body);
    // What school has brought is told once, and the line may have broken before the player saw it.
    if (character_id === body.id && !this.userinfo.getIsAttrExp()) this.userinfo.off_exp = unseen;
    this.userinfo.setServerTime(body.server_time);
  }

  getOpenid(): string | undefined {
    return this.openid;
  }

  setOpenid(openid: string): void {
    this.openid = openid;
  }

  /** The player whose link started the game, 0 for none. */
  getInviteId(): number {
    return this.inviteId;
  }

  setInviteId(id: number): void {
    this.inviteId = id;
  }

  /** Coins earned while the player was away and not yet collected. */
  getOfflineMoney(): number {
    return this.offlineMoney;
  }

  setOfflineMoney(money: number): void {
    this.offlineMoney = money;
  }

  /** True when today's share rewards are used up. */
  getShareTimeMax(): boolean {
    return this.userinfo.getShareRewarTimes() >= rewardedShares();
  }

  updateLearnInfo(info: LearnInfo | undefined): void {
    if (!info) return;
    this.userinfo.setAttributes(info);
    this.userinfo.setLearnExp(info.learn_exp);
    this.userinfo.setLearnTime(info.learn_time);
    this.userinfo.setLearnId(info.learn_id);
  }

  updateLoadingSetp(step: LoadingStep): void {
    if (step === this.loadingStep) return;
    this.loadingStep = step;
    EventCenter.event(EventName.UPDATE_LOADING_STEP, [step]);
  }
}
