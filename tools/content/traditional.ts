/*
 * Cuts a text at the words of the handwritten list, converts what lies between them and puts the
 * pieces together again. Quotation marks are exchanged at the end, in both kinds of pieces.
 */
import * as OpenCC from 'opencc-js';
import { traditionalWords } from '#content/texts/traditionalWords';

const convert = OpenCC.Converter({ from: 'cn', to: 'tw' });
/**
 * The pattern takes the first alternative that fits, so longer words must come first: 橡皮 would
 * otherwise hide 橡皮泥.
 */
const words = Object.keys(traditionalWords).sort((a, b) => b.length - a.length);
const wordPattern = new RegExp(words.map(escaped).join('|'), 'g');
const quotes: Readonly<Record<string, string>> = { '“': '「', '”': '」', '‘': '『', '’': '』' };

/** The traditional wording of a simplified text: words written by hand first, characters by conversion. */
export function toTraditional(simplified: string): string {
  let traditional = '';
  let done = 0;
  for (const match of simplified.matchAll(wordPattern)) {
    traditional += convert(simplified.slice(done, match.index)) + traditionalWords[match[0]];
    done = match.index + match[0].length;
  }
  // The rest after the last word, or the whole text when no word was found.
  traditional += convert(simplified.slice(done));
  return traditional.replace(/[“”‘’]/g, (quote) => quotes[quote] ?? quote);
}

function escaped(word: string): string {
  return word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
}
