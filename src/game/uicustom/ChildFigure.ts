import { boy, type Stage } from '#art/figure/proportions';
import type { At } from '#engine';
import { LivingFigure } from '#game/figure/LivingFigure';
import { ownPlayer } from '#session/ownPlayer';

interface Options extends At {
  figureScale?: number;
  /** Label of what he does. */
  motion?: string;
  /** How much of him is seen above an edge at y that hides the rest. Without it he stands there. */
  seen?: number;
}

/** A player's child as he is now: at his age, in what he wears. */
export class ChildFigure extends LivingFigure {
  constructor(
    { figureScale = 1, motion = 'idle', seen = Number.POSITIVE_INFINITY, y = 0, ...at }: Options = {},
    player = ownPlayer(),
  ) {
    const stage = player.getStage();
    const hidden = Math.max(0, boy[stage as Stage].height * figureScale - seen);
    super({ ...at, y: y + hidden, figureScale });
    void this.show({ role: `role${stage}.ani`, motion, outfit: player.getClothesId() });
  }
}
