import { cpSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { damageSaves } from '../testing/damageSaves';
import { testFolder } from '../testing/testPlayer';
import { AllPlayers } from './AllPlayers';
import { newRecord } from './newRecord';

/** A folder with a player whose last save had 70 coins, and the one before it 50. */
async function savedPlayer() {
  const folder = testFolder();
  const players = new AllPlayers(folder);
  const player = players.create('emil', 1000, { money: 50, flower: 5 });
  await players.allSaved();
  player.record.money = 70;
  await players.save(player);
  await players.allSaved();
  return folder;
}

test.each([
  { name: 'a key is missing', change: (text: string) => text.replace('"flower":5,', ''), money: 70 },
  { name: 'a number is null', change: (text: string) => text.replace('"flower":5', '"flower":null'), money: 70 },
  { name: 'the sections are missing', change: (text: string) => text.replace(',"sections":{}', ''), money: 70 },
  { name: 'it is cut off', change: (text: string) => text.slice(0, -9), money: 50 },
  { name: 'it is nothing', change: () => 'null', money: 50 },
])('a save is mended when $name', async ({ change, money }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = await savedPlayer();
  damageSaves(folder, change, { keepsPrevious: true });
  const player = new AllPlayers(folder).byAccount('emil')!;
  expect(player.record).toMatchObject({ money, flower: 5 });
  expect(() => player.check()).not.toThrow();
  complaint.mockRestore();
});

test('a save that is damaged and can not be set aside is passed over', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = await savedPlayer();
  damageSaves(folder, () => '', { keepsPrevious: true });
  mkdirSync(join(folder, '100001.damaged-2'));
  expect(new AllPlayers(folder).byAccount('emil')!.record.money).toBe(50);
  expect(complaint).toHaveBeenCalledWith(expect.stringContaining('number 2 in the store: EISDIR'));
  complaint.mockRestore();
});

test('a key that no save knows yet begins as for a new player', async () => {
  const folder = await savedPlayer();
  damageSaves(folder, (text) => text.replace('"energy_num":100,', ''));
  expect(new AllPlayers(folder).byAccount('emil')!.record).toMatchObject({ money: 70, energy_num: 100 });
});

test.each([
  { name: 'cut off', damaged: (text: string) => text.slice(0, 60), stranger: false },
  { name: 'empty', damaged: () => '', stranger: true },
])('whose saves are both $name hears of it once', async ({ damaged, stranger }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = await savedPlayer();
  damageSaves(folder, damaged);
  expect(new AllPlayers(folder).tellLost('anna')).toBe(stranger);
  const players = new AllPlayers(folder);
  expect([players.tellLost('emil'), players.tellLost('emil')]).toEqual([!stranger, false]);
  expect(readdirSync(folder).filter((name) => name.includes('damaged'))).toHaveLength(2);
  complaint.mockRestore();
});

test('a player whose saves are both damaged is again as at the last start, as long as it takes to save him', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = await savedPlayer();
  await new AllPlayers(folder).allSaved();
  damageSaves(folder, (text) => text.slice(0, 60));
  const restart = () => new AllPlayers(folder);
  // The first of these servers is killed before it has saved anything.
  const killed = [restart(), restart()];
  const money = killed.map((players) => players.byAccount('emil')?.record.money);
  const last = restart();
  await last.allSaved();
  money.push(restart().byAccount('emil')?.record.money);
  expect(money).toEqual([70, 70, 70]);
  for (const players of killed) await players.allSaved();
  complaint.mockRestore();
});

test.each([
  { name: 'cut off', damage: (file: string) => truncateSync(file, 9000) },
  { name: 'no store any more', damage: (file: string) => writeFileSync(file, 'nothing') },
])('a store that is $name costs nobody his player', async ({ damage }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = await savedPlayer();
  // Each start keeps a copy.
  await new AllPlayers(folder).allSaved();
  damage(join(folder, 'players.db'));
  const players = new AllPlayers(folder);
  expect(players.byAccount('emil')!.record.money).toBe(70);
  expect(complaint).toHaveBeenCalledOnce();
  const anna = players.create('anna', 1000);
  await players.allSaved();
  expect(new AllPlayers(folder).byId(anna.id)!.record.account).toBe('anna');
  complaint.mockRestore();
});

test('a damaged store whose repair was cut short is read at the next start', async () => {
  const folder = await savedPlayer();
  const players = new AllPlayers(folder);
  players.byAccount('emil')!.record.money = 90;
  await players.save(players.byAccount('emil')!);
  await players.allSaved();
  renameSync(join(folder, 'players.db'), join(folder, 'players.damaged-1.db'));
  expect(new AllPlayers(folder).byAccount('emil')!.record.money).toBe(90);
});

test.each([
  { name: 'the folder is deleted', harm: (folder: string) => rmSync(folder, { recursive: true }) },
  { name: 'the store alone is deleted', harm: (folder: string) => rmSync(join(folder, 'players.db')) },
  {
    name: 'a copy takes the place of the folder',
    harm: (folder: string) => {
      const moved = join(testFolder(), 'moved');
      renameSync(folder, moved);
      cpSync(moved, folder, { recursive: true });
    },
    money: 50,
  },
])('nobody counts as saved once $name', async ({ harm, money }) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = testFolder();
  const players = new AllPlayers(folder);
  const emil = players.create('emil', 1000, { money: 50 });
  await players.save(emil);
  harm(folder);
  emil.record.money = 90;
  await expect(players.save(emil)).rejects.toThrow('deleted');
  await expect(players.allSaved()).rejects.toThrow('deleted');
  // What stands there instead is left as it is.
  expect(new AllPlayers(folder).byAccount('emil')?.record.money).toBe(money);
  complaint.mockRestore();
});

test('players whom older versions kept in files of their own come along, and the files stay', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = testFolder();
  const textOf = (id: number, account: string, money: number) =>
    JSON.stringify({ record: newRecord(id, account, 1000), sections: {} }).replace('"money":100', `"money":${money}`);
  const files = {
    '100001.json': textOf(100001, 'anna', 70),
    '100001.previous.json': textOf(100001, 'anna', 50),
    '100002.json': textOf(100002, 'emil', 70).slice(0, -9),
    '100002.previous.json': textOf(100002, 'emil', 50),
    '100003.json': '',
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  const players = new AllPlayers(folder);
  expect(['anna', 'emil'].map((account) => players.byAccount(account)!.record.money)).toEqual([70, 50]);
  players.byAccount('anna')!.record.money = 90;
  await players.save(players.byAccount('anna')!);
  expect(new AllPlayers(folder).byAccount('anna')!.record.money).toBe(90);
  expect(players.create('ben', 1000).id).toBe(100004);
  await players.allSaved();
  for (const [name, text] of Object.entries(files)) expect(readFileSync(join(folder, name), 'utf8')).toBe(text);
  complaint.mockRestore();
});
