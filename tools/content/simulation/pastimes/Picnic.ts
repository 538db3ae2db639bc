/*
 * Makes one exchange for each call. Whatever his stars can pay for comes first, and an
 * advertisement is watched when they buy nothing. Stars that it brings can therefore be spent in
 * the next call, before another advertisement.
 */
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { exchangeOffers } from '#game/module/weekend/weekendRules';
import { ExchangeCostType } from '#protocol/enums/ExchangeCostType';
import { ItemType } from '#protocol/enums/ItemType';
import { exchangeState } from '#server/state/weekend';
import { type Circumstances, isAtTheFair, type Pastime } from './Pastime';

const SECONDS = 3;

/** Lucky stars at the weekend: advertisements bring them, and they buy whatever is left for the day. */
export class Picnic implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts, studies } = this.world;
    if (!isAtTheFair(client)) return 0;
    const { star, stage } = client.record;
    const done = client.stateOf(exchangeState);
    // An offer without an entry in `done` hasn't been used yet. Energy is left alone while
    // `studies` reports that he is rested.
    const open = exchangeOffers(tables.weekend_exchange, stage).filter(
      ({ id, type, exchange_max }) => (done[id] ?? 0) < exchange_max && !(type === ItemType.ENERGY && studies.isRested),
    );
    const payable = open.filter(({ cost, cost_type }) => cost_type === ExchangeCostType.Star && cost <= star);
    // The first payable offer in the order of the list wins, not the cheapest one.
    if (payable[0]) return this.exchange(payable[0]);
    const forAdvert = open.find(({ cost_type }) => cost_type === ExchangeCostType.Ad);
    return forAdvert && adverts.watch() ? this.exchange(forAdvert) : 0;
  }

  /**
   * Gives back the seconds, so that `play` can hand them on for both ways to pay.
   */
  private exchange({ id }: Tables['weekend_exchange']): number {
    this.world.client.ask('game.inviteHandler.reqExchange', { id });
    return SECONDS;
  }
}
