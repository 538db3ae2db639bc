import type { Game } from '../driver/Game';
import type { ScreenName } from '../driver/pageSide';

/** Waits until a page that the game itself loads anew is at home. Nobody has to say again who he is. */
export async function comeHome(game: Game): Promise<void> {
  const isHome = () => window.game?.state().screens.includes('Home');
  await game.page.waitForFunction(isHome, undefined, { timeout: 0 });
}

/** What covers the home. A screen that is still being loaded is waited for. */
export async function screensOverHome(game: Game): Promise<ScreenName[]> {
  const state = await game.until('nothing is being loaded', async () => {
    const now = await game.state();
    return !now.busy && now;
  });
  return state.screens.filter((screen) => screen !== 'Home') as ScreenName[];
}

/** Closes whatever covers the home, offers included, until nothing more comes up by itself. */
export async function goHome(game: Game): Promise<void> {
  await clearView(game);
  await game.open('Home'); // a screen that is closed without a tap doesn't bring the panels back
  await game.passTime(250, 50);
  // The home greets the player anew.
  if ((await screensOverHome(game)).length) await clearView(game);
}

async function clearView(game: Game): Promise<void> {
  let quiet = 0;
  for (let round = 0; quiet < 3; round++) {
    const covering = await screensOverHome(game);
    if (round > 30) throw new Error(`The home isn't left alone by ${covering}.`);
    for (const screen of covering) await game.dismiss(screen);
    quiet = covering.length ? 0 : quiet + 1;
    await game.passTime(250, 50);
  }
}
