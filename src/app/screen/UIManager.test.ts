import { Texture } from 'pixi.js';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { anchor, Box, box, clock, layout, stage, textures, type View } from '#engine';
import { passTime, resetEngine, tap, tapAt } from '#engine/testing';
import { BaseView } from './BaseView';
import { LoadingIndicator } from './LoadingIndicator';
import { ScreenAdapter } from './ScreenAdapter';
import { ScreenId } from './ScreenId';
import { UIManager } from './UIManager';

const FADE_MS = 400;
const PlainUI = layout('Plain', { TOP_RIGHT: anchor({ btnClose: box({}) }) });

let log: string[];
let layer: UILayer;
let finishLoad: (() => void)[];

/** Writes down what happens to it. */
class LoggedView extends BaseView<typeof PlainUI> {
  constructor(resources: ResourceList = []) {
    super(layer, PlainUI);
    this.setResources(resources);
  }
  override initData() {
    log.push('initData');
  }
  override initUI() {
    super.initUI();
    log.push('initUI');
    this.whileOpen(() => log.push('undone'));
  }
  override open(...args: unknown[]) {
    log.push(`open(${args})`);
  }
  override close(...args: unknown[]) {
    log.push(`close(${args})`);
  }
}

const screens = () => UIManager.getInstance();
const opened = () => log.push('onOpened');
const take = () => log.splice(0);

/** A loader whose downloads end when the test says so. */
function holdLoads() {
  finishLoad = [];
  const acquire = vi
    .spyOn(textures, 'acquire')
    .mockImplementation(() => new Promise((resolve) => finishLoad.push(() => resolve(true))));
  const release = vi.spyOn(textures, 'release').mockImplementation(() => {});
  return { acquire, release };
}

async function finish(index: number) {
  finishLoad[index]();
  await Promise.resolve();
  await Promise.resolve();
}

/** A screen is drawn once before it begins to appear. */
function letAppear(): void {
  for (const ms of [16, 16, FADE_MS]) clock.tick(ms);
}

beforeEach(() => {
  vi.restoreAllMocks();
  Singleton.resetAll();
  resetEngine();
  ScreenAdapter.ins.updateScreenSize(750, 1500);
  layer = new UILayer();
  log = [];
  for (const name of ['OPENEND', 'OpenUI', 'CloseUI', 'CloseUIEND'] as const)
    EventCenter.listen(EventName[name], (id: ScreenId) => log.push(`${name} ${ScreenId[id]}`));
});

