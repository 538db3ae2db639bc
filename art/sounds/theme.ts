/**
 * The boy's own tune, in bars of three beats. He hears it in the cot, and it comes back when he is grown up; the other
 * rooms' music begins with the same rise.
 */
export const theme = {
  notes: `
    3 5 1' | 7 - 5   | 6 - 4  | 5 - -
    3 5 1' | 2' - 1' | 7 6 5  | 6 - -
    6 1' 3' | 2' - 7 | 1' - 6 | 5 - -
    4 5 6  | 5 - 3   | 2 - 7, | 1 - -`,
  chords: '1 3 4 5  1 2 5 6  6 5 4 1  4 1 5 1',
};
