/*
 * Takes the flower offer of the shop for an advertisement as soon as the rest since the last claim
 * is over.
 */
import { tables } from '#content/tables';
import { restAfter, stateAfterRest } from '#game/module/mall/mallRules';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { shopState } from '#server/state/shop';
import type { Circumstances, Pastime } from './Pastime';

const SECONDS = 30;

/** What the shopkeeper gives for an advertisement. */
export class FreeFlowers implements Pastime {
  constructor(private readonly world: Circumstances) {}

  play(): number {
    const { client, adverts } = this.world;
    // Without an entry he counts as somebody who has claimed nothing yet.
    const claim = client.stateOf(shopState).claims[ShopType.Flower] ?? { num: 0, time: 0 };
    const offer = tables.shop_type.find(({ shop_id }) => shop_id === ShopType.Flower)!;
    // The client's clock runs in milliseconds, this rule reckons in seconds.
    const state = stateAfterRest(claim, offer.max, restAfter(offer, claim.num), client.now / 1000);
    // The advertisement comes last, so none is watched while the offer still rests.
    if (state !== ShopReceiveState.CanReceive || !adverts.watch()) return 0;
    client.ask('game.shopHandler.getShop', { id: offer.id });
    return SECONDS;
  }
}
