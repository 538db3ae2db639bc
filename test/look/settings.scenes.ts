import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { GameOptions } from '../driver/startGame';
import { household } from '../support/rooms';
import { played, type Scene, scene } from './scene';

function family(record: Partial<PlayerRecord> = {}, options: GameOptions = {}): GameOptions {
  const named = { name: '小满妈妈', son_name: '小满', authorization: 1, ...record };
  return { player: household(3, { level: 2, record: named }), ...options };
}

/** A new life begins; so many milliseconds later. */
const bornAgain = (moment: string, ms: number) =>
  played(`Restart, ${moment}`, family(), async (game) => {
    await game.open('Restart');
    await game.tap('Restart > btnConfirm');
    await game.passTime(ms, 80);
  });

export default [
  scene('Setting, tester', 'Setting', family({ face: 'swfhead/profile12.jpg' }, { host: 'test' })),
  scene('Setting, traditional', 'Setting', family({ son_name: '' }, { language: 'cht' })),
  scene('LanguageSetting', 'LanguageSetting', family()),
  scene('AvatarReplace', 'AvatarReplace', family({ face: 'swfhead/profile06.jpg' }, { host: 'test' })),
  played('ShotSave', family(), async (game) => {
    await game.settle(); // until the child and the furniture are there
    await game.page.evaluate(() => {
      const { stage, UIManager, ScreenId } = window.game;
      stage.renderer!.resolution = 1;
      UIManager.open(ScreenId.ShotSave, null, stage.picture());
    });
    await game.screen('ShotSave');
  }),
  scene('FatherDay', 'FatherDay', family()),
  scene('Restart, ordinary', 'Restart', family()),
  scene('Restart, end of life', 'Restart', family(), true),
  bornAgain('waiting', 1500),
  bornAgain('at home', 12_000),
  played('NormalStory', family(), async (game) => {
    await game.open('NormalStory', 1);
    await game.screen('NormalStory');
    await game.passTime(4000, 100);
  }),
  scene('ImageDetail', 'ImageDetail', family(), 'swfhead/profile12.jpg', 2),
  scene('InterstitialAd', 'InterstitialAd', family(), 5),
] satisfies Scene[];
