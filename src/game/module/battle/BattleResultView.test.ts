/*
 * Checks the result screen by running the game beside a test server, putting a finished battle
 * into the model and the director, and opening the screen on it. The first table looks at which
 * reward page a victory shows, the second at how a lost battle is left. Both go through show,
 * which returns the game's helpers together with the two audio spies.
 */
import { expect, test, vi } from 'vitest';
import { AudioManager } from '#app/audio/AudioManager';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { stage } from '#engine';
import { tapAt } from '#engine/testing';
import { HomeController } from '#game/module/home/HomeController';
import { PetController } from '#game/module/pet/PetController';
import type { ItemGoodsGet } from '#game/uicustom/ItemGoodsGet';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleType } from '#protocol/enums/BattleType';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { startBesideServer } from '#session/testing/besideServer';
import { BattleController } from './BattleController';

const { Win, Lose } = BattleOutcome;

async function show(type: BattleType, outcome: BattleOutcome, reward: Reward | null) {
  const game = await startBesideServer();
  const battle = BattleController.getInstance();
  // Kind, reward and outcome have to be in place before the screen opens, because it picks its
  // picture, page and sound from them while opening.
  battle.getModel().setBattletType(type);
  battle.getModel().setBattleReward(reward);
  battle.getBattleDirector().setBattleResult(outcome);
  // What the cat has added to an earlier battle.
  PetController.getInstance().setBattleReward({ type: ItemType.FLOWER, id: 0, num: 3 });
  const playBgMusic = vi.spyOn(HomeController.getInstance(), 'playBgMusic').mockImplementation(() => {});
  const playSound = vi.spyOn(AudioManager.getInstance(), 'playSound');
  UIManager.getInstance().open(ScreenId.BattleResult);
  // Half a second is less than the shortest stay of 1000 ms, so the screen is open but can't be
  // left yet.
  game.play(0.5);
  return { ...game, playBgMusic, playSound };
}

const flowers = { type: ItemType.FLOWER, num: 8 };
const wisdom = { type: ItemType.ZHI, num: 15 };

test.each([
  { what: 'flowers of a challenge', type: BattleType.Player, reward: flowers, page: 'item0', bonus: true },
  { what: 'wisdom of a challenge', type: BattleType.Player, reward: wisdom, page: 'item1', bonus: true },
  { what: 'flowers of a game', type: BattleType.MiniGame, reward: flowers, page: 'item0', bonus: false },
  { what: 'a challenge whose reward got lost', type: BattleType.Player, reward: null, page: undefined, bonus: true },
])('$what', async ({ type, reward, page, bonus }) => {
  const { node } = await show(type, Win, reward);
  // All four pages are looked at, so a second page left visible fails the test as well. A lost
  // reward expects none of them.
  const pages = ['item0', 'item1', 'item2', 'item3'].filter((name) => node(name).visible);
  expect(pages).toEqual(page ? [page] : []);
  if (page === 'item0') {
    const { goods } = node<ItemGoodsGet>('goods1');
    // The cat's 3 flowers are not added to the 8; they have a line of their own, boxAdd, which a
    // game hides.
    expect([goods.lblNum.text, goods.lblName.text]).toEqual(['+ 8', '小红花']);
    expect(node('boxAdd').visible).toBe(bonus);
  }
});

test.each([
  { type: BattleType.Player, sound: 'pk_lose.mp3', page: 'item3', music: 1 },
  { type: BattleType.MiniGame, sound: 'pk_lose.mp3', page: 'item0', music: 0 },
])('a lost one of kind $type can be left after a moment, by a tap anywhere', async ({ type, sound, page, music }) => {
  const { node, play, playSound, playBgMusic } = await show(type, Lose, flowers);
  expect(node(page).visible).toBe(true);
  expect(playSound).toHaveBeenCalledWith(sound);
  const isOpen = () => UIManager.getInstance().isShow(ScreenId.BattleResult);
  // This tap comes after 0.5 s and must do nothing. With 0.6 s more, 1.1 s have passed, the stay
  // of 1 s is over, and the same tap closes the screen.
  tapAt(stage.root, 20, 20);
  expect(isOpen()).toBe(true);
  play(0.6);
  tapAt(stage.root, 20, 20);
  expect(isOpen()).toBe(false);
  // A challenge starts the home music again when it is left; a game doesn't touch it, hence 1 and
  // 0.
  expect(playBgMusic).toHaveBeenCalledTimes(music);
});
