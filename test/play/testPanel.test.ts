import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { waitForToast } from '../support/toasts';

let game: Game;

async function command(line: string): Promise<void> {
  if (!(await game.isVisible('FastTips > txtInput'))) await game.tap('FastTips > labTips');
  await game.type('FastTips > txtInput', line);
  await game.tap('FastTips > btnTips');
}

test('a tester gets goods, days and another stage', async () => {
  game = await startGame({ host: 'test', player: { record: { money: 0, flower: 0 } } });
  await game.tap('Home > btnGm');
  await game.screen('GmTip');

  await command('item 8891 70');
  await waitForToast(game, '小红花+70');
  await game.type('FastTips > txVal', '30');
  await game.tap('FastTips > cbAttr');
  await game.tap('dropDownList > item3');
  await game.until('the flowers are there', async () => (await game.record()).flower === 100);

  const days = Number(await game.text('FastTips > labMax'));
  await game.tap('FastTips > btnAddMax');
  await game.waitForText('FastTips > labMax', /^0$/);
  expect((await game.record()).exp).toBe(days);

  await command('stage 1');
  await waitForToast(game, '跟当前阶段一样');
  await command('stage 9');
  await waitForToast(game, '阶段错误');
  await command('stage 4');
  await game.until('he is a schoolboy', async () => (await game.record()).stage === 4);
  await game.until('he is at home', async () => (await game.state()).screens.includes('Home'), 30_000);
  await game.waitForText('Home > homeAge', /^7 岁/);
});

test('a player has no test panel, and the server would not serve it', async () => {
  game = await startGame({ player: { record: { flower: 5 } } });
  expect(await game.isVisible('Home > btnGm')).toBe(false);
  await game.open('GmTip');
  await game.screen('GmTip');
  await command('item 8891 70');
  await command('stage 4');
  await game.rest(500);
  expect(await game.record()).toMatchObject({ flower: 5, stage: 1 });
});
