import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { BannerEventName, EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, type RichText, stage } from '#engine';
import { passTime, resetEngine } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { UserController } from '#session/UserController';
import { BannerTipsManager } from './BannerTipsManager';
import { FlyTipsManager } from './FlyTipsManager';
import { FlyTipsView } from './FlyTipsView';
import { NormalTips } from './NormalTips';

const MIDDLE = 1334 / 2;
const NOON = new Date(2024, 2, 7, 12).getTime();

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
  ScreenAdapter.ins.init();
});

describe('toasts', () => {
  /** Text and place of what is on the screen, from the top down. */
  const toasts = () =>
    (stage.root.children as Box[])
      .map((toast) => ({ text: (toast.findByName('htmlContent') as RichText).html, y: Math.round(toast.y) }))
      .sort((a, b) => a.y - b.y);

  test('they stand above each other, the newest at the bottom, and leave as they came', () => {
    GameUtil.flyTips('一');
    passTime(500);
    GameUtil.flyTips('二');
    passTime(500);
    GameUtil.flyTips('三');
    passTime(600);
    expect(toasts()).toEqual([
      { text: '一', y: MIDDLE - 120 - 144 },
      { text: '二', y: MIDDLE - 120 - 72 },
      { text: '三', y: MIDDLE - 120 },
    ]);
    passTime(1500);
    expect(toasts().map((toast) => toast.text)).toEqual(['二', '三']);
    passTime(1000);
    expect(toasts()).toEqual([]);
  });

  test('they stand lower while a screen shows something in their place', () => {
    GameUtil.flyTips('一');
    const leave = FlyTipsManager.getInstance().makeRoom(400);
    GameUtil.flyTips('二');
    passTime(600);
    expect(toasts().map(({ y }) => y)).toEqual([MIDDLE - 120 - 72 + 400, MIDDLE - 120 + 400]);
    leave();
    GameUtil.flyTips('三');
    passTime(600);
    expect(toasts().at(-1)).toEqual({ text: '三', y: MIDDLE - 120 });
  });

  test('a long one is as high as it needs to be, and no wider than the screen', () => {
    GameUtil.flyTips('好友点击你的分享链接后，就可以向你赠送的此碎片哦！');
    const toast = stage.root.children[0] as Box;
    const text = toast.findByName('htmlContent') as RichText;
    expect(toast.width).toBeLessThan(750);
    expect(toast.height).toBeGreaterThan(72);
    expect(text.x + text.width / 2).toBe(toast.width / 2);

    GameUtil.flyTips('好');
    passTime(600);
    const newer = stage.root.children[1] as Box;
    expect(newer.y - toast.y).toBeCloseTo((newer.height + toast.height) / 2);
  });

  test('a toast fades in, stays, and fades out', () => {
    GameUtil.flyTips('好');
    const [toast] = stage.root.children;
    const seen = [250, 500, 1000, 1000].map((ms) => {
      passTime(ms);
      return Number(toast.alpha.toFixed(1));
    });
    expect(seen).toEqual([0.5, 1, 1, 0.5]);
  });

  test.each([undefined, '', '   '])('"%s" shows nothing', (text) => {
    FlyTipsManager.getInstance().showTips(text);
    expect(stage.root.children).toEqual([]);
  });

  test('only some screens ask to follow the game, beside the menu of the host', () => {
    const sdk = PlatformManager.getInstance().getSdk();
    sdk.b_IsFollow = false;
    vi.spyOn(sdk, 'getMenuButtonBoundingClientRect').mockReturnValue({ left: 281, top: 26 } as DOMRect);
    vi.spyOn(sdk, 'getSystemInfo').mockReturnValue({ windowWidth: 375, windowHeight: 667 });
    const host = PlatformManager.getInstance();
    host.showFollow(ScreenId.Setting, true);
    expect(stage.root.children).toHaveLength(0);
    host.showFollow(ScreenId.Out, true);
    const [bubble] = stage.root.children;
    expect([bubble.x + 237, bubble.y]).toEqual([562, 42]);
    host.showFollow(ScreenId.Out, false);
    expect(stage.root.children).toHaveLength(0);
  });
});

describe('the tips bar', () => {
  const shown = () => UILayers.getInstance().UI_Tips.findByName('lblTips') as (Box & { text: string }) | undefined;
  const [showAd, hideAd] = [vi.fn(), vi.fn()];

  function start(registered: number, onlineMinutes: number): void {
    const user = UserController.getInstance().getUserInfo();
    user.setServerTime(NOON);
    vi.spyOn(user, 'getRegisterTime').mockReturnValue(registered / 1000);
    vi.spyOn(user, 'getOnlineTime').mockReturnValue(onlineMinutes * 60);
    ConfigManager.getInstance().addTable('tips', [
      { id: 1, content: '多休息' },
      { id: 2, content: '多读书' },
    ]);
    BannerTipsManager.getInstance().init();
    EventCenter.event(BannerEventName.UPDATE_HANDLER, [showAd, hideAd, ScreenId.StudyUse]);
  }

  const open = (screen = ScreenId.StudyUse) => EventCenter.event(EventName.OpenUI, screen);
  const close = () => {
    EventCenter.event(EventName.CloseUI, ScreenId.StudyUse);
    passTime(600);
  };

  beforeEach(() => {
    showAd.mockClear();
    hideAd.mockClear();
  });

  test('gives a new player another piece of advice each time, and begins anew with the home screen', () => {
    start(NOON, 20.9);
    const read = () => {
      open();
      const text = shown()?.text;
      close();
      return text;
    };
    expect([read(), read(), read()]).toEqual(['多休息', '多读书', '多休息']);
    expect(shown()).toBeUndefined();
    BannerTipsManager.getInstance().init();
    expect(read()).toBe('多休息');
    expect(showAd).not.toHaveBeenCalled();
  });

  test.each([
    ['after his first twenty minutes', NOON, 21],
    ['on his second day', NOON - 86_400_000, 1],
  ])('a player sees the banner of the host %s', (_, registered, minutes) => {
    start(registered, minutes);
    open();
    close();
    expect([showAd.mock.calls.length, hideAd.mock.calls.length, shown()]).toEqual([1, 1, undefined]);
  });

  test('advice that is still there when the time is over is taken away', () => {
    start(NOON, 20);
    open();
    vi.mocked(UserController.getInstance().getUserInfo().getOnlineTime).mockReturnValue(3600);
    close();
    expect(shown()).toBeUndefined();
  });

  test('a screen that has no room for a banner changes nothing', () => {
    start(NOON, 1);
    open(ScreenId.Setting);
    expect(shown()).toBeUndefined();
  });
});

test('a speech bubble shows itself for a while, each time from the start', () => {
  const tips = stage.root.addChild(new NormalTips());
  tips.show();
  passTime(3000);
  tips.show();
  passTime(5000);
  expect(tips.visible).toBe(true);
  passTime(1000);
  expect(tips.visible).toBe(false);
});

test('a toast as a screen closes itself', () => {
  const screens = UIManager.getInstance();
  screens.register(ScreenId.FlyTips, new FlyTipsView(UILayers.getInstance().UI_Tips));
  screens.open(ScreenId.FlyTips, null, '成长了一岁！');
  passTime(3000);
  expect(screens.isShow(ScreenId.FlyTips)).toBe(true);
  passTime(400);
  expect(screens.isShow(ScreenId.FlyTips)).toBe(false);
});
