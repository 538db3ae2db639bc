import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Box } from '#engine';
import { Cz0UI } from '#ui/skin/cz/Cz0UI';
import { Cz1UI } from '#ui/skin/cz/Cz1UI';
import { Cz2UI } from '#ui/skin/cz/Cz2UI';
import { Cz3UI } from '#ui/skin/cz/Cz3UI';

const rows = <Name extends 'pay_gift' | 'pay_recharge' | 'pay_gasbag'>(table: Name) =>
  ConfigManager.getInstance().getDataByNameFromArray(table) ?? [];

/** A list that scrolls ends where the page does. */
const endWith = (page: Box, list?: Box) => list?.resize(list.width, page.height - list.y);

/** Gift packs, under what is free. */
export class Cz0 extends Cz0UI.Base {
  init(): void {
    this.list.render = (cell, row) => cell.init(row);
    this.list.items = rows(ConfigTable.PAY_GIFT);
  }

  protected override arrange(): void {
    endWith(this, this.list);
  }
}

/** Flowers. */
export class Cz1 extends Cz1UI.Base {
  init(): void {
    this.list.render = (cell, row) => cell.init(row);
    this.list.items = rows(ConfigTable.PAY_RECHARGE);
  }
}

/** Coins for flowers. */
export class Cz2 extends Cz2UI.Base {
  init(): void {
    this.list.render = (cell, row) => cell.init(row);
    this.list.items = rows(ConfigTable.PAY_GASBAG);
  }

  protected override arrange(): void {
    endWith(this, this.list);
  }
}

/** Month cards, which fill themselves. */
export class Cz3 extends Cz3UI.Base {
  init(): void {}
}
