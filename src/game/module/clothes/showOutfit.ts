import type { Tables } from '#content/table';
import type { Image } from '#engine';

/** In the window of a card, below its ribbon. */
const ON_CARD = { room: 420, scale: 1.22 };

/** Shows the child in an outfit of his, no larger than `scale` says and no taller than `room`. */
export function showOutfit(picture: Image, outfit: Tables['clothes_type'], { room, scale } = ON_CARD): void {
  picture.skin = `stage${outfit.stage_id}/action/${outfit.try_img}`;
  picture.place({ scale: Math.min(scale, room / tallestPicture(outfit.stage_id)) });
}

/** With the highest hat of the stage. */
const tallestPicture = (stage: number): number => 250 + 32 * stage;
