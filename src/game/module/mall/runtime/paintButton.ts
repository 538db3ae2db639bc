import type { ToneName } from '#art/kit/tones';
import type { Label } from '#engine';
import { lettersOn, type ToneButton } from '#ui/kit';

/** Gives a button a colour, and the words inside theirs. */
export function paintButton(button: ToneButton, tone: ToneName, ...words: Label[]): void {
  button.tone = tone;
  for (const word of words) Object.assign(word, { outline: undefined, ...lettersOn(tone, word.size) });
}
