import { TouchPackId } from '#protocol/enums/TouchPackId';
import type { GameOptions } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { household } from '../support/rooms';
import { type Scene, scene } from './scene';

const now = TODAY / 1000;
const DAY = 86_400;

/** Somebody who has been here for twenty minutes and has taken the first present for it. */
const guest = (record = {}, offers: readonly TouchPackId[] = []): GameOptions => {
  const settled = { guide: 5, guide_func: 2 ** 14 - 1, flower: 326, money: 12_680, onLineTime: 1200, ...record };
  const player = household(3, { level: 3, record: settled });
  const shop = {
    claims: { 1: { num: 1, time: now }, 5: { num: 1, time: now } },
    purchases: { 1: { 2: { type: 1, id: 2, num: 1 } } },
    paid: { 1: 1 },
    offers: Object.fromEntries(offers.map((id) => [id, { id, time: now + 5400 }])),
  };
  return { host: 'test', player: { ...player, sections: { ...player.sections, shop } } };
};

const card = (monthcard_type: number) => ({ monthcard: now + 23 * DAY, monthcard_flag: 1, monthcard_type });
const { Pack_First, Pack_Cards_1, Pack_Clothes_1, Pack_Month_Card_Card } = TouchPackId;

/** Has taken everything that was free today. */
function satisfied(): GameOptions {
  const { player } = guest({ onLineTime: 4000 });
  const claims = {
    1: { num: 5, time: now },
    3: { num: 5, time: now },
    4: { num: 2, time: now },
    5: { num: 4, time: now },
  };
  return { player: { ...player, sections: { ...player?.sections, shop: { claims } } } };
}

export default [
  scene('Mall', 'Mall', () => ({ ...guest(), host: 'web' })),
  scene('Mall, all taken', 'Mall', satisfied),
  scene('Cz, gifts', 'Cz', () => guest(), 0),
  scene('Cz, offer', 'Cz', () => guest({}, [Pack_Clothes_1]), 0),
  scene('Cz, flowers', 'Cz', () => guest({ first_pay: 1 }), 1),
  scene('Cz, coins', 'Cz', () => guest(), 2),
  scene('Cz, cards', 'Cz', () => guest(), 3),
  scene('Cz, cards of mine', 'Cz', () => guest(card(0)), 3),
  scene('CreditCard, first', 'CreditCard', () => guest({ borrow_first: 0 }), true),
  scene('CreditCard', 'CreditCard', () => guest({ borrow_first: 1, borrow_num: 3 })),
  scene('Home, offers', 'Home', () => guest({}, [Pack_First, Pack_Month_Card_Card])),
  scene('FirstPack', 'FirstPack', () => guest({}, [Pack_First]), Pack_First),
  scene('GiftPack', 'GiftPack', () => guest({}, [Pack_Cards_1]), Pack_Cards_1),
  scene('CollectPack', 'CollectPack', () => guest(card(0), [Pack_Month_Card_Card]), Pack_Month_Card_Card),
] satisfies Scene[];
