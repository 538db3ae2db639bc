import { Singleton } from '#app/base/Singleton';

/** What couldn't be stored. It lasts as long as the page. */
class Unstored extends Singleton {
  readonly texts = new Map<string, string>();
}

/** The browser's store of texts. Missing where the page may not store anything, and outside of browsers. */
function store(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

export const deviceStorage = {
  read: (key: string): string | null => Unstored.getInstance().texts.get(key) ?? store()?.getItem(key) ?? null,

  write(key: string, value: string): void {
    const { texts } = Unstored.getInstance();
    texts.set(key, value);
    try {
      const device = store();
      if (!device) return;
      device.setItem(key, value);
      texts.delete(key);
    } catch (error) {
      // A full or locked store costs a mark or a setting, not the game.
      console.warn(`${key} could not be stored`, error);
    }
  },

  remove(key: string): void {
    Unstored.getInstance().texts.delete(key);
    store()?.removeItem(key);
  },
};
