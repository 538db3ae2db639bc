import type { Game } from '../driver/Game';

const COMING_BACK_MS = 20_000;

/** Does as a player would: reads what the alert says and confirms, until the game is connected again. */
export async function reconnect(game: Game): Promise<void> {
  const goOn = async () => {
    const { screens, online, busy } = await game.state();
    if (screens.includes('Alert')) await game.tap('ComTips > btnConfirm');
    return online && !busy && !screens.includes('Alert');
  };
  await game.until('the game is connected again', goOn, COMING_BACK_MS);
}
