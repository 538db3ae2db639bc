import type { Tables } from '#content/table';
import { clock, Image } from '#engine';
import { readPoint } from './roomRules';

type DecorateRow = Tables['decorate_type'];

/** A thing in a room: the picture of one level. Rooms hand it back when they no longer need it, and use it anew. */
export abstract class RoomBuildItem extends Image {
  /** What it shows at the moment. */
  row: DecorateRow | undefined;

  constructor() {
    super({ anchor: [0.5, 0.5] });
  }

  init(row: DecorateRow): void {
    const corner = readPoint(row.coordinate);
    const size = readPoint(row.img_size);
    this.row = row;
    this.label = `name_${row.build_id}`;
    this.skin = row.img && `stage${row.stage_id}/bigIcon/${row.img}`;
    this.resize(size.x, size.y);
    this.position.set(corner.x + size.x / 2, corner.y + size.y / 2);
    this.order = row.hierarchy;
  }

  /** Leaves the room and lets go of its picture. */
  clear(): void {
    clock.cancel(this);
    this.scale.set(1);
    this.visible = true;
    this.skin = '';
    this.row = undefined;
    this.removeFromParent();
  }
}
