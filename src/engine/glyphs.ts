import { DOMAdapter, type ICanvas, type ICanvasRenderingContext2D, ImageSource, Rectangle, Texture } from 'pixi.js';
import { BASELINE, fontOf, LINE_HEIGHT, type TextLook, widthOf } from './textLook';

/** One letter as a picture. It stands `margin` to the left of and above its place. */
export interface Glyph {
  texture: Texture;
  width: number;
  margin: number;
}

const PAGE_SIZE = 1024;
/** Pixels a design pixel, as in the game's other pictures. */
const SCALE = 2;
const GAP = 2;

let page:
  | { source: ImageSource; context: ICanvasRenderingContext2D; x: number; y: number; rowHeight: number }
  | undefined;
const glyphs = new Map<string, Glyph>();

/** Draws each letter of a look once; all of them share a few pictures, so that numbers cost next to nothing to change. */
export function glyphOf(letter: string, look: TextLook): Glyph {
  const key = `${letter}${fontOf(look)}|${look.outline}|${look.outline ? look.color : ''}`;
  let glyph = glyphs.get(key);
  if (!glyph) {
    glyph = drawGlyph(letter, look);
    glyphs.set(key, glyph);
  }
  return glyph;
}

function drawGlyph(letter: string, look: TextLook): Glyph {
  const { size, outline } = look;
  const letterWidth = widthOf(letter, { ...look, spacing: 0 });
  const margin = Math.ceil((outline?.[1] ?? 0) / 2) + 1;
  const width = Math.ceil((letterWidth + margin * 2) * SCALE);
  const height = Math.ceil((size * LINE_HEIGHT + margin * 2) * SCALE);
  const { context, source, x, y } = roomFor(width, height);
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
  source.update();
  const frame = new Rectangle(x / SCALE, y / SCALE, width / SCALE, height / SCALE);
  return { texture: new Texture({ source, frame }), width: letterWidth, margin };
}

function roomFor(width: number, height: number) {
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
    page = { source, context, x: 0, y: 0, rowHeight: 0 };
  }
  const { x, y, context, source } = page;
  page.x += width + GAP;
  page.rowHeight = Math.max(page.rowHeight, height);
  return { x, y, context, source };
}
