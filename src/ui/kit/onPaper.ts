import { tones } from '#art/kit/tones';

/** The plain colours that texts and tables name, and those of the same matters that can be read on paper. */
const readable: Readonly<Record<string, string>> = {
  '#ff0000': tones.coral.text,
  '#ff2727': tones.coral.text,
  '#ff5e5e': tones.coral.text,
  '#1d640e': tones.mint.text,
  '#86ad1c': tones.leaf.text,
  // The five attributes.
  '#6fb8d5': tones.rose.text,
  '#85ae1b': tones.sky.text,
  '#ff4e57': tones.honey.text,
  '#ec51b6': tones.violet.text,
  '#f2bc3b': tones.leaf.text,
};

/** The colour of the game's own palette for one that a text names. */
export const onPaper = (colour: string): string => readable[colour.toLowerCase()] ?? colour;
