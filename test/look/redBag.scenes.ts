import { household } from '../support/rooms';
import { played, scene } from './scene';

const child = household(3, { level: 2, record: { guide: 5, guide_func: 2 ** 14 - 1, cash: 125, show_red: 1 } });
const during = { player: child, host: 'test' as const, time: new Date(2021, 1, 12, 10).getTime() };

export default [
  scene('redBag', 'redBag', during),
  played('redTask', during, async (game) => {
    await game.tap('RedBag > btnGet'); // asks what is left for everybody
    await game.screen('redTask');
  }),
  scene('redTips', 'redTips', during, 10),
];
