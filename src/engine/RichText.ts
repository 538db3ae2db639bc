import { Text } from 'pixi.js';
import { Box } from './Box';
import { engineHooks } from './engineHooks';
import { Image } from './Image';
import type { Blueprint } from './layout';
import { readMarkup } from './richMarkup';
import { alignShare, lookOf, type TextOptions } from './TextControl';
import { flowText, type Line, type Piece, pictureMiddle } from './textFlow';
import { BASELINE, drawnBaseline, grayLook, LINE_HEIGHT, newText, styleOf } from './textLook';

export interface RichTextOptions extends TextOptions {
  html?: string;
  /** Breaks lines at the control's width. */
  wrap?: boolean;
  /** Room between lines. */
  leading?: number;
}

interface Shown {
  node: Text | Image;
  /** The whole text of a piece; a picture counts as one letter. */
  text: string;
}

/**
 * A text with marks: `<span color='#f00' style='fontSize:30'>`, `<b>`, `<br/>`, `&nbsp;` and
 * `<img src='home/coin.png' style='width:35px; height:35px'></img>`.
 */
export class RichText extends Box {
  #options: RichTextOptions;
  #html = '';
  #shown: Shown[] = [];
  #contentWidth = 0;
  #contentHeight = 0;

  constructor(options: RichTextOptions = {}) {
    super(options);
    this.#options = options;
    this.#html = engineHooks.text(options.html ?? '');
    this.arrange();
  }

  get html(): string {
    return this.#html;
  }
  set html(html: string) {
    if (html === this.#html) return;
    this.#html = html;
    this.arrange();
  }

  /** Changes the look of the text; `place` changes where it stands. */
  restyle(options: Omit<RichTextOptions, 'html'>): void {
    this.#options = { ...this.#options, ...options };
    this.place(options);
  }

  get contentWidth(): number {
    return this.#contentWidth;
  }

  get contentHeight(): number {
    return this.#contentHeight;
  }

  /** Number of letters and pictures. */
  get length(): number {
    return this.#shown.reduce((sum, { text }) => sum + text.length, 0);
  }

  /** Shows the first `count` letters and pictures. Nothing moves when more follow. */
  showFirst(count: number): void {
    let left = count;
    for (const { node, text } of this.#shown) {
      node.visible = left > 0;
      if (node instanceof Text && left > 0) node.text = text.slice(0, left);
      left -= text.length;
    }
  }

  protected override arrange(): void {
    const { wrap, leading = 0, align = 'left', valign = 'top' } = this.#options;
    const lines = flowText(readMarkup(this.#html, lookOf(this.#options)), wrap ? this.givenWidth : undefined);
    this.#contentWidth = Math.max(0, ...lines.map((line) => line.width));
    this.#contentHeight = lines.reduce((sum, line) => sum + line.above + line.below + leading, -leading);
    this.setNaturalSize(this.#contentWidth, Math.max(0, this.#contentHeight));

    const old = this.#shown;
    this.#shown = [];
    let top = (this.height - this.#contentHeight) * alignShare[valign];
    for (const line of lines) {
      const left = (this.width - line.width) * alignShare[align];
      for (const piece of line.pieces) this.#show(piece, left + piece.x, top, line, old);
      top += line.above + line.below + leading;
    }
    for (const { node } of old) node.destroy();
  }

  #show(piece: Piece, x: number, top: number, line: Line, old: Shown[]): void {
    const { run, text } = piece;
    const baseline = top + line.above;
    if ('picture' in run) {
      const y = baseline - pictureMiddle(run.look.size) - run.height / 2;
      this.#add(new Image({ skin: run.picture, x, y, w: run.width, h: run.height, gray: this.gray }), text);
      return;
    }
    const look = this.gray ? grayLook(run.look) : run.look;
    const lineHeight = look.size * LINE_HEIGHT;
    const node = takeText(old) ?? newText();
    node.text = text;
    node.style = styleOf(look, lineHeight);
    node.visible = true;
    const letterTop = look.isRaised ? top : baseline - BASELINE * look.size;
    node.position.set(
      x - (look.outline?.[1] ?? 0) / 2,
      letterTop + BASELINE * look.size - drawnBaseline(look, lineHeight),
    );
    this.#add(node, text);
  }

  #add(node: Text | Image, text: string): void {
    this.addChild(node);
    this.#shown.push({ node, text });
  }
}

/** A text that is set again and again, as while it is typed, keeps its nodes. */
function takeText(old: Shown[]): Text | undefined {
  const index = old.findIndex(({ node }) => node instanceof Text);
  return index < 0 ? undefined : (old.splice(index, 1)[0].node as Text);
}

export const rich = (options: RichTextOptions): Blueprint<RichText> => ({ make: () => new RichText(options) });
