import { describe, expect, test } from 'vitest';
import { tables } from '#content/tables';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { MonthCardType } from '#protocol/enums/MonthCardType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { addPost, eventState, hasPost } from '../state/events';
import { rewardedTaskState } from '../state/mainTasks';
import { beginSession } from '../state/moments';
import { type TestPlayer, testPlayer } from '../testing/testPlayer';

const MINUTE = 60;
const NOT_GRANTED = 400;
const NOT_FOUND = 5106;
const ofKind = (kind: EmergencyType, stage = 1) =>
  tables.event_condition.find(({ type, stage_id, chance }) => type === kind && stage_id === stage && chance > 0)!;

/** What comes up by itself within so many minutes, in which the player takes part in everything or in nothing. */
function play({ ask, passSeconds }: TestPlayer, minutes: number, takesPart = true): EmergencyInfo[] {
  const news: EmergencyInfo[] = [];
  for (let second = 0; second < minutes * MINUTE; second += 10) {
    passSeconds(10);
    for (const [route, body] of ask('game.workHandler.reqGetMoney', {}).pushes) {
      if (route !== 'onEvent') continue;
      const { event_id } = body as EmergencyInfo;
      news.push(body as EmergencyInfo);
      if (takesPart) ask('game.eventHandler.reqCompletedEvent', { event_id, double: 60, type: 0 });
    }
  }
  return news;
}

async function arrived(record: Partial<PlayerRecord> = {}): Promise<TestPlayer> {
  const game = await testPlayer({ exp: 700, ...record });
  game.world.run(game.player, 'login', (context) => {
    beginSession(context);
    return {};
  });
  return game;
}

/** A player for whom an event of this kind waits. */
async function invited(kind: EmergencyType, minutesLeft = 5) {
  const game = await testPlayer();
  const { id, type, stage_id } = ofKind(kind);
  const seconds = Math.floor(game.world.clock.now() / 1000);
  const open = { id, event_id: id, type, stage: stage_id, completed: 0 };
  eventState.set(game.player, [{ ...open, completed_time: seconds + minutesLeft * MINUTE }]);
  const report = (double: number, event_id = id) =>
    game.ask('game.eventHandler.reqCompletedEvent', { event_id, double, type: 0 });
  return { ...game, id, report };
}

describe('what happens by chance', () => {
  test('comes a few times an hour, and only at its age', async () => {
    const game = await arrived();
    const news: EmergencyInfo[] = [];
    for (let hour = 0; hour < 2; hour++) {
      const begun = play(game, 60);
      expect(begun.length).toBeGreaterThanOrEqual(2);
      expect(begun.length).toBeLessThanOrEqual(6);
      news.push(...begun);
    }
    const rows = news.map(({ event_id }) => tables.event_condition.get(event_id)!);
    expect(rows.every(({ stage_id, exp }) => stage_id === 1 && exp <= 700)).toBe(true);
    expect(new Set(rows.map(({ type }) => type)).size).toBeGreaterThan(1);
  });

  test('waits for the player, who finds one thing at a time', async () => {
    const game = await arrived();
    for (let minute = 0; minute < 240; minute += 5) {
      play(game, 5, false);
      expect(eventState.of(game.player).filter(({ completed }) => !completed).length).toBeLessThanOrEqual(1);
    }
  });

  test('leaves newcomers and those who have just come home alone', async () => {
    expect(play(await arrived({ guide: 3 }), 60)).toEqual([]);
    expect(play(await arrived(), 1)).toEqual([]);
    expect(play(await arrived({ exp: 3 }), 60)).toEqual([]);
  });

  test('tells a newcomer of the litter while there is little of it', async () => {
    const game = await arrived({ exp: 0 });
    play(game, 5);
    game.player.record.exp = 25;
    const [first] = play(game, 5);
    const told = first && tables.event_condition.get(first.event_id);
    expect(told).toMatchObject({ event_text: expect.stringContaining('地上东西多了') });
  });

  test('is a post at once where the current task asks for a like', async () => {
    const liking = tables.mainline_task.find(({ type }) => type === MainTaskType.CIRCLE_LIKE)!;
    const earlier = tables.mainline_task.filter(({ order }) => order < liking.order).map(({ id }) => id);
    const game = await arrived({ exp: 33 });
    rewardedTaskState.set(game.player, earlier.slice(0, -1));
    expect(play(game, 1)).toEqual([]);
    rewardedTaskState.set(game.player, earlier);
    // Two minutes after his arrival something would come by chance.
    expect(play(game, 0.5)).toMatchObject([{ type: EmergencyType.Friends, completed: 1 }]);
  });

  test('stands once in the friends’ circle', async () => {
    const game = await arrived();
    play(game, 600);
    const ids = eventState.of(game.player).map(({ event_id }) => event_id);
    expect(ids.length).toBe(new Set(ids).size);
    const posts = ids.filter((id) => hasPost(game.player, id));
    const again = game.world.run(game.player, 'post', (context) => ({
      again: posts.map((id) => addPost(context, id)),
    }));
    expect(again.reply).toMatchObject({ again: posts.map(() => undefined) });
    expect(posts.length).toBeGreaterThan(0);
  });
});

