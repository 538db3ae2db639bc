import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { clock, stage, type View } from '#engine';
import { resetEngine, tap } from '#engine/testing';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { AttrType } from '#protocol/enums/AttrType';
import { TaskState } from '#protocol/enums/TaskState';
import { dailyTaskState } from '#server/state/dailyTasks';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import type { AchievementUI } from '#ui/skin/achievement/AchievementUI';
import { AchievementController } from './AchievementController';
import { studyGoal } from './achievementRules';
import type { AchievementBox } from './runtime/AchievementBox';
import type { DailyTaskBox } from './runtime/DailyTaskBox';
import { StoryTaskBox } from './runtime/StoryTaskBox';

type PageStack = View<typeof AchievementUI>['MIDDLE_CENTER']['boxPanel']['vsMain'];
const { Process, Available, Received } = TaskState;
const model = () => AchievementController.getInstance().getModel();
const user = () => UserController.getInstance().getUserInfo();
const rows = tables.achievement_type.filter((row) => row.stage_id === 1);
const level = rows.find((row) => row.lv && row.train === AttrType.Wisdom)!;
const studies = rows.find((row) => row.learn_num)!;
const { times } = studyGoal(studies);
const task = tables.daily_task_type.find((row) => row.stage_id === 1 && Number(row.task_condition) === 7500)!;
const WISE = 9000;

describe('what the lists know', () => {
  beforeEach(() => {
    startSession().answerAll();
    AchievementController.getInstance().init();
    user().setStage(1);
    user().setAttr(AttrType.Wisdom, 0);
  });

  test.each([
    { name: 'too few studies', num: times - 1, status: 0, state: Process },
    { name: 'enough studies', num: times, status: 0, state: Available },
    { name: 'a reward that was taken', num: 0, status: 1, state: Received },
  ])('$name', ({ num, status, state }) => {
    model().setAchievementInfo([{ achievment_id: studies.id, num, status }]);
    expect(model().getAchievementInfo()).toHaveLength(rows.length);
    expect(model().getAchievementInfoById(studies.id)?.state).toBe(state);
    expect(model().getAchievementRed()).toBe(state === Available);
  });

  test('a level counts as soon as the child has learned enough, without a word of the server', () => {
    const heard = vi.fn();
    model().setAchievementInfo([]);
    EventCenter.listen(EventName.AchievementRefresh, heard);
    user().addAttr(AttrType.Wisdom, 1);
    expect(heard).not.toHaveBeenCalled();
    user().addAttr(AttrType.Wisdom, WISE);
    expect(heard).toHaveBeenCalledOnce();
    expect(model().getAchievementInfoById(level.id)?.state).toBe(Available);
    expect(model().getAchievementRed()).toBe(true);
  });

  test.each([
    { num: 7499, received: 0, state: Process },
    { num: 7500, received: 0, state: Available },
    { num: 0, received: 1, state: Received },
  ])('a task of 7500 with $num, rewarded $received times', ({ num, received, state }) => {
    model().setDailyTaskInfo([{ type: 1, task_id: task.id, num: 0, received: 0 }]);
    model().updateDailyTask({ type: 1, task_id: task.id, num, received });
    model().updateDailyTask({ type: 2, task_id: task.id + 1, num: 9e9, received: 0 });
    expect(
      model()
        .getDailyTaskInfo()
        .map((info) => info.state),
    ).toEqual([state]);
    expect(model().getDailyTaskRed()).toBe(state === Available);
  });
});

