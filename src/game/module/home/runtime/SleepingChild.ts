import { Box } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { UserController } from '#session/UserController';

/** The child in its bed, seen from above; x and y are the middle of the pillow. */
export class SleepingChild extends Box {
  constructor() {
    super();
    const user = UserController.getInstance().getUserInfo();
    const child = new LivingFigure({ figureScale: 1 });
    this.addChild(child);
    void child.show({ role: `role${user.getStage()}.ani`, motion: 'sleep', outfit: user.getClothesId() });
  }
}
