import type { Tables } from '#content/table';
import { clock } from '#engine';
import { RoomFigure } from '#game/module/home/room/RoomFigure';

const FADE_MS = 500;

/** The cat in a room. */
export class CatEntity extends RoomFigure {
  constructor() {
    super(1);
  }

  /** Resolves false when something newer came, or when a picture is missing. */
  async createCat(motion: Tables['cat_motion_type']): Promise<boolean> {
    if (!(await this.perform(motion))) return false;
    this.figure.alpha = 0;
    void clock.tween(this.figure, { alpha: 1 }, { ms: FADE_MS });
    return true;
  }
}
