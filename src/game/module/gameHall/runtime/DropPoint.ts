/*
 * Sweeps a point between two turning places and decides what falls from it. A tick first moves x,
 * then compares the summed time with nextAt and returns an empty list until the pause is over. A
 * shared count of drops settles when a bomb or a big coin joins the small one.
 */
import { RandomUtil } from '#app/common/RandomUtil';
import { COIN_RAIN } from '../gameHallRules';
import { GodItemType } from './GodItem';

const MARGIN = 75;
const SPEED = 8;
const LONGEST_PAUSE_MS = 300;

/** Where the coins come from: it sweeps to and fro below the clouds. */
export class DropPoint {
  x = MARGIN;
  private direction = 1;
  private turnAt: number;
  private time = 0;
  private nextAt = 0;
  private count = 0;

  constructor(private readonly width: number) {
    this.turnAt = this.rightTurn();
  }

  private rightTurn(): number {
    // A width of 1000 gives a turn between 750 and 925; the left one then lies between 75 and 250.
    return RandomUtil.getRandomNum(Math.floor(this.width * 0.75), Math.floor(this.width - MARGIN));
  }

  private leftTurn(): number {
    return RandomUtil.getRandomNum(MARGIN, Math.floor(this.width * 0.25));
  }

  /** Goes on by a tick and tells what falls now. */
  tick(ms: number): GodItemType[] {
    this.move();
    this.time += ms;
    if (this.time < this.nextAt) return [];
    const [shortest, longest] = [COIN_RAIN.shortestPause, LONGEST_PAUSE_MS].map((pause) => pause / 10);
    // Drawn in tens of milliseconds: the longest pause of 300 becomes 30 and is multiplied back.
    this.nextAt = this.time + 10 * RandomUtil.getRandomNum(shortest, longest);
    this.count++;
    const falling = [GodItemType.SmallIcon];
    if (this.count % COIN_RAIN.bombInterval === 0) falling.unshift(GodItemType.Bomb);
    // A count that both intervals divide gives big coin, bomb, small coin, in this order.
    if (this.count % COIN_RAIN.bigCoinInterval === 0) falling.unshift(GodItemType.BigIcon);
    return falling;
  }

  private move(): void {
    this.x += this.direction * SPEED;
    if (this.direction > 0 ? this.x < this.turnAt : this.x > this.turnAt) return;
    this.turnAt = this.direction > 0 ? this.leftTurn() : this.rightTurn();
    this.direction = -this.direction;
  }
}
