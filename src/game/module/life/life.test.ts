import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Box, List } from '#engine';
import { tap } from '#engine/testing';
import { CzController } from '#game/module/cz/CzController';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { HomeController } from '#game/module/home/HomeController';
import { SummaryController } from '#game/module/summary/SummaryController';
import { MAX_STAGE } from '#protocol/constants';
import { AttrType } from '#protocol/enums/AttrType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { LifeTaskType } from '#protocol/enums/LifeTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { LifeTaskRecord } from '#protocol/routes/staskHandler';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { LifeController } from './LifeController';
import { type LifeRow, LifeRowType, targetRow } from './lifeRows';
import { currentTask, PASS_WAY } from './lifeRules';
import type { LifeRowCell } from './runtime/LifeRowCell';
import { taskText } from './taskText';

const { Process, Available, Received, OutTime } = TaskState;
const chain = tables.grow_task.filter((row) => row.stage_id === 1 && row.number === 1);
const flowersOf = (task = chain[0]!) => Number(task.reward.split('_')[0]!.split(':')[2]);
const said = () => vi.mocked(GameUtil.flyTips).mock.calls.flat();
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);

describe('the task of a place', () => {
  test.each([
    { name: 'nothing known', states: [], shown: 0 },
    { name: 'the first under way', states: [Process], shown: 0 },
    { name: 'two rewarded', states: [Received, Received, Available], shown: 2 },
    { name: 'one too late', states: [Received, OutTime], shown: 1 },
    { name: 'all rewarded', states: [Received, Received, Received, Received, Received], shown: 4 },
    { name: 'a gap', states: [Received, undefined, Process], shown: 0 },
  ])('$name', ({ states, shown }) => {
    expect(currentTask(chain, (task) => states[chain.indexOf(task)])).toBe(chain[shown]);
  });
});

describe('the road opens', () => {
  const rows: LifeRow[] = [1, 2].flatMap((stage_id): LifeRow[] => [
    { type: LifeRowType.STAGE, stage_id, data: { stage_id, desc: '' } },
    ...[7, 6, 5].map((before): LifeRow => {
      const data = tables.grow_task.filter((row) => row.number === stage_id * 8 - before);
      return { type: LifeRowType.TASK, stage_id, data };
    }),
    { type: LifeRowType.UPGRADE, stage_id },
  ]);
  const [, forPass, first, second] = rows.flatMap((row) => (row.type === LifeRowType.TASK ? [row.data[0]!] : []));

  test.each([
    { name: 'at his stage', states: {}, row: 5 },
    { name: 'as far as he has got', states: { [first!.id]: Process, [second!.id]: Received }, row: 6 },
    { name: 'at a reward from before', states: { [first!.id]: Available, [second!.id]: Received }, row: 3 },
    { name: 'at one of the pass, if he has it', states: { [forPass!.id]: Available }, hasPass: true, row: 2 },
    { name: 'past those of the pass without it', states: { [forPass!.id]: Available }, row: 5 },
  ])('$name', ({ states, hasPass = false, row }) => {
    const known: Record<number, TaskState> = states;
    expect(targetRow(rows, 2, ({ id }) => known[id], hasPass)).toBe(row);
  });
});

async function openRoad(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ wisdom: 1e5, physical: 1e5, taste: 1e5, flower: 0, ...record });
  HomeController.getInstance().init();
  const life = LifeController.getInstance();
  life.init();
  life.getModel().setLifeTaskInfo(game.ask('game.staskHandler.reqStaskData', {}).reply.data!);
  UIManager.getInstance().open(ScreenId.Life);
  game.play(1);
  const road = game.node<List<unknown, LifeRowCell>>('listLife');
  const place = (number: number): LifeRowCell['itemReward'] => road.cellAt(number)!.itemReward;
  return { ...game, life, road, place };
}

test('a reward is offered twice, comes once, and the next task takes its place', async () => {
  const { place, play, node, player } = await openRoad();
  const { boxFree } = place(1);
  expect(boxFree.imgTag.visible).toBe(true);
  const before = boxFree.htmlContent.html;
  tap(boxFree as Box);
  play(1);
  expect(isOpen(ScreenId.LifeAdd)).toBe(true);
  tap(node('btnGet'));
  play(1);
  expect(isOpen(ScreenId.LifeAdd)).toBe(false);
  expect(player.record.flower).toBe(flowersOf(chain[0]));
  expect(boxFree.htmlContent.html).not.toBe(before);
});

test('a reward that was taken elsewhere is refused in plain words, and the road shows how things stand', async () => {
  const { place, play, node, player } = await openRoad();
  const { boxFree } = place(1);
  const claim = () => {
    tap(boxFree as Box);
    play(1);
    tap(node('btnGet'));
    play(1);
  };
  player.sections.rewardedLifeTasks = [chain[0]!.id];
  claim();
  expect(said()).toEqual(['这份奖励领过了，或者还没到时候。']);
  expect(isOpen(ScreenId.LifeAdd)).toBe(false);
  expect(player.record.flower).toBe(0);
  claim();
  expect(player.record.flower).toBe(flowersOf(chain[1]));
});

test('what was taken when the line broke is no longer offered', async () => {
  const { breakLineAt, connect, place, play, node } = await openRoad();
  tap(place(1).boxFree as Box);
  play(1);
  breakLineAt('game.staskHandler.reqGetReward', true);
  tap(node('btnGet'));
  expect(isOpen(ScreenId.LifeAdd)).toBe(true);
  connect();
  expect(isOpen(ScreenId.LifeAdd)).toBe(false);
});

