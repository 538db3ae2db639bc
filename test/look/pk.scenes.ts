import { families } from '#content/items/families';
import { ItemType } from '#protocol/enums/ItemType';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import type { Game } from '../driver/Game';
import { FIRST_CARD, letPass, playToTheEnd, tapInMatch } from '../support/matches';
import { household } from '../support/rooms';
import { hostDrawsFriends } from './hostDrawsFriends';
import { played, type Scene, scene } from './scene';

const record = { guide: 5, guide_func: 2 ** 14 - 1, name: '王小明家' };

/** Somebody who was visited while he was away, and who has challenged three others today. */
const atTheFence = () => {
  const player = household(4, { level: 2, record: { ...record, fight_num: 3, battle_reward: 3 } });
  const challenges = families.slice(3, 8).map(
    ({ home, name, head }, place): ChallengeRecord => ({
      bid: home,
      bname: name,
      bface: `swfhead/profile${String(head).padStart(2, '0')}.jpg`,
      flag: place % 2,
      time: 1000 - place,
    }),
  );
  return { player: { ...player, sections: { ...player.sections, challenges } } };
};

/** Challenges somebody whose child can do nothing yet. */
async function strikeBack(game: Game): Promise<void> {
  await game.server.createPlayer('rival', { record: { name: '小华家' }, sections: { cards: [] } });
  await game.open('ChallengedInfo');
  await game.tap('ChallengedInfo > item0 > btn');
  await game.screen('Battle');
}

const beaten = () => {
  const challenges = [{ bid: 100002, bname: '小华家', bface: '', flag: 1, time: 7 }];
  const player = household(2, { record });
  return { player: { ...player, sections: { ...player.sections, challenges } } };
};

const fresh = { player: household(2, { level: 1, record }) };

export default [
  scene('Pk', 'Pk', fresh),
  played(
    'Pk, explained',
    { player: household(2, { record: { ...record, guide_func: 2 ** 14 - 513 } }) },
    async (game) => {
      await game.open('Pk');
      await game.passTime(3000, 100);
    },
  ),
  scene('Pk, paid', 'Pk', atTheFence),
  scene('Pk, none left', 'Pk', { player: household(2, { record: { ...record, fight_num: 10 } }) }),
  scene('ChallengedInfo', 'ChallengedInfo', atTheFence),
  scene('ChallengedInfo, nobody', 'ChallengedInfo', fresh),
  played('Battle, another player', beaten, async (game) => {
    await strikeBack(game);
    await tapInMatch(game, 'BattleSelect > btnGo');
    await letPass(game, 'a card can be played', () => game.canTap(FIRST_CARD));
  }),
  played('BattleResult, challenge won', beaten, async (game) => {
    await strikeBack(game);
    await playToTheEnd(game);
    await game.passTime(3000, 100);
  }),
  played('BattleResult, trick won', fresh, async (game) => {
    await game.open('BattleResult');
    await game.waitFor('BattleResult > vsResult');
    await game.page.evaluate((type) => {
      const { UIManager, ScreenId } = window.game;
      const { boxWin, boxLose, vsResult } = UIManager.getView(ScreenId.BattleResult)!.ui.MIDDLE_CENTER;
      boxWin.visible = true;
      boxLose.visible = false;
      vsResult.selected = 0;
      vsResult.item0.boxAdd.visible = false;
      vsResult.item0.boxWinItem.goods1.setGoodsInfo({ type, id: 3, num: 1 });
    }, ItemType.FEATURE_CARD);
    await game.settle();
  }),
  scene('AddFriend', 'AddFriend', fresh),
  scene('Rank', 'Rank', fresh),
  played('Rank, friends', fresh, async (game) => {
    await hostDrawsFriends(game);
    await game.open('Rank');
    await game.settle();
  }),
  played('Rank, collection', fresh, async (game) => {
    await game.open('Rank');
    await game.tap('Rank > listTab > item1');
    await game.settle();
  }),
] satisfies Scene[];
