import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { TextId } from '#app/language/TextId';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { Box, type List, stage } from '#engine';
import { passTime, resetEngine, tap, tapAt } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';
import { UserController } from '#session/UserController';
import '#session/userScreens';
import { CommonRewardView } from './CommonRewardView';
import { ComTipsView } from './ComTipsView';

const { OK, CANCEL, NO_CLOSE } = ComTipsView;
const screens = () => UIManager.getInstance();
const user = () => UserController.getInstance().getUserInfo();
const layer = () => UILayers.getInstance().UI_Tips;

/** A control of the dialog that is open. */
function node(name: string): Box {
  const found = layer().findByName(name);
  if (!found) throw new Error(`There is no ${name}.`);
  return found;
}

/** Lets the dialog finish its entrance, so that its controls are where they stay. */
const settle = () => passTime(1000);

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
  const stored = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
  });
  ConfigManager.getInstance().addTable('dictionary', [
    { id: 74, value: '今日不再提示' },
    { id: 127, value: '小红花不足，去商店吗？' },
    { id: 195, value: '才艺加速卡' },
    { id: 225, value: '当前拥有：{0}' },
    { id: 295, value: '获得{0}' },
    { id: 504, value: '确定退出吗？' },
    { id: 725, value: '小红花' },
    { id: 917, value: '是否消耗小红花{0}x{1}' },
  ]);
  ConfigManager.getInstance().addTable('config', []);
  ScreenAdapter.ins.init();
  stage.root.addChild(layer());
  UserController.getInstance();
  screens().register(ScreenId.CommonReward, new CommonRewardView(layer()));
});

