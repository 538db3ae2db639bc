import { BASELINE, LINE_HEIGHT, type TextLook, widthOf } from './textLook';

/** A stretch of text of one look, or a picture in the text. A line feed ends the line. */
export type Run =
  | { readonly text: string; readonly look: TextLook }
  | { readonly picture: string; readonly width: number; readonly height: number; readonly look: TextLook };

/** What stands together on one line: a run or a part of it. */
export interface Piece {
  run: Run;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  /** Room that the line takes above and below its baseline. */
  above: number;
  below: number;
}

/** The smallest thing that stays whole unless it alone is too long for a line. */
interface Unit {
  run: Run;
  text: string;
  width: number;
}

const NOT_FIRST = '，。！？、；：）】》〉」』”’…—～％·,.!?;:)]}>%~″\u00a0\ufe0f\u200d';
const NOT_LAST = '（【《〈「『“‘([{<￥$\u00a0\u200d';
/** Latin words and numbers with the signs inside them; everything else is a unit by itself. */
const UNITS = /[+-]?[A-Za-z0-9\u00c0-\u024f_]+(?:[.,:'/+-][A-Za-z0-9\u00c0-\u024f_]+)*|\n|[\s\S]/gu;
const PICTURE = '\ufffc';
/** Knows the words of the language; older browsers don't have it. */
const chinese = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : undefined;

/** Units between which no line may end. */
interface Word {
  units: Unit[];
  width: number;
  /** Where it begins in the whole text. */
  offset: number;
}

/** So much of a line may stay empty for the sake of a better break. */
const FREE_SHARE = 0.2;

/**
 * Breaks text into lines as Chinese is set: anywhere between characters, but not before a closing mark, after an opening
 * one or inside a Latin word or number. Where it takes no further line, clauses and words stay whole and the last
 * character isn't left alone. A space at a break disappears.
 */
export function flowText(runs: readonly Run[], maxWidth = Number.POSITIVE_INFINITY): Line[] {
  const lines: Line[] = [];
  const costOf = readingCosts(runs);
  let paragraph: Word[] = [];
  const endParagraph = (look: TextLook) => {
    const starts = startsOf(paragraph, 0, maxWidth);
    for (let i = 0; i < starts.length; i++) {
      const start = nicestStart(paragraph, starts[i], maxWidth * FREE_SHARE, costOf);
      const rest = startsOf(paragraph, start, maxWidth);
      if (rest.length < starts.length - i) starts.splice(i, starts.length, start, ...rest);
    }
    for (const [i, start] of [0, ...starts].entries()) {
      const words = paragraph.slice(start, starts[i]);
      if (lines.length) while (words.length && isSpace(words[0])) words.shift();
      if (i < starts.length) while (words.length && isSpace(words[words.length - 1])) words.pop();
      lines.push(lineOf(words, look));
    }
    paragraph = [];
  };

  for (const word of wordsOf(runs, maxWidth)) {
    if (word.units[0].text === '\n') endParagraph(word.units[0].run.look);
    else paragraph.push(word);
  }
  const last = runs.at(-1);
  if (last && (paragraph.length || !lines.length)) endParagraph(last.look);
  return lines;
}

/** Where the lines after the one from `first` begin when each takes as much as fits. */
function startsOf(words: readonly Word[], first: number, maxWidth: number): number[] {
  const starts: number[] = [];
  let width = 0;
  for (let i = first; i < words.length; i++) {
    const isTooLong = width + words[i].width > maxWidth;
    if (isSpace(words[i]) && (isTooLong || !width)) continue;
    if (isTooLong && width) {
      starts.push(i);
      width = 0;
    }
    width += words[i].width;
  }
  return starts;
}

/** The best place for a line to begin that leaves no more than `room` of the line before it empty. */
function nicestStart(words: readonly Word[], latest: number, room: number, costOf: (word: Word) => number): number {
  const costAt = (start: number) => (isAlone(words, start) ? ALONE : costOf(words[start]));
  let best = latest;
  let left = room;
  for (let i = latest - 1; i > 0; i--) {
    left -= words[i].width;
    if (left < 0) break;
    if (!isSpace(words[i]) && costAt(i) < costAt(best)) best = i;
  }
  return best;
}

/** Is it the end of the text, and a single character? */
const isAlone = (words: readonly Word[], start: number) =>
  start === words.length - 1 && words[start].units[0].text.length === 1;

const isSpace = ({ units }: Word) => units[0].text === ' ';

/** What it costs the reader when a line has but one character. */
const ALONE = 3;

/** What it costs the reader when a line begins with a word: 0 after a mark, 1 between words of the language, else 2. */
function readingCosts(runs: readonly Run[]): (word: Word) => number {
  let text = '';
  const beginnings = new Set<number>();
  return ({ offset }) => {
    if (!text) {
      text = runs.map((run) => ('text' in run ? run.text : PICTURE)).join('');
      for (const { index } of chinese?.segment(text) ?? []) beginnings.add(index);
    }
    if (NOT_FIRST.includes(text[offset - 1])) return 0;
    return beginnings.has(offset) ? 1 : 2;
  };
}

function lineOf(words: readonly Word[], look: TextLook): Line {
  const line: Line = { pieces: [], width: 0, above: 0, below: 0 };
  for (const { units } of words) for (const unit of units) append(line, unit);
  if (!words.length) extend(line, look.size * BASELINE, look.size * (LINE_HEIGHT - BASELINE));
  return line;
}

/** The words of a text and its line feeds. What is wider than a line comes in parts. */
function wordsOf(runs: readonly Run[], maxWidth: number): Word[] {
  const words: Word[] = [];
  let previous = '\n';
  let offset = 0;
  for (const run of runs) {
    for (const unit of unitsOf(run, maxWidth)) {
      const word = words[words.length - 1];
      if (canBreak(previous, unit.text) || word.width + unit.width > maxWidth) {
        words.push({ units: [unit], width: unit.width, offset });
      } else {
        word.units.push(unit);
        word.width += unit.width;
      }
      previous = unit.text;
      offset += unit.text.length;
    }
  }
  return words;
}

function unitsOf(run: Run, maxWidth: number): Unit[] {
  if ('picture' in run) return [{ run, text: PICTURE, width: run.width }];
  // Without a width to keep only line feeds matter, and whole lines are faster to measure.
  const texts = run.text.match(Number.isFinite(maxWidth) ? UNITS : /\n|[^\n]+/g) ?? [];
  return texts.flatMap((text) => {
    const width = text === '\n' ? 0 : widthOf(text, run.look);
    if (width <= maxWidth) return [{ run, text, width }];
    return [...text].map((letter) => ({ run, text: letter, width: widthOf(letter, run.look) }));
  });
}

function canBreak(before: string, after: string): boolean {
  if (before === '\n' || after === '\n' || after === ' ' || before === ' ') return true;
  return !NOT_FIRST.includes(after) && !NOT_LAST.includes(before);
}

function append(line: Line, { run, text, width }: Unit): void {
  const last = line.pieces.at(-1);
  if (last?.run === run && text !== PICTURE) {
    last.text += text;
    last.width += width;
  } else {
    line.pieces.push({ run, text, x: line.width, width });
  }
  line.width += width;
  const { size } = run.look;
  if ('picture' in run) {
    const middle = pictureMiddle(size);
    extend(line, middle + run.height / 2, run.height / 2 - middle);
  } else {
    extend(line, size * BASELINE, size * (LINE_HEIGHT - BASELINE));
  }
}

function extend(line: Line, above: number, below: number): void {
  line.above = Math.max(line.above, above);
  line.below = Math.max(line.below, below);
}

/** Pictures in a text stand a little above the middle of its letters. */
export const pictureMiddle = (size: number): number => size * 0.34;
