/**
 * Numbers by which players keep what they have done or got. Each is written down once, beside the name of the thing, and
 * means the same for ever: what is added before it or taken away doesn't change it.
 */
export class KeptNumbers {
  readonly #written: ReadonlyMap<string, number>;
  /** Until they are written down. */
  readonly #new = new Map<string, number>();
  readonly #asked = new Set<string>();
  #last: number;

  constructor(
    private readonly file: string,
    numbers: Readonly<Record<string, number>>,
  ) {
    this.#written = new Map(Object.entries(numbers));
    this.#last = Math.max(...this.#written.values());
  }

  of(name: string): number {
    this.#asked.add(name);
    const known = this.#written.get(name) ?? this.#new.get(name);
    if (known !== undefined) return known;
    this.#new.set(name, ++this.#last);
    return this.#last;
  }

  /** What has to be put right, once everything in the game has asked for its number. */
  get mistakes(): string[] {
    return [...this.#unwritten(), ...this.#repeated(), ...this.#lost()].map((mistake) => `${this.file}: ${mistake}`);
  }

  #unwritten(): string[] {
    const idle = [...this.#written.keys()].filter((name) => !this.#asked.has(name)).map((name) => `"${name}"`);
    const write = idle.length
      ? `If it only has a new name, change that in its old line (${idle.join(', ')}), else write`
      : 'Write';
    return [...this.#new].map(([name, number]) => {
      return `players will keep "${name}" by a number that has to stay. ${write} the line '${name}': ${number},`;
    });
  }

  #repeated(): string[] {
    const known = new Set<number>();
    const repeated = [...this.#written.values()].filter((number) => known.size === known.add(number).size);
    return repeated.map((number) => `${number} stands there twice. ${this.#last + 1} is free.`);
  }

  /** They were given one after another, from the beginning of a hundred on. */
  #lost(): string[] {
    const known = new Set(this.#written.values());
    const before = [...known].filter((number) => number % 100 !== 1 && !known.has(number - 1));
    return before.map((number) => {
      return `${number - 1} has gone. Players may have it: its line stays as it was, even if the thing has left the game.`;
    });
  }
}
