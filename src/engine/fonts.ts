import { forgetFonts } from './textLook';

export interface FontFile {
  family: string;
  url: string;
  /** Texts use 900 where they are bold and 500 elsewhere. */
  weight?: string;
  /** The characters it is for, such as `U+3001-3002`. */
  unicodeRange?: string;
}

/**
 * Loads font files. Do it before the first text: one that is already there keeps the width it had. Where two of them
 * have a character, the later one in the list gives it.
 */
export async function loadFonts(files: readonly FontFile[]): Promise<void> {
  const fonts = await Promise.all(
    files.map(({ family, url, weight = 'normal', unicodeRange }) =>
      new FontFace(family, `url(${JSON.stringify(url)})`, { weight, unicodeRange }).load(),
    ),
  );
  for (const font of fonts) document.fonts.add(font);
  forgetFonts();
}
