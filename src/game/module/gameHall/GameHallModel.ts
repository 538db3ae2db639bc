import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import type { Tables } from '#content/table';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { WorkingController } from '#game/module/working/WorkingController';
import { GamePlayType } from '#protocol/enums/GamePlayType';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { ownPlayer } from '#session/ownPlayer';
import { playType } from './gameHallRules';

/** Worth of a small and a big coin while there is no income. */
const PLAIN_COINS = { minCoin: 100, maxCoin: 200 };

/** How often the games can be played today, and what they bring. */
export class GameHallModel extends BaseModel {
  /** A coin keeps its worth as long as the child stays in a stage. */
  private coins?: { stage: number; small: number; big: number };

  /** With a new child, work begins anew. */
  override reset(): void {
    this.coins = undefined;
  }

  getGamePlayType(type: MiniGameType): GamePlayType {
    return playType(this.getGameRemainingTimesByType(type), this.getGameAdTimesByType(type));
  }

  getGameRemainingTimesByType(type: MiniGameType): number {
    return this.getGameMaxTimesByType(type) - this.getGamePlayTimesByType(type);
  }

  getGamePlayTimesByType(type: MiniGameType): number {
    if (type === MiniGameType.LinkLink) return ownPlayer().getLLKNum();
    if (type === MiniGameType.CoinRain) return ownPlayer().getCoinRainNum();
    return type === MiniGameType.BabyRun ? ownPlayer().getDfwNum() : 0;
  }

  getGameMaxTimesByType(type: MiniGameType): number {
    if (type === MiniGameType.LinkLink) return configValue(45, 'data2');
    return type === MiniGameType.CoinRain ? configValue(46, 'data2') : 0;
  }

  /** With so many plays left, the next one costs an advertisement. */
  getGameAdTimesByType(type: MiniGameType): readonly number[] {
    const row = (id: number) => ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, id);
    if (type === MiniGameType.LinkLink) {
      const counts = row(100);
      return counts ? [counts.data1, counts.data2] : [];
    }
    const rows = type === MiniGameType.CoinRain ? [row(91), row(92), row(93)] : [];
    return rows.every((counts) => counts !== null) ? rows.map((counts) => counts.data1) : [];
  }

  getHaveFreeTimes(): boolean {
    return [MiniGameType.LinkLink, MiniGameType.CoinRain].some(
      (type) => this.getGamePlayType(type) === GamePlayType.FreePlay,
    );
  }

  /** Seconds of a link match. */
  getLLKGameTime(): number {
    return configValue(71, 'data1', 90);
  }

  /** Seconds within which the whole reward is paid. */
  getLLKMinGameTime(): number {
    return configValue(71, 'data2', 30);
  }

  getCoinRainMaxTime(): number {
    return configValue(47, 'data1', 30);
  }

  getCoinRainCoinNum(): { minCoin: number; maxCoin: number } {
    const stage = ownPlayer().getStage();
    if (!this.coins?.small || this.coins.stage !== stage) {
      const income = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
      this.coins = { stage, small: configValue(48, 'data1') * income, big: configValue(48, 'data2') * income };
    }
    const talents = SpecialtyController.getInstance().getModel();
    return {
      minCoin: talents.getCoinRainRewardNum(this.coins.small) || PLAIN_COINS.minCoin,
      maxCoin: talents.getCoinRainRewardNum(this.coins.big) || PLAIN_COINS.maxCoin,
    };
  }

  // ---- the round on the island ----

  getBabyRunGridCfg(): readonly Tables['climb_map'][] {
    return (
      ConfigManager.getInstance().getDataByType(ConfigTable.CLIMB_MAP, 'stage_id', ownPlayer().getStage(), false) ?? []
    );
  }

  /** Throws that an advertisement adds, and as many as a day begins with. */
  getBabyRunAdAddTimes(): number {
    return configValue(54, 'data1', 5);
  }

  getBabyRunMaxAdTimes(): number {
    return configValue(54, 'data2', 5);
  }

  getBabyRunGameType(): GamePlayType {
    if (ownPlayer().getDfwNum() > 0) return GamePlayType.FreePlay;
    return ownPlayer().getDfwAdv() < this.getBabyRunMaxAdTimes() ? GamePlayType.CostPlay : GamePlayType.TimeLimit;
  }
}
