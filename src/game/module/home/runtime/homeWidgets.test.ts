import { beforeEach, expect, test, vi } from 'vitest';
import { AttrDisplayTable } from '#app/common/AttrDisplayTable';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { passTime, resetEngine, tap } from '#engine/testing';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { HomeHolidayActivity } from '#game/module/activity/runtime/HomeHolidayActivity';
import { OutController } from '#game/module/out/OutController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { newRecord } from '#server/player/newRecord';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { guided } from '#test/support/guided';
import { HomeController } from '../HomeController';
import { HomePopupSequencer } from '../HomePopupSequencer';
import { dailyFace } from './dailyFace';
import { HomeAge } from './HomeAge';
import { HomeAttrItem } from './HomeAttrItem';
import { HomeBattle } from './HomeBattle';
import { HomeCollect } from './HomeCollect';
import { energySkin, HomeEnergy } from './HomeEnergy';
import { HomeGame } from './HomeGame';
import { gaugeHeight } from './HomeOut';
import { HomeOutState, outingBarWidth } from './HomeOutState';
import { HomeRobot } from './HomeRobot';
import { HomeSpeedUp } from './HomeSpeedUp';
import { HomeTask } from './HomeTask';
import { OppoIcon } from './OppoIcon';
import { StageCollect } from './StageCollect';

const NOW = 1_700_000_000;
const user = () => UserController.getInstance().getUserInfo();

beforeEach(() => {
  resetEngine();
  startSession();
  live({});
});

function live(record: Partial<PlayerRecord>): void {
  user().writeData({ ...newRecord(1, 'anna', NOW), ...guided({ record }).record });
  user().setServerTime(NOW * 1000);
}

test('a button stays away until the player knows what it is for', () => {
  expect(new HomeTask().visible).toBe(true);

  live({ guide: 4 });
  const button = new HomeTask();
  expect(button.visible).toBe(false);
  EventCenter.event(EventName.NewGuideEnd);
  expect(button.visible).toBe(true);

  live({ guide_func: 255 });
  const battle = new HomeBattle();
  EventCenter.event(EventName.NewGuideEnd);
  expect(battle.visible).toBe(false);
  EventCenter.event(EventName.GuideShowFriend);
  expect(battle.visible).toBe(true);
});

test('a red dot follows the news for as long as its button is there', () => {
  const hasReward = vi.spyOn(AchievementController.getInstance().getModel(), 'getDailyTaskRed');
  const button = new HomeTask();
  expect(button.dot.visible).toBe(false);
  hasReward.mockReturnValue(true);
  EventCenter.event(EventName.DailyTaskRed);
  expect(button.dot.visible).toBe(true);
  button.destroy();
  hasReward.mockClear();
  EventCenter.event(EventName.DailyTaskRed);
  expect(hasReward).not.toHaveBeenCalled();
});

test('after a lost connection the home shows what is true now', () => {
  live({ exp: 3, flower: 77, wisdom: 0, energy_num: 100 });
  const widgets = {
    age: new HomeAge(),
    counter: new CoinAndFlower(),
    wisdom: new HomeAttrItem(),
    energy: new HomeEnergy(),
  };
  widgets.wisdom.init(AttrDisplayTable[1]);
  live({ exp: 400, flower: 33, wisdom: 60, energy_num: 40 });
  HomeController.getInstance().refreshRoom();
  passTime(1100);
  const { age, counter, wisdom, energy } = widgets;
  expect([age.imgUpgrade.labAge.value, age.imgUpgrade.labDay.value]).toEqual([1, 35]);
  expect([counter.fontFlower.value, wisdom.txtValue.value, energy.fontNum.value]).toEqual(['33', '60/150', '40/100']);
});

test.each([
  { name: 'just reached a level', wisdom: 150, level: '2', text: '0/220', width: 0 },
  { name: 'half way', wisdom: 260, level: '2', text: '110/220', width: 80 },
  { name: 'at the top', wisdom: 80_000, level: '100', text: '已满级', width: 161 },
])('an attribute $name', ({ wisdom, level, text, width }) => {
  live({ wisdom });
  const row = new HomeAttrItem();
  row.init(AttrDisplayTable[1]);
  expect(row.fontLv.value).toBe(level);
  expect(row.txtValue.value).toBe(text);
  expect(row.imgValue.width).toBe(width);
  expect(row.imgUp.visible).toBe(false);
});

test('an attribute shines when it reaches a level, and only then', () => {
  live({ wisdom: 100 });
  const row = new HomeAttrItem();
  row.init(AttrDisplayTable[1]);
  const shinesAfter = (points: number) => {
    user().addAttr(AttrType.Wisdom, points);
    return row.shine.isPlaying;
  };
  expect([shinesAfter(10), shinesAfter(40)]).toEqual([false, true]);
  passTime(1100);
  expect([row.fontLv.scaleX, row.imgAttr.scaleX, row.shine.isPlaying]).toEqual([1, 1, false]);
});

