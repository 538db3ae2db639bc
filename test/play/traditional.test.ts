import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { startGame } from '../driver/startGame';
import { befriended } from '../support/befriended';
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
