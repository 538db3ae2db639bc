/**
 * Texts by their number. Traditional wording is converted from the simplified one; where a reader of traditional
 * Chinese expects other words than the conversion finds, the pair gives both.
 */
export type Texts = Readonly<Record<number, string | readonly [simplified: string, traditional: string]>>;

/** Keeps the numbers and the form of a group of texts checked while it is written. */
export const texts = (group: Texts): Texts => group;