test('energy comes back each second up to the maximum, faster in a rest', () => {
  live({ energy_num: 99.7, energy_state: 1 });
  const ask = vi.spyOn(HomeController.getInstance(), 'syncEnergy');
  const bar = new HomeEnergy();
  passTime(1100);
  expect(user().getEnergyNum()).toBeCloseTo(99.867);
  expect(bar.fontNum.value).toBe('99/100');
  passTime(3000);
  expect(user().getEnergyNum()).toBe(100);
  expect(bar.fontNum.value).toBe('100/100');
  expect(bar.imgState.width).toBe(251);
  expect(ask).toHaveBeenCalledOnce();

  user().setEnergyNum(40);
  passTime(2500);
  expect(user().getEnergyNum()).toBeGreaterThan(40);
});

test('a talent for more energy shows at once', () => {
  live({ energy_num: 50 });
  const bar = new HomeEnergy();
  passTime(1100);
  vi.spyOn(SpecialtyController.getInstance().getModel(), 'getEnergyMaxValue').mockReturnValue(110);
  EventCenter.event(EventName.UpdateEnergy);
  passTime(1100);
  expect(bar.fontNum.value).toBe('50/110');
});

test('energy comes back while the device sleeps, too', () => {
  live({ energy_num: 10, energy_state: 1 });
  const bar = new HomeEnergy();
  clock.tick(60_000);
  expect(user().getEnergyNum()).toBeCloseTo(10 + 60 * 0.167);
  bar.destroy();
});

test.each([
  [0.8, 'common/jlz_frame_03.png'],
  [0.79, 'common/jlz_frame_02.png'],
  [0.39, 'common/jlz_frame_01.png'],
])('energy at %d', (share, skin) => {
  expect(energySkin(share)).toBe(skin);
});

test('the age tells what the child waits for, and the cake asks to be tapped', () => {
  live({ exp: 742 });
  const { imgUpgrade } = new HomeAge();
  expect([imgUpgrade.labAge.value, imgUpgrade.labDay.value]).toEqual([2, 12]);
  expect(imgUpgrade.labSpeed.value).toBe('0秒后成长');
  expect(imgUpgrade.imgCake.visible).toBe(false);

  user().setChange(1);
  expect(imgUpgrade.imgCake.visible).toBe(true);
  expect(imgUpgrade.labAge.visible).toBe(false);
  clock.tick(200);
  expect(imgUpgrade.imgCake.angle).not.toBe(0);
});

test('on the first day the child thinks of its life at certain ages', () => {
  const thinks = (record: Partial<PlayerRecord>) => {
    live(record);
    return new HomeAge().viewTips.box.visible;
  };
  expect(thinks({ exp: 20 })).toBe(true);
  expect(thinks({ exp: 21 })).toBe(false);
  expect(thinks({ exp: 20, register_time: NOW - 2 * 86_400 })).toBe(false);
});

test.each([
  [100, 100, 86],
  [50, 100, 43],
  [110, 110, 94.6],
])('a mood of %d out of %d', (mood, most, height) => {
  expect(gaugeHeight(mood, most)).toBeCloseTo(height);
});

const plain = { hasActivity: false, isSignEnd: false, isSigned: false, isCramOpen: false, isInClass: false };

test.each([
  { face: 'activity', matters: { hasActivity: true, isCramOpen: true } },
  { face: 'cram', matters: { isSignEnd: true, isCramOpen: true } },
  { face: 'normal', matters: { isSignEnd: true, isInClass: true } },
  { face: 'cram', matters: { isCramOpen: true, isInClass: true } },
  { face: 'cram', matters: { isCramOpen: true, isSigned: true } },
  { face: 'today', matters: { isCramOpen: true } },
  { face: 'tomorrow', matters: { isSigned: true } },
  { face: 'today', matters: { isInClass: true } },
])('the daily button is about $face with $matters', ({ face, matters }) => {
  expect(dailyFace({ ...plain, ...matters })).toBe(face);
});

test('the column folds out and in, and hears no tap while it moves', () => {
  const fold = new HomeCollect();
  passTime(100);
  expect(fold.group).toMatchObject({ x: -117 });
  const { btn } = fold.group;
  tap(btn);
  tap(btn);
  passTime(700);
  expect(fold.group).toMatchObject({ x: 0 });
  expect(fold.group.img.visible).toBe(true);
  const buttons = fold.group.img.column.children.filter(({ visible }) => visible);
  expect([buttons.length, fold.group.img.y, fold.group.img.height]).toEqual([4, 0, 449]);
  tap(btn);
  passTime(500);
  expect(fold.group).toMatchObject({ x: -117 });
});

test.each([100, 700])('the column makes way for a guide, %d ms after the tap on it', (ms) => {
  const fold = new HomeCollect();
  tap(fold.group.btn);
  passTime(ms);
  EventCenter.event(EventName.OpenUI, ScreenId.GuideWordAndGesture);
  passTime(700);
  expect(fold.group).toMatchObject({ x: -117, img: { visible: false } });
});

