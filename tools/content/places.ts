import { type RoomItem, roomItems } from '#art/room/items';
import type { Tables } from '#content/table';
import type { AllTables } from '#content/tables';
import type { AnyTables } from './archive';

/** Things lower on the screen are drawn later; ten pixels make one step. */
const orderAt = (y: number) => Math.round(y / 10);

/**
 * The tables with everything in its place in the rooms. The drawings know where a thing stands and how large it is, so
 * nobody writes that down a second time.
 */
export function withPlaces(tables: AllTables): AnyTables {
  return {
    ...tables,
    decorate_type: tables.decorate_type.map(placed),
    motion_type: tables.motion_type.map((row) => ({
      ...row,
      above_decorate_id: rowBelow(row.stage_id, row.coordinate),
    })),
    cat_motion_type: tables.cat_motion_type.map((row) => ({
      ...row,
      above_decorate_id: rowBelow(Math.floor(row.id / 100), row.coordinate),
    })),
  };
}

function placed(row: Tables['decorate_type']): Tables['decorate_type'] {
  const item = roomItems.find(({ build, level }) => build === row.build_id && level === row.lv);
  if (!item) return row;
  return {
    ...row,
    img: item.file,
    img_size: `${item.width}:${item.height}`,
    coordinate: `${item.x},${item.y}`,
    hierarchy: item.order,
    img_displayed: item.until,
  };
}

/** The thing that stands next behind a place of the room; a figure there is drawn just above it. */
function rowBelow(stage: number, coordinate: string): number {
  const order = orderAt(Number(coordinate.split(',')[1]));
  const behind = roomItems
    .filter((item) => item.stage === stage && item.order <= order)
    .reduce<RoomItem | undefined>((last, item) => (last && last.order >= item.order ? last : item), undefined);
  return behind ? behind.build * 10 + behind.level : 0;
}
