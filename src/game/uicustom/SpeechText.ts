import { blueprint, clock, type RichTextOptions } from '#engine';
import { HtmlDiv } from '#script/HtmlDiv';

const LETTER_MS = 100;
const HURRIED_MS = 5;
/** What is said takes its time; digits, Latin letters and other marks come along with the next of these. */
const SPOKEN = /[\u4e00-\u9fa5\uf900-\ufa2d，。！、”“《》（）【】：；？.]/;

/** What somebody says, written letter by letter without anything moving. It may be coloured and have several lines. */
class SpeechText extends HtmlDiv {
  private letters = '';
  private said = 0;
  private letterMs = LETTER_MS;
  private onSaid?: () => void;

  say(html: string, onSaid?: () => void): void {
    this.setContent(html);
    this.letters = html.replace(/<[^>]*>/g, '').replace(/&\w+;/g, ' ');
    this.said = 0;
    this.letterMs = LETTER_MS;
    this.onSaid = onSaid;
    this.goOn();
  }

  /** The listener is impatient. */
  hurry(): void {
    this.letterMs = HURRIED_MS;
  }

  private readonly goOn = (): void => {
    do this.said++;
    while (this.said < this.letters.length && !SPOKEN.test(this.letters[this.said - 1]));
    this.showFirst(this.said);
    if (this.said < this.letters.length) clock.after(this.letterMs, this.goOn, this);
    else this.onSaid?.();
  };
}

/** `htmlContent: speechText({ x: 250, y: 80, w: 430, size: 22 })`, then `htmlContent.say(html, onSaid)` */
export const speechText = (options: RichTextOptions) => blueprint(() => new SpeechText(options));
