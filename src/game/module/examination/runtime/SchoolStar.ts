import { Image } from '#engine';
import { SchoolStarUI } from '#ui/skin/examination/SchoolStarUI';

const DEFAULT_WIDTH = 194;
const DEFAULT_STAR_WIDTH = 30;
const DEFAULT_STAR_DIS = 11;
const MOST_STARS = 5;

/** How good a school is. */
export class SchoolStar extends SchoolStarUI.Base {
  /** Two make a star. */
  initStar(value: number): void {
    for (const star of this.removeChildren()) star.destroy();
    const stars = Math.min(MOST_STARS, Math.max(0, value / 2));
    const count = Math.ceil(stars);
    const step = DEFAULT_STAR_WIDTH + DEFAULT_STAR_DIS;
    const left = (DEFAULT_WIDTH - (step * count - DEFAULT_STAR_DIS)) / 2;
    for (let i = 0; i < count; i++) {
      const skin = `examinationCommon/star_${i < Math.floor(stars) ? 0 : 1}.png`;
      this.addChild(new Image({ skin, x: left + i * step, w: DEFAULT_STAR_WIDTH, h: DEFAULT_STAR_WIDTH }));
    }
  }
}
