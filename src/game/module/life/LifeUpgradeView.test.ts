import { afterEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Image } from '#engine';
import { tap } from '#engine/testing';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { ExaminationController } from '#game/module/examination/ExaminationController';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { HomeController } from '#game/module/home/HomeController';
import { OutController } from '#game/module/out/OutController';
import { BuildType } from '#protocol/enums/BuildType';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { HtmlDiv } from '#script/HtmlDiv';
import { outItemState } from '#server/state/outItems';
import { buildOf } from '#server/state/room';
import { schoolState } from '#server/state/schools';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { admitted } from '#test/support/lastDay';
import { LifeController } from './LifeController';

const LAST_DAY = lastDayOfStage(tables.age_type, 2);
const book = tables.decorate_train_type.find((row) => row.stage_id === 2)!;
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);

afterEach(() => {
  GmConfig.gmopen = false;
});

interface Case {
  name: string;
  record?: Partial<PlayerRecord>;
  furniture?: number;
  isTester?: boolean;
  hasSchool?: boolean;
  /** What the player is told at once. */
  tip?: string;
  /** Where a confirmed alert leads. */
  leadsTo?: ScreenId;
}

test.each<Case>([
  { name: 'all is done', leadsTo: ScreenId.Upgrade },
  { name: 'two days are missing', record: { exp: LAST_DAY - 2, if_change: 0 }, tip: '距离可以进入下一阶段还有2天' },
  { name: 'the server has not seen the day yet', record: { if_change: 0 }, tip: '距离可以进入下一阶段还有0天' },
  { name: 'the room is unfinished', furniture: 4, leadsTo: ScreenId.Decoration },
  { name: 'a tester may leave it so', furniture: 4, isTester: true, leadsTo: ScreenId.Upgrade },
  { name: 'no school has admitted him', hasSchool: false, leadsTo: ScreenId.ExaminationIntroduction },
  { name: 'he is out', record: { out_id: 1, out_time: 2e9 }, tip: '处于外出状态中，结束后再试试。' },
  { name: 'he is at a class', record: { bk_id: 1 }, tip: '处于补课状态中，结束后再试试。' },
])('$name', async ({ record, furniture = 5, isTester = false, hasSchool = true, tip, leadsTo }) => {
  const game = await startBesideServer({
    stage: 2,
    exp: LAST_DAY,
    if_change: GrowthChange.NextStage,
    last_stop_work: LAST_DAY,
    ...record,
  });
  GmConfig.gmopen = isTester;
  for (const row of tables.decorate_type.filter(({ stage_id, type }) => stage_id === 2 && type === BuildType.Bedroom))
    buildOf(game.player, row.build_id)!.lv = furniture;
  HomeController.getInstance();
  LifeController.getInstance();
  ExaminationController.getInstance();
  schoolState.set(game.player, hasSchool ? admitted(2) : []);
  UserController.getInstance().reqRoomData();

  UIManager.getInstance().open(ScreenId.LifeUpgrade);
  game.play(1);
  expect(game.node<Image>('condition2').findByName('img')).toHaveProperty(
    'skin',
    furniture === 5 ? 'life/gou.png' : 'life/cha.png',
  );
  tap(game.node('btnConfirm'));
  game.play(1);
  expect(vi.mocked(GameUtil.flyTips).mock.calls).toEqual(tip ? [[tip]] : []);
  expect(isOpen(ScreenId.Alert)).toBe(!tip);
  if (leadsTo === undefined) return;
  tap(UIManager.getInstance().getView(ScreenId.Alert)!.ui.findByName('btnConfirm')!);
  game.play(1);
  expect([isOpen(leadsTo), isOpen(ScreenId.LifeUpgrade)]).toEqual([true, false]);
});

test.each([
  { condition: 'condition2', leadsTo: ScreenId.Decoration },
  { condition: 'condition3', leadsTo: ScreenId.ExaminationIntroduction },
])('$condition leads to where it can be met, the first one only takes time', async ({ condition, leadsTo }) => {
  const game = await startBesideServer({ stage: 2, exp: LAST_DAY, if_change: GrowthChange.NextStage });
  HomeController.getInstance();
  LifeController.getInstance();
  ExaminationController.getInstance();
  UserController.getInstance().reqRoomData();
  for (const screen of [ScreenId.Life, ScreenId.LifeUpgrade]) UIManager.getInstance().open(screen);
  game.play(1);
  tap(game.node('condition1'));
  game.play(1);
  expect(isOpen(ScreenId.LifeUpgrade)).toBe(true);
  tap(game.node(condition));
  game.play(1);
  expect([leadsTo, ScreenId.LifeUpgrade, ScreenId.Life].map(isOpen)).toEqual([true, false, false]);
});

test.each([
  { name: 'what has been earned and not taken', wisdom: 12_000, things: 1, says: /领不到/ },
  { name: 'what he never took along', wisdom: 0, things: 1, says: /用不上/ },
  { name: 'nothing', wisdom: 0, things: 0, says: /^确认/ },
])('before he grows up, his parents are reminded of $name', async ({ wisdom, things, says }) => {
  const exp = lastDayOfStage(tables.age_type, 3);
  const game = await startBesideServer({ stage: 3, exp, if_change: GrowthChange.NextStage, wisdom });
  schoolState.set(game.player, admitted(3));
  GmConfig.gmopen = true;
  HomeController.getInstance();
  LifeController.getInstance();
  ExaminationController.getInstance();
  AchievementController.getInstance();
  const kite = tables.out_item.find(({ stage_id }) => stage_id === 3)!;
  outItemState.set(game.player, [{ item_type: kite.id, item_num: things }]);
  OutController.getInstance().reqOutItem();
  UserController.getInstance().reqRoomData();
  UIManager.getInstance().open(ScreenId.LifeUpgrade);
  game.play(1);
  tap(game.node('btnConfirm'));
  game.play(1);
  expect(game.node<HtmlDiv>('htmlContent').html).toMatch(says);
});

test('he ends what he is learning first', async () => {
  const due = { stage: 2, exp: LAST_DAY, if_change: GrowthChange.NextStage };
  const game = await startBesideServer({ ...due, learn_id: book.build_id, learn_exp: book.add_exp });
  schoolState.set(game.player, admitted(2));
  GmConfig.gmopen = true;
  HomeController.getInstance();
  LifeController.getInstance();
  ExaminationController.getInstance();
  UserController.getInstance().reqRoomData();
  HomeController.getInstance().getRoomDirector().refreshRoom();
  UIManager.getInstance().open(ScreenId.LifeUpgrade);
  game.play(1);
  tap(game.node('btnConfirm'));
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenCalledWith(expect.stringMatching(/^正在.+中，结束后再试试。$/));
});