describe('opening and closing', () => {
  test('a screen whose code is still to come is known, brings it about and opens with what was asked last', async () => {
    let arrive = () => {};
    const arrival = vi.fn(() => new Promise<void>((resolve) => (arrive = resolve)));
    screens().announce([ScreenId.Working], new LoggedView(), arrival);
    expect(screens().getView(ScreenId.Working)).toBeDefined();
    expect(arrival).not.toHaveBeenCalled();

    screens().open(ScreenId.Working, null, 7);
    screens().open(ScreenId.Working, null, 8);
    expect(arrival).toHaveBeenCalledOnce();
    expect(LoadingIndicator.getInstance().isShow).toBe(true);
    screens().register(ScreenId.Working, new LoggedView());
    arrive();
    await Promise.resolve();
    expect(take()).toEqual(['OpenUI Working', 'OPENEND Working', 'initData', 'initUI', 'open(8)']);
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
  });

  test('builds, shows and removes a screen in a fixed order', () => {
    const view = new LoggedView();
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working, opened, 7);
    expect(take()).toEqual(['OPENEND Working', 'initData', 'initUI', 'open(7)', 'OpenUI Working']);
    expect(LoadingIndicator.getInstance().isShow).toBe(false);

    letAppear();
    expect(take()).toEqual(['onOpened']);
    expect(view.ui.alpha).toBe(1);

    screens().close(ScreenId.Working);
    expect(take()).toEqual(['CloseUI Working']);
    expect(screens().isShow(ScreenId.Working)).toBe(false);
    clock.tick(FADE_MS);
    expect(take()).toEqual(['close()', 'undone', 'CloseUIEND Working']);
    expect(layer.children).toHaveLength(0);
  });

  test('what closes a screen is done once, however often it is tapped; a screen that turns back hears taps again', () => {
    const view = new LoggedView();
    const pay = vi.fn(() => screens().close(ScreenId.Working));
    stage.root.addChild(layer);
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    clock.tick(300);
    const { btnClose } = (view.ui as View<typeof PlainUI>).TOP_RIGHT;
    btnClose.place({ x: -100, w: 80, h: 80 });
    btnClose.onTap(pay);
    tap(btnClose);
    expect(() => tap(btnClose)).toThrow("can't be tapped");
    expect(pay).toHaveBeenCalledOnce();
    clock.tick(FADE_MS - 50);
    screens().open(ScreenId.Working);
    clock.tick(300);
    tap(btnClose);
    expect(pay).toHaveBeenCalledTimes(2);
  });

  test('a screen that has just come up hears no finger yet: nobody has seen it', () => {
    const view = new LoggedView();
    stage.root.addChild(layer);
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    const { btnClose } = (view.ui as View<typeof PlainUI>).TOP_RIGHT;
    btnClose.place({ x: -100, w: 80, h: 80 });
    const leave = vi.fn();
    btnClose.onTap(leave);
    tapAt(stage.root, 690, 60);
    expect(leave).not.toHaveBeenCalled();
    clock.tick(300); // it still fades in
    tapAt(stage.root, 690, 60);
    expect(leave).toHaveBeenCalledOnce();
  });

  test('while a weak phone still draws a screen, no finger reaches it either', () => {
    const view = new LoggedView();
    const pay = vi.fn();
    stage.root.addChild(layer);
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    view.ui.addChild(new Box({ w: 750, h: 1334 })).onTap(pay);
    view.ui.culled = true;
    passTime(1000);
    tapAt(stage.root, 300, 600);
    view.ui.culled = false;
    passTime(200);
    tapAt(stage.root, 300, 600);
    expect(pay).not.toHaveBeenCalled();
    passTime(400);
    tapAt(stage.root, 300, 600);
    expect(pay).toHaveBeenCalledOnce();
  });

  test.each([
    { way: 'goes at once', id: ScreenId.ShotSave },
    { way: 'shrinks away', id: ScreenId.NpcRewardTips },
  ])('further taps on a screen that $way do nothing to what lay below', ({ id }) => {
    const below = vi.fn();
    stage.root.addChild(new Box({ w: 750, h: 1334 })).onTap(below);
    stage.root.addChild(layer);
    const view = new LoggedView();
    screens().register(id, view);
    screens().open(id);
    clock.tick(300);
    view.ui.addChild(new Box({ w: 750, h: 1334 })).onTap(() => screens().close(id));
    for (const x of [300, 300, 500]) tapAt(stage.root, x, 600);
    expect([screens().isShow(id), below.mock.calls.length]).toEqual([false, 0]);
    clock.tick(300);
    tapAt(stage.root, 300, 600);
    expect(below).toHaveBeenCalledOnce();
  });

  test('what a screen lets through gets through to the end, and right after a tap there', () => {
    const below = vi.fn();
    stage.root.addChild(new Box({ w: 750, h: 1334 })).onTap(below);
    stage.root.addChild(layer);
    screens().register(ScreenId.Working, new LoggedView());
    tapAt(stage.root, 300, 600);
    screens().open(ScreenId.Working);
    tapAt(stage.root, 300, 600);
    screens().close(ScreenId.Working);
    tapAt(stage.root, 300, 600);
    expect(below).toHaveBeenCalledTimes(3);
  });

  test('screens without a fade come and go within the call', () => {
    screens().register(ScreenId.ShotSave, new LoggedView());
    screens().open(ScreenId.ShotSave, opened, Texture.EMPTY);
    expect(take().slice(-2)).toEqual(['onOpened', 'OpenUI ShotSave']);
    screens().close(ScreenId.ShotSave);
    expect(take()).toEqual(['close()', 'undone', 'CloseUIEND ShotSave', 'CloseUI ShotSave']);
  });

  test('an open screen only hears the new arguments', () => {
    screens().register(ScreenId.Working, new LoggedView());
    screens().open(ScreenId.Working);
    clock.tick(FADE_MS);
    take();
    screens().open(ScreenId.Working, opened, 7);
    clock.tick(FADE_MS);
    expect(take()).toEqual(['open(7)']);
  });

  test('a screen opened while it fades out turns back, and stays when the fade would have ended', () => {
    const view = new LoggedView();
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    letAppear();
    screens().close(ScreenId.Working);
    clock.tick(FADE_MS / 2);
    take();
    screens().open(ScreenId.Working, opened, 8);
    expect(take()).toEqual(['open(8)', 'OPENEND Working', 'OpenUI Working']);
    letAppear();
    expect(take()).toEqual(['onOpened']);
    expect(view.ui.alpha).toBe(1);
  });

  test('a screen that left with its scene is built anew, however soon it opens again', () => {
    const view = new LoggedView();
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    const old = view.ui;
    screens().closeAll();
    layer.removeChildren();
    take();
    screens().open(ScreenId.Working);
    expect(take()).toEqual([
      ...['close()', 'undone', 'CloseUIEND Working'],
      ...['OPENEND Working', 'initData', 'initUI', 'open()', 'OpenUI Working'],
    ]);
    clock.tick(FADE_MS);
    expect(view.ui).not.toBe(old);
    expect(layer.children).toEqual([view.ui]);
  });

  test('a screen whose own closing brings it up again is built anew, once', () => {
    const view = new LoggedView();
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working);
    vi.spyOn(view, 'close').mockImplementationOnce(() => screens().open(ScreenId.Working, null, 8));
    screens().close(ScreenId.Working);
    take();
    clock.tick(FADE_MS);
    expect(take()).toEqual([
      ...['OpenUI Working', 'undone', 'CloseUIEND Working'],
      ...['OPENEND Working', 'initData', 'initUI', 'open(8)'],
    ]);
    expect(layer.children).toEqual([view.ui]);
  });

  test('a screen that closes itself while it opens is gone afterwards', () => {
    const view = new LoggedView();
    view.open = () => screens().close(ScreenId.Working);
    screens().register(ScreenId.Working, view);
    screens().open(ScreenId.Working, opened);
    clock.tick(FADE_MS);
    expect(take()).toContain('CloseUIEND Working');
    expect(view.view).toBeUndefined();
  });

  test('a screen that breaks while it is built blocks nothing and can be opened again', () => {
    const view = new LoggedView();
    vi.spyOn(view, 'initData').mockImplementationOnce(() => {
      throw new Error('no data');
    });
    screens().register(ScreenId.Working, view);
    expect(() => screens().open(ScreenId.Working)).toThrow('no data');
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
    clock.tick(FADE_MS);
    screens().open(ScreenId.Working);
    expect(view.isInit).toBe(true);
  });

  test('the draw order is that of the ids, whatever was opened first', () => {
    for (const id of [ScreenId.Alert, ScreenId.Working]) {
      screens().register(id, new LoggedView());
      screens().open(id);
    }
    layer.sortChildren();
    expect(layer.children.map(({ zIndex }) => zIndex)).toEqual([ScreenId.Working, ScreenId.Alert]);
  });

  test('closeAll closes the oldest first', () => {
    for (const id of [ScreenId.Alert, ScreenId.Working, ScreenId.Pk]) {
      screens().register(id, new LoggedView());
      screens().open(id);
    }
    take();
    screens().closeAll();
    expect(take()).toEqual(['CloseUI Alert', 'CloseUI Working', 'CloseUI Pk']);
    expect(screens().currOpenNum()).toBe(0);
  });

  test('ends typing, since what is typed lies over everything', () => {
    onTestFinished(() => void vi.unstubAllGlobals());
    const blur = vi.fn();
    vi.stubGlobal('document', { activeElement: { matches: () => true, blur } });
    screens().register(ScreenId.Genius, new LoggedView());
    screens().open(ScreenId.Genius);
    expect(blur).toHaveBeenCalledOnce();
  });

  test('an id without a screen is reported', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(screens().open(ScreenId.Genius)).toBeUndefined();
    expect(error).toHaveBeenCalledWith('UI_20015不存在', 'Genius');
  });
});

