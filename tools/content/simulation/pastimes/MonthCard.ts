import { hasCard } from '#game/module/cz/czRules';
import type { Circumstances, Pastime } from './Pastime';

const SECONDS = 4;

/** What a month card brings on each of its days. */
export class MonthCard implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client } = this.world;
    if (!hasCard(client.record, client.now / 1000) || client.record.monthcard_flag) return 0;
    client.ask('game.shopHandler.getMonthCard', {});
    return SECONDS;
  }
}
