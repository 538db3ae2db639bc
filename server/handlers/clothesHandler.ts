import type { Handler } from '../handler';
import { wardrobeState } from '../state/wardrobe';

export const reqClothesData: Handler<'game.clothesHandler.reqClothesData'> = (_body, { player }) => ({
  clothes_id: player.record.clothes_id,
  data: Object.fromEntries(wardrobeState.of(player).map((outfit) => [outfit.clothes_id, outfit])),
});
