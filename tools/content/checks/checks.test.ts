import { describe, expect, test } from 'vitest';
import { type TableName, type Tables, table } from '#content/table';
import { type AllTables, tables } from '#content/tables';
import { ItemType } from '#protocol/enums/ItemType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { canGive } from '#server/economy/goods';
import { loadHandlers } from '#server/world/loadHandlers';
import { unknownNumbers } from './codeNumbers';
import { repeatedNumbers, unkeptNumbers, wrongNumbers } from './numbers';
import { brokenReferences } from './references';
import { brokenRewards, promisedKinds } from './rewards';
import { deadEnds } from './roads';
import { wrongNames } from './textNames';
import { brokenTexts } from './texts';

/** All tables, with some columns of one row changed. */
function changed<Name extends TableName>(name: Name, id: number, change: Partial<Tables[Name]>): AllTables {
  const rows: readonly Tables[Name][] = tables[name];
  return { ...tables, [name]: table(name, [...rows, { ...tables[name].get(id)!, ...change }]).rows };
}

test('a row that names a missing one is told with its table, id and column', () => {
  expect(brokenReferences(tables)).toEqual([]);
  expect(brokenReferences(changed('work_type', 101, { work_id: 99 }))).toEqual([
    'work_type 101, work_id: there is no work_image with id 99.',
  ]);
  expect(brokenReferences(changed('motion_type', 111, { build_id: '77:1' }))).toEqual([
    'motion_type 111, build_id: there is no decorate_type with build_id 77.',
  ]);
});

test('every number that players keep is written down', () => {
  expect(unkeptNumbers()).toEqual([]);
});

test('a row with the number of another one hears which is free', () => {
  expect(repeatedNumbers(tables)).toEqual([]);
  const free = Math.max(...tables.card_type.map(({ id }) => id)) + 1;
  expect(repeatedNumbers(changed('card_type', 58, {}))).toEqual([
    `card_type 58: another row has this number, ${free} is free.`,
  ]);
  const last = Math.max(...tables.clothes_type.filter(({ stage_id }) => stage_id === 3).map(({ id }) => id));
  expect(repeatedNumbers(changed('clothes_type', 30001, {}))).toEqual([
    `clothes_type 30001: another row has this number, ${last + 1} is free.`,
  ]);
});

test('a price that is no number is told with its table, id and column', () => {
  expect(wrongNumbers(tables)).toEqual([]);
  const why = 'is no value. Does the list or curve that it comes from reach so far?';
  expect(wrongNumbers(changed('clothes_type', 30008, { condition: Number.NaN }))).toEqual([
    `clothes_type 30008, condition: "NaN" ${why}`,
  ]);
  expect(wrongNumbers(changed('mainline_task', 1, { reward: `8888:-1:${1 / 0}` }))).toEqual([
    `mainline_task 1, reward: "8888:-1:Infinity" ${why}`,
  ]);
});

test('rewards name goods that exist', () => {
  expect(brokenRewards(tables)).toEqual([]);
  const spoilt = changed('mainline_task', 1, { reward: '8888:-1:300_8907:4:1_12:5' });
  expect(brokenRewards(spoilt)).toEqual([
    'mainline_task 1, reward: there is no clothes_type 4.',
    'mainline_task 1, reward: "12:5" is no reward.',
  ]);
});

test('what nobody could ever get is named', () => {
  expect(deadEnds(tables)).toEqual([]);
  const without = <Name extends TableName>(name: Name, isLost: (row: Tables[Name]) => boolean): AllTables => {
    const rows: readonly Tables[Name][] = tables[name];
    return { ...tables, [name]: rows.filter((row) => !isLost(row)) };
  };
  expect(deadEnds(without('cat_repay', ({ item_id }) => item_id === 36))).toEqual([
    'cat_inter 36: nothing brings 激光笔.',
  ]);
  expect(deadEnds(without('grow_task', ({ stage_id }) => stage_id === 8))).toEqual([
    'clothes_type 80002: nothing brings 学士服.',
  ]);
  expect(deadEnds(without('out_type', ({ illustration_id }) => illustration_id === 1))).toEqual([
    'illustration_type 1: no outing, outfit or puzzle brings this photo.',
  ]);
  const asked = changed('mainline_task', 9, { stage_id: 8, type: MainTaskType.CHANGE_CLOTHES });
  expect(deadEnds(asked)).toEqual(['mainline_task 9: in stage 8 there is nothing else to wear.']);
});

test('the server hands out every kind of goods that a table promises', async () => {
  await loadHandlers();
  const forgotten = promisedKinds(tables).filter((kind) => !canGive(kind));
  expect(forgotten.map((kind) => ItemType[kind])).toEqual([]);
});

describe('texts', () => {
  test.each([
    ['他说<i>好</i>', 'markup that no screen understands.'],
    ['早上|晚上', '"|" separates texts.'],
    ['好,走吧', 'marks are full width.'],
    ['太好了！！', 'one mark is enough.'],
    ['睡了 3 次', 'no blanks beside digits.'],
    ['一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十一二三四五', 'longer than 34 characters.'],
  ])('%s', (content, mistake) => {
    expect(brokenTexts(changed('tips', 1, { content }), {})).toEqual([`tips 1, content: ${mistake} "${content}"`]);
  });

  test('a column with texts reaches the traditional edition', () => {
    expect(brokenTexts(changed('motion_type', 111, { sound: '响' }), {})).toEqual([
      'motion_type.sound holds texts: name it in localisedConfigFields.ts.',
    ]);
  });

  test('both languages keep their placeholders', () => {
    expect(brokenTexts(tables, { 5: ['还差{0}', '還差'] })).toEqual([
      'dictionary 5: the languages have other placeholders. "还差{0}"',
    ]);
  });
});

test('a number in the code stands for a row that exists', () => {
  const code = 'getDataByIdFromObject(ConfigTable.CONFIG, 119);\ngetDataByIdFromObject(ConfigTable.CONFIG, 99999);';
  expect(unknownNumbers({ file: 'a.ts', code }, tables)).toEqual(['a.ts:2: there is no config 99999.']);
});

test('a text that code names is there, and has one name', () => {
  expect(wrongNames({ hello: 5, bye: 6, welcome: 5, soon: 7 }, { 5: '你好', 6: '再见' })).toEqual([
    'TextId.hello and TextId.welcome are the same text, 5: keep one name.',
    'TextId.soon: content/texts/dictionary has no text 7.',
  ]);
});
