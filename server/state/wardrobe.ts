import { tables } from '#content/tables';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import { ItemType } from '#protocol/enums/ItemType';
import { readRewards } from '#protocol/rewards';
import type { ClothesInvite, ClothesRecord } from '#protocol/routes/clothesHandler';
import { give, givesItem } from '../economy/goods';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { givePhoto } from './events';
import { playerState } from './playerState';
import { countForYear } from './years';

/** The outfits that the player owns or is on the way to; those that come with a stage are owned from the start. */
export const wardrobeState = playerState(
  'wardrobe',
  ({ id }): ClothesRecord[] =>
    tables.clothes_type
      .filter((row) => row.purchase_type === ClothesPurchaseType.ByDefault)
      .map((row) => ({ uid: id, clothes_id: row.id, stage: row.stage_id, own: 1, num: 0 })),
  { kept: true },
);

/** Who has helped towards an outfit, by outfit and helper. */
export const helperState = playerState('clothesHelpers', (): Record<string, Record<string, ClothesInvite>> => ({}), {
  kept: true,
});

/** Outfits that the player may take without paying. */
export const freeClothesState = playerState('freeClothes', (): number[] => [], { kept: true });

/** The record of one outfit, made when the player first does something for it; nothing for an outfit that isn't. */
export function outfitOf(player: Player, id: number): ClothesRecord | undefined {
  const outfits = wardrobeState.of(player);
  let outfit = outfits.find((known) => known.clothes_id === id);
  const row = tables.clothes_type.get(id);
  if (!outfit && row) {
    outfit = { uid: player.id, clothes_id: id, stage: row.stage_id, own: 0, num: 0 };
    outfits.push(outfit);
  }
  return outfit;
}

/** Hands over an outfit and the attribute points that come with it. Whoever has it from an earlier life gets the points. */
export function giveOutfit(context: Context, id: number): void {
  const outfit = outfitOf(context.player, id);
  if (!outfit) throw new Error(`There is no outfit ${id}.`);
  const { illustration_id, train_award } = tables.clothes_type.get(id)!;
  if (!outfit.own) {
    outfit.own = 1;
    countForYear(context.player, 'clothes');
    context.push('onClothes', { clothes_id: id, own: 1, num: outfit.num });
    givePhoto(context, illustration_id);
  }
  give(context, readRewards(train_award));
}

givesItem(ItemType.CLOTHES, giveOutfit);
