import { blueprint, RichText, type RichTextOptions } from '#engine';

type HtmlStyle = Pick<RichTextOptions, 'leading' | 'size' | 'color' | 'bold' | 'align' | 'valign' | 'wrap'>;

const plainStyle: Required<HtmlStyle> = {
  leading: 0,
  size: 26,
  color: '#413026',
  bold: false,
  align: 'left',
  valign: 'top',
  wrap: false,
};

/** A rich text in the usual look of dialogs. */
export class HtmlDiv extends RichText {
  constructor(options: RichTextOptions = {}) {
    super({ ...plainStyle, ...options });
  }

  init(content: string, style: HtmlStyle = {}): void {
    this.initHtml(style);
    this.setContent(content);
  }

  /** What the style doesn't name gets the usual look back. */
  initHtml(style: HtmlStyle): void {
    this.restyle({ ...plainStyle, ...style });
  }

  setContent(html: string): void {
    this.html = html;
  }
}

/** `htmlCost: htmlDiv({ x: 20, w: 300, align: 'center' })` */
export const htmlDiv = (options: RichTextOptions) => blueprint(() => new HtmlDiv(options));
