const defaults = {
  /** Turns a text written in a layout into the player's language. */
  text: (written: string): string => written,
  /** Turns the path of a picture or file into the one of the player's language; a finished path stays as it is. */
  path: (path: string): string => path,
  /** The address a finished path is downloaded from, with its version. */
  url: (path: string): string => path,
  /** Turns a colour that a marked-up text names into the one it is shown in. */
  color: (named: string): string => named,
  /** Plays a button's sound: the one it names, else the usual one. */
  buttonSound: (_sound: string | undefined): void => {},
  /** Hears of everything that went wrong without stopping the game. */
  report: (problem: unknown): void => console.error(problem),
};

/** What the game tells the engine: set these once at the start. */
export const engineHooks = { ...defaults };

export function resetHooks(): void {
  Object.assign(engineHooks, defaults);
}

/** Calls `fn`; what it throws is reported and goes no further. */
export function guard(fn: () => void): void {
  try {
    fn();
  } catch (error) {
    engineHooks.report(error);
  }
}
