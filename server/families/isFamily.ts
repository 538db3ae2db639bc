import { families } from '#content/items/families';

const homes = new Set(families.map(({ home }) => home));

/** Whether this player is one of the server's own, whom nobody plays. */
export const isFamily = (id: number): boolean => homes.has(id);
