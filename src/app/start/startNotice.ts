import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
// What the page can say before any text has been loaded, in the fonts of the device.
import sayings from './firstWords.json';

const mark = () => globalThis.document?.getElementById('start');

/** The page's own loading mark, which stands before the stage has anything to show. */
export const startNotice = {
  get isShown(): boolean {
    return mark()?.classList.contains('gone') === false;
  },

  show(text = ''): void {
    const line = mark()?.querySelector('p');
    if (line) line.textContent = text;
    mark()?.classList.remove('gone');
  },

  say(saying: keyof typeof sayings): void {
    const { simplified, traditional } = sayings[saying];
    this.show(LanguagePath.lan === LanguageCode.lan_cn ? simplified : traditional);
  },

  hide(): void {
    mark()?.classList.add('gone');
  },
};
