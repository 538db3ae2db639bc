/*
 * Runs two games side by side, first for two children and then for one child on two devices.
 * `neighbourOf` ties the second game to the first, and passing the first one's account as well
 * turns the neighbour into a second device.
 */
import { expect, test } from 'vitest';
import { startGame } from '../driver/startGame';
import { reconnect } from '../support/reconnect';
import { household } from '../support/rooms';

test('two children grow up side by side, each with what is his', async () => {
  const game = await startGame({ player: { record: { flower: 3 } } });
  const neighbour = await startGame({ neighbourOf: game, player: { record: { flower: 7 } } });
  await game.passTime(20_000);
  for (const [child, flowers] of [
    [game, 3],
    [neighbour, 7],
  ] as const) {
    // [1-9] refuses day 0, so time must have passed for both children although only the first game
    // was told to pass it.
    await child.waitForText('Home > homeAge', /^0 岁 [1-9]\d* 天/);
    await child.waitForText('Home > viewMoney', new RegExp(` ${flowers}$`));
  }
  expect((await game.record()).id).not.toBe((await neighbour.record()).id);
});

test('who goes on playing on another device is told so on the first, where he finds the child as he is by then', async () => {
  const game = await startGame({ player: household(4) });
  await game.open('Decoration');
  const elsewhere = await startGame({ neighbourOf: game, account: game.account });
  await game.screen('Alert');
  expect(await game.text('ComTips > htmlContent')).toContain('你的账号在其他地方登陆');
  expect(await elsewhere.state()).toMatchObject({ online: true, screens: ['Home'] });

  // The child is changed on the server before the first page reconnects, so an age of 10 cannot
  // come from what that page still remembered.
  await game.server.changePlayer(game.account, household(5));
  await reconnect(game);
  await game.waitForText('Home > homeAge', /^10 岁/);
  expect((await game.state()).screens).toEqual(['Home']);
  await elsewhere.screen('Alert');
});
