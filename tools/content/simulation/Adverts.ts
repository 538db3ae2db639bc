import { GamePlayType } from '#protocol/enums/GamePlayType';
import type { HeadlessClient } from './HeadlessClient';

/** The advertisements of a day. Nobody watches every one that he may. */
export class Adverts {
  private left = 0;

  constructor(
    private readonly client: HeadlessClient,
    private readonly aDay: number,
  ) {}

  beginDay(): void {
    this.left = this.aDay;
  }

  /** Watches one, if the player is still willing, or gives a card instead. */
  watch(): boolean {
    if (this.client.record.adv_jump > 0) return this.client.ask('game.userHandler.userAdvJump', {}) !== undefined;
    if (this.left === 0) return false;
    this.left--;
    this.client.ask('game.taskHandler.addAdvTask', {});
    return true;
  }

  /** Some plays of a day are free, others cost an advertisement. */
  allows(play: GamePlayType): boolean {
    return play === GamePlayType.FreePlay || (play === GamePlayType.CostPlay && this.watch());
  }
}
