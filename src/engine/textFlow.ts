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

/**
 * Breaks text into lines as Chinese is set: anywhere between characters, but not before a closing mark, after an opening
 * one or inside a Latin word or number. A space at a break disappears.
 */
export function flowText(runs: readonly Run[], maxWidth = Number.POSITIVE_INFINITY): Line[] {
  const lines: Line[] = [];
  let line = emptyLine();
  const endLine = (look: TextLook) => {
    if (!line.pieces.length) extend(line, look.size * BASELINE, look.size * (LINE_HEIGHT - BASELINE));
    lines.push(line);
    line = emptyLine();
  };
  const place = (unit: Unit) => {
    if (line.width + unit.width > maxWidth && line.pieces.length) endLine(unit.run.look);
    append(line, unit);
  };

  for (const word of wordsOf(runs, maxWidth)) {
    const [first] = word;
    if (first.text === '\n') {
      endLine(first.run.look);
      continue;
    }
    const width = word.reduce((sum, unit) => sum + unit.width, 0);
    const isTooLong = line.width + width > maxWidth;
    if (first.text === ' ' && (isTooLong || (!line.pieces.length && lines.length))) continue;
    if (width > maxWidth) {
      for (const unit of word) {
        if (unit.width <= maxWidth) place(unit);
        else
          for (const letter of unit.text) place({ run: unit.run, text: letter, width: widthOf(letter, unit.run.look) });
      }
      continue;
    }
    if (isTooLong && line.pieces.length) endLine(first.run.look);
    for (const unit of word) append(line, unit);
  }
  const last = runs.at(-1);
  if (last && (line.pieces.length || !lines.length)) endLine(last.look);
  return lines;
}

/** Groups the units between which no line may end. */
function wordsOf(runs: readonly Run[], maxWidth: number): Unit[][] {
  const words: Unit[][] = [];
  let previous = '\n';
  for (const run of runs) {
    for (const unit of unitsOf(run, maxWidth)) {
      if (canBreak(previous, unit.text)) words.push([unit]);
      else words[words.length - 1].push(unit);
      previous = unit.text;
    }
  }
  return words;
}

function unitsOf(run: Run, maxWidth: number): Unit[] {
  if ('picture' in run) return [{ run, text: PICTURE, width: run.width }];
  // Without a width to keep only line feeds matter, and whole lines are faster to measure.
  const texts = run.text.match(Number.isFinite(maxWidth) ? UNITS : /\n|[^\n]+/g) ?? [];
  return texts.map((text) => ({ run, text, width: text === '\n' ? 0 : widthOf(text, run.look) }));
}

function canBreak(before: string, after: string): boolean {
  if (before === '\n' || after === '\n' || after === ' ' || before === ' ') return true;
  return !NOT_FIRST.includes(after) && !NOT_LAST.includes(before);
}

function emptyLine(): Line {
  return { pieces: [], width: 0, above: 0, below: 0 };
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
