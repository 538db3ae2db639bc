import { expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';

let game: Game;

const stored = (key: string) => game.page.evaluate((name) => localStorage.getItem(name), key);

/** A tap that loads the page anew can't wait for the next frame of the old one. */
function unlessPageIsLeft(error: Error): void {
  if (!error.message.includes('navigation')) throw error;
}

test('the sound goes off and on, and the other script keeps everything', async () => {
  game = await startGame({ player: { record: { authorization: 1, name: '妈妈', son_name: '小满', money: 4321 } } });
  await game.tap('Home > imgSetting');
  await game.screen('Setting');
  expect(await game.text('Setting > labChildName')).toBe('小满');
  for (const state of ['0', '1']) {
    await game.tap('Setting > btnSound');
    await game.until(`the switch is at ${state}`, async () => (await stored('SOUND_STATE')) === state);
  }
  const before = await game.record();

  await game.tap('Setting > btnLan');
  await game.screen('LanguageSetting');
  await Promise.all([
    game.page.waitForEvent('load'),
    game.tap('SettingLanguage > item1 > btnSelect').catch(unlessPageIsLeft),
  ]);
  await game.page.waitForFunction(() => window.game);
  await game.enter();

  await game.tap('Home > imgSetting');
  await game.screen('Setting');
  expect(await game.text('Setting > btnLan')).toBe('選擇語言');
  expect(await game.text('Setting > labChildName')).toBe('小满');
  const { id, son_name, stage, money } = await game.record();
  expect({ id, son_name, stage }).toEqual({ id: before.id, son_name: '小满', stage: before.stage });
  expect(money).toBeGreaterThanOrEqual(4321);
});
