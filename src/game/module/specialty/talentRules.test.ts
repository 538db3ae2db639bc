import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import { gainsOf, levelAt, mostExperience } from './talentRules';

const levels = tables.specialty_train;
const { EnergyMax, EnergyAdd } = SpecialtyId;

test.each([
  { exp: 0, level: { lv: 0, curLvExp: 0, maxLvExp: 200, isMaxLv: false } },
  { exp: 199, level: { lv: 0, curLvExp: 199, maxLvExp: 200, isMaxLv: false } },
  { exp: 200, level: { lv: 1, curLvExp: 0, maxLvExp: 300, isMaxLv: false } },
  { exp: 6500, level: { lv: 10, curLvExp: 0, maxLvExp: 0, isMaxLv: true } },
  { exp: 7000, level: { lv: 10, curLvExp: 500, maxLvExp: 0, isMaxLv: true } },
])('$exp experience is level $level.lv', ({ exp, level }) => {
  expect(levelAt(levels, EnergyMax, exp)).toEqual(level);
});

describe('a training', () => {
  const course = (pos: number, sid: SpecialtyId | 0) => ({ uid: 1, pos, sid, fid: '', f_add: 0 });

  test('ends one point before the level for which he is too young', () => {
    expect([1, 2, 3, 4].map((stage) => mostExperience(levels, EnergyMax, stage))).toEqual([1399, 3499, 5399, 6500]);
    const talents = [{ sid: EnergyMax, lv: 3, exp: 1300 }];
    const courses = [course(1, EnergyMax), course(2, 0), course(3, EnergyAdd)];
    expect(gainsOf(levels, talents, courses, 1)).toEqual([
      { sid: EnergyAdd, oldExp: 0, newExp: 400 },
      { sid: EnergyMax, oldExp: 1300, newExp: 1399 },
    ]);
  });

  test('never takes away what he knows already', () => {
    const talents = [{ sid: EnergyMax, lv: 5, exp: 2100 }];
    expect(gainsOf(levels, talents, [course(1, EnergyMax)], 1)).toEqual([
      { sid: EnergyMax, oldExp: 2100, newExp: 2100 },
    ]);
  });
});
