import type { PlayerRecord } from '#protocol/PlayerRecord';

/** The cat and the other animals among the heads that players choose from. */
const FIRST = 17;
const ANIMALS = 8;

/** How others see a player. Whoever has no picture of his own is one of the animals, and stays it. */
export const faceOf = ({ id, face }: Readonly<Pick<PlayerRecord, 'id' | 'face'>>): string =>
  face || `swfhead/profile${FIRST + (id % ANIMALS)}.jpg`;