describe('the end of an event', () => {
  test('brings coins once, however often it is told', async () => {
    const { report, player, id } = await invited(EmergencyType.Coin);
    const before = player.record.money;
    const { reply } = report(300);
    expect(reply).toMatchObject({ code: 200, cur_road_blocks: { event_id: id, completed: 1 } });
    expect(report(300).reply).toEqual(reply);
    expect(report(60).reply).toEqual(reply);
    expect(player.record.money).toBeGreaterThan(before);
    expect(reply.obj).toEqual({ money: player.record.money - before });
  });

  test.each([
    { name: 'more coins than there are', kind: EmergencyType.Coin, double: 3000, code: NOT_GRANTED },
    { name: 'an event that is over', kind: EmergencyType.Coin, double: 60, minutesLeft: -11, code: NOT_GRANTED },
    { name: 'an event that is not there', kind: EmergencyType.Coin, double: 60, event_id: 9999, code: NOT_FOUND },
  ])('is refused for $name, and nothing is lost', async ({ kind, double, code, event_id, minutesLeft }) => {
    const { report, player } = await invited(kind, minutesLeft);
    const before = structuredClone(player.record);
    expect(report(double, event_id).reply.code).toBe(code);
    expect(player.record).toEqual(before);
  });
});

test('a job that was saved under the number of a photo neither opens nor hides it', async () => {
  const game = await testPlayer();
  const done = { id: 529, event_id: 529, stage: 5, completed: 1, completed_time: 1 };
  const job = { ...done, type: EmergencyType.Coin };
  const photo = { ...done, id: 530, event_id: 530, type: EmergencyType.Friends };
  eventState.set(game.player, [job, photo]);
  game.world.run(game.player, 'login', (context) => {
    beginSession(context);
    return {};
  });
  expect(eventState.of(game.player)).toEqual([{ ...job, id: 531, event_id: 531 }, photo]);
  expect(tables.event_condition.get(531)?.type).toBe(EmergencyType.Coin);
});

describe('a photo that nobody has taken', () => {
  const outing = tables.out_type.find(({ stage_id }) => stage_id === 1)!;
  const photo = tables.illustration_type.get(outing.illustration_id)!;
  const collector = { stage: 2, exp: 800, flower: 1000, monthcard: 2e9, monthcard_type: MonthCardType.Collection };

  test('can be bought once the child is older', async () => {
    const { ask, player } = await testPlayer(collector);
    const buy = () => ask('game.eventHandler.buyEvent', { illustration_id: photo.id });
    const { reply, pushes } = buy();
    expect(reply).toMatchObject({
      ...{ code: 200, flower: 1000 - photo.flo_cost },
      data: { event_id: photo.event_friends_id, completed: 1 },
    });
    expect(pushes).toEqual([]);
    expect(buy().reply.code).toBe(NOT_GRANTED);
    expect(player.record.flower).toBe(1000 - photo.flo_cost);
  });

  test.each([
    { name: 'without the card for collectors', change: { monthcard_type: MonthCardType.Normal } },
    { name: 'when that card is over', change: { monthcard: 1 } },
    { name: 'in the stage that can still take it', change: { stage: 1, exp: 1 } },
    { name: 'with too few flowers', change: { flower: photo.flo_cost - 1 } },
    { name: 'that no outing brings', id: 121 },
    { name: 'that does not exist', id: 99999 },
  ])('stays there $name', async ({ change, id = photo.id }) => {
    const { ask, player } = await testPlayer({ ...collector, ...change });
    const { flower } = player.record;
    expect(ask('game.eventHandler.buyEvent', { illustration_id: id }).reply.code).toBe(NOT_GRANTED);
    expect(player.record.flower).toBe(flower);
  });
});
