import { beforeEach, expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { type Language, LanguagePath } from '#app/language/LanguagePath';
import { packContent } from './archive';
import { numberTexts } from './textNumbers';
import { toTraditional } from './traditional';

const tables = {
  npc_type: [
    { id: 1, npc_name: '王阿姨', npc_icon_normal: 'a.jpg' },
    { id: 2, npc_name: '3天后', npc_icon_normal: '' },
  ],
  map_type: [{ id: 0, name: '' }],
};
const textColumns = { npc_type: ['npc_name'], map_type: ['name'] };

beforeEach(() => Singleton.resetAll());

/** Reads the archive as the game does. */
function load(language: Language, wording: (simplified: string) => string): ConfigManager {
  LanguagePath.lan = language;
  const dictionary = [{ id: 17, value: wording('宝宝正在睡觉') }];
  const manager = ConfigManager.getInstance();
  manager.readArchive(packContent({ tables, textColumns }, { language, wording, dictionary }));
  return manager;
}

test('the game finds its texts in both languages, also those that begin with a digit', () => {
  const simplified = load('cn', (text) => text);
  expect(simplified.getDataByIdFromObject('npc_type', 1)?.npc_name).toBe('王阿姨');
  expect(simplified.getDataByIdFromObject('npc_type', 2)).toEqual({ id: 2, npc_name: '3天后', npc_icon_normal: '' });
  expect(simplified.getDataByIdFromObject('map_type', 0)?.name).toBe('');

  const traditional = load('cht', toTraditional);
  expect(traditional.getDataByIdFromObject('npc_type', 2)?.npc_name).toBe('3天後');
  expect(traditional.getDataByIdFromObject('dictionary', 17)?.value).toBe('寶寶正在睡覺');
});

test('a text keeps its number whatever is written beside it', () => {
  const before = numberTexts(['早上好', '晚安']);
  const after = numberTexts(['晚安', '新来的', '早上好', '晚安']);
  expect(after.get('早上好')).toBe(before.get('早上好'));
  expect(new Set(after.values()).size).toBe(3);
});
