import type { Box, Label } from '#engine';

const GAP = 14;

/** Writes the store's price behind the word of a button, both in its middle. */
export function showPrice(button: Box, word: Label, label: Label, price: string): void {
  label.text = price;
  word.x = (button.width + word.textWidth - GAP - label.textWidth) / 2;
  label.x = word.x + GAP;
}
