/** Numbers have seven digits: few texts meet, and none is mistaken for a number of something else. */
const FIRST = 1_000_000;
const COUNT = 9_000_000;

/**
 * Gives each text a number of its own for the language dictionary. It follows from the text itself, so it stays the
 * same from build to build and whoever writes new texts never meets another's numbers.
 */
export function numberTexts(texts: Iterable<string>): Map<string, number> {
  const numbers = new Map<string, number>();
  const taken = new Set<number>();
  for (const text of [...new Set(texts)].sort()) {
    let number = FIRST + (hash(text) % COUNT);
    while (taken.has(number)) number++;
    taken.add(number);
    numbers.set(text, number);
  }
  return numbers;
}

/** FNV-1a over the text's UTF-16 units. */
function hash(text: string): number {
  let value = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 0x01000193) >>> 0;
  return value;
}
