import { type ImageOptions, image } from '#engine';
import { badge } from '#ui/kit';

/** What a match is about, as a medal with its name. */
export const themeMedal = (options: ImageOptions) =>
  image(
    { skin: 'battle/de.png', anchor: [0.5, 0.5], ...options },
    { labAttr: badge({ x: 90, y: 158, text: '德', tone: 'honey', size: 30 }) },
  );
