import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { ConfigManager, type UnpackingHost } from './ConfigManager';

const files = {
  'npc_type.json': {
    npc_type: [
      { id: 1, npc_name: '13', skill: '13' },
      { id: 2, npc_name: '小满', skill: '' },
    ],
  },
  'config_dictionary_cn.json': { config_dictionary_cn: [{ id: 13, desc: '王阿姨' }] },
  'config.json': {
    config: [
      { id: 0, data1: 5 },
      { id: 70, data1: 1 },
      { id: 70, data1: 2 },
      { id: 71, data1: null },
    ],
  },
  'level.json': { level: [{ lv: 3, cost: 30 }] },
  'notes.old.json': { notes: [{ id: 1 }] },
};

const tables = () => ConfigManager.getInstance();

beforeEach(() => {
  Singleton.resetAll();
  LanguagePath.lan = LanguageCode.lan_cn;
  const packed = Object.entries(files).map(([name, content]) => [name, strToU8(JSON.stringify(content))]);
  tables().readArchive(zipSync(Object.fromEntries(packed)));
});

test('text columns hold the running language; other columns and plain texts stay', () => {
  expect(tables().getDataByNameFromArray('npc_type')).toEqual([
    { id: 1, npc_name: '王阿姨', skill: '13' },
    { id: 2, npc_name: '小满', skill: '' },
  ]);
});

test.each([
  { name: 'a row is found by its id, 0 included', table: 'config', id: 0, found: { id: 0, data1: 5 } },
  { name: 'also when the id comes as a text', table: 'config', id: '71', found: { id: 71, data1: null } },
  { name: 'of two equal ids the later row counts', table: 'config', id: 70, found: { id: 70, data1: 2 } },
  { name: 'without an id the first column is the key', table: 'level', id: 3, found: { lv: 3, cost: 30 } },
  { name: 'a missing row is null', table: 'level', id: 4, found: null },
  { name: 'a missing table, too', table: 'notes', id: 1, found: null },
])('$name', ({ table, id, found }) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(tables().getDataByIdFromObject(table, id)).toEqual(found);
});

test('what a network sends in place of the tables is an error, so that they are asked for again', () => {
  expect(() => tables().readArchive(strToU8('<html>Log in first</html>'))).toThrow('no archive');
});

test('a host that unpacks the archive itself hands over the same tables', async () => {
  const host: UnpackingHost = {
    downZip: (_url, onUnpacked) => onUnpacked(),
    readFile(onFile) {
      onFile('', [], 2);
      onFile('npc_type', [{ id: 3, npc_name: '13' }], 1);
      onFile('config', [{ id: 1, data1: 8 }], 0);
    },
  };
  await tables().loadunzip(['config/config.zip'], host);
  expect(tables().getDataByIdFromObject('npc_type', 3)?.npc_name).toBe('王阿姨');
  expect(tables().getDataByIdFromObject('config', 1)?.data1).toBe(8);
});

test('a search goes through the rows in their order and takes "70" for 70', () => {
  expect(tables().getDataByType('config', 'id', '70')).toEqual({ id: 70, data1: 1 });
  expect(tables().getDataByType('config', 'id', 70, false)).toHaveLength(2);
  expect(tables().getDataByType('config', 'id', 9)).toBeNull();
  expect(tables().getDataByTypedata('data1', 'config', '')).toBeNull();
});

test('a table that is still to come is never taken for an empty one', () => {
  const callback = vi.fn();
  tables().awaitMore();
  expect(tables().getDataByIdFromObject('npc_type', 1)?.npc_name).toBe('王阿姨');
  expect(() => tables().getDataByNameFromArray('story_type')).toThrow('story_type');
  tables().whenComplete(callback);
  expect(callback).not.toHaveBeenCalled();

  const later = { 'story_type.json': { story_type: [{ id: 1, name: '14' }] } };
  const words = { 'config_dictionary_cn.json': { config_dictionary_cn: [{ id: 14, desc: '第一步' }] } };
  const packed = Object.entries({ ...later, ...words }).map(([name, rows]) => [name, strToU8(JSON.stringify(rows))]);
  tables().readArchive(zipSync(Object.fromEntries(packed)));
  tables().complete();
  expect(callback).toHaveBeenCalledOnce();
  expect(tables().getDataByIdFromObject('story_type', 1)?.name).toBe('第一步');
  expect(tables().getDataByIdFromObject('config_dictionary_cn', 13)?.desc).toBe('王阿姨');
});
