import { TextId } from '#app/language/TextId';
import '#app/start/controllers';
import { beforeEach, describe, expect, type Mock, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayers } from '#app/layer/UILayers';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { Box, clock, engineHooks, Label, List, Scroller, stage, textures } from '#engine';
import { resetEngine, tapAt } from '#engine/testing';
import { startSession } from '#session/testing/startSession';
import { GuideController } from './GuideController';
import { GuideDirector } from './GuideDirector';
import { type GuideItem, GuideViewType } from './GuideItem';

/** What the player sees below the guide: a button that somebody may press. */
let button: Box;
let pressed: Mock;
let ended: Mock<GuideDirector['sendActionEvent']>;

beforeEach(() => {
  resetEngine();
  startSession();
  ScreenAdapter.ins.init();
  GuideController.getInstance();
  ended = vi.spyOn(GuideDirector.getInstance(), 'sendActionEvent').mockImplementation(() => {});
  const screen = new Box({ name: 'Test', w: 750, h: 1334, tap: true });
  button = new Box({ name: 'btn', x: 500, y: 900, w: 120, h: 60 });
  pressed = vi.fn();
  button.onTap(pressed);
  screen.addChild(button);
  stage.root.addChild(screen, UILayers.getInstance().UI_Guide);
});

const finger: GuideItem = {
  id: 1,
  viewType: GuideViewType.GestureAndWord,
  locator: 'Test > btn',
  needClickLocator: true,
};

function show(item: GuideItem): void {
  UIManager.getInstance().open(ScreenId.GuideWordAndGesture, null, item);
  clock.tick(500);
  clock.tick(16);
}

/** Taps the middle of the button, wherever it is now, or a point beside it. */
function tapButton(aside = 0): void {
  const { x, y } = button.localToStage(button.width / 2 + aside, button.height / 2);
  tapAt(stage.root, x, y);
  clock.tick(16);
}

test.each([
  { name: 'a small phone', width: 750, height: 1334 },
  { name: 'a tall phone with a notch', width: 750, height: 1624 },
  { name: 'a tablet', width: 1000, height: 1334 },
])('on $name only the control itself can be tapped', ({ width, height }) => {
  stage.resize(width, height);
  show(finger);
  for (const aside of [-70, 70]) tapButton(aside);
  expect([pressed.mock.calls.length, ended.mock.calls.length]).toEqual([0, 0]);
  for (const aside of [-50, 50]) tapButton(aside);
  expect(pressed).toHaveBeenCalledTimes(1);
  expect(ended).toHaveBeenCalledExactlyOnceWith(finger);
});

test.each([
  { name: 'a small phone', screenHeight: 1334, textAt: 590 },
  { name: 'a tall phone with a notch', screenHeight: 1624, textAt: 560 },
  { name: 'a screen of the guide’s own', screenHeight: 1624, textAt: 560, isOwn: true },
])('on $name the caption lies neither on what can be read nor on the toasts', ({ screenHeight, textAt, isOwn }) => {
  stage.resize(750, screenHeight);
  const text = new Label({ text: '你好，我是特级育儿专家。', size: 26, x: 200, y: textAt });
  (isOwn ? UILayers.getInstance().UI_Guide : button.parent!).addChild(text);
  show({ ...finger, word: TextId.tapHire });
  const caption = UILayers.getInstance().UI_Guide.findByName('labText') as Label;
  const middle = caption.localToStage(caption.width / 2, caption.height / 2).y;
  const [top, bottom] = [middle - caption.textHeight / 2, middle + caption.textHeight / 2];
  const toasts = [screenHeight / 2 - 160, screenHeight / 2 - 60] as const;
  for (const [from, to] of [toasts, [textAt, textAt + text.height]] as const)
    expect(bottom <= from || top >= to, `${top}–${bottom} and ${from}–${to}`).toBe(true);
});

test('the control does its work before the item ends', () => {
  show(finger);
  pressed.mockImplementation(() => expect(ended).not.toHaveBeenCalled());
  tapButton();
  expect(ended).toHaveBeenCalledOnce();
});

describe('it follows the control', () => {
  test('when it moves', () => {
    show(finger);
    button.x = 100;
    clock.tick(16);
    tapButton();
    expect(ended).toHaveBeenCalledOnce();
  });

  test('when it is built anew, as after a lost connection', () => {
    show(finger);
    const screen = button.parent!;
    button.destroy();
    clock.tick(16);
    button = new Box({ name: 'btn', x: 20, y: 200, w: 80, h: 80 });
    button.onTap(pressed);
    screen.addChild(button);
    for (let i = 0; i < 10; i++) clock.tick(200);
    tapButton();
    expect([pressed.mock.calls.length, ended.mock.calls.length]).toEqual([1, 1]);
  });

  test.each([
    { name: 'a room', window: () => new Scroller({ w: 750, h: 600, contentWidth: 2000, contentHeight: 2000 }) },
    { name: 'a list', window: () => new List({ w: 750, h: 600, cell: () => Box, padEnd: 2000 }) },
  ])('out of sight in $name', ({ window }) => {
    const made = window();
    button.parent!.addChild(made);
    made.inside.addChild(button);
    show(finger);
    expect(button.localToStage(0, button.height).y).toBeLessThanOrEqual(600);
    tapButton();
    expect(ended).toHaveBeenCalledOnce();
  });
});

