import { expect, test } from 'vitest';
import type { LivingFigure } from '#game/figure/LivingFigure';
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

async function visit(game: Game, place: number) {
  await game.tap(`${windowOf(place)} > imgRole`);
  await game.tap(`${HOUSE} > viewActive > item0`);
  await game.screen('FriendHome');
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
  await hua.open('FriendResign');
  await hua.type('ReSign > inputName', '猫在睡，轻点敲');
  await hua.tap('ReSign > btnConfirm');
  await waitForToast(hua, '设置签名成功！');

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

  await visit(ming, 0);
  await ming.waitForText('FriendHome > host', /小华家.*的宝宝/);
  await ming.waitForText('FriendHome > labSign', '猫在睡，轻点敲');
  await ming.tap('FriendHome > btnHome');
  await ming.screen(HOUSE);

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
  await game.tap('Rename > inputName');
  await game.page.evaluate(chooseAsInSafari);
  await game.page.keyboard.insertText('小明家');
  await game.page.keyboard.press('Enter');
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

test('a visit shows the friend’s room at his age, where one studies, sweeps and plays, and leads back', async () => {
  const friendly = (friend_id: number) => ({
    friends: [{ friend_id, get_gift: 0, give_gift: 0, see_message: 0 }],
    requests: [],
  });
  const guest = household(1, { record: { name: '小明家', authorization: 1, garbage_num: 2 } });
  const host = household(5, {
    ...{ level: 3, studyItems: 6 },
    // He is listening to English when the guest comes.
    record: {
      name: '小华家',
      authorization: 1,
      signature: '门没锁，推就行',
      garbage_num: 1,
      learn_id: 20078,
      learn_exp: 9,
    },
  });
  const game = await startGame({ player: { ...guest, sections: { ...guest.sections, friends: friendly(100002) } } });
  await game.server.createPlayer('neighbour', { ...host, sections: { ...host.sections, friends: friendly(100001) } });
  await game.reload();
  await openHouse(game);
  await visit(game, 0);
  await game.waitForText('FriendHome > host', /小华家.*的宝宝/);
  await game.waitForText('FriendHome > labSign', '门没锁，推就行');
  await game.waitFor('FriendHome > Room > NewItem');
  await game.until('he learns as he did before', () => isLearning(game));
  expect(await game.isVisible('FriendHome > boxStudy')).toBe(false);
  const before = await game.record();

  await game.tap('FriendHome > Room > NewItem');
  await game.tap('FriendStudyUse > btnStudy');
  await game.waitFor('FriendHome > boxStudy');
  await game.until('he has the thing in his hands', () => isLearning(game));
  await game.waitForText('FriendHome > fontTime', /^[12]?\d$|^30$/);
  await game.passTime(31_000, 1000);
  await game.waitFor('FriendHome > visit');
  // The guest looks at the other end of the room, and still sees what he sweeps.
  const garbage = 'FriendHome > Room > garbage';
  await lookAlong(game, 0);
  if ((await game.placeOf(garbage)).x < 375) await lookAlong(game, 750);
  await game.tap('FriendHome > visit > clean');
  await game.passTime(700, 50);
  const { x } = await game.placeOf(garbage);
  expect(x).toBeGreaterThan(0);
  expect(x).toBeLessThan(375);
  await game.passTime(3000, 100);
  expect(await game.isVisible(garbage)).toBe(false);

  // A new login leaves the guest where he is.
  await game.server.dropConnections();
  await game.passTime(5000);
  await game.until('he is back on the line', async () => (await game.state()).online);
  await game.passTime(2000);
  await game.screen('FriendHome');
  await game.tap('FriendHome > btnHome');
  await game.screen(HOUSE);
  await game.tap(`${HOUSE} > btnReturn`);
  await game.closed(HOUSE);
  await game.waitFor('Home > Room');
  const { money, wisdom, garbage_num, learn_id } = await game.record();
  expect({ wisdom, learn_id }).toEqual({ wisdom: before.wisdom, learn_id: 0 });
  expect(money).toBeGreaterThanOrEqual(before.money);
  // What lies about at his own home still does, and more may have come.
  expect(garbage_num).toBeGreaterThanOrEqual(2);
});

/** Whether the friend's child is seen with something that he learns with. */
const isLearning = (game: Game) =>
  game.page.evaluate(() => {
    const figures = window.game.findNode('FriendHome > items')?.children as Partial<LivingFigure>[] | undefined;
    return !!figures?.some(({ appearance }) => appearance?.thing);
  });

/** Moves the view along the friend's room, which is wider than the screen. */
async function lookAlong(game: Game, scrollX: number): Promise<void> {
  await game.page.evaluate((scrollX) => {
    Object.assign(window.game.findNode('FriendHome > Room > pnl')!, { scrollX });
  }, scrollX);
}

/** Runs in the page: Enter chooses a character that is being composed. Safari ends the composition first. */
function chooseAsInSafari(): void {
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 }));
}
