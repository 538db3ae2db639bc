import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { reconnect } from '../support/reconnect';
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

/** Opens the shop at the flowers. */
async function goToFlowers(game: Game): Promise<void> {
  await goHome(game);
  await game.tap(`${TOP} > viewMall`);
  await game.screen('Cz');
  await game.tap('CzView > list / item1');
}

const buyFlowers = (game: Game) => game.tap('CzView > vsMain / item1 > list / item0 > btn');

test('flowers are bought: refused, told of twice, and paid for a day before the game hears of it', async () => {
  const game = await startGame({ host: 'test', player: { record: { flower: 0 } } });
  await goToFlowers(game);

  await setMishap(game, 'refuses');
  await buyFlowers(game);
  await waitForToast(game, '购买失败，请重试。');
  expect((await game.record()).flower).toBe(0);

  await setMishap(game, 'repeats');
  await buyFlowers(game);
  await waitForFlowers(game, 120);
  const isDouble = () => game.isVisible('CzView > vsMain / item1 > list / item0 > double');
  await game.until('the next ones come once', async () => !(await isDouble()));

  await setMishap(game, 'breaksOff');
  await buyFlowers(game);
  await game.server.passTime(DAY);
  await game.reload();
  await waitForFlowers(game, 180);
  await game.reload();
  expect((await game.record()).flower).toBe(180);
});

test.each([
  { moment: 'after it was booked', route: 'game.shopHandler.addOrder', flowers: 0 },
  { moment: 'after it was delivered', route: 'game.shopHandler.payOrder', flowers: 120 },
] as const)('flowers are bought while the server dies $moment: they come once', async ({ route, flowers }) => {
  const game = await startGame({ host: 'test', player: { record: { flower: 0 } } });
  await goToFlowers(game);
  await game.server.spoilNext(route, { isLost: true });
  await buyFlowers(game);
  await game.until('the server has heard of it', async () => {
    const { record, sections } = await game.server.readPlayer(game.account);
    const { orders } = sections.shop as { orders: unknown[] };
    return orders.length === 1 && record.flower === flowers;
  });
  await game.host.stop();
  await game.host.start();
  await reconnect(game);
  await waitForFlowers(game, 120);
  await game.waitForText('CzView > counters > fontFlower', '120');
  await game.reload();
  await game.passTime(2000, 100);
  expect((await game.record()).flower).toBe(120);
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
