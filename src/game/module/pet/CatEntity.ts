import type { Tables } from '#content/table';
import { Box, clock } from '#engine';
import type { LivingFigure } from '#game/figure/LivingFigure';
import { RoomFigure } from '#game/module/home/room/RoomFigure';
import { PetBubbleManager } from './PetBubbleManager';
import { PetController } from './PetController';

const FADE_MS = 500;

/** The cat in a room. A tap asks what it wishes. */
export class CatEntity extends RoomFigure {
  private readonly tapArea = new Box({ name: 'btnCat', tap: true });

  constructor() {
    super(1);
    this.tapArea.onTap(() => PetController.getInstance().showPetTool());
    this.figure.addChild(this.tapArea);
  }

  override getModel(): LivingFigure {
    return this.figure;
  }

  /** Resolves false when something newer came, or when a picture is missing. */
  async createCat(motion: Tables['cat_motion_type']): Promise<boolean> {
    if (!(await this.perform(motion))) return false;
    const [x, y, w, h] = this.figure.area;
    this.tapArea.place({ x, y, w, h });
    this.figure.alpha = 0;
    void clock.tween(this.figure, { alpha: 1 }, { ms: FADE_MS });
    return true;
  }

  override clear(): void {
    PetBubbleManager.getInstance().end();
    super.clear();
  }
}
