import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { Box, stage } from '#engine';
import { passTime, resetEngine, tap, tapAt } from '#engine/testing';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { IncentiveType } from '#platform/enums';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { UserController } from '#session/UserController';
import { tones } from '#ui/kit';
import { onPaper } from '#ui/kit/onPaper';
import { CoinAndFlower } from './CoinAndFlower';
import { ConditionItem } from './ConditionItem';
import { DropDown } from './DropDown';
import { FlyIconEffect } from './effect/FlyIconEffect';
import { FlyMoneyEffect } from './FlyMoneyEffect';
import { ShareAndAd } from './ShareAndAd';

const user = () => UserController.getInstance().getUserInfo();

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  PlatformManager.getInstance().setSdk(new PlatformSdk());
  ConfigManager.getInstance().addTable('config', []);
  ConfigManager.getInstance().addTable('dictionary', [
    { id: 182, value: '小红花' },
    { id: 243, value: '拥有{0}{1}{2}' },
    { id: 389, value: '拥有{0}' },
    { id: 390, value: '剩余{0}次' },
    { id: 724, value: '获得' },
    { id: 725, value: '小红花' },
  ]);
});

describe('the counters of coins and flowers', () => {
  test('show what the player has, now and after every change', () => {
    user().setFlower(5);
    const counter = stage.root.addChild(new CoinAndFlower());
    expect(counter.fontFlower.value).toBe('5');
    user().setFlower(12345);
    expect(counter.fontFlower.value).toBe('12.34a');
  });

  test('wait for the flower that flies to them', () => {
    const counter = stage.root.addChild(new CoinAndFlower());
    counter.setFlowerEffect(true);
    user().setFlower(7);
    passTime(900);
    expect(counter.fontFlower.value).toBe('0');
    passTime(200);
    expect([counter.fontFlower.value, stage.root.children.length]).toEqual(['7', 1]);
  });

  test('may go while the flower is on its way', () => {
    const counter = stage.root.addChild(new CoinAndFlower());
    counter.setFlowerEffect(true);
    user().setFlower(7);
    counter.destroy();
    const error = vi.spyOn(console, 'error');
    passTime(1200);
    user().setFlower(8);
    expect(error).not.toHaveBeenCalled();
  });
});

test('a reward button shows a share where the host prefers one, unless only a video will do', () => {
  const sdk = PlatformManager.getInstance().getSdk();
  const mark = new ShareAndAd();
  expect(mark.img.skin).toContain('common/xx_icon_11.png');
  vi.spyOn(sdk, 'getIncentiveType').mockReturnValue(IncentiveType.Share);
  EventCenter.event(EventName.AdLoaded);
  expect(mark.img.skin).toContain('common/yqhy_icon_00.png');
  mark.setOnlyAd();
  expect(mark.img.skin).toContain('common/xx_icon_11.png');
});

describe('a condition', () => {
  const shown = (item: ConditionItem) => item.htmlContent.html.replace(/<[^>]+>|&nbsp;/g, '');

  test.each([
    [ConditionKind.Star, '智力达到3级', '智力达到3级'],
    [ConditionKind.Flower, 5, '拥有小红花x5'],
    [ConditionKind.Used, 2, '剩余2次'],
  ])('of kind %i says what is needed', (kind, value, text) => {
    const item = new ConditionItem();
    item.init(kind, value);
    expect(shown(item)).toBe(text);
  });

  test('for furniture turns green once the level is there', () => {
    const row = { id: 100013, build_id: 10001, lv: 3, name: '三级小床' };
    ConfigManager.getInstance().addTable('decorate_type', [row]);
    const level = vi.spyOn(DecorationController.getInstance().getModel(), 'getBuildInfoByBuildId');
    const item = new ConditionItem();
    const colours = [2, 3].map((lv) => {
      level.mockReturnValue({ lv } as ReturnType<typeof level>);
      item.init(ConditionKind.Build, 100013);
      return onPaper(/color='([^']+)'/.exec(item.htmlContent.html)![1]!);
    });
    expect(colours).toEqual([tones.coral.text, tones.mint.text]);
    item.init(ConditionKind.Build, 999);
    expect(shown(item)).toBe('拥有三级小床');
  });

  test('goes back to the pool with its screen and serves the next one', () => {
    const take = () => ObjectPool.take(PoolSign.Condition, () => new ConditionItem());
    const screen = new Box();
    const item = screen.addChild(take());
    screen.destroy();
    expect(item.destroyed).toBe(false);
    expect(take()).toBe(item);
  });
});

test('earned money rises once and goes back to the pool', () => {
  const effect = stage.root.addChild(new FlyMoneyEffect());
  effect.ani1.play();
  passTime(1000);
  expect(effect.parent).toBeNull();
  expect(ObjectPool.take(PoolSign.FlyMoney, () => new FlyMoneyEffect())).toBe(effect);
});

test('stars fly to a counter, which bounces around the size it had at first', async () => {
  /** Their ways are chained: each begins once the one before has been told of. */
  const flyFor = async (ms: number) => {
    for (let left = ms; left > 0; left -= 10) {
      passTime(10);
      await Promise.resolve();
    }
  };
  const counter = stage.root.addChild(new Box({ w: 40, h: 40 }));
  const onArrival = vi.fn();
  FlyIconEffect.getInstance().createIcons(counter, undefined, 50, onArrival);
  expect(stage.root.children).toHaveLength(21);
  counter.scale.set(3);
  await flyFor(1050);
  expect([onArrival.mock.calls.length, stage.root.children.length]).toEqual([1, 1]);
  await flyFor(500);
  expect(counter.scaleX).toBeCloseTo(1);
});

describe('a drop-down list', () => {
  const makeList = () => {
    const list = stage.root.addChild(new DropDown({ x: 100, y: 100, labels: ['一', '二', '三'] }));
    const onSelect = vi.fn();
    list.onSelect(onSelect);
    return { list, onSelect };
  };

  test('opens with a tap and gives what the next tap chose', () => {
    const { list, onSelect } = makeList();
    tap(list);
    passTime(50);
    const second = (stage.root.children[1] as Box).findByName('item1');
    const { x, y } = second!.localToStage(30, 30);
    tapAt(stage.root, x, y);
    expect([list.selectedIndex, onSelect.mock.calls]).toEqual([1, [[1]]]);
    expect(stage.root.children).toHaveLength(1);
  });

  test('closes without a choice when the player taps elsewhere', () => {
    const { list, onSelect } = makeList();
    tap(list);
    tapAt(stage.root, 700, 1200);
    expect([list.selectedIndex, onSelect.mock.calls.length, stage.root.children.length]).toEqual([-1, 0, 1]);
  });
});
