import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { Box, Image, List, Scroller, stage } from '#engine';
import { drag, passTime, pointer, resetEngine } from '#engine/testing';
import { AutoScreenImage } from './AutoScreenImage';
import { AutoScrollListScript } from './AutoScrollListScript';
import { AutoSortScript } from './AutoSortScript';
import { CameraAutoMoveScript } from './CameraAutoMoveScript';
import { CameraMoveScript } from './CameraMoveScript';
import { FullScreenImage } from './FullScreenImage';
import { NotDeformedScreenImage } from './NotDeformedScreenImage';

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
  ScreenAdapter.ins.init();
});

describe('on another screen', () => {
  const sizeOf = ({ width, height }: Box) => [width, height];
  const taller = () => stage.resize(750, 1667.5);

  test('a mask covers it, also when the screen changes while it is open', () => {
    const mask = new FullScreenImage();
    expect(sizeOf(mask)).toEqual([750, 1334]);
    taller();
    expect(sizeOf(mask)).toEqual([750, 1667.5]);
    mask.destroy();
    expect(() => stage.resize(750, 1400)).not.toThrow();
  });

  test('a picture may follow one side only', () => {
    const picture = new AutoScreenImage({ autoWidth: true, w: 10, h: 20 });
    taller();
    expect(sizeOf(picture)).toEqual([750, 20]);
  });

  test('a background grows in its own proportions and keeps its middle', () => {
    const background = new NotDeformedScreenImage({ w: 750, h: 1334, anchor: [0.5, 0.5] });
    taller();
    expect([...sizeOf(background), background.x, background.y]).toEqual([937.5, 1667.5, 375, 833.75]);
  });
});

test('icons close the gap that a hidden one leaves', () => {
  const row = new AutoSortScript({ direction: 'right2left', distance: 94 });
  const icons = [0, 1, 2].map(() => row.addChild(new Image()));
  passTime(50);
  expect(icons.map((icon) => icon.x)).toEqual([0, -94, -188]);
  icons[1].visible = false;
  passTime(250);
  expect(icons[2].x).toBeCloseTo(-94);
});

test('icons go round what is in their way, and stand in line again when it is gone', () => {
  const column = new AutoSortScript({ direction: 'up2down', distance: 120, defalut_pos: 60 });
  column.detour = [{ x: -200, y: 60 }];
  const icons = [0, 1].map(() => column.addChild(new Image()));
  const places = () => icons.map(({ x, y }) => [Math.round(x), Math.round(y)]);
  passTime(50);
  expect(places()).toEqual([
    [-200, 60],
    [0, 180],
  ]);
  column.detour = [];
  passTime(250);
  expect(places()[0]).toEqual([0, 60]);
});

describe('the camera', () => {
  const room = () => new Scroller({ w: 750, h: 1334, contentWidth: 2100, contentHeight: 1624 });

  test('brings a point to the middle, as far as the room goes, and says when it is there', () => {
    const panel = room();
    const onArrival = vi.fn();
    new CameraMoveScript(panel).movePositionToCenter(1000, 1600, onArrival);
    passTime(580);
    expect(onArrival).not.toHaveBeenCalled();
    passTime(40);
    expect([panel.scrollX, panel.scrollY, onArrival.mock.calls.length]).toEqual([625, 290, 1]);
  });

  test('leaves the view to a finger that takes hold of it', () => {
    const panel = stage.root.addChild(room());
    new CameraMoveScript(panel).movePositionToCenter(1000, 1600);
    passTime(300);
    drag(stage.root, [400, 600], [390, 600]);
    const { scrollX } = panel;
    passTime(1000);
    expect(panel.scrollX).toBeLessThan(scrollX + 30);
  });

  test('follows somebody until it is told to stop', () => {
    const panel = room();
    const runner = new Box({ x: 800, y: 0 });
    const camera = new CameraAutoMoveScript(panel);
    camera.init(runner);
    camera.runObsverToTarget();
    passTime(20);
    expect([panel.scrollX, panel.scrollY]).toEqual([425, 0]);
    camera.stopObsverToTarget();
    runner.x = 1000;
    passTime(20);
    expect(panel.scrollX).toBe(425);
  });
});

describe('a list that wanders', () => {
  function start(needMove: boolean) {
    const list = stage.root.addChild(
      new List({ cell: () => ({ make: () => new Box({ w: 100, h: 100 }) }), w: 100, h: 200 }),
    );
    list.items = Array.from({ length: 3 }, (_, i) => i);
    const script = new AutoScrollListScript(list);
    script.init(needMove);
    return { list, script };
  }

  test('goes to its end, rests, and comes back', () => {
    const { list } = start(true);
    passTime(1000);
    expect(list.scroll).toBeCloseTo(60, -1);
    passTime(1000);
    expect(list.scroll).toBe(100);
    passTime(1500);
    expect(list.scroll).toBe(100);
    passTime(1500);
    expect(list.scroll).toBeLessThan(100);
  });

  test('waits for the finger on it', () => {
    const { list } = start(true);
    passTime(500);
    pointer(stage.root, 'pointerdown', [50, 50]);
    const { scroll } = list;
    passTime(3000);
    expect(list.scroll).toBe(scroll);
    pointer(stage.root, 'pointerup', [50, 50]);
    passTime(900);
    expect(list.scroll).toBe(scroll);
    passTime(500);
    expect(list.scroll).toBeGreaterThan(scroll);
  });

  test('with few items stands still until it is started', () => {
    const { list, script } = start(false);
    passTime(1000);
    expect(list.scroll).toBe(0);
    script.startLoop();
    passTime(1000);
    expect(list.scroll).toBeGreaterThan(0);
  });
});
