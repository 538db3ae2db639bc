import { CanvasTextMetrics, Color, Text, TextStyle } from 'pixi.js';
import { clock } from './Clock';

/** The families of all texts, first choice first. The second has what other players write in the other script. */
export const fontFamilies = ['Zh', 'ZhOther', 'sans-serif'];

/** How letters look. */
export interface TextLook {
  size: number;
  color: string;
  bold: boolean;
  /** Colour and full width of the line around each letter. */
  outline?: readonly [color: string, width: number];
  /** Room between letters. */
  spacing?: number;
  /** Stands at the top of its line, as the mark after a number of minutes does. */
  isRaised?: boolean;
}

/** Height of a line and place of its baseline, in sizes of the letters. */
export const LINE_HEIGHT = 1.2;
export const BASELINE = 0.96;

const styles = new Map<string, TextStyle>();
/** Size of the letters that widths are taken from. */
const MEASURED_SIZE = 100;
const widths = new Map<string, Map<string, number>>();

/**
 * PixiJS measures each size of a font with accents that the game's own letters don't have, and fetches other ones for
 * them: ten milliseconds a size on a weak phone. Letters are as high as they are large, so that one size will do.
 */
const { measureFont } = CanvasTextMetrics;
CanvasTextMetrics.measureFont = (font) => {
  const size = Number.parseFloat(font.slice(font.search(/[\d.]+px/)));
  const measured = measureFont(font.replace(/[\d.]+px/, `${MEASURED_SIZE}px`));
  const [ascent, descent] = [measured.ascent, measured.descent].map((part) => Math.ceil((part * size) / MEASURED_SIZE));
  return { ascent, descent, fontSize: ascent + descent };
};

export const fontOf = (look: TextLook) => `${look.bold ? 900 : 500} ${look.size}px ${fontFamilies.join(',')}`;

export function widthOf(text: string, look: TextLook): number {
  // Letters are as wide as they are high: measured in one size, a text needn't be in others.
  const font = fontOf({ ...look, size: MEASURED_SIZE });
  let known = widths.get(font);
  if (!known) {
    known = new Map();
    widths.set(font, known);
  }
  // All Chinese characters of a font are equally wide.
  const isChinese = /^[\u4e00-\u9fff]+$/.test(text);
  const sample = isChinese ? '中' : text;
  let width = known.get(sample);
  if (width === undefined) {
    const context = CanvasTextMetrics._context;
    context.font = font;
    width = context.measureText(sample).width;
    if (known.size > 2000) known.clear();
    known.set(sample, width);
  }
  if (isChinese) width *= text.length;
  return (width * look.size) / MEASURED_SIZE + (look.spacing ?? 0) * text.length;
}

/** The same look without colours. */
export function grayLook(look: TextLook): TextLook {
  const { color, outline } = look;
  return { ...look, color: grayColor(color), outline: outline && [grayColor(outline[0]), outline[1]] };
}

function grayColor(color: string): string {
  const [red, green, blue] = new Color(color).toUint8RgbArray();
  const light = Math.round(red * 0.3 + green * 0.59 + blue * 0.11);
  return new Color([light / 255, light / 255, light / 255]).toHex();
}

/** The style of PixiJS for a look; equal looks share one. */
export function styleOf(look: TextLook, lineHeight: number, align: 'left' | 'center' | 'right' = 'left'): TextStyle {
  const key = `${fontOf(look)}|${look.color}|${look.outline}|${look.spacing}|${lineHeight}|${align}`;
  let style = styles.get(key);
  if (!style) {
    style = new TextStyle({
      fontFamily: fontFamilies,
      fontSize: look.size,
      fontWeight: look.bold ? '900' : '500',
      fill: look.color,
      stroke: look.outline && { color: look.outline[0], width: look.outline[1], join: 'round' },
      letterSpacing: look.spacing ?? 0,
      lineHeight,
      align,
    });
    styles.set(key, style);
  }
  return style;
}

const firstStyle = new TextStyle();

/** A text node, to be given its text and style. It stands on whole pixels of the screen, which keeps it sharp. */
export const newText = (): Text => new Text({ style: firstStyle, eventMode: 'none', roundPixels: true });

/** How far below the top of its picture PixiJS draws the first baseline. */
export function drawnBaseline(look: TextLook, lineHeight: number): number {
  const { ascent, fontSize } = CanvasTextMetrics.measureFont(styleOf(look, lineHeight)._fontString);
  return (look.outline?.[1] ?? 0) / 2 + ascent + Math.max(0, (lineHeight - fontSize) / 2);
}

/**
 * After new fonts have arrived every text is measured and drawn again, in each frame those of one look: all together would
 * hold up a weak phone.
 */
export function forgetFonts(): void {
  widths.clear();
  CanvasTextMetrics.clearMetrics();
  const left = [...styles.values()];
  const drawNext = () => {
    left.pop()?.update();
    if (left.length) clock.nextFrame(drawNext);
  };
  drawNext();
}
