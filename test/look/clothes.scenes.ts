import { tables } from '#content/tables';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import type { GameOptions } from '../driver/startGame';
import { TODAY } from '../driver/today';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

const seconds = TODAY / 1000;

/** A child of that stage who owns some outfits and is on the way to others. */
function child(stage: number, owned: number[] = [], steps: Record<number, number> = {}, record = {}): GameOptions {
  const wardrobe = tables.clothes_type.map(({ id, stage_id, purchase_type }) => ({
    uid: 1,
    clothes_id: id,
    stage: stage_id,
    own: purchase_type === ClothesPurchaseType.ByDefault || owned.includes(id) ? 1 : 0,
    num: steps[id] ?? 0,
  }));
  const home = household(stage, { level: 2, record: { chip: 36, ...record } });
  return { player: { record: home.record, sections: { ...home.sections, wardrobe } } };
}

const offer = () => ({
  clothes_info: 30005,
  clothes_over: seconds + 8100,
  clothes_last: seconds + 8100,
  clothes_rand_num: 1,
});
const kindergarten = () => child(3, [30002], { 30006: 1 }, offer());
const row = (id: number) => tables.clothes_type.get(id)!;

export default [
  scene('Clothes, newborn', 'Clothes', child(1)),
  scene('Clothes, student', 'Clothes', child(8, [80002])),
  played('Clothes, trying on', kindergarten(), async (game) => {
    await game.open('Clothes');
    await game.screen('Clothes');
    await game.tap('Clothes > listClothes > item30003 > imgIcon');
    await game.passTime(3000, 100);
  }),
  scene('ClothesDetail, chips', 'ClothesDetail', kindergarten(), row(30003)),
  scene('ClothesDetail, adverts', 'ClothesDetail', kindergarten(), row(30006)),
  scene('ClothesDetail, friends', 'ClothesDetail', kindergarten(), { ...row(30006), purchase_type: 3, condition: 3 }),
  scene('ClothesDetail, signing in', 'ClothesDetail', kindergarten(), { ...row(30006), purchase_type: 5 }),
  scene('ClothesTips', 'ClothesTips', kindergarten()),
  scene('ClothesChipReward', 'ClothesChipReward', kindergarten(), 120),
  scene('ClothesDesc', 'ClothesDesc', kindergarten(), row(30005)),
] satisfies Scene[];
