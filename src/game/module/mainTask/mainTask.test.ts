import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box, Label } from '#engine';
import { tap } from '#engine/testing';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { GuideStep } from '#protocol/enums/GuideStep';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { TaskState } from '#protocol/enums/TaskState';
import type { MainTaskRecord } from '#protocol/routes/mtaskHandler';
import { startSession } from '#session/testing/startSession';
import type { ToneButton } from '#ui/kit';
import { MainTaskController } from './MainTaskController';

const task = (order: number, received: TaskState, more: Partial<MainTaskRecord> = {}): MainTaskRecord => ({
  task_id: order + 100,
  stage: 1,
  type: MainTaskType.WORK_LV,
  tagk: 1,
  tagv: 5,
  num: 0,
  order,
  received,
  ...more,
});
const { Process, Available, Received } = TaskState;
const model = () => MainTaskController.getInstance().getModel();
const tell = (...tasks: MainTaskRecord[]) =>
  model().setTaskInfo(Object.fromEntries(tasks.map((one) => [one.task_id, one])));

describe('the chain', () => {
  beforeEach(() => void startSession());

  test.each([
    { name: 'begins with its lowest place', orders: [task(2, Process), task(-1, Process), task(1, Process)], now: 1 },
    {
      name: 'goes on after a rewarded task',
      orders: [task(1, Received), task(2, Available), task(3, Process)],
      now: 2,
    },
    { name: 'is over when all is rewarded', orders: [task(1, Received)], now: undefined },
  ])('$name', ({ orders, now }) => {
    tell(...orders);
    expect(model().getCurTask()?.order).toBe(now);
    expect(model().getTaskRed()).toBe(now === 2);
  });

  test('takes over progress and state from a push, and adds tasks that it didn’t know', () => {
    const red = vi.fn();
    tell(task(2, Process));
    EventCenter.listen(EventName.MAIN_TASK_RED, red);
    model().updateTask(task(2, Available, { num: 5, tagv: 9 }));
    expect(model().getCurTask()).toMatchObject({ num: 5, tagv: 5, received: Available });
    model().updateTask(task(1, Process));
    expect(model().getCurTask()?.order).toBe(1);
    expect(red).toHaveBeenCalledTimes(2);
  });
});

describe('the screen', () => {
  async function openTasks(levels: readonly number[]) {
    const game = await startBesideServer(levels);
    MainTaskController.getInstance().reqMainTaskData();
    UIManager.getInstance().open(ScreenId.MainTask);
    game.play(1);
    const button = () => game.node<Box & { btnGet: ToneButton }>('boxPanel').btnGet;
    return { ...game, button, text: (name: string) => game.node<Label>(name).text };
  }

  test('pays the reward of a finished task once and shows the next', async () => {
    const { button, text, player } = await openTasks([4]);
    const before = player.record.money;
    const title = text('labTitle');
    const coins = vi.spyOn(GameUtil, 'showMoneyEffect');
    expect([button().text, text('labProcess')]).toEqual(['领取', '任务进度：1/1']);
    tap(button());
    expect(player.record.money).toBeGreaterThanOrEqual(before + 300);
    expect(text('labTitle')).not.toBe(title);
    expect([button().text, text('labProcess')]).toEqual(['去完成', '任务进度：4/5']);
    expect(coins).toHaveBeenCalledExactlyOnceWith(button());
  });

  test('leads to where an unfinished task is done', async () => {
    const { button, play } = await openTasks([4]);
    tap(button());
    play(1);
    const open = vi.spyOn(UIManager.getInstance(), 'open');
    tap(button());
    expect(open).toHaveBeenCalledWith(ScreenId.Working, null, 1);
    expect(UIManager.getInstance().isShow(ScreenId.MainTask)).toBe(false);
  });

  test('closes when the whole chain is done', async () => {
    await openTasks([4]);
    tell(task(1, Received));
    expect(UIManager.getInstance().isShow(ScreenId.MainTask)).toBe(false);
    expect(vi.mocked(GameUtil.flyTips)).toHaveBeenCalledWith(GameUtil.getDictionaryByKey(TextId.allMainTasksAreDone));
  });

  test('gives way to the guide of a feature that the reward opens', async () => {
    const { button } = await openTasks([4]);
    const explain = vi
      .spyOn(GuideController.getInstance(), 'checkFuncGuideAndRun')
      .mockImplementation((flag) => flag === GuideStep.FunGuideClothes);
    vi.spyOn(GuideController.getInstance().getModel(), 'getClothesGuideCondition').mockReturnValue(true);
    tap(button());
    expect(explain).toHaveBeenCalledWith(GuideStep.FunGuideClothes);
    expect(UIManager.getInstance().isShow(ScreenId.MainTask)).toBe(false);
  });
});
