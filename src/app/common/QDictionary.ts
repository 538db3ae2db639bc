/**
 * A map whose keys are either all texts or all numbers. Number keys come out ascending, texts in the order they were
 * first set. The lists of keys and values are rebuilt only after a change.
 */
export class QDictionary<Value, Key extends string | number = string | number> {
  static readonly KEY_TYPE_UNKNOWN = -1;
  static readonly KEY_TYPE_STRING = 0;
  static readonly KEY_TYPE_NUMBER = 1;

  /** Keys as texts: a number and its decimal text are the same key. */
  private data: Record<string, Value> = Object.create(null);
  private keyType = QDictionary.KEY_TYPE_UNKNOWN;
  private stringKeys: readonly string[] | null = null;
  private numberKeys: readonly number[] | null = null;
  private valueList: readonly Value[] | null = null;

  set(key: Key, value: Value): void {
    const keyType = typeof key === 'number' ? QDictionary.KEY_TYPE_NUMBER : QDictionary.KEY_TYPE_STRING;
    if (this.keyType !== QDictionary.KEY_TYPE_UNKNOWN && this.keyType !== keyType) {
      console.error(
        keyType === QDictionary.KEY_TYPE_STRING
          ? 'set QDictionary type error : last is number, now is string'
          : 'set QDictionary type error : last is string ,now is number',
      );
    }
    this.keyType = keyType;
    this.data[String(key)] = value;
    this.markRecache();
  }

  get(key: Key): Value | null {
    return this.data[String(key)] ?? null;
  }

  contentsKey(key: Key): boolean {
    return key in this.data;
  }

  remove(key: Key): boolean {
    if (!this.contentsKey(key)) return false;
    delete this.data[String(key)];
    this.markRecache();
    return true;
  }

  clear(): void {
    this.data = Object.create(null);
    this.keyType = QDictionary.KEY_TYPE_UNKNOWN;
    this.markRecache();
  }

  get keys(): readonly Key[] {
    if (this.keyType === QDictionary.KEY_TYPE_STRING) return this.skeys as readonly string[] as readonly Key[];
    if (this.keyType === QDictionary.KEY_TYPE_NUMBER) return this.nkeys as readonly number[] as readonly Key[];
    return [];
  }

  get skeys(): readonly string[] {
    this.stringKeys ??= Object.keys(this.data);
    return this.stringKeys;
  }

  get nkeys(): readonly number[] {
    this.numberKeys ??= this.skeys.map(Number);
    return this.numberKeys;
  }

  /** The values that are not empty: a stored 0, false or '' is left out. */
  get values(): readonly Value[] {
    this.valueList ??= this.keys.map((key) => this.data[String(key)]).filter(Boolean);
    return this.valueList;
  }

  private markRecache(): void {
    this.stringKeys = null;
    this.numberKeys = null;
    this.valueList = null;
  }
}
