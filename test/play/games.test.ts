import { expect, test } from 'vitest';
import type { Image } from '#engine';
import type { CoinRainView } from '#game/module/gameHall/CoinRainView';
import { GuideStep } from '#protocol/enums/GuideStep';
import { dayOf } from '#server/world/ServerClock';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { SATURDAY } from '../driver/today';
import { linkPair } from '../support/fair';
import { goHome } from '../support/home';
import { household } from '../support/rooms';

/** Place of their tab in the album. */
const HOLIDAYS = 10;
const RAIN_MS = 30_000;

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

test('a link match is won, pays its flowers and brings a piece of a photo', async () => {
  const game = await goToTheFair();
  await game.tap('Hall > btnLianLianKan');
  await game.screen('HallLLK');
  await game.passTime(4500, 50);
  while (await linkPair(game)) await game.passTime(600, 50);
  await game.screen('BattleResult');
  const { flower, llk_num } = await game.record();
  expect(llk_num).toBe(1);
  expect(flower).toBeGreaterThanOrEqual(25);

  // A piece of a photo comes after the result, and lies in the album at once.
  await game.passTime(3000, 50);
  await game.tap('BattleResult > bgMask');
  await game.screen('FragmentReward');
  await game.tap('FragmentReward > bgMask');
  await game.tap('ComTips > btnCancel');
  await game.closed('HallLLK');
  await game.open('Illustration');
  await game.tap('Illustration > tabMain > item1');
  await game.tap(`Illustration > viewStory > listTab > item${HOLIDAYS}`);
  await game.tap('Illustration > listPhoto > item0');
  await game.waitForText('JiuGongPhoto > labCount', '1/9');
  await game.tap('JiuGongPhoto > bgMask');
  await game.closed('JIUGONGGE');
});

test('a link match that nobody plays ends by itself; who leaves one loses no play', async () => {
  const game = await goToTheFair();
  await game.tap('Hall > btnLianLianKan');
  await game.screen('HallLLK');
  await game.passTime(6000, 50);
  await game.tap('GameLianLianKan > btnClose');
  await game.tap('ComTips > btnConfirm');
  await game.closed('HallLLK');
  expect((await game.record()).llk_num).toBe(0);
  await game.tap('Hall > btnLianLianKan');
  await game.screen('HallLLK');
  await game.passTime(64_500, 100);
  await game.screen('BattleResult');
  expect(await game.record()).toMatchObject({ llk_num: 1, flower: 0 });

  // For an advertisement the cards are dealt again.
  await game.passTime(1500, 50);
  await game.tap('BattleResult > bgMask');
  await game.tap('ComTips > btnConfirm');
  await game.waitForText('GameLianLianKan > fontTime', '60');
  await game.passTime(4500, 50);
  expect(await linkPair(game)).toBe(true);
});

test('mother runs through the coin rain and brings home what she has caught', async () => {
  const game = await goToTheFair();
  const { money } = await game.record();
  await game.tap('Hall > btnShop');
  await game.screen('CoinRain');
  await waitForCoins(game);
  await game.tap('CoinRain > btnRight');
  await game.passTime(RAIN_MS, 50);
  await game.screen('CoinRainResult');
  await game.until('the coins are paid', async () => (await game.record()).qgr_num === 1);
  expect((await game.record()).money).toBeGreaterThan(money);
  await game.tap('CoinRainResult > btnConfirm');
  await game.closed('CoinRain');
});

/** The rain has begun. */
async function waitForCoins(game: Game): Promise<void> {
  await game.until('she runs', async () => {
    await game.passTime(200, 50);
    return (await game.text('CoinRain > fontTime')) !== '30';
  });
}

/** Steers her under the first bomb that falls. Tells whether she is still running. */
function runIntoBomb(game: Game) {
  return game.page.evaluate(() => {
    const { UIManager, ScreenId } = window.game;
    const { ui } = UIManager.getView(ScreenId.CoinRain) as unknown as CoinRainView;
    const { imgMom, children } = ui.TOP_LEFT;
    const bomb = (children as unknown as Partial<Image>[]).find(({ skin }) => skin?.endsWith('qg_icon_01.png'));
    if (bomb) imgMom.x = bomb.x!;
    return !imgMom.skin.endsWith('mm5.png');
  });
}

test('a bomb ends the coin rain at once, and what she has caught until then is hers', async () => {
  const game = await goToTheFair();
  const { money } = await game.record();
  await game.tap('Hall > btnShop');
  await game.screen('CoinRain');
  await waitForCoins(game);
  for (let ms = 0; ms < RAIN_MS && (await runIntoBomb(game)); ms += 50) await game.passTime(50);
  const left = Number(await game.text('CoinRain > fontTime'));
  expect(left).toBeGreaterThan(0);
  await game.passTime(2000, 50);
  await game.screen('CoinRainResult');
  await game.until('the coins are paid', async () => (await game.record()).qgr_num === 1);
  expect((await game.record()).money).toBeGreaterThan(money);
  expect(Number(await game.text('CoinRain > fontTime'))).toBe(left);
});

test('who leaves the coin rain is asked whether he may lose everything, and loses no play', async () => {
  const game = await goToTheFair();
  await game.tap('Hall > btnShop');
  await game.screen('CoinRain');
  await waitForCoins(game);
  await game.tap('CoinRain > btnClose');
  await game.waitForText('ComTips', '得不到任何奖励');
  const left = await game.text('CoinRain > fontTime');
  await game.passTime(3000, 50);
  expect(await game.text('CoinRain > fontTime')).toBe(left);
  await game.tap('ComTips > btnConfirm');
  await game.closed('CoinRain');
  await game.passTime(40_000, 500);
  expect(await game.record()).toMatchObject({ qgr_num: 0 });
  expect((await game.state()).screens).not.toContain('CoinRainResult');
});

test.each([
  { day: 'on a Saturday his button pops in', time: SATURDAY, isThere: true },
  { day: 'on a Friday it waits for the weekend', time: SATURDAY - 86_400_000, isThere: false },
])('who is old enough hears of the fair: $day', async ({ time, isThere }) => {
  const guide_func = (2 ** 14 - 1) & ~GuideStep.FuncGuideGame;
  const player = household(1, { record: { guide: 5, guide_func, exp: 165 } });
  Object.assign(player.sections!, { day: dayOf(time) });
  const game = await startGame({ time, player });
  await game.until('the fair is explained', async () => {
    await game.passTime(500, 50);
    return (await game.record()).guide_func === 2 ** 14 - 1;
  });
  await game.passTime(2000, 50);
  expect(await game.isVisible('Home > viewHall')).toBe(isThere);
  if (!isThere) return;
  await game.tap('Home > viewHall');
  await game.screen('Hall');
});
