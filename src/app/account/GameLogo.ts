import { FillGradient, Text } from 'pixi.js';
import { Box, engineHooks, fontFamilies, Label } from '#engine';
import { type ToneName, tones } from '#ui/kit';

const SIZE = 114;
interface Stand {
  tone: ToneName;
  x: number;
  y: number;
  tilt: number;
}

/** How the letters of the name stand. */
const STANDS: readonly Stand[] = [
  { tone: 'coral', x: -184, y: 9, tilt: -7 },
  { tone: 'honey', x: -62, y: -8, tilt: 3 },
  { tone: 'mint', x: 62, y: -7, tilt: -3 },
  { tone: 'sky', x: 184, y: 10, tilt: 6 },
];

/** The game's name, written with letters alone, so that it needs no picture and stands in the player's script. */
export class GameLogo extends Box {
  constructor() {
    super();
    const letters = [...engineHooks.text('慢慢长大')];
    // Every letter's paper lies below all letters.
    this.addChild(...letters.map((letter, i) => this.cut(letter, i, '#5A2F5E', ['#5A2F5E', 42], 0.18, 13)));
    this.addChild(...letters.map((letter, i) => this.cut(letter, i, '#FFFDF8', ['#FFFDF8', 36])));
    this.addChild(...letters.map((letter, i) => this.colour(letter, i)));
  }

  /** The letter itself, lighter at the top. */
  private colour(letter: string, i: number): Text {
    const { tone, x, y, tilt } = STANDS[i % STANDS.length] as Stand;
    const { light, main, outline } = tones[tone];
    const fill = new FillGradient({
      end: { x: 0, y: 1 },
      colorStops: [
        { offset: 0.15, color: light },
        { offset: 0.75, color: main },
      ],
      textureSpace: 'local',
    });
    const style = { fontFamily: fontFamilies, fontWeight: '900', fontSize: SIZE, fill, padding: 12 } as const;
    const stroke = { color: outline, width: 10, join: 'round' } as const;
    return new Text({ text: letter, style: { ...style, stroke }, anchor: 0.5, angle: tilt, position: { x, y } });
  }

  private cut(letter: string, i: number, color: string, outline: [string, number], alpha = 1, drop = 0): Label {
    const { x, y, tilt } = STANDS[i % STANDS.length] as Stand;
    const look = { size: SIZE, bold: true, color, outline };
    return new Label({ ...look, x, y: y + drop, rotation: tilt, alpha, anchor: [0.5, 0.5], text: letter });
  }
}
