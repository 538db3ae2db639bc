import type { ClothesRecord } from '#protocol/routes/clothesHandler';
import { playerState } from './playerState';

/** The outfits that the player owns or is on the way to. */
export const wardrobeState = playerState('wardrobe', (): ClothesRecord[] => [], { kept: true });
