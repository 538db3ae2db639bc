import type { SeenPlayer } from '../handler';
import type { Player } from '../player/Player';

/** One feature's part of what is stored of a player. */
export interface PlayerState<Value> {
  /** The value itself: what is changed in it is stored with the player. */
  of(player: Player): Value;
  set(player: Player, value: Value): void;
  /** What is there, for looking only. */
  seen(player: SeenPlayer): Value | undefined;
}

/** All sections, by their names. */
export const states = new Map<string, PlayerState<unknown>>();
/** Sections that a new life doesn't touch. */
const kept = new Set<string>();

/**
 * Names a section of the player's document, for ever: under another name nobody finds what is stored. `start` makes its
 * first value when it is asked for, so that players from before the feature get theirs too; a key that `start` learns
 * later comes to those who have the section already. So does whatever a damaged save has lost. The value must survive
 * JSON: plain objects, lists, texts, numbers, flags.
 *
 * When the child begins a new life the section begins anew, unless it is `kept`.
 */
export function playerState<Value>(
  name: string,
  start: (player: Player) => Value,
  options: { kept?: boolean } = {},
): PlayerState<Value> {
  if (states.has(name)) throw new Error(`Another feature keeps its own under the name "${name}" already.`);
  if (options.kept) kept.add(name);
  const whole = new WeakSet<object>();
  const state: PlayerState<Value> = {
    of(player) {
      const stored = player.sections[name];
      if (isObject(stored) && whole.has(stored)) return stored as Value;
      const value = mended(stored, start(player));
      if (isObject(value)) whole.add(value);
      player.sections[name] = value;
      return value;
    },
    set(player, value) {
      player.sections[name] = value;
    },
    seen: ({ sections }) => sections[name] as Value | undefined,
  };
  states.set(name, state as PlayerState<unknown>);
  return state;
}

/** The stored value with all that belongs to it, or the first one when it is of another kind. */
function mended<Value>(stored: unknown, first: Value): Value {
  if (!isLike(stored, first)) return first;
  if (Array.isArray(stored)) return (stored.includes(null) ? stored.filter((item) => item !== null) : stored) as Value;
  if (!isObject(stored)) return stored as Value;
  const value = stored as Record<string, unknown>;
  for (const key of Object.keys(value)) if (value[key] === null) delete value[key];
  for (const [key, part] of Object.entries(first as object)) if (!isLike(value[key], part)) value[key] = part;
  return value as Value;
}

const isNothing = (value: unknown): boolean => value === undefined || value === null;
const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** What begins with nothing may become anything. */
function isLike(stored: unknown, first: unknown): boolean {
  if (isNothing(stored)) return false;
  return isNothing(first) || (typeof stored === typeof first && Array.isArray(stored) === Array.isArray(first));
}

export function forgetLife(player: Player): void {
  for (const name of Object.keys(player.sections)) if (!kept.has(name)) delete player.sections[name];
}
