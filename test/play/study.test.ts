import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { waitForToast } from '../support/toasts';

const PHONE = 20003;
const phone = tables.decorate_train_type.find((row) => row.build_id === PHONE)!;
const price = tables.decorate_type.find((row) => row.build_id === PHONE)!.cost;
const WISDOM = 'Home > viewAttr > item1 > txtValue';

let game: Game;

const build = async () => (await game.section<BuildRecord[]>('room')).find((one) => one.build_id === PHONE);
const isOnline = async () => (await game.state()).online;

/** Buys the toy phone, as the mother in the guide shows it. */
async function buyPhone(): Promise<void> {
  await game.tap('Home / BOTTOM_CENTER > btnDecoration');
  await game.screen('Decoration');
  await game.tap('Decoration > tabMain > item1');
  await game.tap('Decoration / MIDDLE_CENTER > vsMain / item1 > item0 > item2');
  await game.screen('StudyDetail');
  expect(await game.text('Study > btnBuy')).toBe(String(price));
  await game.tap('Study > btnBuy');
  await game.closed('Decoration');
}

async function beginStudy(): Promise<void> {
  await game.tap('Home / TOP_LEFT > Room > NewItem');
  await game.screen('StudyUse');
  await game.tap('StudyUse > btnStudy');
  await game.closed('StudyUse');
  await game.until('the study runs', async () => (await game.record()).learn_id === PHONE);
}

/** The study has ended on both sides, and the home shows what the server says. */
async function expectLearned(): Promise<void> {
  await game.until('the study has ended', async () => (await game.record()).learn_id === 0);
  expect(await game.record()).toMatchObject({ learn_exp: 0, wisdom: phone.add_exp });
  expect(await build()).toMatchObject({ buy: 1, used: 1, num: 1 });
  await game.waitForText(WISDOM, `${phone.add_exp}/150`);
}

test('a toy is bought and studied with; its points count once, whatever comes between', async () => {
  game = await startGame({ player: { record: { money: price } } });
  await buyPhone();
  expect((await game.record()).money).toBe(0);
  await beginStudy();
  expect((await game.record()).energy_num).toBeLessThan(100);

  await game.passTime(10_000);
  await game.reload();
  await game.passTime(10_000);
  await game.host.stop();
  await game.host.start();
  await game.until('the loss is noticed', async () => !(await isOnline()));
  await game.until('the game is connected again', isOnline);
  await game.passTime(10_000);
  // On a slow device he may have finished by now.
  expect((await game.record()).wisdom).toBeGreaterThan(phone.add_exp * 0.4);

  await game.passTime(phone.time * 1000);
  await expectLearned();
});

test('a study goes on while the page sleeps', async () => {
  const room = [{ build_id: PHONE, stage: 1, type: 2, lv: 1, buy: 1, used: 0, num: 0 }];
  game = await startGame({ player: { sections: { room } } });
  await beginStudy();
  await game.passTime(phone.time * 2000, phone.time * 2000);
  await expectLearned();
});

test('who is too tired sleeps first, for flowers only a moment', async () => {
  const room = [{ build_id: PHONE, stage: 1, type: 2, lv: 1, buy: 1, used: 0, num: 0 }];
  game = await startGame({ player: { record: { energy_num: 1, flower: 20 }, sections: { room } } });
  await game.tap('Home / TOP_LEFT > Room > NewItem');
  await game.screen('StudyUse');
  await game.tap('StudyUse > btnStudy');
  await game.screen('EnergyTips');
  expect(await game.text('EnergyTips > ribbon')).toBe('宝宝精力不足了');
  await game.tap('EnergyTips > btnFlower');
  await game.screen('FlowerCost');
  await game.tap('FlowerCost > btnConfirm');
  await game.closed('EnergyTips');
  await waitForToast(game, '开始休息了。');
  await game.passTime(6000);
  await game.waitForText('Home > viewEnergy > fontNum', '100/100');
  expect((await game.record()).flower).toBe(8);
  await beginStudy();
  expect((await game.record()).energy_state).toBe(0);
});
