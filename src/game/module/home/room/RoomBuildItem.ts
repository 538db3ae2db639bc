import type { Tables } from '#content/table';
import { clock, Image } from '#engine';
import { areaOf, skinOf } from './roomRules';

type DecorateRow = Tables['decorate_type'];

/** A thing in a room: the picture of one level. Rooms hand it back when they no longer need it, and use it anew. */
export abstract class RoomBuildItem extends Image {
  /** What it shows at the moment. */
  row: DecorateRow | undefined;

  constructor() {
    super({ anchor: [0.5, 0.5] });
  }

  init(row: DecorateRow): void {
    const { x, y, width, height } = areaOf(row);
    this.row = row;
    this.label = `name_${row.build_id}`;
    this.skin = skinOf(row);
    this.resize(width, height);
    this.position.set(x + width / 2, y + height / 2);
    this.order = row.hierarchy;
  }

  /** Leaves the room and lets go of its picture. */
  clear(): void {
    clock.cancel(this);
    this.scale.set(1);
    this.alpha = 1;
    this.visible = true;
    this.skin = '';
    this.row = undefined;
    this.removeFromParent();
  }
}
