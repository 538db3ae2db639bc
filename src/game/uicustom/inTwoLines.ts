const LONGEST_LINE = 14;

/** Breaks a longer description after the mark that is nearest to its middle. */
export function inTwoLines(text: string): string {
  if (text.length <= LONGEST_LINE) return text;
  const marks = [...text.matchAll(/[，。！？：；、]+”?/g)].map(({ index, 0: mark }) => index + mark.length);
  const middle = text.length / 2;
  const [at] = marks.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return at === undefined || at === text.length ? text : `${text.slice(0, at)}\n${text.slice(at)}`;
}
