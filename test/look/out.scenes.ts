/*
 * Builds the scenes of going out: the invitation, the choice of length, the waiting, the bag and
 * single items. A toddler has only the basic record, while the schoolboy wears an outfit and
 * carries items, both taken from the table rows of stage 4. Waiting scenes add a trip and its
 * return time to his record. Item screens get a table row and a matching bag entry as arguments,
 * so the two have to agree in id.
 */
import { tables } from '#content/tables';
import { TODAY } from '../driver/today';
import { goHome } from '../support/home';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const settled = { guide: 5, guide_func: 2 ** 14 - 1 };
const toddler = household(2, { level: 1, record: settled });

/**
 * Worn through clothes_id in the schoolboy's record, so it has to be a garment of his stage.
 */
const outfit = tables.clothes_type.find(({ stage_id }) => stage_id === 4)!;

/** What a schoolboy has in his bag, one of them rare. */
const schoolboy = (record = {}) => {
  const player = household(4, {
    level: 3,
    record: { ...settled, flower: 25, money: 3e6, clothes_id: outfit.id, ...record },
  });
  const ofStage = tables.out_item.filter(({ stage_id }) => stage_id === 4);
  // Places count within the rows of stage 4, so there must be at least twelve. Each item's number
  // is its place plus one: places 0, 3, 8 and 11 give 1, 4, 9 and 12.
  const outItems = [0, 3, 8, 11].map((place) => ({ item_type: ofStage[place]!.id, item_num: place + 1 }));
  return { ...player, sections: { ...player.sections, outItems } };
};

const trip = tables.out_type.find(({ stage_id, time }) => stage_id === 4 && time === 120)!;
/**
 * Ninety minutes after TODAY, which is in milliseconds and is divided down to seconds first.
 */
const soon = TODAY / 1000 + 5400;
/**
 * The first and the sixth row of the stage. Place 0 is in the schoolboy's bag with one piece and
 * place 5 isn't there, which is why their detail scenes pass item_num 1 and 0.
 */
const [first, , , , , coins] = tables.out_item.filter(({ stage_id }) => stage_id === 4);

export default [
  scene('Out, invitation', 'Out', { player: toddler }),
  played('Out, lengths', { player: schoolboy() }, async (game) => {
    await goHome(game);
    await game.open('Out');
    await game.tap('Out > btnConfirm');
    // The lengths appear only after the confirming tap, so the third of them is waited for.
    await game.waitFor('Out > listTime > item2');
    await game.passTime(1500, 50);
  }),
  scene('Out, waiting', 'Out', { player: schoolboy({ out_id: trip.id, out_time: soon }) }),
  played('Out, waiting with games', { player: schoolboy({ out_id: trip.id, out_time: soon }) }, async (game) => {
    await goHome(game);
    await game.page.evaluate(() => {
      const icons = ['kite', 'teddy-bear', 'books', 'backpack', 'broom'];
      const games = icons.map((icon, i) => ({ icon: `icon-large/${icon}.png`, togame_name: `小游戏${i + 1}` }));
      const stories = [{ img_src: 'icon-large/books.png', appid: '', path: '' }];
      // The games and stories must be on the platform before Out is opened, so that the screen
      // finds them when it is built.
      Object.assign(window.game.platform, { recommendGameInfo: games, novelCfgs: stories });
    });
    await game.open('Out');
    await game.screen('Out');
  }),
  scene('OutEnd', 'OutEnd', { player: toddler }),
  scene('OutSelectItem, full', 'OutSelectItem', { player: schoolboy() }, 60),
  scene('OutSelectItem, empty', 'OutSelectItem', { player: household(3, { record: settled }) }, 60),
  scene('OutBag', 'OutBag', { player: schoolboy() }),
  scene('OutItemDetail, flowers', 'OutItemDetail', { player: schoolboy() }, first, {
    item_type: first!.id,
    item_num: 1,
  }),
  scene('OutItemDetail, coins', 'OutItemDetail', { player: schoolboy() }, coins, { item_type: coins!.id, item_num: 0 }),
  scene(
    'OutItemDetail, most of the coins',
    'OutItemDetail',
    { player: schoolboy({ money: coins!.cost * 0.7 }) },
    coins,
    {
      item_type: coins!.id,
      item_num: 0,
    },
  ),
  scene('OutItemReward', 'OutItemReward', { player: schoolboy() }, first!.id),
] satisfies Scene[];
