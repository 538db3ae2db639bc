import { families } from '#content/items/families';
import { tables } from '#content/tables';
import type { BoardMessage, FriendRecord } from '#protocol/routes/friendHandler';
import type { Game } from '../driver/Game';
import { TODAY } from '../driver/today';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const homes = families.slice(0, 7).map(({ home }) => home);

/** A player whom some of the families know; two have left something, and one has written. */
const neighbour = () => {
  const friends = homes.map(
    (friend_id, place): FriendRecord => ({
      friend_id,
      get_gift: Number(place === 3),
      give_gift: Number(place % 2),
      see_message: Number(place === 1),
    }),
  );
  const time = TODAY;
  const wrote = (minutes: number, uid: number, message: string): BoardMessage => ({
    uid,
    time: time - minutes * 60_000,
    message,
  });
  const board = [
    wrote(900, homes[1]!, '周末来吃饺子吗？他包了一个，剩下的都是我包的。'),
    wrote(897, 100001, '来！我家的负责吃那一个。'),
    wrote(90, homes[1]!, '你家掉了一只袜子在我窗台上，猫已经睡在上面了，明天还你。'),
  ];
  const player = household(3, {
    level: 2,
    record: { guide: 5, guide_func: 2 ** 14 - 1, name: '王小明家', friend_coin: 28, friend_coin_limit: 10 },
  });
  const asking = families.slice(10, 13).map(({ home, name, head }, place) => ({
    friend_id: home,
    time: place,
    face: `swfhead/profile${head}.jpg`,
    name,
  }));
  return {
    player: {
      ...player,
      sections: { ...player.sections, friends: { friends, requests: asking }, boards: { [homes[1]!]: board } },
    },
  };
};

const alone = { player: household(1, { record: { guide: 5, guide_func: 2 ** 14 - 1, name: '王小明家' } }) };

const windowOf = (place: number) => `FriendIndexLayer > list > item${place}`;

/** At the friend at a place of the house. */
async function visit(game: Game, place: number) {
  await game.open('FriendIndexLayer');
  await game.tap(`${windowOf(place)} > imgRole`);
  await game.tap('FriendIndexLayer > viewActive > item0');
  await game.screen('FriendHome');
  await game.waitFor('FriendHome > Room');
  await game.settle();
}

/** At a friend's: what no screen places. */
const spareWidgets = (game: Game) =>
  game.page.evaluate(async (motion) => {
    const { stage, looseControls } = window.game;
    const { ActiveBtnFloat, IconInspiration } = await looseControls();
    const present = new ActiveBtnFloat(motion);
    present.position.set(stage.width / 2, 460);
    const points = new IconInspiration();
    points.position.set(24, 300);
    stage.root.addChild(present, points);
  }, tables.motion_type[0]!);

export default [
  scene('FriendIndexLayer', 'FriendIndexLayer', neighbour),
  scene('FriendIndexLayer, new', 'FriendIndexLayer', alone),
  played('FriendIndexLayer, menu', neighbour, async (game) => {
    await game.open('FriendIndexLayer');
    await game.tap(`${windowOf(4)} > imgRole`);
    await game.waitFor('FriendIndexLayer > viewActive');
  }),
  played('FriendAddFriend, found', neighbour, async (game) => {
    await game.open('FriendIndexLayer');
    await game.tap('FriendIndexLayer > btnAdd');
    await game.type('FriendAddFriend > inputId', '302');
    await game.tap('FriendAddFriend > btnFind');
    await game.waitFor('FriendAddFriend > found');
  }),
  scene('FriendApply', 'FriendApply', neighbour),
  scene('FriendApply, quiet', 'FriendApply', alone),
  played('FriendMessage', neighbour, async (game) => {
    // Rare characters come when the home has stood for a while.
    await game.passTime(4000, 100);
    await game.rest();
    await game.open('FriendIndexLayer');
    await game.tap(`${windowOf(1)} > imgTips`);
    await game.screen('FriendMessage');
  }),
  played('FriendMessage, empty', neighbour, async (game) => {
    await game.open('FriendIndexLayer');
    await game.tap(`${windowOf(0)} > imgRole`);
    await game.tap('FriendIndexLayer > viewActive > list > item1');
    await game.screen('FriendMessage');
  }),
  scene('FriendLoading', 'FriendLoading', alone),
  played('FriendHome', neighbour, (game) => visit(game, 2)),
  played('FriendHome, a baby', neighbour, (game) => visit(game, 4)),
  played('FriendPet', neighbour, async (game) => {
    await visit(game, 3);
    await game.open('FriendPet');
    await game.screen('FriendPet');
  }),
  played('FriendHome, offering', neighbour, async (game) => {
    await visit(game, 3);
    await game.tap('FriendHome > Room > NewItem');
    await game.screen('FriendStudyUse');
  }),
  played('FriendHome, studying', neighbour, async (game) => {
    await visit(game, 3);
    await game.tap('FriendHome > Room > NewItem');
    await game.tap('FriendStudyUse > btnStudy');
    await game.waitFor('FriendHome > boxStudy');
    await game.passTime(3000, 100);
  }),
  scene('FriendShop', 'FriendShop', neighbour),
  scene('FriendResign', 'FriendResign', neighbour),
  played('FriendHome, spare widgets', neighbour, async (game) => {
    await visit(game, 2);
    await spareWidgets(game);
  }),
] satisfies Scene[];
