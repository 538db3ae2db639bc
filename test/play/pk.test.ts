/*
 * Sets households against each other at the fence and checks the matches, the list of those who
 * came by and the rankings. `begin` provides a child with strong cards who stands at Home. His
 * rivals are families from the content, a player created on the server, or a second running game;
 * the latter two get no cards, so that the result is certain.
 */
import { expect, test } from 'vitest';
import { families } from '#content/items/families';
import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { goHome } from '../support/home';
import { playToTheEnd } from '../support/matches';
import { household } from '../support/rooms';
import { waitForToast } from '../support/toasts';

const BATTLE_BUTTON = 'Pk > listPk > item0 > btnBattle';
const record = { name: '小明家', authorization: 1, wisdom: 800 };

/** The best there is for him, so that he wins whatever it is about. */
const strong = tables.card_type
  .filter(({ type, stage_chance }) => type === CardKind.Normal && !stage_chance.startsWith('0'))
  .map(({ id, type, train }) => ({ card_id: id, num: 1, type, train }));

/**
 * `more` overrides the common record, and the sections of the household are kept apart from cards
 * and challenges. Without arguments nobody has come by yet.
 */
async function begin(challenges: ChallengeRecord[] = [], more: object = {}): Promise<Game> {
  const player = household(1, { record: { ...record, ...more } });
  const game = await startGame({
    player: { ...player, sections: { ...player.sections, cards: strong, challenges } },
  });
  await goHome(game);
  return game;
}

test('a child of others is challenged over the fence', async () => {
  const game = await begin();
  await game.tap('Home > viewBattle');
  await game.waitForText('Pk > labRemainingTime', '10');
  // The text of the whole list serves as a fingerprint: once it differs, the next opponents have
  // arrived.
  const opponents = await game.text('Pk > listPk');
  await game.tap('Pk > btnNext');
  await game.until('others are there', async () => (await game.text('Pk > listPk')) !== opponents);
  await game.tap(BATTLE_BUTTON);
  await game.screen('Battle');
  await playToTheEnd(game);
  expect((await game.record()).fight_num).toBe(1);
  await game.passTime(2500, 100);
  await game.tap('BattleResult > bgMask');
  await game.closed('BattleResult');
  expect((await game.state()).screens).toEqual(['Home']);
  await game.waitFor('Home > viewBattle');
});

test('who came by is rewarded or challenged back, and a victory brings something', async () => {
  // The rival is the player created below. His time of 7 places him behind the family with 8, so
  // the family is item0 with a visit won at home, and he is item1 with one lost.
  const rival = { bid: 100002, bname: '小华家', bface: '', flag: 1, time: 7 };
  const { home, name } = families[0]!;
  const game = await begin([rival, { bid: home, bname: name, bface: '', flag: 0, time: 8 }], { fight_num: 3 });
  // He can do nothing yet, so nothing hits.
  await game.server.createPlayer('rival', { record: { name: '小华家' }, sections: { cards: [] } });
  await game.tap('Home > viewBattle');
  await game.tap('Pk > btnChallenge');
  // Read just before the reward is taken, so the 10 flowers added can come from nothing else.
  const { flower } = await game.record();
  await game.waitForText('ChallengedInfo > item0', '这次你家赢了');
  await game.waitForText('ChallengedInfo > item1', '这次他家赢了');
  await game.tap('ChallengedInfo > item0 > btn');
  await waitForToast(game, /小红花/);
  await game.waitForText('ChallengedInfo > labTimes', '1/20');
  expect((await game.record()).flower).toBe(flower + 10);

  // The rewarded family has left the list, so item0 is now the rival. Having lost to him, the
  // child may challenge him back, for a price in flowers.
  await game.tap('ChallengedInfo > item0 > btn');
  await game.screen('FlowerCost');
  await game.tap('FlowerCost > btnConfirm');
  await game.screen('Battle');
  await playToTheEnd(game);
  await game.waitFor('BattleResult > boxWin');
  expect(await game.section('challenges')).toEqual([]);
  // He started with 3 fights, and this one counts as the fourth.
  expect((await game.record()).fight_num).toBe(4);
  const { outcome } = await game.section<{ outcome: { result: Reward[] } }>('challenge');
  expect(outcome.result).toHaveLength(1);
  const [{ type, id = 0 }] = outcome.result as [Reward];
  // A card is shown by its name, so that is looked up; for other rewards a digit on the screen is
  // enough.
  const shown = type === ItemType.FEATURE_CARD ? tables.card_type.get(id)!.name : /\d/;
  expect(await game.text('BattleResult > vsResult')).toMatch(shown);
});

test('two players compare their children, and whoever was away hears of it and answers', async () => {
  const ming = await begin();
  const { sections } = household(1);
  // He can do nothing yet, so nothing hits.
  const hua = await startGame({
    neighbourOf: ming,
    player: { record: { ...record, name: '小华家' }, sections: { ...sections, cards: [] } },
  });
  await goHome(hua);
  await hua.tap('Home > viewBattle');
  await hua.waitFor(BATTLE_BUTTON);
  // Hua already stands at the fence without a mark, so the red dot awaited later must reach an
  // open page without a reload.
  expect(await hua.isVisible('Pk > btnChallenge > redBattle')).toBe(false);

  await ming.tap('Home > viewBattle');
  await ming.tap(`${await rowOf(ming, '小华家')} > btnBattle`);
  await playToTheEnd(ming);
  await ming.waitFor('BattleResult > boxWin');

  await hua.waitFor('Pk > btnChallenge > redBattle');
  await hua.tap('Pk > btnChallenge');
  await hua.waitForText('ChallengedInfo > item0', '小明家');
  await hua.tap('ChallengedInfo > item0 > btn');
  await hua.screen('Battle');
  await hua.waitForText('Battle', '小明家');
  // Taking up the challenge removes it from the list, before the match has been played out.
  expect(await hua.section('challenges')).toEqual([]);
});

/** Where somebody stands at the fence. Only five are there at a time. */
async function rowOf(game: Game, name: string): Promise<string> {
  // Reads the five places at once. A name found third gives 'Pk > listPk > item2'. If it is
  // nowhere, findIndex returns -1, the next five are called up, and rows[-1] is undefined, which
  // keeps the waiting going.
  const rows = [0, 1, 2, 3, 4].map((place) => `Pk > listPk > item${place}`);
  return await game.until(`${name} is at the fence`, async () => {
    const texts = await Promise.all(rows.map((row) => game.text(row)));
    const place = texts.findIndex((text) => text.includes(name));
    if (place < 0) await game.tap('Pk > btnNext');
    return rows[place];
  });
}

test('the rankings know the player and his neighbours', async () => {
  const game = await begin();
  await game.tap('Home > viewCollect > btn');
  await game.passTime(1000, 100);
  await game.tap('Home > viewRank');
  await game.waitForText('Rank > viewSelf', '小明家');
  // Kept to show that the second tab really brings other values about the player.
  const levels = await game.text('Rank > viewSelf');
  expect(await game.text('Rank > listRank > item0')).toMatch(/总属性等级：.*\d/);
  await game.tap('Rank > listTab > item1');
  await game.waitForText('Rank > viewSelf', '成就卡牌');
  expect(await game.text('Rank > viewSelf')).not.toBe(levels);
  await game.tap('Rank > btnClose');
  await game.closed('Rank');
});
