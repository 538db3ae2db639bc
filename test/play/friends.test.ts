import { expect, test } from 'vitest';
import type { FriendRecord } from '#protocol/routes/friendHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const HOUSE = 'FriendIndexLayer';
const windowOf = (place: number) => `${HOUSE} > list > item${place}`;

async function openHouse(game: Game) {
  await goHome(game);
  await game.tap('Home > btnPk');
  await game.screen(HOUSE);
}

const friendsOf = async (game: Game) => (await game.section<{ friends: FriendRecord[] }>('friends')).friends;

test('two players become friends, write, give, spend and part, and each sees at once what the other does', async () => {
  const ming = await startGame({ player: household(1, { record: { name: '小明家', authorization: 1 } }) });
  const hua = await startGame({
    neighbourOf: ming,
    player: household(3, { record: { name: '小华家', authorization: 1 } }),
  });
  await openHouse(ming);
  await openHouse(hua);

  await ming.tap(`${HOUSE} > btnAdd`);
  await ming.type('FriendAddFriend > inputId', String((await hua.record()).id));
  await ming.tap('FriendAddFriend > btnFind');
  await ming.tap('FriendAddFriend > pFind > btnGo');
  await waitForToast(ming, '申请成功，待对方同意后即可成为好友！');
  await ming.tap('FriendAddFriend > btnClose');

  await hua.waitFor(`${HOUSE} > redApply`);
  await hua.tap(`${HOUSE} > btnApply`);
  expect(await hua.text('FriendApply > item0')).toContain('小明家');
  await hua.tap('FriendApply > item0 > btnAgree');
  await hua.passTime(500, 50);
  await hua.waitForText('FriendApply > quiet', '门外很安静');
  await hua.tap('FriendApply > btnClose');
  await ming.waitForText(windowOf(0), '小华家');
  await hua.waitForText(windowOf(0), '小明家');

  await ming.tap(`${HOUSE} > btnSend`);
  await waitForToast(ming, '赠送成功！');
  await hua.tap(`${windowOf(0)} > imgTips`);
  await waitForToast(hua, '领取成功！');
  expect((await hua.record()).friend_coin).toBe(5);
  await hua.waitForText(`${HOUSE} > today`, '5/20');

  await ming.tap(`${windowOf(0)} > imgRole`);
  await ming.tap(`${HOUSE} > viewActive > item1`);
  await ming.type('FriendMessage > inputMessage', '周末来玩吗？');
  await ming.tap('FriendMessage > btnSend');
  await ming.waitForText('FriendMessage > item0', '周末来玩吗？');
  await hua.tap(`${windowOf(0)} > imgTips`);
  await hua.waitForText('FriendMessage > item0', '周末来玩吗？');
  await hua.type('FriendMessage > inputMessage', '来！带上你家猫。');
  await hua.tap('FriendMessage > btnSend');
  await ming.waitForText('FriendMessage > item1', '来！带上你家猫。');
  await ming.until('both have read', async () => {
    const records = [...(await friendsOf(ming)), ...(await friendsOf(hua))];
    return records.length === 2 && records.every(({ see_message }) => see_message === 0);
  });
  await ming.tap('FriendMessage > btnClose');
  await hua.tap('FriendMessage > btnClose');

  await hua.tap(`${windowOf(0)} > imgRole`);
  await hua.tap(`${HOUSE} > viewActive > item3`);
  expect(await hua.text('ComTips > htmlContent')).toContain('小明家');
  await hua.tap('ComTips > btnConfirm');
  await waitForToast(hua, '删除成功！');
  await ming.waitForText(`${HOUSE} > labCount`, '0/20');
  expect(await friendsOf(ming)).toEqual([]);
});

test('a family next door is greeted, opens after a while and leaves a note', async () => {
  const game = await startGame({ player: household(1) });
  await goHome(game);
  await game.tap('Home > btnPk');
  // Whoever greets the neighbours needs a name.
  await game.type('Rename > inputName', '小明家');
  await game.tap('Rename > btnConfirm');
  await game.screen(HOUSE);
  await game.tap(`${HOUSE} > btnAdd`);
  await game.tap('FriendAddFriend > near > item0 > btnGo');
  await waitForToast(game, '申请成功，待对方同意后即可成为好友！');
  await game.tap('FriendAddFriend > btnClose');
  // It happens while he plays on.
  await game.server.passTime(100_000);
  await game.passTime(20_000);
  await game.waitForText(`${HOUSE} > labCount`, '1/20');
  await game.server.passTime(300_000);
  await game.passTime(20_000);
  await game.tap(`${windowOf(0)} > imgTips`);
  await game.screen('FriendMessage');
  expect((await game.text('FriendMessage > item0')).length).toBeGreaterThan(15);
});
