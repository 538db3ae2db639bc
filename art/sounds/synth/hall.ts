import { type Mix, SAMPLE_RATE } from './Mix';

/** Ways to the walls and back in milliseconds. No two have a common divisor, so no pitch stands out. */
const WAYS_MS = [29.7, 37.1, 41.3, 46.9, 53.3, 59.9, 67.1, 73.7];
const FIRST_ECHO_MS = 18;
/** Carpets, curtains and a bed swallow the highs first. */
const DULLNESS = 0.42;
/** Low notes that hang in the room make everything muddy. */
const LOW_CUT_HZ = 180;

/** Adds the room's answer to a mix; `ring` is the seconds until it has died away. */
export function addHall({ left, right, echo }: Mix, ring: number): void {
  const lines = WAYS_MS.map((ms) => new Float32Array(Math.round((ms / 1000) * SAMPLE_RATE)));
  const places = lines.map(() => 0);
  const dulled = lines.map(() => 0);
  const feedback = WAYS_MS.map((ms) => 10 ** ((-3 * ms) / 1000 / ring));
  const delay = Math.round((FIRST_ECHO_MS / 1000) * SAMPLE_RATE);
  const cut = Math.exp((-2 * Math.PI * LOW_CUT_HZ) / SAMPLE_RATE);
  let low = 0;

  for (let i = delay; i < echo.length; i++) {
    const sent = echo[i - delay];
    low = sent + (low - sent) * cut;
    const input = (sent - low) * 0.5;

    let sum = 0;
    for (let k = 0; k < lines.length; k++) {
      dulled[k] = lines[k][places[k]] * (1 - DULLNESS) + dulled[k] * DULLNESS;
      sum += dulled[k];
    }
    left[i] += dulled[0] + dulled[2] - dulled[4] + dulled[6];
    right[i] += dulled[1] - dulled[3] + dulled[5] + dulled[7];
    // Each wall sends what reaches it to all others.
    const shared = (sum * 2) / lines.length;
    for (let k = 0; k < lines.length; k++) {
      lines[k][places[k]] = input + (dulled[k] - shared) * feedback[k];
      places[k] = (places[k] + 1) % lines[k].length;
    }
  }
}
