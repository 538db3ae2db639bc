import { beforeEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { passTime, pointer, resetEngine, tap } from '#engine/testing';
import { Effect } from './effects';
import { Switch } from './fields';
import { ToneButton } from './ToneButton';
import { Tabs } from './tabs';

beforeEach(resetEngine);

test('a tab is chosen by a tap, a locked one is not', () => {
  const tabs = stage.root.addChild(new Tabs({ texts: ['房间', '学习', '礼物'] }));
  const chosen: number[] = [];
  tabs.onSelect((index) => chosen.push(index));
  tabs.tabs[2].locked = true;
  tap(tabs.tabs[1]);
  tap(tabs.tabs[1]);
  tap(tabs.tabs[2]);
  expect(chosen).toEqual([1]);
  expect(tabs.tabs.map((tab) => tab.chosen)).toEqual([false, true, false]);
});

test('a caption goes down with the face of its button and comes back, also when its text changes on the way', () => {
  const button = stage.root.addChild(new ToneButton({ text: '升级', pays: 'coin' }));
  const rest = button.caption.y;
  pointer(stage.root, 'pointerdown', [100, 40]);
  passTime(200);
  expect(button.caption.y).toBeGreaterThan(rest);
  button.text = '已满级';
  pointer(stage.root, 'pointerup', [100, 40]);
  passTime(500);
  expect(button.caption.y).toBeCloseTo(rest);
});

test('a switch tells what the player chose, not what the game set', () => {
  const toggle = stage.root.addChild(new Switch({ isOn: false }));
  const heard: boolean[] = [];
  toggle.onChange((isOn) => heard.push(isOn));
  toggle.isOn = true;
  tap(toggle);
  expect(heard).toEqual([false]);
});

test('an effect leaves nothing behind, and a loop goes on', () => {
  const once = stage.root.addChild(new Effect({ effect: 'explode', auto: true }));
  const loop = stage.root.addChild(new Effect({ effect: 'shine', loop: true }));
  let ends = 0;
  once.onEnd(() => ends++);
  passTime(5000);
  expect([ends, once.children.length, once.isPlaying, loop.isPlaying]).toEqual([1, 0, false, true]);
});
