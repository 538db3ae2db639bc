import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome, screensOverHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const MOVING = '正在行动中，请稍后再试！';

/** On the island, to which no button leads. */
async function land(record: object): Promise<Game> {
  const game = await startGame({ player: household(1, { record: { guide: 5, guide_func: 2 ** 14 - 1, ...record } }) });
  await goHome(game);
  await game.open('BabyRun');
  await game.screen('BabyRun');
  await game.passTime(1000, 50);
  return game;
}

test('he goes as far as the player says, on from an arrow, and learns from what lies there', async () => {
  const game = await land({ dfw_step: 1, dfw_free: 1 });
  const { labour } = await game.record();
  await game.tap('BabyRun > btnSelect');
  await game.tap('BabyRunSelect > listSelect > item2');
  await game.tap('BabyRunSelect > btnConfirm');
  await game.closed('BabyRunSelect');
  await game.tap('BabyRun > btnClose');
  await waitForToast(game, MOVING);
  await game.until('he is past the arrow', async () => {
    await game.passTime(300, 50);
    return (await game.record()).dfw_step === 7;
  });
  expect(await game.record()).toMatchObject({ dfw_free: 0, labour: labour + 30 });
  await game.tap('BabyRun > btnSelect');
  await waitForToast(game, '当前没有选择点数次数。');
  await game.tap('BabyRun > btnClose');
  await game.closed('BabyRun');
});

test('throws run out, an advertisement brings more, and five of them are all for a day', async () => {
  const game = await land({ dfw_num: 1, dfw_adv: 4 });
  await game.tap('BabyRun > btnStart');
  await game.tap('BabyRun > btnStart');
  await waitForToast(game, MOVING);
  await game.until('he has arrived', async () => {
    await game.passTime(500, 50);
    return (await game.record()).dfw_num === 0;
  });
  await game.passTime(4000, 50); // he may have been sent on
  // Where he has arrived there may be something for him.
  for (const reward of await screensOverHome(game)) {
    if (reward === 'BabyRun') continue;
    await game.dismiss(reward);
    await game.passTime(1000, 50);
  }
  await game.tap('BabyRun > btnStart');
  await waitForToast(game, '爬行次数增加了！');
  await game.waitForText('BabyRun > labCurNum', 'x5');
  expect(await game.record()).toMatchObject({ dfw_num: 5, dfw_adv: 5 });
});

test('a move over which the connection is lost keeps nobody on the island', async () => {
  const game = await land({ dfw_num: 1 });
  await game.tap('BabyRun > btnStart');
  await game.passTime(2000, 50);
  await game.server.freezeConnections();
  await game.passTime(5000, 50);
  await game.server.dropConnections();
  await game.server.thawConnections();
  await game.until('he may leave', async () => {
    await game.passTime(1000, 200);
    await game.tap('BabyRun > btnClose');
    return !(await game.state()).screens.includes('BabyRun');
  });
});
