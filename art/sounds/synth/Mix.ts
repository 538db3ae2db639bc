/** Samples a second. What lies above half of it would only sound sharp on a phone. */
export const SAMPLE_RATE = 32_000;

export interface Place {
  gain?: number;
  /** From -1, all to the left, to 1. */
  pan?: number;
  /** How much of it the room throws back. */
  echo?: number;
}

/** What is heard on both sides, and apart from it what goes out into the room. */
export class Mix {
  readonly left: Float32Array;
  readonly right: Float32Array;
  readonly echo: Float32Array;

  constructor(readonly seconds: number) {
    const length = Math.ceil(seconds * SAMPLE_RATE);
    this.left = new Float32Array(length);
    this.right = new Float32Array(length);
    this.echo = new Float32Array(length);
  }

  /** Lets a sound begin at a second; what doesn't fit in is cut off. */
  add(sound: Float32Array, at: number, { gain = 1, pan = 0, echo = 0.25 }: Place = {}): void {
    const start = Math.max(0, Math.round(at * SAMPLE_RATE));
    const end = Math.min(this.left.length, start + sound.length);
    const angle = ((pan + 1) * Math.PI) / 4;
    const toLeft = gain * Math.cos(angle) * Math.SQRT2;
    const toRight = gain * Math.sin(angle) * Math.SQRT2;
    for (let i = start; i < end; i++) {
      const sample = sound[i - start];
      this.left[i] += sample * toLeft;
      this.right[i] += sample * toRight;
      this.echo[i] += sample * gain * echo;
    }
  }
}

/** What rings on after the end is heard at the beginning of the next round. */
export function folded(sound: Float32Array, length: number): Float32Array {
  const round = sound.slice(0, length);
  for (let i = length; i < sound.length; i++) round[i - length] += sound[i];
  return round;
}
