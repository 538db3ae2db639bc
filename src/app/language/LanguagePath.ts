export const LanguageCode = {
  lan_cn: 'cn',
  lan_cht: 'cht',
  lan_en: 'en',
} as const;

export type Language = (typeof LanguageCode)[keyof typeof LanguageCode];

/** The running language and the folders that hold its files. */
export const LanguagePath = {
  /** Empty until the start has chosen one. */
  lan: '' as Language | '',

  get resUrl(): string {
    return `${this.lan}/res/`;
  },

  get atlasUrl(): string {
    return `${this.resUrl}atlas/`;
  },
};
