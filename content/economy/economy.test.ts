import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import { SimulatedPlayer } from '../../tools/content/simulation/SimulatedPlayer';

describe('a new player', () => {
  test('can pay the bed with the coins at hand, and nothing else in the room', () => {
    const room = tables.decorate_type.filter((row) => row.stage_id === 1 && row.type === BuildType.Bedroom);
    const payable = room.filter((row) => row.cost > 0 && row.cost <= 100);
    expect(payable.map((row) => row.name)).toEqual(['婴儿床1级']);
  });

  test('always finds something to buy within a few minutes of the first hour', () => {
    const { purchases } = new SimulatedPlayer('keen').play({ online: 3600 });
    const gaps = purchases.map(({ online }, index) => online - (purchases[index - 1]?.online ?? 0));
    expect(Math.max(...gaps)).toBeLessThan(7 * 60);
  });
});

describe('a childhood in short visits', () => {
  const { reports } = new SimulatedPlayer('casual').play();

  test('leads through all eight stages and past a good school in each', () => {
    expect(reports.map((report) => report.stage)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
    for (const { stage, school } of reports.slice(1, 7)) expect(school, `stage ${stage}`).toBeGreaterThanOrEqual(2);
  });

  test.each(reports)('stage $stage neither runs dry nor sells everything at once', (report) => {
    expect(report.longestIdle).toBeLessThan(10);
    expect(report.waitedAtEnd).toBeLessThan(5);
    expect(report.roomDone).toBeGreaterThan(0.2);
  });
});

test('every level costs more than the one before and pays more', () => {
  for (const { id } of tables.work_image) {
    const levels = tables.work_type.filter((row) => row.work_id === id).slice(2);
    levels.slice(1).forEach((row, index) => {
      expect(row.upgrade_cost, `work ${id} level ${row.lv}`).toBeGreaterThan(levels[index]!.upgrade_cost);
      expect(row.make_coin_num, `work ${id} level ${row.lv}`).toBeGreaterThan(levels[index]!.make_coin_num);
    });
  }
});
