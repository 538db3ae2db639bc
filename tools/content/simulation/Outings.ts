import { tables } from '#content/tables';
import { drawOuting, paymentFor } from '#game/module/out/outRules';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import type { HeadlessClient } from './HeadlessClient';

const HOUR = 3600;
const LONGEST_HOURS = 4;
const PAID_WITH_FLOWERS = 1;
/** Flowers that a thing to take along must leave for presents. */
const FLOWER_RESERVE = 250;

/** The child goes out while nobody is there. */
export class Outings {
  constructor(
    private readonly client: HeadlessClient,
    private readonly chance: () => number,
  ) {}

  /** Welcomes him home. */
  comeBack(): void {
    const { client } = this;
    const { out_id, out_time } = client.record;
    if (!out_id) return;
    client.ask('game.userHandler.sysMoodUser', {});
    if (out_time <= client.now / 1000) client.ask('game.userHandler.reqOutOver', {});
  }

  /** Sends him out for as long as the player stays away, if that is long enough. */
  leave(secondsAway: number): void {
    const { client, chance } = this;
    const { stage, learn_id, out_id } = client.record;
    if (learn_id || out_id || secondsAway < HOUR) return;
    const minutes = 60 * Math.min(LONGEST_HOURS, Math.floor(secondsAway / HOUR));
    const outings = tables.out_type.filter(({ stage_id, time }) => stage_id === stage && time === minutes);
    const { id } = drawOuting(outings, chance())!;
    client.ask('game.userHandler.reqOut', { id, itemId: this.buyThing(), isGuide: false });
  }

  /** The best thing for flowers that aren't needed, or none. */
  private buyThing(): number {
    const { client } = this;
    const { flower, stage } = client.record;
    const best = tables.out_item
      .filter(({ cost_type, stage_id }) => stage_id === stage && paymentFor(cost_type) === OutItemCostType.Flower)
      .filter(({ cost }) => cost + FLOWER_RESERVE <= flower)
      .sort((a, b) => b.bonus - a.bonus)[0];
    const isBought =
      best &&
      client.ask('game.itemHandler.changeOutItem', { id: best.id, num: 1, money: best.cost, type: PAID_WITH_FLOWERS });
    return isBought ? best.id : 0;
  }
}
