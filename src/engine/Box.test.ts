import type { Container } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Box, Button, clock, engineHooks, Image, Label, Shape, stage } from './index';
import { drag, passTime, pointer, resetEngine, tap, tapAt } from './testing';

beforeEach(resetEngine);

function add<T extends Container>(node: T, parent: Container = stage.root): T {
  parent.addChild(node);
  return node;
}

test('its size is its own and scales nothing', () => {
  const box = add(new Box({ w: 200, h: 100, anchor: [0.5, 1] }));
  const child = add(new Box({ x: 10 }), box);
  box.width = 400;
  expect([box.scaleX, child.x, child.scaleX]).toEqual([1, 10, 1]);
  expect(box.localToStage(0, 0)).toMatchObject({ x: -200, y: -100 });
});

test('what was drawn in it is freed with it', () => {
  const box = add(new Box());
  const { context } = add(new Shape({ w: 20, h: 20, fill: 'red' }), box).pen;
  box.destroy();
  expect(context.destroyed).toBe(true);
});

describe('who gets a tap', () => {
  const taps: string[] = [];
  const hears = (name: string) => () => taps.push(name);
  beforeEach(() => {
    taps.length = 0;
  });

  test('the innermost control that takes taps, and no parent', () => {
    const panel = add(new Box({ w: 300, h: 300 }));
    panel.onTap(hears('panel'));
    const ok = add(new Box({ x: 100, y: 100, w: 50, h: 50 }), panel);
    ok.onTap(hears('ok'));
    tapAt(stage.root, 120, 120);
    tapAt(stage.root, 20, 20);
    tapAt(stage.root, 400, 20);
    expect(taps).toEqual(['ok', 'panel']);
  });

  test('whoever lies on top, whichever came first', () => {
    add(new Box({ w: 300, h: 300, order: 2 })).onTap(hears('top'));
    add(new Box({ w: 300, h: 300, order: 1 })).onTap(hears('below'));
    tapAt(stage.root, 50, 50);
    expect(taps).toEqual(['top']);
  });

  test('what lies behind gets it through decoration, but not through a mask', () => {
    add(new Box({ w: 300, h: 300 })).onTap(hears('behind'));
    add(new Image({ skin: 'a.png', w: 300, h: 300 }));
    add(new Label({ text: '标题', w: 300, h: 300 }));
    add(new Shape({ w: 300, h: 300, fill: '#fff' }));
    tapAt(stage.root, 50, 50);
    add(new Image({ w: 300, h: 300, tap: true }));
    tapAt(stage.root, 50, 50);
    expect(taps).toEqual(['behind']);
  });

  test('a child outside its parent is hit all the same, a cut-off one is not', () => {
    const group = add(new Box({ w: 1, h: 1, tap: true }));
    add(new Box({ x: 100, w: 50, h: 50 }), group).onTap(hears('outside'));
    tapAt(stage.root, 120, 20);
    group.place({ w: 110, h: 50, clip: true });
    tapAt(stage.root, 120, 20);
    expect(taps).toEqual(['outside']);
  });

  test('a small button takes taps around it', () => {
    const close = add(new Button({ x: 100, y: 100, w: 20, h: 20, touch: 15 }));
    close.onTap(hears('close'));
    tapAt(stage.root, 90, 90);
    tapAt(stage.root, 80, 90);
    expect(taps).toEqual(['close']);
  });

  test('none when the finger comes up on another control', () => {
    const panel = add(new Box({ w: 300, h: 300 }));
    panel.onTap(hears('panel'));
    for (const x of [0, 200]) add(new Box({ x, w: 50, h: 50 }), panel).onTap(hears('button'));
    drag(stage.root, [10, 10], [210, 10]);
    expect(taps).toEqual([]);
  });

  test('the stage hears every tap, before the control that takes it', () => {
    const button = add(new Box({ w: 50, h: 50 }));
    button.onTap(hears('button'));
    const undo = stage.onTap(hears('stage'));
    tap(button);
    tapAt(stage.root, 500, 500);
    undo();
    tap(button);
    expect(taps).toEqual(['stage', 'button', 'stage', 'button']);
  });

  test('each finger taps for itself, whatever another one does meanwhile', () => {
    const places = [20, 220].map((x) => [x, 20] as const);
    for (const x of [0, 200]) add(new Box({ x, w: 50, h: 50 })).onTap(hears(`button ${x}`));
    stage.onTap(hears('stage'));
    for (const type of ['pointerdown', 'pointerup'] as const)
      for (const [finger, place] of places.entries()) pointer(stage.root, type, place, finger);
    expect(taps).toEqual(['stage', 'button 0', 'stage', 'button 200']);
  });

  test('an error in a handler is reported and the next tap works', () => {
    const report = vi.fn();
    engineHooks.report = report;
    const button = add(new Box({ w: 50, h: 50 }));
    button.onTap(() => {
      throw new Error('broken');
    });
    button.onTap(hears('button'));
    tap(button);
    expect(report).toHaveBeenCalledOnce();
    expect(taps).toEqual(['button']);
  });
});

describe('a button', () => {
  test('grows under the finger, sounds once and comes back to its own scale', () => {
    const sounds = vi.fn();
    engineHooks.buttonSound = sounds;
    const button = add(new Button({ w: 100, h: 100, scale: 0.5, sound: 'coin.mp3' }));
    drag(stage.root, [20, 20], [20, 20], 7);
    expect(button.scaleX).toBeCloseTo(0.54);
    passTime(400);
    expect(button.scaleX).toBe(0.5);
    expect(sounds).toHaveBeenCalledExactlyOnceWith('coin.mp3');
  });

  test('is deaf when disabled, but not when only gray', () => {
    const taps = vi.fn();
    const button = add(new Button({ w: 100, h: 100, disabled: true }));
    button.onTap(taps);
    tap(button);
    expect([button.gray, taps.mock.calls.length]).toEqual([true, 0]);
    button.disabled = false;
    button.gray = true;
    tap(button);
    expect(taps).toHaveBeenCalledOnce();
  });

  test('shows its other picture while it is selected', () => {
    const button = new Button({ skin: 'off.png', selectedSkin: 'on.png', selected: true });
    expect(button.skin).toBe('on.png');
    button.selected = false;
    expect(button.skin).toBe('off.png');
  });
});

test('a destroyed node ends its tweens and timers', () => {
  const box = add(new Box());
  const late = vi.fn();
  clock.every(10, late, box);
  void clock.tween(box, { x: 100 }, { ms: 100, onUpdate: late });
  void clock.tween(box.scale, { x: 2 }, { ms: 100 });
  box.destroy();
  clock.tick(50);
  expect(late).not.toHaveBeenCalled();
});