test.each([
  { name: 'words end at a tap anywhere', item: { viewType: GuideViewType.MomSpeak }, taps: 1 },
  {
    name: 'words that point at something let no tap through',
    item: { viewType: GuideViewType.MomSpeak, locator: 'Test > btn' },
    taps: 1,
  },
  { name: 'an item that waits for a screen ends at no tap', item: { isWait: true }, taps: 0 },
  {
    name: 'one that waits for an event lets taps through but doesn’t end',
    item: { ...finger, waitEvent: true },
    taps: 0,
    through: 1,
  },
])('$name', ({ item, taps, through = 0 }) => {
  show({ id: 2, viewType: GuideViewType.GestureAndWord, ...item });
  tapButton();
  expect([ended.mock.calls.length, pressed.mock.calls.length]).toEqual([taps, through]);
  EventCenter.event(EventName.CONTINUE_GUIDE);
  expect(ended).toHaveBeenCalledTimes(1);
});

describe('a player who can’t get to the control is left alone', () => {
  const wait = (ms: number) => {
    for (let left = ms; left > 0; left -= 100) clock.tick(100);
  };

  test('until he has closed the screen that has come over it', () => {
    const { UI_Popup, UI_Guide } = UILayers.getInstance();
    UI_Popup.addChild(button.parent!);
    stage.root.addChild(UI_Popup, UI_Guide);
    show(finger);
    const news = new Box({ w: 750, h: 1334, order: 1 });
    news.onTap(() => news.destroy());
    UI_Popup.addChild(news);
    wait(20_000);
    tapButton();
    expect([news.destroyed, pressed.mock.calls.length, ended.mock.calls.length]).toEqual([true, 0, 0]);
    tapButton(70);
    tapButton();
    expect([pressed.mock.calls.length, ended.mock.calls.length]).toEqual([1, 1]);
  });

  test('also when he taps where there is nothing', () => {
    const report = vi.spyOn(engineHooks, 'report');
    stage.resize(750, 1624);
    show(finger);
    button.visible = false;
    wait(1500);
    tapAt(stage.root, 100, 1600);
    expect(report).not.toHaveBeenCalled();
  });

  test('as long as its screen takes to come on a slow line', () => {
    const isLoading = vi.spyOn(UIManager.getInstance(), 'isLoading', 'get').mockReturnValue(true);
    const screen = button.parent!;
    screen.removeFromParent();
    show(finger);
    wait(60_000);
    isLoading.mockRestore();
    stage.root.addChildAt(screen, 0);
    wait(1000);
    tapButton();
    expect(ended).toHaveBeenCalledExactlyOnceWith(finger);
  });

  test.each([
    { name: 'hidden', item: finger },
    { name: 'not there', item: { ...finger, locator: 'Test > nothing' } },
  ])('while it is $name, and after ten seconds the guide is over', async ({ item }) => {
    const end = vi.spyOn(GuideController.getInstance(), 'endGuide').mockImplementation(() => {});
    const other = vi.fn();
    (button.parent as Box).onTap(other);
    button.visible = false;
    show(item);
    await vi.waitFor(() => expect(textures.isLoading).toBe(false));
    tapButton(-200);
    expect(other).not.toHaveBeenCalled();
    wait(1500);
    tapButton(-200);
    expect(other).toHaveBeenCalledOnce();
    wait(7500);
    expect(end).not.toHaveBeenCalled();
    wait(1500);
    expect(end).toHaveBeenCalled();
  });
});

test('the mother goes, too, when an impatient tap meets her on her way in', () => {
  show(finger);
  tapButton();
  const words: GuideItem = { id: 2, viewType: GuideViewType.MomSpeak, hideMom: true };
  UIManager.getInstance().open(ScreenId.GuideWordAndGesture, null, words);
  clock.tick(100);
  tapButton();
  for (let i = 0; i < 10; i++) clock.tick(100);
  expect(ended).toHaveBeenLastCalledWith(words);
  expect(UILayers.getInstance().UI_Guide.findByName('imgMom')?.visible).toBe(false);
});

test('words that nobody has seen yet don’t end', () => {
  UIManager.getInstance().open(ScreenId.GuideWordAndGesture, null, {
    id: 2,
    viewType: GuideViewType.MomSpeak,
    locator: 'Test > btn',
  });
  clock.tick(100);
  tapButton();
  expect(ended).not.toHaveBeenCalled();
  clock.tick(500);
  tapButton();
  expect(ended).toHaveBeenCalledOnce();
});
