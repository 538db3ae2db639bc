import { ItemType } from '#protocol/enums/ItemType';
import { household } from '../support/rooms';
import { played, type Scene } from './scene';

const able = { morality: 900, wisdom: 2600, physical: 1500, taste: 400, labour: 90 };

export default [
  played('OfflineAttr', { player: household(3, { level: 1, record: { school: 2, ...able } }) }, async (game) => {
    await game.page.evaluate((type) => Object.assign(window.game.player.off_exp, { [type]: 54 }), ItemType.ZHI);
    await game.open('OfflineAttr');
    await game.screen('OfflineAttr');
    await game.passTime(3000, 100);
  }),
] satisfies Scene[];
