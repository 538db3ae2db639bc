import type { Game } from '../driver/Game';
import type { ScreenName } from '../driver/pageSide';
import type { GameOptions } from '../driver/startGame';

/** One picture worth looking at: a screen in one of its states. */
export interface Scene {
  name: string;
  /** Where times matter it is made when the game starts. */
  options: GameOptions | (() => GameOptions);
  /** Nothing else is looked at in this game afterwards. */
  isPlayed: boolean;
  /** Brings the game from the open home screen to the state to be seen. */
  show(game: Game): Promise<unknown>;
}

/** A screen opened directly, with the arguments that its opener would give. */
export function scene(name: string, screen: ScreenName, options: Scene['options'] = {}, ...args: unknown[]): Scene {
  return {
    name,
    options,
    isPlayed: false,
    show: async (game) => {
      await game.open(screen, ...args);
      await game.screen(screen);
    },
  };
}

/** A state that is reached by playing. */
export function played(name: string, options: Scene['options'], show: Scene['show']): Scene {
  return { name, options, isPlayed: true, show };
}

export const optionsOf = ({ options }: Scene): GameOptions => (typeof options === 'function' ? options() : options);
