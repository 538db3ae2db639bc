import { FillGradient, Graphics } from 'pixi.js';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { Box } from '#engine';

/** A morning sky over hills, from fills alone. */
export class MeadowScene extends Box {
  private readonly pen = new Graphics({ eventMode: 'none' });

  constructor() {
    super();
    this.addChild(this.pen);
    listenWhileThere(this, () => this.paint(), EventName.Resize);
    this.paint();
  }

  private paint(): void {
    const { uiScreenWidth: width, uiScreenHeight: height } = ScreenAdapter.ins;
    this.pen.clear();
    this.pen.rect(0, 0, width, height).fill(down('#A9DCEF', '#CDEBE1', '#FFF0D2'));
    this.pen.circle(110, 120, 420).fill(glow('#FFF7CF'));
    this.cloud(640, 120, 0.8);
    this.cloud(96, 300, 0.55);
    this.hill(height, 184, 90, '#A9DDA0');
    this.hill(height, 94, 80, '#8ACB84');
  }

  private cloud(x: number, y: number, scale: number): void {
    const puffs = [
      [0, 0, 62, 26],
      [-34, -12, 34, 28],
      [16, -24, 42, 36],
      [48, -4, 30, 20],
    ];
    for (const [dx, dy, across, down] of puffs) {
      this.pen.ellipse(x + dx * scale, y + dy * scale, across * scale, down * scale);
    }
    this.pen.fill('#F3F8F2');
  }

  /** A hill whose left edge is `rise` above the screen's foot and whose top is `bulge` higher. */
  private hill(foot: number, rise: number, bulge: number, color: string): void {
    const { uiScreenWidth: width } = ScreenAdapter.ins;
    this.pen
      .moveTo(0, foot - rise)
      .bezierCurveTo(width * 0.25, foot - rise - bulge, width * 0.56, foot - rise - bulge * 0.8, width, foot - rise)
      .lineTo(width, foot)
      .lineTo(0, foot)
      .closePath()
      .fill(color);
  }
}

function down(...colors: string[]): FillGradient {
  const colorStops = colors.map((color, i) => ({ offset: i / (colors.length - 1), color }));
  return new FillGradient({ type: 'linear', end: { x: 0, y: 1 }, colorStops, textureSpace: 'local' });
}

function glow(color: string): FillGradient {
  const colorStops = [
    { offset: 0, color: `${color}F2` },
    { offset: 0.35, color: `${color}99` },
    { offset: 1, color: `${color}00` },
  ];
  return new FillGradient({
    type: 'radial',
    center: { x: 0.5, y: 0.5 },
    innerRadius: 0,
    outerCenter: { x: 0.5, y: 0.5 },
    outerRadius: 0.5,
    colorStops,
    textureSpace: 'local',
  });
}
