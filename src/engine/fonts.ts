import { forgetFonts } from './textLook';

export interface FontFile {
  family: string;
  url: string;
  /** Texts use 900 where they are bold and 500 elsewhere. */
  weight?: string;
  /** The characters it is for, such as `U+3001-3002`. */
  unicodeRange?: string;
}

const fontFace = ({ family, url, weight = 'normal', unicodeRange }: FontFile, display?: FontDisplay) =>
  new FontFace(family, `url(${JSON.stringify(url)})`, { weight, unicodeRange, display });

/**
 * Loads font files. Do it before the first text: one that is already there keeps the width it had. Where two of them
 * have a character, the later one in the list gives it.
 */
export async function loadFonts(files: readonly FontFile[]): Promise<void> {
  const fonts = await Promise.all(files.map((file) => fontFace(file).load()));
  for (const font of fonts) document.fonts.add(font);
  forgetFonts();
}

/** Names font files that may never be needed: the browser loads one when a text has a character that only it has. */
export function offerFonts(files: readonly FontFile[]): void {
  for (const file of files) {
    const font = fontFace(file, 'swap');
    document.fonts.add(font);
    font.loaded.then(forgetFonts, (error) => console.warn('Characters of the other script are missing', error));
  }
}
