import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';

const SATURDAY = new Date(2027, 0, 2, 10).getTime();

/** At the fair, where the games are. */
async function goToTheFair(): Promise<Game> {
  const game = await startGame({ player: { record: { guide_func: 2 ** 14 - 1, flower: 0 } } });
  await game.server.setTime(SATURDAY);
  await game.reload();
  await goHome(game);
  await game.tap('Home > viewHall');
  await game.screen('Hall');
  await game.passTime(1000, 50);
  return game;
}

test('mother runs through the coin rain and brings home what she has caught', async () => {
  const game = await goToTheFair();
  const { money } = await game.record();
  await game.tap('Hall > btnShop');
  await game.screen('CoinRain');
  await game.passTime(5000, 50);
  await game.tap('CoinRain > btnRight');
  await game.until('the rain is over', async () => {
    await game.passTime(1000, 50);
    return (await game.state()).screens.includes('CoinRainResult');
  });
  await game.until('the coins are paid', async () => (await game.record()).qgr_num === 1);
  expect((await game.record()).money).toBeGreaterThan(money);
  await game.tap('CoinRainResult > btnConfirm');
  await game.closed('CoinRain');
});
