import type { Player } from '../player/Player';

/** One feature's part of what is stored of a player. */
export interface PlayerState<Value> {
  /** The value itself: what is changed in it is stored with the player. */
  of(player: Player): Value;
  set(player: Player, value: Value): void;
}

/** Sections that a new life doesn't touch. */
const kept = new Set<string>();

/**
 * Names a section of the player's document. `start` makes its first value when it is asked for, so that players from
 * before the feature get theirs too; a key that `start` learns later comes to those who have the section already. The
 * value must survive JSON: plain objects, lists, texts, numbers, flags.
 *
 * When the child begins a new life the section begins anew, unless it is `kept`.
 */
export function playerState<Value>(
  name: string,
  start: (player: Player) => Value,
  options: { kept?: boolean } = {},
): PlayerState<Value> {
  if (options.kept) kept.add(name);
  const whole = new WeakSet<object>();
  return {
    of(player) {
      player.sections[name] ??= start(player);
      const value = player.sections[name] as Value;
      if (typeof value === 'object' && value && !whole.has(value)) {
        whole.add(value);
        addMissing(value as Record<string, unknown>, start(player) as Record<string, unknown>);
      }
      return value;
    },
    set(player, value) {
      player.sections[name] = value;
    },
  };
}

function addMissing(value: Record<string, unknown>, start: Record<string, unknown>): void {
  if (Array.isArray(value)) return;
  for (const [key, first] of Object.entries(start)) value[key] ??= first;
}

export function forgetLife(player: Player): void {
  for (const name of Object.keys(player.sections)) if (!kept.has(name)) delete player.sections[name];
}
