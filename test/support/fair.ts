import type { LLKDirector } from '#game/module/gameHall/LLKDirector';
import type { Game } from '../driver/Game';

/** Two cards of the link match that can be linked: what a player with good eyes sees. */
function findPair(game: Game) {
  return game.page.evaluate(() => {
    const { UIManager, ScreenId } = window.game;
    const view = UIManager.getView(ScreenId.HallLLK) as unknown as { director_LLk: LLKDirector };
    return view.director_LLk.findPair();
  });
}

/** Links two cards; false when there are none left. */
export async function linkPair(game: Game): Promise<boolean> {
  const pair = await findPair(game);
  for (const card of pair ?? []) await game.tap(`GameLianLianKan > lstMap > item${card} > boxNpc`);
  return pair !== undefined;
}
