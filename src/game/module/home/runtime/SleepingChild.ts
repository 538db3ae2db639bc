import { Box } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { ownPlayer } from '#session/ownPlayer';

/** The pillow lies so far above the figure's own point. */
const PILLOW_HEIGHT = 184;

/** The child in its bed, seen from above; x and y are the middle of the pillow. */
export class SleepingChild extends Box {
  constructor() {
    super();
    const user = ownPlayer();
    const child = new LivingFigure({ y: PILLOW_HEIGHT });
    this.addChild(child);
    void child.show({ role: `role${user.getStage()}.ani`, motion: 'sleep', outfit: user.getClothesId() });
  }
}
