import type { Player } from '../player/Player';

/** One feature's part of what is stored of a player. */
export interface PlayerState<Value> {
  /** The value itself: what is changed in it is stored with the player. */
  of(player: Player): Value;
  set(player: Player, value: Value): void;
}

/**
 * Names a section of the player's document. `start` makes its first value when it is asked for, so that players from
 * before the feature get theirs too. The value must survive JSON: plain objects, lists, texts, numbers, flags.
 */
export function playerState<Value>(name: string, start: (player: Player) => Value): PlayerState<Value> {
  return {
    of(player) {
      player.sections[name] ??= start(player);
      return player.sections[name] as Value;
    },
    set(player, value) {
      player.sections[name] = value;
    },
  };
}