describe('alert', () => {
  test.each([
    { mode: OK, buttons: ['btnConfirm'] },
    { mode: NO_CLOSE, buttons: ['btnConfirm'] },
    { mode: CANCEL, buttons: ['btnCancel', 'btnConfirm'] },
  ])('mode $mode offers $buttons', ({ mode, buttons }) => {
    GameUtil.showAlertByKey(mode, TextId.leaveAndLose);
    const offered = ['btnCancel', 'btnConfirm', 'btnClose'].filter((name) => node(name).visible);
    expect(offered).toEqual(buttons);
  });

  test.each(['btnConfirm', 'btnCancel'])('%s does its work and closes the alert', (button) => {
    const done: string[] = [];
    const handlers = [() => done.push('btnConfirm'), () => done.push('btnCancel')];
    GameUtil.showAlertByKey(CANCEL, TextId.leaveAndLose, ...handlers);
    settle();
    tap(node(button));
    expect(done).toEqual([button]);
    expect(screens().isShow(ScreenId.Alert)).toBe(false);
  });

  test('nothing below it can be tapped, and a tap beside it leaves it open', () => {
    const below = vi.fn();
    stage.root.addChildAt(new Box({ w: 750, h: 1334 }), 0).onTap(below);
    GameUtil.showAlertByKey(OK, TextId.leaveAndLose);
    settle();
    tapAt(stage.root, 30, 60);
    expect(below).not.toHaveBeenCalled();
    expect(screens().isShow(ScreenId.Alert)).toBe(true);
  });

  test('it lies above a question that was open already', () => {
    screens().open(ScreenId.FlowerCost, null, 1, '');
    settle();
    const confirm = vi.fn();
    GameUtil.showAlertByKey(OK, TextId.connectionTimedOut, confirm);
    settle();
    const { btnConfirm } = screens().getView(ScreenId.Alert)!.ui.MIDDLE_CENTER.boxPanel;
    const { x, y } = btnConfirm.localToStage(btnConfirm.width / 2, btnConfirm.height / 2);
    tapAt(stage.root, x, y);
    expect(confirm).toHaveBeenCalledOnce();
  });

  test('a second request replaces the first, whose handlers never run', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    GameUtil.showAlertByKey(CANCEL, TextId.leaveAndLose, first, first);
    GameUtil.showAlertByKey(CANCEL, TextId.notEnoughFlowersOpenShop, second);
    settle();
    tap(node('btnConfirm'));
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  test('the banner goes with the alert, also when a later request had none', () => {
    const sdk = PlatformManager.getInstance().getSdk();
    const hide = vi.spyOn(sdk, 'hideBanner');
    GameUtil.showAlertByKey(OK, TextId.leaveAndLose, null, null, null, false, false, true);
    GameUtil.showAlertByKey(OK, TextId.leaveAndLose);
    settle();
    tap(node('btnConfirm'));
    settle();
    expect(hide).toHaveBeenCalledOnce();
  });

  test.each([
    { ad: false, isFullAd: false, marks: [] },
    { ad: true, isFullAd: false, marks: ['viewAd'] },
    { ad: true, isFullAd: true, marks: ['viewFull'] },
  ])('ad $ad, full $isFullAd: confirming is marked with $marks', ({ ad, isFullAd, marks }) => {
    GameUtil.showAlertByKey(OK, TextId.leaveAndLose, null, null, null, ad, false, false, isFullAd);
    expect(['viewAd', 'viewFull'].filter((name) => node(name).visible)).toEqual(marks);
  });
});

describe('spending flowers', () => {
  const spend = vi.fn();
  const ask = (cost: number) => GameUtil.showFlowerAlertByContent(cost, '提高学习效率？', spend);
  const openScreen = () => [ScreenId.Alert, ScreenId.FlowerCost].filter((id) => screens().isShow(id));

  beforeEach(() => {
    spend.mockClear();
    user().setFlower(5);
  });

  test('what one can just pay is asked for, what one cannot leads to the shop', () => {
    ask(5);
    expect(openScreen()).toEqual([ScreenId.FlowerCost]);
    settle();
    tap(node('btnConfirm'));
    expect(spend).toHaveBeenCalledOnce();
    settle();
    ask(6);
    expect(openScreen()).toEqual([ScreenId.Alert]);
  });

  test('without the shop, too few flowers do nothing', () => {
    GameUtil.showFlowerAlertByContent(6, '', spend, null, false);
    expect(openScreen()).toEqual([]);
  });

  test('the tick counts although the player cancels: the next spend asks no more today', () => {
    ask(1);
    settle();
    tap(node('labTips'));
    tap(node('btnCancel'));
    settle();
    expect(spend).not.toHaveBeenCalled();
    ask(1);
    expect(spend).toHaveBeenCalledOnce();
    expect(openScreen()).toEqual([]);
    ask(6);
    expect(openScreen()).toEqual([ScreenId.Alert]);
  });

  test('who wants no more questions and taps twice spends once', () => {
    LocalStorageManager.getInstance().setDataByTime(StorageKey.IS_DONT_PROMPT);
    stage.root.addChildAt(new Box({ w: 750, h: 1334 }), 0).onTap(() => ask(1));
    for (let taps = 0; taps < 2; taps++) tapAt(stage.root, 30, 60);
    expect(spend).toHaveBeenCalledOnce();
    settle();
    tapAt(stage.root, 30, 60);
    expect(spend).toHaveBeenCalledTimes(2);
  });

  test('flowers that went elsewhere meanwhile are not spent twice', () => {
    ask(5);
    settle();
    user().setFlower(2);
    tap(node('btnConfirm'));
    expect(spend).not.toHaveBeenCalled();
    expect(openScreen()).toEqual([ScreenId.Alert]);
  });
});

test('consent is told to whoever asked for it', () => {
  const [agree, refuse] = [vi.fn(), vi.fn()];
  screens().open(ScreenId.Policy, null, agree, refuse);
  settle();
  tap(node('btnCancel'));
  expect([agree.mock.calls.length, refuse.mock.calls.length]).toEqual([0, 1]);
});

test('a reward says what came and what one has now, until the player taps', () => {
  user().setTalentCdNum(3);
  screens().open(ScreenId.CommonReward, null, ItemType.TALENT_CARD, 2);
  const text = (name: string) => (node(name) as Box & { text: string }).text;
  expect(['lblTitle', 'labNum', 'txtDesc'].map(text)).toEqual(['获得才艺加速卡', 'x2', '当前拥有：3']);
  settle();
  tapAt(stage.root, 30, 60);
  expect(screens().isShow(ScreenId.CommonReward)).toBe(false);
});

test('rewards that come together stand on one card', () => {
  const goods = [ItemType.MONEY, ItemType.FLOWER].map((type) => ({ type, num: 5 }));
  screens().open(ScreenId.CommonReward, null, goods);
  screens().open(ScreenId.CommonReward, null, ItemType.TALENT_CARD, 2);
  const shown = () => (node('lstGoods') as List<Reward>).items.map(({ type }) => type);
  expect(shown()).toEqual([ItemType.MONEY, ItemType.FLOWER, ItemType.TALENT_CARD]);
  settle();
  tapAt(stage.root, 30, 60);
  screens().open(ScreenId.CommonReward, null, ItemType.ADV_JUMP, 1);
  expect((node('lstGoods') as List).visible).toBe(false);
});
