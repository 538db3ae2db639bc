import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { waitForToast } from '../support/toasts';

const MAT = 10003;
const SHELF = 10004;
const priceOf = (build: number) => tables.decorate_type.find((row) => row.build_id === build)!.cost;

let game: Game;

const levelOf = async (build: number) =>
  (await game.section<BuildRecord[]>('room')).find((one) => one.build_id === build)?.lv ?? 0;

async function openRoomPage(): Promise<void> {
  await game.tap('Home / BOTTOM_CENTER > btnDecoration');
  await game.screen('Decoration');
}

test('furniture is bought until the coins are gone; then the player is told', async () => {
  game = await startGame({ player: { record: { money: priceOf(MAT) + priceOf(SHELF) + 5 } } });
  await openRoomPage();
  await game.tap('Decoration > vsMain / item0 / listData / item2 > btnUp');
  await game.closed('Decoration');
  await waitForToast(game, '购买成功！');
  await openRoomPage();
  await game.tap('Decoration > vsMain / item0 / listData / item3 > btnUp');
  await game.closed('Decoration');
  expect([await levelOf(MAT), await levelOf(SHELF), (await game.record()).money]).toEqual([1, 1, 5]);

  await openRoomPage();
  await game.waitForText('Decoration > counters > fontMoney', '5');
  await game.tap('Decoration > vsMain / item0 / listData / item2 > btnUp');
  await waitForToast(game, '当前金币不足！');
  expect([await levelOf(MAT), (await game.record()).money]).toEqual([1, 5]);
  await game.passTime(2000); // the red dots follow the coins that the server names
  expect(await game.isVisible('Decoration > roomRed')).toBe(false);
});

test('whoever has too few flowers for a gift is led to the shopkeeper, and back to the gift', async () => {
  const gift = tables.gift_type.find((row) => row.stage_id === 1)!;
  game = await startGame({ player: { record: { flower: priceOf(gift.build_id) - 1 } } });
  await openRoomPage();
  await game.tap('Decoration > tabMain > item2');
  await game.tap('Decoration > vsMain / item2 > item0 > item0');
  await game.screen('GiftDetail');
  await game.tap('GiftDetail > btnBuy');
  await game.tap('ComTips > btnConfirm');
  await game.screen('Mall');
  await game.tap('Mall > list / item1 > btn');
  await game.waitForText('Mall > list / item1 > labTips', '今日剩余次数：4');
  await game.tap('Mall > btnClose');
  await game.closed('Mall');
  await game.tap('GiftDetail > btnBuy');
  await game.screen('FlowerCost');
});

test('a gift is paid with flowers once, however often one taps, unpacked, and raises its attribute', async () => {
  const gift = tables.gift_type.find((row) => row.stage_id === 1)!;
  game = await startGame({ player: { record: { flower: 2 * priceOf(gift.build_id) } } });
  await openRoomPage();
  await game.tap('Decoration > tabMain > item2');
  await game.tap('Decoration > vsMain / item2 > item0 > item0');
  await game.screen('GiftDetail');
  await game.tap('GiftDetail > btnBuy');
  await game.screen('FlowerCost');
  const { x, y } = await game.placeOf('FlowerCost > btnConfirm');
  await game.tap('FlowerCost > btnConfirm');
  await game.page.touchscreen.tap(x, y);
  await game.screen('GiftReward');
  await game.waitFor('GiftReward > spContinue');
  await game.tap('GiftReward > bgMask');
  await game.waitFor('GiftReward > imgContinue');
  await game.tap('GiftReward > panel');
  await game.closed('GiftReward');
  expect(await game.record()).toMatchObject({ flower: priceOf(gift.build_id), wisdom: gift.exp });
  expect(await game.text('Decoration > vsMain / item2 > item0 > item0 > txtRemaining')).toBe('库存:1');
});
