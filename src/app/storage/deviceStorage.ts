/** The browser's store of texts. Missing where the page may not store anything, and outside of browsers. */
function store(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

export const deviceStorage = {
  read: (key: string): string | null => store()?.getItem(key) ?? null,

  write(key: string, value: string): void {
    try {
      store()?.setItem(key, value);
    } catch (error) {
      // A full or locked store costs a mark or a setting, not the game.
      console.warn(`${key} could not be stored`, error);
    }
  },

  remove: (key: string): void => store()?.removeItem(key),
};
