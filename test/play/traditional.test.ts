import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { startGame } from '../driver/startGame';
import { befriended } from '../support/befriended';
import { goHome } from '../support/home';
import { household } from '../support/rooms';

const { first, later } = JSON.parse(readFileSync('art/fonts/characters.json', 'utf8')).cht;
const traditional = new Set(`${first}${later}`);
const foreign = (text: string) => text.match(/\p{Script=Han}/gu)!.filter((character) => !traditional.has(character));

test('in the traditional edition the families of the yard, too, speak traditional Chinese', async () => {
  const player = household(3, { record: { name: '小明家', authorization: 1 } });
  const game = await startGame({
    language: 'cht',
    player: { ...player, sections: { ...player.sections, ...befriended(101, 302, 502) } },
  });
  await game.tap('Home > btnPk');
  await game.waitForText('FriendIndexLayer', '早睡的媽媽');
  await game.tap('FriendIndexLayer > item0 > imgRole');
  await game.waitForText('FriendIndexLayer > viewActive', '拜訪');
  expect(foreign(await game.text('FriendIndexLayer'))).toEqual([]);
});

test('a friend who writes simplified Chinese is read in the same letters, which come only for him', async () => {
  const mine = household(3, { record: { name: '小華家', authorization: 1 } });
  const game = await startGame({
    language: 'cht',
    player: { ...mine, sections: { ...mine.sections, ...befriended(100002) } },
  });
  await game.server.createPlayer('friend', household(1, { record: { name: '小满妈妈', authorization: 1 } }));
  await game.reload();
  const others = () =>
    game.page.evaluate(() => [...document.fonts].flatMap((font) => (font.family === 'ZhOther' ? font.status : [])));
  await game.until('all letters of his own script are there', async () => {
    await game.passTime(1000, 250);
    return (await others()).length > 0;
  });
  expect(new Set(await others())).toEqual(new Set(['unloaded']));
  await goHome(game);
  await game.tap('Home > btnPk');
  await game.waitForText('FriendIndexLayer', '小满妈妈');
  await game.settle();
  await game.until('his are there, too', async () => (await others()).includes('loaded'));
});
