import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const DAY = 86_400_000;
const TOP = 'Home / TOP_CENTER';

/** What goes wrong in the store from now on. */
const setMishap = (game: Game, mishap?: string) =>
  game.page.evaluate((mishap) => {
    Object.assign((window.game.platform as unknown as { store: object }).store, { mishap });
  }, mishap);

const waitForFlowers = (game: Game, flowers: number) =>
  game.until(`${flowers} flowers`, async () => (await game.record()).flower === flowers);

test('flowers are bought: refused, told of twice, and paid for a day before the game hears of it', async () => {
  const game = await startGame({ host: 'test', player: { record: { flower: 0 } } });
  await goHome(game);
  await game.tap(`${TOP} > viewMall`);
  await game.screen('Cz');
  await game.tap('CzView > list / item1');
  const buy = () => game.tap('CzView > vsMain / item1 > list / item0 > btn');

  await setMishap(game, 'refuses');
  await buy();
  await waitForToast(game, '购买失败，请重试。');
  expect((await game.record()).flower).toBe(0);

  await setMishap(game, 'repeats');
  await buy();
  await waitForFlowers(game, 120);
  const isDouble = () => game.isVisible('CzView > vsMain / item1 > list / item0 > double');
  await game.until('the next ones come once', async () => !(await isDouble()));

  await setMishap(game, 'breaksOff');
  await buy();
  await game.server.passTime(DAY);
  await game.reload();
  await waitForFlowers(game, 180);
  await game.reload();
  expect((await game.record()).flower).toBe(180);
});

test('whoever has too few flowers gets some from the shopkeeper, and coins too', async () => {
  const game = await startGame({
    player: household(3, { level: 3, record: { flower: 0, money: 0, guide: 5, borrow_first: 0 } }),
  });
  await goHome(game);
  await game.tap(`${TOP} > viewMall`);
  await game.screen('Mall');
  await game.passTime(1500);
  await game.tap('Mall > list / item1 > btn');
  await waitForFlowers(game, 75);
  await game.waitForText('Mall > list / item1 > labTips', '今日剩余次数：4');
  await game.tap('Mall > btnClose');
  await game.closed('Mall');

  await game.tap('Home / BOTTOM_CENTER > btnWorking');
  await game.screen('Working');
  await game.tap('Working > item1 > btnUp');
  await game.screen('CreditCard');
  await game.closed('Working');
  await game.tap('CreditcardView > btnFree');
  await game.closed('CreditCard');
  const { money, borrow_num } = await game.record();
  expect(borrow_num).toBe(1);
  expect(money).toBeGreaterThanOrEqual(300);
  await game.tap(`${TOP} > viewCreditCard`);
  await game.screen('CreditCard');
  await game.waitForText('CreditcardView > fontCount', '9');
});
