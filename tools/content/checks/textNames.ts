import type { Texts } from '#content/texts/texts';

/** Names in the code for texts that nobody has written, and second names for one text. */
export function wrongNames(names: Readonly<Record<string, number>>, dictionary: Texts): string[] {
  const known = new Map<number, string>();
  return Object.entries(names).flatMap(([name, number]) => {
    const other = known.get(number);
    known.set(number, name);
    if (other) return [`TextId.${other} and TextId.${name} are the same text, ${number}: keep one name.`];
    return number in dictionary ? [] : [`TextId.${name}: content/texts/dictionary has no text ${number}.`];
  });
}
