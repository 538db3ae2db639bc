import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { offeredJobs } from '#game/module/ending/endingRules';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { endingState } from '../state/ending';
import { eventState } from '../state/events';
import { partnerState } from '../state/partners';
import { talentState } from '../state/talents';
import { wardrobeState } from '../state/wardrobe';
import { testPlayer } from '../testing/testPlayer';

const LAST_DAY = lastDayOfStage(tables.age_type, 8);
const talent = tables.specialty_type.get(SpecialtyId.EnergyMax)!;
const job = Number.parseInt(talent.job_type, 10);

async function grownUp(record: Partial<PlayerRecord> = {}) {
  const game = await testPlayer({ stage: 8, exp: LAST_DAY, if_change: GrowthChange.NextStage, ...record });
  talentState.set(game.player, [{ sid: talent.id, lv: 3, exp: 500 }]);
  return game;
}

test('he chooses once, and it is remembered', async () => {
  const { ask, player } = await grownUp();
  expect(ask('game.finalHandler.reqFinalData', {}).reply.data).toEqual({ flag: 1, job: 0, wife: 0 });
  const settled = { flag: 0, job, wife: 0 };
  expect(ask('game.finalHandler.chooseJob', { id: job }).reply.data).toEqual(settled);
  const [, other] = offeredJobs(talentState.of(player), tables.specialty_type);
  expect(ask('game.finalHandler.chooseJob', { id: other!.id }).reply.code).not.toBe(200);
  expect(ask('game.finalHandler.chooseJob', { id: job }).reply.data).toEqual(settled);
  expect(ask('game.finalHandler.reqFinalData', {}).reply.data).toEqual(settled);
});

test.each([
  { name: 'before the last day', record: { exp: LAST_DAY - 1 }, id: job },
  { name: 'in an earlier stage', record: { stage: 7 }, id: job },
  { name: 'for which he has learned nothing', id: tables.specialty_type.length && job === 21 ? 20 : 21 },
  { name: 'that there is not', id: 0 },
])('a job $name is refused', async ({ record, id }) => {
  const { ask, player } = await grownUp(record);
  expect(ask('game.finalHandler.chooseJob', { id }).reply.code).not.toBe(200);
  expect(endingState.of(player).job).toBe(0);
});

describe('a wedding', () => {
  const whole = Math.max(...tables.partner_event.map((event) => event.likability));

  test.each([
    { name: 'with the closest friend', favour: { 2: whole, 5: whole + 1, 7: 40 }, wife: 5 },
    { name: 'only when her story was lived', favour: { 2: whole - 1 }, wife: 0 },
  ])('$name', async ({ favour, wife }) => {
    const { ask, player } = await grownUp();
    partnerState.of(player).partners = Object.entries(favour).map(([id, num]) => ({ npc_id: Number(id), num, pos: 0 }));
    expect(ask('game.finalHandler.chooseJob', { id: job }).reply.data).toEqual({ flag: 0, job, wife });
  });
});

test('the great days of the family are in the album', async () => {
  const { ask, player, passSeconds } = await testPlayer({ exp: 364 });
  const portraits = () => eventState.of(player).map((event) => event.event_id - 1000);
  expect(portraits()).toEqual([]);
  passSeconds(600);
  ask('game.userHandler.reqAddExp', {});
  expect(portraits()).toEqual([121]);

  const wedded = await grownUp();
  const partner = tables.partner_npc_type.get(5)!;
  partnerState.of(wedded.player).partners = [{ npc_id: partner.id, num: 900, pos: 0 }];
  const { pushes } = wedded.ask('game.finalHandler.chooseJob', { id: job });
  expect(pushes).toContainEqual(['onEvent', expect.objectContaining({ event_id: partner.ending_event_id })]);
});

describe('the new life', () => {
  const photoOf = (album: number) => tables.illustration_type.find((photo) => photo.illustration_type === album)!;
  const [newborn, holiday] = [photoOf(1), photoOf(101)];
  const outfit = tables.clothes_type.find(({ illustration_id }) => illustration_id > 0)!;
  const dressed = tables.illustration_type.get(outfit.illustration_id)!;

  test.each([
    { name: 'after a whole one keeps all photos', isWhole: true, kept: [newborn, holiday, dressed] },
    { name: 'before the end keeps those of holidays and outfits', isWhole: false, kept: [holiday, dressed] },
  ])('$name', async ({ isWhole, kept }) => {
    const { ask, player } = await grownUp({ money: 5000, wisdom: 900, flower: 300 });
    const done = { type: 3, stage: 1, completed: 1, completed_time: 5 };
    eventState.set(player, [
      { ...done, id: 1, event_id: newborn.event_friends_id },
      { ...done, id: 2, event_id: holiday.event_friends_id },
      { ...done, id: 3, event_id: dressed.event_friends_id },
      { ...done, id: 4, event_id: 101 },
    ]);
    const outfits = structuredClone(wardrobeState.of(player));
    if (isWhole) ask('game.finalHandler.chooseJob', { id: job });
    expect(ask('game.userHandler.restart', {}).reply.code).toBe(200);
    expect(player.record).toMatchObject({ stage: 1, exp: 0, wisdom: 0, money: 100, flower: 50, if_change: 0 });
    expect(eventState.of(player).map((event) => event.event_id)).toEqual(kept.map((photo) => photo.event_friends_id));
    expect(wardrobeState.of(player)).toEqual(outfits);
    expect(ask('game.finalHandler.reqFinalData', {}).reply.data).toEqual({ flag: 1, job: 0, wife: 0 });
  });
});
