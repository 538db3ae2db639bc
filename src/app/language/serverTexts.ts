let wordings: ReadonlyMap<string, string> = new Map();

/** The server has one language for all. These are its own texts, each with what the running edition says instead. */
export function useServerTexts(texts: Readonly<Record<string, string>>): void {
  wordings = new Map(Object.entries(texts));
}

/** Puts what the server itself says in a message into the player's script. What other players write stays as it is. */
export function putIntoOwnScript(message: object): void {
  if (wordings.size === 0) return;
  const fields = message as Record<string, unknown>;
  for (const [name, value] of Object.entries(fields)) {
    if (typeof value === 'string') fields[name] = wordings.get(value) ?? value;
    else if (value && typeof value === 'object') putIntoOwnScript(value);
  }
}