describe('the screen', () => {
  const DAILY = 0;
  const ACHIEVEMENTS = 1;

  /** The first task is done, the others not; the child has the level that an achievement asks for. */
  async function openScreen(done: readonly number[], wisdom = 0, page?: number) {
    const game = await startBesideServer([4], { wisdom });
    const tasks = dailyTaskState.of(game.player);
    tasks.forEach((one, i) => {
      one.num = done[i] ? Number(tables.daily_task_type.get(one.task_id)!.task_condition) : 0;
    });
    model().setDailyTaskInfo(structuredClone(tasks));
    model().setAchievementInfo(game.ask('game.achievmentHandler.reqAchievmentData', {}).reply.data!);
    const open = (tab?: number) => {
      UIManager.getInstance().open(ScreenId.Achievement, null, ...(tab === undefined ? [] : [tab]));
      game.play(1);
      return game.node<PageStack>('vsMain').selected;
    };
    const selected = open(page);
    const pageShown = () => game.node<PageStack>('vsMain').children[selected] as DailyTaskBox | AchievementBox;
    return { ...game, open, selected, row: (i: number) => pageShown().listData.cellAt(i)!, pageShown };
  }

  test('pays a finished task once, with the coins it promised, and moves it to the end', async () => {
    const { row, player, pageShown } = await openScreen([1]);
    const before = player.record.money;
    expect(row(0).btnGet.text).toBe('领取');
    tap(row(0).btnGet);
    expect(player.record.money).toBeGreaterThan(before);
    expect(pageShown().listData.items.map(({ state }) => state)).toEqual([
      Process,
      Process,
      Process,
      Process,
      Received,
    ]);
    expect(model().getDailyTaskRed()).toBe(false);
    tap(row(0).btnGet);
    expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(TextId.taskIsNotDone));
  });

  test('gives the flowers for all tasks once', async () => {
    const { pageShown, player } = await openScreen([1, 1, 1, 1, 1]);
    const { flower } = player.record;
    const { btnGet, imgCompleted } = pageShown() as DailyTaskBox;
    tap(btnGet);
    expect(player.record.flower).toBe(flower + 20);
    expect(user().getFlower()).toBe(flower + 20);
    expect([btnGet.visible, imgCompleted.visible]).toEqual([false, true]);
  });

  test('adds the points of an achievement to what the child knows, here and on the server alike', async () => {
    const { row, player } = await openScreen([], WISE, ACHIEVEMENTS);
    tap(row(0).btnGet);
    expect(player.record.wisdom).toBe(WISE + level.train_reward);
    expect(user().getAttr(AttrType.Wisdom)).toBe(player.record.wisdom);
    expect(model().getAchievementInfoById(level.id)?.state).toBe(Received);
  });

  test.each([
    { name: 'a finished task before a level', done: [1], wisdom: WISE, page: undefined, shown: DAILY },
    { name: 'a level', done: [], wisdom: WISE, page: undefined, shown: ACHIEVEMENTS },
    { name: 'the page that is asked for', done: [1], wisdom: 0, page: ACHIEVEMENTS, shown: ACHIEVEMENTS },
    { name: 'the tasks when nothing waits', done: [], wisdom: 0, page: undefined, shown: DAILY },
  ])('opens on $name', async ({ done, wisdom, page, shown }) => {
    const { selected } = await openScreen(done, wisdom, page);
    expect(selected).toBe(shown);
  });

  test('opens where it was closed when nothing waits', async () => {
    const { open, play } = await openScreen([], 0, ACHIEVEMENTS);
    UIManager.getInstance().close(ScreenId.Achievement);
    play(1000);
    expect(open()).toBe(ACHIEVEMENTS);
  });

  test('shows new tasks to somebody who has played past midnight', async () => {
    const { open, play, player, world, pageShown } = await openScreen([1, 1, 1, 1, 1]);
    tap((pageShown() as DailyTaskBox).btnGet);
    UIManager.getInstance().close(ScreenId.Achievement);
    play(1000);
    const DAY = 24 * 3600;
    clock.tick(DAY * 1000);
    world.clock.set(clock.now);
    expect(model().getDailyTaskRed()).toBe(true);
    UserController.getInstance().beginDay();
    expect(model().getDailyTaskRed()).toBe(false);
    open(DAILY);
    expect(dailyTaskState.of(player).map(({ num }) => num)).toEqual([0, 0, 0, 0, 0]);
    expect(
      model()
        .getDailyTaskInfo()
        .map(({ state }) => state),
    ).toEqual(Array(5).fill(Process));
    expect(user().getDailyTask()).toBe(0);
  });
});

test('a task of a story brings its reward only when it is done', () => {
  startSession();
  resetEngine();
  const page = stage.root.addChild(new StoryTaskBox());
  page.init([]);
  expect(page.labNone.visible).toBe(true);

  const claim = vi.fn();
  const errand = { desc: '帮奶奶找眼镜', reward: '8891:20', num: 1, target: 3, state: Process, claim };
  page.init([errand, { ...errand, num: 4, state: Available }]);
  expect(page.labNone.visible).toBe(false);
  const [begun, done] = [0, 1].map((i) => page.listData.cellAt(i)!);
  expect([begun!.labRewardNum.text, begun!.imgValue.value, done!.imgValue.value]).toEqual(['+20', 1 / 3, 1]);
  tap(begun!.btnGet);
  expect(claim).not.toHaveBeenCalled();
  tap(done!.btnGet);
  expect(claim).toHaveBeenCalledOnce();
});
