import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import type { Box } from '#engine';
import type { ConditionKind } from '#protocol/enums/ConditionKind';
import { ConditionItem } from './ConditionItem';

/** A line of a dialog about something to get or to use. */
export type ConditionLine = readonly [kind: ConditionKind, value: string | number, isWarning?: boolean];

const LINE = 52;
const MARGIN = 14;

/** Lists in a well what a thing gives and asks for, in place of what was there. The well becomes as high as it needs. */
export function listConditions(well: Box, lines: readonly ConditionLine[]): void {
  for (const old of well.children.filter((child) => child instanceof ConditionItem)) old.destroy();
  let y = MARGIN;
  for (const line of lines) {
    const item = ObjectPool.take(PoolSign.Condition, () => new ConditionItem());
    item.init(...line);
    const height = Math.max(LINE, item.height + 8);
    item.place({ x: 24, y: y + (height - item.height) / 2 });
    well.addChild(item);
    y += height;
  }
  well.resize(well.width, y + MARGIN);
}
