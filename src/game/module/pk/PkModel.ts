import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import type { PkType } from '#protocol/enums/PkType';
import type { Collection } from '#protocol/routes';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import type { Opponent } from '#protocol/routes/matchHandler';
import { ownPlayer } from '#session/ownPlayer';
import { PkPlayerInfo } from './PkPlayerInfo';
import { CHALLENGES_KEPT, pkPrice, pkTypeOf } from './pkRules';

const newestFirst = (one: ChallengeRecord, other: ChallengeRecord) => other.time - one.time;

/** Children that can be challenged, and those who have challenged the player's. */
export class PkModel extends BaseModel {
  private pkPlayerList: readonly PkPlayerInfo[] = [];
  private challengeList: readonly ChallengeRecord[] = [];
  private playerInfo: PkPlayerInfo | null = null;

  // ---- whom to challenge ----

  setPkPlayerList(players: Collection<Opponent> = []): void {
    const own = ownPlayer().getCharacterId();
    this.pkPlayerList = Object.values(players)
      .filter(({ id }) => id !== own)
      .map((player) => new PkPlayerInfo(player));
    EventCenter.event(EventName.RefreshPkList);
  }
  getPkPlayerList(): readonly PkPlayerInfo[] {
    return this.pkPlayerList;
  }

  /** The opponent of the challenge that begins or goes on. */
  setPlayerInfo(opponent: PkPlayerInfo): void {
    this.playerInfo = opponent;
  }
  getPlayerInfo(): PkPlayerInfo | null {
    return this.playerInfo;
  }

  // ---- how often ----

  getMaxPkTime(): number {
    return SpecialtyController.getInstance()
      .getModel()
      .getBattleTime(configValue(2, 'data1', 10));
  }

  /** Challenges that are left today. */
  getRemainingPkTime(): number {
    return Math.max(0, this.getMaxPkTime() - ownPlayer().getFightTime());
  }

  getPkType(): PkType {
    return pkTypeOf(this.getRemainingPkTime(), this.getPkCostFlower());
  }

  /** Flowers for the next challenge. */
  getPkCostFlower(): number {
    const tables = ConfigManager.getInstance();
    return pkPrice(this.getRemainingPkTime(), (id) => tables.getDataByIdFromObject(ConfigTable.CONFIG, id));
  }

  // ---- who has challenged the player ----

  /** Takes what the server has kept, in lists whose names mean nothing. */
  setChallengeInfo(stored: Record<string, Record<string, ChallengeRecord> | null> | undefined): void {
    this.challengeList = [];
    if (!stored) return;
    const records = Object.values(stored).flatMap((list) => Object.values(list ?? {}));
    this.challengeList = records
      .filter((record) => record?.bid)
      .sort(newestFirst)
      .slice(0, CHALLENGES_KEPT);
    EventCenter.event(EventName.REFRESH_CHALLENGE);
  }

  updateChallenge(record: ChallengeRecord): void {
    if (!record || this.challengeList.length >= CHALLENGES_KEPT) return;
    this.challengeList = [...this.challengeList, record].sort(newestFirst);
    EventCenter.event(EventName.REFRESH_CHALLENGE);
  }

  deleteChallengeInfo({ bid, time }: ChallengeRecord): void {
    const place = this.challengeList.findIndex((record) => record.bid === bid && record.time === time);
    if (place < 0) return;
    this.challengeList = this.challengeList.toSpliced(place, 1);
    EventCenter.event(EventName.REFRESH_CHALLENGE);
  }

  getChallengeInfo(): readonly ChallengeRecord[] {
    return this.challengeList;
  }

  /** Whoever has had all of today's rewards keeps further defences for tomorrow. */
  canAnswerChallenge(): boolean {
    const isRewardLeft = ownPlayer().getBattleReward() < this.getChallengeRewardMaxTime();
    return this.challengeList.some(({ flag }) => flag !== 0 || isRewardLeft);
  }

  /** Defences that are rewarded in a day, and the flowers for each. */
  getChallengeRewardMaxTime(): number {
    return configValue(137, 'data2', 5);
  }
  getChallengeRewardFlowerNum(): number {
    return configValue(137, 'data1', 50);
  }
}
