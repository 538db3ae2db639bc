/** Short codes that stand for long route names. The server hands them out in its handshake. */
export class RouteDictionary {
  private _names = new Map<string, number>();
  /** Codes of an earlier handshake stay readable until they are given out anew. */
  private readonly _ids = new Map<number, string>();

  init(dict: Record<string, number> = {}): void {
    this._names = new Map(Object.entries(dict));
    for (const [route, code] of this._names) this._ids.set(code, route);
  }

  getID(route: string): number | undefined {
    return this._names.get(route);
  }

  getName(code: number): string | undefined {
    return this._ids.get(code);
  }
}
