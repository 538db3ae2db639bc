/*
 * Describes what falls from the sky and moves it. The type chosen in init looks up picture and
 * speed in KINDS, failItem carries the item down by a tick, and touches compares its box with an
 * area. Items come from a pool through take and return through putAway, so init must set all that
 * the last flight has changed.
 */
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { Image } from '#engine';

export enum GodItemType {
  SmallIcon = 0,
  BigIcon = 1,
  Bomb = 2,
}

/** Picture and pixels a tick of what falls from the sky. */
const KINDS: Record<GodItemType, { skin: string; speed: number }> = {
  [GodItemType.SmallIcon]: { skin: 'home/zjm_icon_06.png', speed: 10 },
  [GodItemType.BigIcon]: { skin: 'coinRain/qg_icon_00.png', speed: 14 },
  [GodItemType.Bomb]: { skin: 'coinRain/qg_icon_01.png', speed: 20 },
};
/** Ticks of one turn of a coin, and how narrow it gets. */
const TURN = { ticks: 60, narrow: 0.3 };

export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A coin or a bomb in the air. */
export class GodItem extends Image {
  type = GodItemType.SmallIcon;
  coinValue = 0;
  private age = 0;

  constructor() {
    super({ anchor: [0.5, 0.5] });
  }

  static take(): GodItem {
    return ObjectPool.take(PoolSign.GodItem, () => new GodItem());
  }

  init(type: GodItemType, value: number): void {
    this.type = type;
    this.coinValue = value;
    this.age = 0;
    this.skin = KINDS[type].skin;
    // A coin put away in the middle of a turn is still narrow.
    this.scale.set(1);
  }

  failItem(): void {
    this.y += KINDS[this.type].speed;
    if (this.type === GodItemType.Bomb) return;
    this.age++;
    // The square keeps the width between 0.7 and 1: age 0 gives 1, age 30 gives 0.7 and age 60
    // gives 1 again.
    this.scaleX = 1 - TURN.narrow * Math.sin((this.age / TURN.ticks) * Math.PI) ** 2;
  }

  touches({ left, top, right, bottom }: Area): boolean {
    const [w, h] = [this.width / 2, this.height / 2];
    // Position is the centre, hence the halves. Boxes that merely share an edge don't touch.
    return this.x + w > left && this.x - w < right && this.y + h > top && this.y - h < bottom;
  }

  putAway(): void {
    this.removeFromParent();
    ObjectPool.give(PoolSign.GodItem, this);
  }
}