describe('screens with pictures of their own', () => {
  const list = ['out.json'];

  test('are built when these are there; the newest arguments count', async () => {
    const { acquire } = holdLoads();
    screens().register(ScreenId.Out, new LoggedView(list));
    screens().open(ScreenId.Out, opened, false);
    expect(take()).toEqual(['OpenUI Out']);
    expect(screens().isShow(ScreenId.Out)).toBe(true);
    expect(LoadingIndicator.getInstance().isShow).toBe(true);

    screens().open(ScreenId.Out, null, true);
    expect(acquire).toHaveBeenCalledTimes(1);
    await finish(0);
    expect(take()).toEqual(['OPENEND Out', 'initData', 'initUI', 'open(true)']);
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
  });

  test('are seen to be on their way whenever somebody asks for them, also when that takes long', async () => {
    holdLoads();
    screens().register(ScreenId.Working, new LoggedView(['working.json']));
    const isBusy = () => LoadingIndicator.getInstance().isShow;
    screens().open(ScreenId.Working);
    clock.tick(10_000);
    expect(isBusy()).toBe(false);
    screens().open(ScreenId.Working);
    expect(isBusy()).toBe(true);
    await finish(0);
    expect(isBusy()).toBe(false);
  });

  test('may choose these as they open', async () => {
    holdLoads();
    const view = new LoggedView();
    vi.spyOn(view, 'getResources').mockReturnValue(list);
    screens().register(ScreenId.Out, view);
    screens().open(ScreenId.Out);
    expect(take()).toEqual(['OpenUI Out']);
    await finish(0);
    expect(take()).toEqual(['OPENEND Out', 'initData', 'initUI', 'open()']);
  });

  test('are never built when they are closed before, and give the pictures back', async () => {
    const { release } = holdLoads();
    screens().register(ScreenId.Out, new LoggedView(list));
    screens().open(ScreenId.Out);
    screens().close(ScreenId.Out);
    await finish(0);
    expect(take()).toEqual(['OpenUI Out', 'CloseUI Out']);
    expect(release).toHaveBeenCalledTimes(1);
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
  });

  test('are built once when they are closed and opened again during the load', async () => {
    const { acquire, release } = holdLoads();
    screens().register(ScreenId.Out, new LoggedView(list));
    screens().open(ScreenId.Out, null, false);
    screens().close(ScreenId.Out);
    screens().open(ScreenId.Out, null, true);
    take();
    await finish(0);
    await finish(1);
    expect(take()).toEqual(['OPENEND Out', 'initData', 'initUI', 'open(true)']);
    screens().close(ScreenId.Out);
    clock.tick(FADE_MS);
    expect(release).toHaveBeenCalledTimes(acquire.mock.calls.length);
  });

  test('give back what they have loaded while they were open', () => {
    const { acquire, release } = holdLoads();
    class LetterView extends LoggedView {
      override open() {
        this.loadWhileOpen(list);
      }
    }
    screens().register(ScreenId.Out, new LetterView());
    screens().open(ScreenId.Out);
    expect([acquire.mock.calls.length, release.mock.calls.length]).toEqual([1, 0]);
    screens().close(ScreenId.Out);
    clock.tick(FADE_MS);
    expect(release).toHaveBeenCalledWith(acquire.mock.calls[0][0]);
  });
});

test('nothing is drawn under a screen that fills the stage, from when it stands until it goes', () => {
  const room = new LoggedView();
  const full = Object.assign(new LoggedView(), { fillsScreen: true });
  const above = new LoggedView();
  for (const [id, view] of [
    [ScreenId.Home, room],
    [ScreenId.Hall, full],
    [ScreenId.CoinRainResult, above],
  ] as const) {
    screens().register(id, view);
    screens().open(id);
  }
  const drawn = () => [room, full, above].map(({ ui }) => ui.renderable);
  expect(drawn()).toEqual([true, true, true]);
  letAppear();
  expect(drawn()).toEqual([false, true, true]);
  screens().close(ScreenId.Hall);
  expect(drawn()).toEqual([true, true, true]);
});

test('anchors stand at the real edges, the top row below a notch', () => {
  const view = new LoggedView();
  screens().register(ScreenId.Working, view);
  screens().open(ScreenId.Working);
  expect(view.ui.TOP_RIGHT.position).toMatchObject({ x: 749, y: 44 });
  ScreenAdapter.ins.updateScreenSize(750, 1334);
  EventCenter.event(EventName.Resize);
  expect(view.ui.TOP_RIGHT.position).toMatchObject({ x: 749, y: 0 });
});
