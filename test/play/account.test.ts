import { expect, test } from 'vitest';
import { RenameType } from '#protocol/enums/RenameType';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { waitForToast } from '../support/toasts';

const NAME_PRICE = 200;
/** A number that fits its own last digit, of somebody born in 1949. */
const CARD = '11010519491231002X';
let game: Game;

test('a child gets his name once, whatever was typed before and however often it was sent', async () => {
  game = await startGame({ player: { record: { flower: 2 * NAME_PRICE } } });
  await game.settle();
  await game.open('Rename', RenameType.Child);
  for (const [name, word] of [
    ['小 满', '名字中不能包含空格，请重新输入'],
    ['小满！', '名字中只能包含汉字、字母或者数字哦'],
    ['大笨蛋', '名字中含有敏感字符，请重新输入'],
  ] as const) {
    await game.type('Rename > inputName', name);
    await game.tap('Rename > btnConfirm');
    await waitForToast(game, word);
  }
  expect(await game.record()).toMatchObject({ son_name: '', flower: 2 * NAME_PRICE });

  // The server names him, but its answer gets lost with the connection.
  await game.server.spoilNext('game.userHandler.changeName', { isLost: true });
  await game.type('Rename > inputName', '小满');
  await game.tap('Rename > btnConfirm');
  await game.until('he is named', async () => (await game.record()).son_name === '小满');
  await game.server.dropConnections();
  await game.until('the line is back', async () => (await game.state()).online && !(await game.state()).busy, 20_000);

  await game.tap('Rename > btnConfirm');
  await waitForToast(game, '修改成功。');
  await game.closed('Rename');
  expect(await game.record()).toMatchObject({ son_name: '小满', flower: NAME_PRICE });
});

test('a gift code brings its gift once', async () => {
  game = await startGame({ player: { record: { flower: 0 } } });
  await game.open('ExchangeCode');
  const redeem = async (code: string) => {
    await game.type('ExchangeCode > inputCode', code);
    await game.tap('ExchangeCode > btnConfirm');
  };
  await redeem('NOSUCHCODE');
  await waitForToast(game, '兑换码错误！');
  await redeem('WELCOME');
  await game.screen('ExchangeGift');
  await game.tap('ExchangeGift > btnGift');
  await game.closed('ExchangeGift');
  await game.waitForText('Home > viewMoney', /50$/);

  await game.open('ExchangeCode');
  await redeem('WELCOME');
  await waitForToast(game, '兑换码已领取！');
  expect((await game.record()).flower).toBe(50);
});

test('who has played for an hour without a name says who he is, and nobody keeps it', async () => {
  game = await startGame({ player: { record: { canPlay: 0, onLineTime: 3600 } }, staysOutside: true });
  const logged: string[] = [];
  game.page.on('console', (message) => logged.push(message.text()));
  await game.type('loadingTest > testSdkAccount', game.account);
  if (await game.isVisible('loadingTest > btnEnter')) await game.tap('loadingTest > btnEnter');
  await game.screen('AntiAddiction');

  await game.type('AntiAddiction > txtName', '李明');
  await game.type('AntiAddiction > txtIdCard', CARD.replace('X', '1'));
  await game.tap('AntiAddiction > btnConfirm');
  await waitForToast(game, '实名认证失败，请输入正确的名字和证件号码！');
  await game.type('AntiAddiction > txtIdCard', CARD);
  await game.tap('AntiAddiction > btnConfirm');
  await game.until('the home is open', async () => (await game.state()).screens.includes('Home'), 30_000);

  const kept = JSON.stringify([await game.server.readPlayer(game.account), logged]);
  expect(kept).toContain('canPlay');
  for (const secret of ['李明', CARD.slice(0, 17)]) expect(kept).not.toContain(secret);
});