test('a teacher is counted down and says goodbye once', () => {
  const speedUp = vi.fn();
  EventCenter.listen(EventName.StudySpeedTimeOut, speedUp);
  live({ learn_buff: NOW + 65 });
  const button = new HomeSpeedUp();
  expect(button.findByName('time')).toMatchObject({ visible: true, value: '01:05' });
  expect(button.dot.visible).toBe(false);
  clock.tick(66_000);
  passTime(3000);
  expect(button.caption.visible).toBe(true);
  expect(speedUp).toHaveBeenCalledTimes(1);
});

test.each([
  {
    helper: 'a teacher',
    hired: { learn_buff: NOW + 5 },
    button: () => new HomeSpeedUp(),
    farewell: TextId.teacherHasLeft,
  },
  {
    helper: 'a time robot',
    hired: { stage: 2, age_buff_time: NOW + 5 },
    button: () => new HomeRobot(),
    farewell: TextId.robotHasLeft,
  },
])('$helper says goodbye at home, and nowhere else', ({ hired, button, farewell }) => {
  const tips = vi.spyOn(GameUtil, 'flyTipsByKey').mockReturnValue();
  const isAtHome = vi.spyOn(GameUtil, 'onlyHomeView');
  for (const [atHome, told] of [
    [false, []],
    [true, [[farewell]]],
  ] as const) {
    isAtHome.mockReturnValue(atHome);
    live(hired);
    const control = button();
    passTime(6000);
    expect(tips.mock.calls).toEqual(told);
    control.destroy();
  }
});

test.each([
  [1800, 60, 147],
  [7200, 60, 294],
  [0, 60, 0],
])('with %d seconds left of %d minutes outside', (left, minutes, width) => {
  expect(outingBarWidth(left, minutes)).toBe(width);
});

test('an outing that is over waits for the bare home screen', () => {
  live({ out_id: 1, out_time: NOW + 2 });
  expect(OutController.getInstance().getModel().getIsInOut()).toBe(1);
  const isAlone = vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(false);
  const panel = new HomeOutState();
  expect(panel.labTime.value).toBe('00:00:02');
  passTime(6000);
  expect(panel.labTime.value).toBe('00:00:00');
  expect(UIManager.getInstance().isShow(ScreenId.OutEnd)).toBe(false);
  isAlone.mockReturnValue(true);
  // One greeting has gone, the next one is on its way.
  const isGreeted = vi.spyOn(HomePopupSequencer.getInstance(), 'getIsRunning').mockReturnValue(true);
  passTime(1100);
  expect(UIManager.getInstance().isShow(ScreenId.OutEnd)).toBe(false);
  isGreeted.mockReturnValue(false);
  passTime(1100);
  expect(UIManager.getInstance().isShow(ScreenId.OutEnd)).toBe(true);

  // Without an answer from the server the player is asked again.
  UIManager.getInstance().close(ScreenId.OutEnd);
  passTime(1100);
  expect(UIManager.getInstance().isShow(ScreenId.OutEnd)).toBe(true);
  UIManager.getInstance().close(ScreenId.OutEnd);
  live({ out_id: 0, out_time: 0 });
  HomeController.getInstance().refreshRoom();
  passTime(1100);
  expect(panel.visible).toBe(false);
  expect(UIManager.getInstance().isShow(ScreenId.OutEnd)).toBe(false);
});

test('only hosts with other games have a button for them', () => {
  const host = PlatformManager.getInstance().getSdk();
  expect(new HomeGame().visible).toBe(false);
  vi.spyOn(host, 'getMoreGamesPictures').mockReturnValue(['https://a/1.png', 'https://a/2.png']);
  host.moreGamesPauseMs = 1500;
  const leave = vi.spyOn(host, 'openMoreGames');
  const button = new HomeGame();
  passTime(2100);
  tap(button);
  tap(button);
  expect(leave.mock.calls).toEqual([[1]]);
  passTime(1600);
  tap(button);
  expect(leave).toHaveBeenCalledTimes(2);
});

test('a recommended game shows once the host names one', () => {
  const icon = new OppoIcon();
  EventCenter.event(EventName.UPDATE_XHR_INFO, [[]]);
  expect(icon.visible).toBe(false);
  EventCenter.event(EventName.UPDATE_XHR_INFO, [[{ icon: 'a.png', target: 'a', target_name: '', jump_path: '' }]]);
  expect(icon.visible).toBe(true);
});

test('a collection is counted in red until it is complete', () => {
  expect(new StageCollect().cards).toMatchObject({ numCard: { visible: true, value: 0 }, numCardMax: { value: 0 } });
  const achievements = tables.achievement_type.filter((row) => row.stage_id === 1);
  UserController.getInstance().getUserInfo().setStage(1);
  AchievementController.getInstance()
    .getModel()
    .setAchievementInfo([{ achievment_id: achievements[0]!.id, num: 1, status: 1 }]);
  const { cards } = new StageCollect();
  expect(cards).toMatchObject({
    numCardRed: { visible: true, value: 1 },
    numCardMax: { value: achievements.length },
  });
});

test.each([
  { day: new Date(2027, 1, 6), isShown: true },
  { day: new Date(2027, 2, 16), isShown: false },
])('on $day there is a button for the holiday: $isShown', ({ day, isShown }) => {
  user().setServerTime(day.getTime());
  expect(new HomeHolidayActivity().visible).toBe(isShown);
});
