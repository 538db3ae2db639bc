import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { testFolder } from '../testing/testPlayer';
import { AllPlayers } from './AllPlayers';

/** A folder with a player whose last save had 70 coins, and the one before it 50. */
async function savedPlayer() {
  const folder = testFolder();
  const players = new AllPlayers(folder);
  const player = players.create('emil', 1000, { money: 50, flower: 5 });
  await players.allSaved();
  player.record.money = 70;
  await players.save(player);
  const text = JSON.stringify({ record: player.record, sections: player.sections });
  const put = (file: string, text: string) => writeFileSync(join(folder, `${player.id}.${file}`), text);
  return { folder, text, put };
}

test.each([
  { name: 'a key is missing', change: (text: string) => text.replace('"flower":5,', ''), money: 70 },
  { name: 'a number is null', change: (text: string) => text.replace('"flower":5', '"flower":null'), money: 70 },
  { name: 'the sections are missing', change: (text: string) => text.replace(',"sections":{}', ''), money: 70 },
  { name: 'it is cut off', change: (text: string) => text.slice(0, -9), money: 50 },
  { name: 'it is nothing', change: () => 'null', money: 50 },
])('a save is mended when $name', async ({ change, money }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { folder, text, put } = await savedPlayer();
  expect(change(text)).not.toBe(text);
  put('json', change(text));
  const player = new AllPlayers(folder).byAccount('emil')!;
  expect(player.record).toMatchObject({ money, flower: 5 });
  expect(() => player.check()).not.toThrow();
  complaint.mockRestore();
});

test('a key that no save knows yet begins as for a new player', async () => {
  const { folder, text, put } = await savedPlayer();
  for (const file of ['json', 'previous.json']) put(file, text.replace('"energy_num":100,', ''));
  expect(new AllPlayers(folder).byAccount('emil')!.record).toMatchObject({ money: 70, energy_num: 100 });
});

test.each([
  { name: 'cut off', damaged: (text: string) => text.slice(0, 60), stranger: false },
  { name: 'empty', damaged: () => '', stranger: true },
])('whose saves are both $name hears of it once', async ({ damaged, stranger }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { folder, text, put } = await savedPlayer();
  for (const file of ['json', 'previous.json']) put(file, damaged(text));
  expect(new AllPlayers(folder).tellLost('anna')).toBe(stranger);
  const players = new AllPlayers(folder);
  expect([players.tellLost('emil'), players.tellLost('emil')]).toEqual([!stranger, false]);
  expect(readdirSync(folder).filter((name) => name.includes('damaged'))).toHaveLength(2);
  complaint.mockRestore();
});
