import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import { waitForToast } from '../support/toasts';

const [CHICK, BEAR, FROG] = [10001, 10002, 10003] as const;
let game: Game;

/** What the child wears in his room. */
const outfitAtHome = () =>
  game.page.evaluate(() => {
    type Node = { children: Node[]; appearance?: { role: string; outfit?: number } };
    const search = ({ appearance, children }: Node): number | undefined =>
      appearance?.role.startsWith('role') ? appearance.outfit : children.map(search).find(Boolean);
    return search(window.game.stage.root as unknown as Node);
  });

test('he tries a little bear on, gets it, and wears it at home; a frog is too dear', async () => {
  game = await startGame({ player: { record: { chip: 40 } } });
  await game.until('he wears the chick', async () => (await outfitAtHome()) === CHICK);
  await game.tap('Home > viewClothes');
  await game.screen('Clothes');

  await game.tap(`Clothes / MIDDLE_CENTER > listClothes > item${BEAR} > imgIcon`);
  await game.waitFor('Clothes > tipsBuy');
  await game.tap(`Clothes > item${BEAR} / btnUse`);
  await game.screen('ClothesDetail');
  expect(await game.text('ClothesDetail > txtName')).toBe('小棕熊套装');
  await game.tap('ClothesDetail > btnBuy');
  await game.closed('ClothesDetail');
  await game.waitForText(`Clothes > item${BEAR} > btnUse`, '换装');
  expect(await game.record()).toMatchObject({ chip: 10, clothes_id: 0, taste: 40 });

  await game.tap(`Clothes > item${BEAR} / btnUse`);
  await game.waitForText(`Clothes > item${BEAR} > plateWorn`, '正在使用');

  await game.tap(`Clothes > item${FROG} / btnUse`);
  await game.screen('ClothesDetail');
  await game.tap('ClothesDetail > btnBuy');
  await waitForToast(game, '你还没有足够的服装碎片哦！');
  await game.screen('ClothesTips');
  await game.tap('ClothesTips > btnClose');
  await game.closed('ClothesTips');

  await game.tap('Clothes > btnClose');
  await game.closed('Clothes');
  await game.until('he wears the bear', async () => (await outfitAtHome()) === BEAR);
  expect(await game.record()).toMatchObject({ chip: 10, clothes_id: BEAR });
});
