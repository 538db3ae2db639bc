import type { YearRecord } from '#protocol/routes/sumHandler';
import type { GameOptions } from '../driver/startGame';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const year = (age: number, more: Partial<YearRecord>): YearRecord => ({
  ...{ uid: 1, age, de: 300, zhi: 900, ti: 500, mei: 200, lao: 90 },
  ...{ learn: 52, work: 61, flower: 480, out_num: 3, build: 14, clothes: 1, event: 0, genius: '', school: '' },
  ...{ pk: 0, give_num: 0, get_num: 6, cat: 0 },
  ...{ name1: '新晋家长代表', name2: '小满妈妈', name3: '', face1: '', face2: '', face3: '' },
  ...more,
});

const child = (stage: number, age: number, son_name: string, years: YearRecord[]) => {
  const { sections, ...player } = household(stage, {
    level: 2,
    record: { exp: age * 365, if_change: 1, name: '小满妈妈', son_name },
  });
  return { ...player, sections: { ...sections, years: Object.fromEntries(years.map((one) => [one.age, one])) } };
};

/** The screen comes back until the birthday is over. */
const birthday = (name: string, options: GameOptions) =>
  played(name, options, async (game) => {
    await game.open('Summary');
    await game.screen('Summary');
  });

export default [
  birthday('Summary, first birthday', { player: child(1, 1, '', [year(0, {})]) }),
  birthday('Summary, new stage', {
    player: child(2, 3, '小满', [year(1, {}), year(2, { genius: '4_3', zhi: 4000, learn: 12 })]),
    language: 'cht',
  }),
  scene('Summary, no record', 'Summary', { player: household(1, { level: 1, record: { exp: 400 } }) }),
] satisfies Scene[];
