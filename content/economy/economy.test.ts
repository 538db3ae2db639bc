import { beforeAll, describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import { playChildhood } from '../../tools/content/simulation/playChildhood';
import type { SimulatedPlayer } from '../../tools/content/simulation/SimulatedPlayer';

/** A childhood takes some seconds, on a busy machine many. */
const TIMEOUT = 180_000;

describe.each(['casual', 'keen'] as const)('a %s player', (kind) => {
  let player: SimulatedPlayer;
  beforeAll(async () => {
    player = await playChildhood(kind);
  }, TIMEOUT);

  test('gets all that he may expect, never waits too long and never has everything at once', () => {
    expect(player.complaints).toEqual([]);
  });

  test('brings the child through all eight stages and past a good school in each', () => {
    expect(player.reports.map((report) => report.stage)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
    for (const { stage, school, exams } of player.reports.slice(1, 7)) {
      expect(school, `stage ${stage}`).toBeGreaterThanOrEqual(2);
      expect(exams, `no good school takes him at once in stage ${stage}`).toBeGreaterThanOrEqual(2);
    }
  });

  test('has something left to learn until the end', () => {
    const highest = tables.train_type.at(-1)!.lv;
    for (const { stage, levels } of player.reports) expect(Math.max(...levels), `stage ${stage}`).toBeLessThan(highest);
  });

  test('can learn more in the weekend classes of the next stage', () => {
    for (const { stage, levels } of player.reports)
      expect(Math.max(...levels), `stage ${stage}`).toBeLessThan(tables.age_exp.get(stage)!.wisdom_lv);
  });

  test('always finds something to buy within a few minutes of the first hour', () => {
    const times = player.purchases.map((purchase) => purchase.secondsOnline).filter((seconds) => seconds < 3600);
    const gaps = times.map((time, index) => time - (times[index - 1] ?? 0));
    expect(Math.max(...gaps)).toBeLessThan(8 * 60);
  });
});

test('a new player can pay the cot with the coins at hand, and nothing else in the room', () => {
  const room = tables.decorate_type.filter((row) => row.stage_id === 1 && row.type === BuildType.Bedroom);
  const payable = room.filter((row) => row.cost > 0 && row.cost <= 100);
  expect(payable.map((row) => row.name)).toEqual(['婴儿床1级']);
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
