export interface FontFile {
  family: string;
  url: string;
  weight?: string;
  /** The characters it is for, such as `U+3001-3002`. */
  unicodeRange?: string;
}

/** The families of all texts, first choice first. */
export const fontFamilies = ['Zh', 'sans-serif'];

/** Loads font files; texts that are already there take them on. */
export async function loadFonts(_files: readonly FontFile[]): Promise<void> {}
