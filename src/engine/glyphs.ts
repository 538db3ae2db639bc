import { DOMAdapter, type ICanvas, type ICanvasRenderingContext2D, ImageSource, Rectangle, Texture } from 'pixi.js';
import { clock } from './Clock';
import { BASELINE, fontOf, LINE_HEIGHT, type TextLook, widthOf } from './textLook';

/** One letter as a picture. It stands `margin` to the left of and above its place. */
export interface Glyph {
  texture: Texture;
  width: number;
  margin: number;
}

/** Small, since each new letter sends its whole page to the graphics card. */
const PAGE_SIZE = 512;
/** Pixels a design pixel, as in the game's other pictures. */
const SCALE = 2;
const GAP = 2;
/**
 * Digits, and the letters of thousands and more. Where one of them stands, the others will soon: drawn together, none of
 * them holds up a running game.
 */
const COUNTING = '0123456789.abcd';

interface Page {
  source: ImageSource;
  context: ICanvasRenderingContext2D;
  send: () => void;
  x: number;
  y: number;
  rowHeight: number;
}

let page: Page | undefined;
const glyphs = new Map<string, Glyph>();

/** Draws each letter of a look once; all of them share a few pictures, so that numbers cost next to nothing to change. */
export function glyphOf(letter: string, look: TextLook): Glyph {
  const style = `${fontOf(look)}|${look.outline}|${look.outline ? look.color : ''}`;
  const known = glyphs.get(letter + style);
  if (known) return known;
  for (const one of COUNTING.includes(letter) ? COUNTING : [letter]) glyphs.set(one + style, drawGlyph(one, look));
  return glyphs.get(letter + style)!;
}

function drawGlyph(letter: string, look: TextLook): Glyph {
  const { size, outline } = look;
  const letterWidth = widthOf(letter, { ...look, spacing: 0 });
  const margin = Math.ceil((outline?.[1] ?? 0) / 2) + 1;
  const width = Math.ceil((letterWidth + margin * 2) * SCALE);
  const height = Math.ceil((size * LINE_HEIGHT + margin * 2) * SCALE);
  const { context, source, send, x, y } = roomFor(width, height);
  context.setTransform(SCALE, 0, 0, SCALE, x + margin * SCALE, y + margin * SCALE);
  context.font = fontOf(look);
  context.textBaseline = 'alphabetic';
  if (outline) {
    context.lineJoin = 'round';
    context.strokeStyle = outline[0];
    context.lineWidth = outline[1];
    context.strokeText(letter, 0, size * BASELINE);
  }
  // Letters without an outline are drawn white and tinted.
  context.fillStyle = outline ? look.color : '#ffffff';
  context.fillText(letter, 0, size * BASELINE);
  clock.endOfFrame(send, source);
  const frame = new Rectangle(x / SCALE, y / SCALE, width / SCALE, height / SCALE);
  return { texture: new Texture({ source, frame }), width: letterWidth, margin };
}

function roomFor(width: number, height: number): Omit<Page, 'rowHeight'> {
  if (page && page.x + width > PAGE_SIZE) {
    page.y += page.rowHeight + GAP;
    page.x = 0;
    page.rowHeight = 0;
  }
  if (!page || page.y + height > PAGE_SIZE) {
    const canvas: ICanvas = DOMAdapter.get().createCanvas(PAGE_SIZE, PAGE_SIZE);
    const context = canvas.getContext('2d');
    if (!context) throw new Error('The browser gives no canvas to draw letters on.');
    const source = new ImageSource({ resource: canvas, resolution: SCALE, alphaMode: 'premultiply-alpha-on-upload' });
    page = { source, context, send: () => source.update(), x: 0, y: 0, rowHeight: 0 };
  }
  const { x, y } = page;
  page.x += width + GAP;
  page.rowHeight = Math.max(page.rowHeight, height);
  return { ...page, x, y };
}
