import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { AttrType } from '#protocol/enums/AttrType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { UserController } from './UserController';
import type { UserInfo } from './UserInfo';

const NOON = 1_700_000_000_000;

function userWith(fields: Partial<PlayerRecord>): UserInfo {
  const user = UserController.getInstance().getUserInfo();
  user.writeData(fields);
  user.setServerTime(NOON);
  return user;
}

/** Every event fired from now on, as [name, data]. */
function heardEvents(): unknown[][] {
  const events: unknown[][] = [];
  const bus = EventCenter.getInstance();
  const fire = bus.event;
  vi.spyOn(bus, 'event').mockImplementation((type, data) => {
    events.push(data === undefined ? [EventName[type]] : [EventName[type], data]);
    fire.call(bus, type, data);
  });
  return events;
}

beforeEach(() => {
  Singleton.resetAll();
  clock.reset(NOON);
  for (const [name, rows] of Object.entries(tables)) ConfigManager.getInstance().addTable(name, rows);
});

interface Case {
  name: string;
  before?: Partial<PlayerRecord>;
  change: (user: UserInfo) => void;
  after: Partial<PlayerRecord>;
  events: unknown[][];
}

const cases: Case[] = [
  { name: 'no coins more', change: (user) => user.changeMoney(0), after: { money: 10 }, events: [] },
  {
    name: 'coins that fly into the counter',
    change: (user) => user.changeMoney(5, true),
    after: { money: 15 },
    events: [['UpdateMoney', [true]]],
  },
  { name: 'the same total of coins', change: (user) => user.setMoney(10), after: { money: 10 }, events: [] },
  {
    name: 'flowers spent',
    before: { flower: 100 },
    change: (user) => user.setFlower(80),
    after: { flower: 80 },
    events: [['TRACK', ['flower_change', '减少', '', 20]], ['UpdateFlower']],
  },
  {
    name: 'energy leaves its maximum and starts to come back',
    before: { energy_num: 100, energy_time: 1 },
    change: (user) => user.setEnergyNum(90),
    after: { energy_num: 90, energy_time: NOON / 1000 },
    events: [['CHANGE_ENERGY_STATE'], ['UpdateEnergy']],
  },
  {
    name: 'energy above the maximum',
    before: { energy_num: 90, energy_time: 1 },
    change: (user) => user.setEnergyNum(120),
    after: { energy_num: 100, energy_time: 1 },
    events: [['UpdateEnergy']],
  },
  {
    name: 'a mood above the maximum is told even if nothing changes',
    before: { mood_user: 100 },
    change: (user) => user.setUserMood(150),
    after: { mood_user: 100 },
    events: [['REFRESH_USER_MOOD']],
  },
  { name: 'a birthday', change: (user) => user.setExp(730), after: { exp: 730 }, events: [['UPGRADE_AGE']] },
  { name: 'any other day', change: (user) => user.setExp(731), after: { exp: 731 }, events: [] },
  { name: 'no name', change: (user) => user.setSonName(''), after: { son_name: '小宝' }, events: [] },
  {
    name: 'a star more',
    before: { star: 2 },
    change: (user) => user.setStar(3),
    after: { star: 3 },
    events: [['UpdateStar', [1]]],
  },
  {
    name: 'a training time that would fall below nothing',
    before: { spe_learn_t: 5 },
    change: (user) => user.addSplearnT(-9),
    after: { spe_learn_t: 0 },
    events: [],
  },
  {
    name: 'a negative pet mood',
    before: { mood: 7 },
    change: (user) => user.setMood(-1),
    after: { mood: 7 },
    events: [],
  },
];

test.each(cases)('$name', ({ before, change, after, events }) => {
  const user = userWith({ money: 10, exp: 1, son_name: '小宝', ...before });
  const heard = heardEvents();
  change(user);
  expect(user).toMatchObject(after);
  expect(heard).toEqual(events);
});

test.each([
  { old: 10, gain: 0.009, now: 10 },
  { old: 0.13, gain: 1, now: 1.13 },
  { old: 0.06, gain: 0.01, now: 0.07 },
  { old: 0, gain: -0.015, now: -0.02 },
])('$old points of an attribute and $gain make $now', ({ old, gain, now }) => {
  const user = userWith({ taste: old });
  user.addAttr(AttrType.Taste, gain);
  expect(user.getAttr(AttrType.Taste)).toBe(now);
});

describe('a login', () => {
  test('renames, joins and wraps what the server sends', () => {
    const user = userWith({ id: 7, if_change: 1, onLineTime: 60, clothes_over: 1000, clothes_last: 900, cash: 5 });
    expect([user.getCharacterId(), user.getChange(), user.getOnlineTime()]).toEqual([7, 1, 60]);
    expect(user.getClothesLastTime()).toBe(1000);
    expect(user.cash.update(8)).toBe(3);
  });

  test('leaves nothing of the one before', () => {
    const user = userWith({ son_name: '小宝', garbage_de: 1, garbage_lao: 5 });
    user.writeData({ garbage_de: 2 });
    expect(user.haveSonName()).toBe(false);
    expect(user.getGarbageReward()).toEqual([2, undefined, undefined, undefined, undefined]);
  });

  test('names the stage of life, also one beyond the last name', () => {
    expect(userWith({ stage: 1 }).getStageName()).toBe('婴儿');
    expect(userWith({ stage: 8 }).getStageName()).toBe('高中');
  });
});

test('the server clock goes on between two answers', () => {
  const user = userWith({});
  user.setServerTime(1_000_000);
  clock.tick(1500);
  expect(user.getServerTimeMs()).toBe(1_001_500);
  expect(user.getServerTime()).toBe(1001);
  expect(user.getServerDate()).toBe(user.getServerDate());
});