test.each([
  { where: 'it is sold', isSold: true, tip: '请先购买成才通行证！' },
  { where: 'nobody sells it', isSold: false, tip: '这份奖励要有成才通行证，这里暂时没有卖的。' },
])('without the pass its rewards wait, also where $where; a task under way does nothing', async ({ isSold, tip }) => {
  const { place, play, player } = await openRoad();
  vi.spyOn(CzController.getInstance().getModel(), 'isSold').mockReturnValue(isSold);
  tap(place(2).boxPass as Box);
  tap(place(3).boxFree as Box);
  play(1);
  expect(said()).toEqual([tip]);
  expect(player.record.flower).toBe(0);
});

test('an outfit of the road comes with a photo and its story', async () => {
  const { place } = await openRoad({ pass_check: 1 });
  const [, outfit] = tables.grow_task
    .find(({ way }) => way === PASS_WAY)!
    .reward.split(':')
    .map(Number);
  const photo = tables.illustration_type.get(tables.clothes_type.get(outfit!)!.illustration_id)!;
  const open = vi.spyOn(UIManager.getInstance(), 'open');
  tap(place(2).boxPass as Box);
  expect(open).toHaveBeenCalledWith(ScreenId.OutStory, null, photo);
});

test('on his last day the gate leads to what becomes of him, and so does the medal below it', async () => {
  const { road, play } = await openRoad({
    stage: MAX_STAGE,
    exp: lastDayOfStage(tables.age_type, MAX_STAGE),
    if_change: GrowthChange.NextStage,
  });
  const gate = road.items.length - 2;
  road.scroll = road.maxScroll;
  play(1);
  for (const way of [road.cellAt(gate)!.itemUpgrade.btnUpgrade, road.cellAt(gate + 1)!.itemStage.imgMedal]) {
    tap(way as Box);
    play(1);
    expect(isOpen(ScreenId.Ending)).toBe(true);
    UIManager.getInstance().close(ScreenId.Ending);
    play(1);
  }
});

describe('looking back', () => {
  test.each([
    { name: 'a baby has no years', record: { exp: 10 }, tip: '儿子的人生才刚刚起步，请努力培养他吧~' },
    { name: 'a year that nobody summed up', record: { exp: 400 }, tip: '尚未有周岁总结，本周岁过后再来查看吧。' },
  ])('$name', async ({ record, tip }) => {
    const { node, play } = await openRoad(record);
    tap(node('btnSummary'));
    play(1);
    expect(said()).toEqual([tip]);
  });
});

test('finished years can be looked back at', async () => {
  const { node, play, ask } = await openRoad({ exp: 365, if_change: GrowthChange.Birthday });
  SummaryController.getInstance().getModel().initSummaryData(ask('game.sumHandler.reqSumData', {}).reply.data);
  tap(node('btnSummary'));
  play(1);
  expect(isOpen(ScreenId.Summary)).toBe(true);
});

describe('what the model knows', () => {
  const task = (stask_id: number, received: TaskState): LifeTaskRecord => ({
    stask_id,
    stage: 1,
    type: LifeTaskType.WORK,
    tagk: 0,
    tagv: 4,
    num: 1,
    received,
  });
  const red = vi.fn();
  beforeEach(() => red.mockClear());

  test('the red dot is told once, whatever else can be claimed', async () => {
    const { life } = await openRoad({ wisdom: 0 });
    const model = life.getModel();
    model.setLifeTaskInfo([]);
    EventCenter.listen(EventName.LifeTaskRed, red);
    for (const id of [1, 2]) model.updateLifeTask(task(id, Available));
    expect([model.getLifeTaskRed(), red.mock.calls.length]).toEqual([true, 1]);
    for (const id of [1, 2]) model.updateLifeTask(task(id, Received));
    expect([model.getLifeTaskRed(), red.mock.calls.length]).toEqual([false, 2]);
  });

  test('what only the pass opens has no red dot before the pass is bought', async () => {
    const { life } = await openRoad({ wisdom: 0 });
    const model = life.getModel();
    model.setLifeTaskInfo([task(tables.grow_task.find(({ way }) => way === PASS_WAY)!.id, Available)]);
    expect(model.getLifeTaskRed()).toBe(false);
    ownPlayer().setPassCheck(1);
    EventCenter.event(EventName.UPDATE_CZ_PASS_CHECK);
    expect(model.getLifeTaskRed()).toBe(true);
  });

  test('a task with a day is too late from that day on, until the server says otherwise', async () => {
    const { life } = await openRoad({ exp: 400 });
    const model = life.getModel();
    const row = chain[0]!;
    vi.spyOn(model, 'getLifeTaskCfgById').mockReturnValue({ ...row, date: 400 });
    model.updateLifeTask(task(row.id, Process));
    EventCenter.event(EventName.UpdateExp);
    expect(model.getLifeTaskInfoByTaskId(row.id)!.received).toBe(OutTime);
    expect(taskText(row, model.getLifeTaskInfoByTaskId(row.id))).toContain('（超时）');
    model.updateLifeTask(task(row.id, Process));
    expect(model.getLifeTaskInfoByTaskId(row.id)!.received).toBe(Process);
  });

  test('levels gained in a stage count from its beginning', async () => {
    const { life } = await openRoad({ stage: 2, exp: 800 });
    const model = life.getModel();
    const all = model.getAttrAddLvByType(AttrType.Wisdom)!;
    const before = { de: 0, zhi: 900, ti: 0, mei: 0, lao: 0, de_b: 0, zhi_b: 0, ti_b: 0, mei_b: 0, lao_b: 0 };
    model.initLastAttr({ 1: before });
    const levelBefore = HomeController.getInstance().getModel().getAttrInfoByTypeAndExp(AttrType.Wisdom, 900)!.lv;
    expect(all - model.getAttrAddLvByType(AttrType.Wisdom)!).toBe(levelBefore - 1);
  });
});
