/** The line that a bending picture lies along. */
export interface Spine {
  /** Works out x, y and the direction at a share of the length; below 0 and above 1 the line runs on straight. */
  at(share: number): void;
  readonly x: number;
  readonly y: number;
  readonly dx: number;
  readonly dy: number;
}

/** Soft toys give a little. */
const LONGEST = 1.12;

const between = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** An arm or a leg: one bend between the joint and the hand or foot, which is as strong as the limb is too long. */
export class LimbSpine implements Spine {
  x = 0;
  y = 0;
  dx = 0;
  dy = 1;
  /** The picture is turned over when an arm points across or up, so that its light stays at the top left. */
  flipped = false;
  endX = 0;
  endY = 0;
  private startX = 0;
  private startY = 0;
  private bendX = 0;
  private bendY = 0;
  private length = 0;

  constructor(
    private readonly full: number,
    private readonly isLeg: boolean,
    private readonly side: number,
  ) {}

  aim(startX: number, startY: number, targetX: number, targetY: number) {
    const { full, isLeg, side } = this;
    const wanted = Math.hypot(targetX - startX, targetY - startY) || 1;
    const share = Math.min(1, (full * LONGEST) / wanted);
    const distance = wanted * share;
    const x = (targetX - startX) * share;
    const y = (targetY - startY) * share;

    // Knees point outwards, elbows outwards and down.
    const acrossX = y / distance;
    const acrossY = -x / distance;
    const lean = isLeg ? acrossX * side * 3 : acrossX * side * 1.3 + acrossY * 2.2;
    const slack = Math.sqrt(Math.max(0, full * full - distance * distance));
    const bulge = slack * (isLeg ? 0.3 : 0.62) * between(lean, -1, 1);

    this.startX = startX;
    this.startY = startY;
    this.endX = startX + x;
    this.endY = startY + y;
    this.bendX = startX + x / 2 + acrossX * bulge;
    this.bendY = startY + y / 2 + acrossY * bulge;
    this.length = full + (distance - full) * 0.5;
    this.flipped = side > 0 && x > 0 && x > y * 1.2;
  }

  /** The way the hand or foot points; 0 = straight down. */
  get endAngle(): number {
    return Math.atan2(this.bendX - this.endX, this.endY - this.bendY);
  }

  at(share: number) {
    const { startX, startY, bendX, bendY, endX, endY } = this;
    const u = between(share, 0, 1);
    const w = 1 - u;
    const dx = w * (bendX - startX) + u * (endX - bendX);
    const dy = w * (bendY - startY) + u * (endY - bendY);
    const norm = Math.hypot(dx, dy) || 1;
    this.dx = dx / norm;
    this.dy = dy / norm;
    const beyond = (share - u) * this.length;
    this.x = w * w * startX + 2 * u * w * bendX + u * u * endX + this.dx * beyond;
    this.y = w * w * startY + 2 * u * w * bendY + u * u * endY + this.dy * beyond;
  }
}

const TAIL_STEPS = 12;

/** A chain whose bend travels to its end. */
export class TailSpine implements Spine {
  x = 0;
  y = 0;
  dx = 0;
  dy = -1;
  private readonly points = new Float64Array((TAIL_STEPS + 1) * 4);

  constructor(private readonly length: number) {}

  /** `angleAt` gives the direction (radians, 0 = up) at a share of the length. */
  lay(startX: number, startY: number, angleAt: (share: number) => number) {
    const step = this.length / TAIL_STEPS;
    let x = startX;
    let y = startY;
    for (let i = 0; i <= TAIL_STEPS; i++) {
      const angle = angleAt(i / TAIL_STEPS);
      const dx = Math.sin(angle);
      const dy = -Math.cos(angle);
      this.points.set([x, y, dx, dy], i * 4);
      x += dx * step;
      y += dy * step;
    }
  }

  at(share: number) {
    const { points, length } = this;
    const place = between(share, 0, 1) * TAIL_STEPS;
    const a = Math.min(TAIL_STEPS - 1, Math.floor(place)) * 4;
    const b = a + 4;
    const f = place - a / 4;
    const beyond = share < 0 ? share * length : share > 1 ? (share - 1) * length : 0;
    this.dx = points[a + 2] + (points[b + 2] - points[a + 2]) * f;
    this.dy = points[a + 3] + (points[b + 3] - points[a + 3]) * f;
    this.x = points[a] + (points[b] - points[a]) * f + this.dx * beyond;
    this.y = points[a + 1] + (points[b + 1] - points[a + 1]) * f + this.dy * beyond;
  }
}
