/** By the name of a thing its number, or those of its steps in their order. */
type Numbers = Readonly<Record<string, number | readonly number[]>>;

/**
 * Numbers by which players keep what they have done or got. Each is written down once, beside the name of the thing, and
 * means the same for ever: what is added before it or taken away doesn't change it.
 */
export class KeptNumbers {
  readonly #written: ReadonlyMap<string, readonly number[]>;
  /** Until they are written down. */
  readonly #new = new Map<string, number[]>();
  readonly #asked = new Set<string>();
  #last: number;

  constructor(
    private readonly file: string,
    numbers: Numbers,
  ) {
    this.#written = new Map(Object.entries(numbers).map(([name, own]) => [name, [own].flat()]));
    this.#last = Math.max(...this.#all);
  }

  get #all(): number[] {
    return [...this.#written.values()].flat();
  }

  of(name: string, step = 0): number {
    this.#asked.add(name);
    const written = this.#written.get(name) ?? [];
    if (step < written.length) return written[step]!;
    const added = this.#new.get(name) ?? [];
    this.#new.set(name, added);
    while (written.length + added.length <= step) added.push(++this.#last);
    return added[step - written.length]!;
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
    return [...this.#new].map(([name, added]) => {
      const written = this.#written.get(name) ?? [];
      const numbers = [...written, ...added];
      const line = `'${name}': ${numbers.length > 1 ? `[${numbers.join(', ')}]` : numbers[0]},`;
      const inBetween = written.length
        ? ` A step that isn't the last has its number in its own place there, so that the others keep theirs.`
        : '';
      return `players will keep "${name}" by a number that has to stay. ${write} the line ${line}${inBetween}`;
    });
  }

  #repeated(): string[] {
    const known = new Set<number>();
    const repeated = this.#all.filter((number) => known.size === known.add(number).size);
    return repeated.map((number) => `${number} stands there twice. ${this.#last + 1} is free.`);
  }

  /** They were given one after another, from the beginning of a hundred on. */
  #lost(): string[] {
    const known = new Set(this.#all);
    const before = [...known].filter((number) => number % 100 !== 1 && !known.has(number - 1));
    return before.map((number) => {
      return `${number - 1} has gone. Players may have it: its line stays as it was, even if the thing has left the game.`;
    });
  }
}
