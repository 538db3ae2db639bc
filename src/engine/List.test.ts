import { Graphics } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Box, Button, clock, engineHooks, List, nodeAt, Scroller, stage } from './index';
import { drag, passTime, pointer, resetEngine, tap, tapAt } from './testing';

beforeEach(resetEngine);

const made = { cells: 0 };
class Cell extends Box {
  readonly btn = new Button({ x: 150, w: 50, h: 50, name: 'btn' });
  shows = '';
  constructor() {
    super({ w: 200, h: 100 });
    this.addChild(this.btn);
    made.cells++;
  }
  show(item: string) {
    this.shows = item;
  }
}

function makeList(count: number, options = {}) {
  made.cells = 0;
  const list = new List<string, Cell>({ cell: () => Cell, w: 200, h: 350, ...options });
  stage.root.addChild(list);
  list.items = Array.from({ length: count }, (_, i) => `item ${i}`);
  return list;
}
const visible = (list: List<string, Cell>) => list.inside.children.map((cell) => cell.label);

describe('cells', () => {
  test('exist only as far as they can be seen and are filled anew when they return', () => {
    const list = makeList(500);
    expect(visible(list)).toEqual(['item0', 'item1', 'item2', 'item3']);
    list.scroll = 12_345;
    expect(visible(list)).toEqual(['item123', 'item124', 'item125', 'item126']);
    expect(list.cellAt(123)?.shows).toBe('item 123');
    expect(made.cells).toBeLessThanOrEqual(5);
    expect(nodeAt('item125 > btn').parent).toBe(list.cellAt(125));
  });

  test('of the rows beyond the edge get ready, too, where that is asked for', () => {
    const list = makeList(500, { ahead: 2 });
    expect(visible(list)).toHaveLength(6);
    list.scroll = 12_300;
    list.scroll += 100;
    expect(visible(list)).toEqual(Array.from({ length: 8 }, (_, place) => `item${122 + place}`));
  });

  test('come one after another where they are drawn, but at once to whoever asks for them', () => {
    const renderer = { renderPipes: {}, texture: {}, graphicsContext: {} };
    const clockOnWall = vi.spyOn(performance, 'now');
    let now = 0;
    // Whatever is looked at takes fifteen milliseconds.
    clockOnWall.mockImplementation(() => (now += 15));
    stage.renderer = renderer as unknown as typeof stage.renderer;
    const list = makeList(500);
    expect([visible(list), list.cellAt(2)?.shows, list.cellAt(4)]).toEqual([[], 'item 2', undefined]);
    clock.tick(16);
    expect(visible(list)).toEqual(['item0', 'item2']);
    for (let frame = 0; frame < 20; frame++) clock.tick(16);
    expect(visible(list)).toEqual(['item0', 'item1', 'item2', 'item3']);
    expect(list.inside.children.some((cell) => cell.culled)).toBe(false);
    list.scroll = 100; // no hole where a finger brings the next one into sight
    expect(visible(list)).toEqual(['item1', 'item2', 'item3', 'item4']);
    clockOnWall.mockRestore();
    stage.renderer = undefined;
  });

  test('on a page that isn’t open come after those that the player waits for', () => {
    stage.renderer = { renderPipes: {} } as unknown as typeof stage.renderer;
    const come: string[] = [];
    const pages = ['closed', 'open'].map((page) => {
      const list = makeList(2);
      list.render = () => void come.push(page);
      return list;
    });
    pages[0].visible = false;
    for (let frame = 0; frame < 5; frame++) clock.tick(16);
    stage.renderer = undefined;
    expect(come).toEqual(['open', 'open', 'closed', 'closed']);
  });

  test.each([
    { name: 'a grid', options: { columns: 2, gapX: 10, gapY: 20, w: 410 }, index: 3, x: 210, y: 120 },
    { name: 'a row', options: { direction: 'right', gapX: 10, w: 500, h: 100 }, index: 2, x: 420, y: 0 },
    { name: 'a grid that goes right', options: { direction: 'right', columns: 2, w: 500 }, index: 3, x: 200, y: 100 },
  ])('stand in $name', ({ options, index, x, y }) => {
    expect(makeList(9, options).cellAt(index)).toMatchObject({ x, y });
  });

  test('follow new items, also while the list moves', () => {
    const list = makeList(50);
    list.scrollTo(40, 200);
    passTime(100);
    list.items = ['a', 'b'];
    passTime(200);
    expect(visible(list)).toEqual(['item0', 'item1']);
    expect([list.scroll, list.cellAt(1)?.shows]).toEqual([0, 'b']);
  });

  test('one that fails to show its item leaves the others alone', () => {
    const report = vi.fn();
    engineHooks.report = report;
    const list = makeList(3);
    list.render = (cell, item, index) => {
      if (index === 0) throw new Error('broken');
      cell.shows = item.toUpperCase();
    };
    expect(report).toHaveBeenCalledOnce();
    expect(list.cellAt(2)?.shows).toBe('ITEM 2');
  });

  test('one that fails to be drawn leaves the others alone, too', () => {
    const report = vi.fn();
    engineHooks.report = report;
    const getGpuContext = vi.fn().mockImplementationOnce(() => {
      throw new Error('no memory');
    });
    stage.renderer = { graphicsContext: { getGpuContext } } as unknown as typeof stage.renderer;
    const list = makeList(3);
    list.render = (cell) => void cell.addChild(new Graphics());
    for (let frame = 0; frame < 20; frame++) clock.tick(16);
    stage.renderer = undefined;
    expect(report).toHaveBeenCalledOnce();
    expect(visible(list)).toEqual(['item0', 'item1', 'item2']);
  });
});

describe('the finger', () => {
  test('taps a cell or the button in it', () => {
    const list = makeList(20);
    list.scroll = 130;
    const items = vi.fn();
    const buttons = vi.fn();
    list.onItemTap(items);
    list.cellAt(2)?.btn.onTap(buttons);
    tapAt(stage.root, 20, 80);
    expect(items).toHaveBeenCalledExactlyOnceWith('item 2', 2, list.cellAt(2));
    tap(list.cellAt(2)!.btn);
    expect([items.mock.calls.length, buttons.mock.calls.length]).toEqual([1, 1]);
    drag(stage.root, [20, 80], [20, 94]); // a thumb rolls a little
    expect([items.mock.calls.length, list.scroll]).toEqual([2, 130]);
  });

  test('drags without tapping anything, and the list flies on and comes to rest', () => {
    const list = makeList(100);
    const taps = vi.fn();
    list.onItemTap(taps);
    for (const index of [0, 1, 2, 3]) list.cellAt(index)?.btn.onTap(taps);
    drag(stage.root, [170, 320], [170, 120]);
    expect(list.scroll).toBeGreaterThan(150);
    const dropped = list.scroll;
    passTime(3000);
    const rest = list.scroll;
    expect(rest).toBeGreaterThan(dropped + 100);
    passTime(500);
    expect(list.scroll).toBe(rest);
    expect(taps).not.toHaveBeenCalled();
    tapAt(stage.root, 20, 20);
    expect(taps).toHaveBeenCalledOnce();
  });

  test('hands the list over to the other thumb, and neither taps anything', () => {
    const list = makeList(100);
    const taps = vi.fn();
    list.onItemTap(taps);
    const touch = (finger: number) => (type: Parameters<typeof pointer>[1], y: number) =>
      pointer(stage.root, type, [20, y], finger);
    const [first, second] = [touch(1), touch(2)];
    first('pointerdown', 300);
    for (const y of [250, 200]) first('pointermove', y);
    const { scroll } = list;
    second('pointerdown', 320);
    first('pointerup', 190);
    second('pointermove', 280);
    expect(list.scroll).toBe(scroll + 40);
    second('pointerup', 280);
    expect(taps).not.toHaveBeenCalled();
  });

  test('pulls beyond the edge with resistance, and the list comes back', () => {
    const list = makeList(10);
    pointer(stage.root, 'pointerdown', [20, 20]);
    for (const y of [40, 340]) pointer(stage.root, 'pointermove', [20, y]);
    expect(list.scroll).toBeCloseTo(-120);
    clock.tick(200);
    pointer(stage.root, 'pointerup', [20, 340]);
    passTime(400);
    expect(list.scroll).toBe(0);
  });

  test('moves the row it goes along, not the area around it', () => {
    const area = new Scroller({ w: 300, h: 300, contentHeight: 1000, axis: 'y' });
    stage.root.addChild(area);
    const row = makeList(20, { direction: 'right', w: 300, h: 100 });
    area.inside.addChild(row);
    drag(stage.root, [250, 50], [50, 50]);
    expect([row.scroll > 100, area.scrollY]).toEqual([true, 0]);
    drag(stage.root, [50, 90], [50, 10]);
    expect(area.scrollY).toBeGreaterThan(50);
  });
});

test('a window that closes by a tap stays open while a finger scrolls it', () => {
  const area = new Scroller({ w: 300, h: 300, contentHeight: 1000, axis: 'y' });
  stage.root.addChild(area);
  const close = vi.fn();
  area.onTap(close);
  drag(stage.root, [150, 250], [150, 50]);
  expect([area.scrollY > 50, close.mock.calls.length]).toEqual([true, 0]);
  tapAt(stage.root, 150, 150);
  expect(close).toHaveBeenCalledOnce();
});

test('a scroller reaches to the far edges of its children', () => {
  const area = new Scroller({ w: 300, h: 300 });
  area.inside.addChild(new Box({ x: 500, y: 100, w: 100, h: 400, anchor: [0.5, 0] }));
  expect([area.maxX, area.maxY]).toEqual([250, 200]);
  area.scrollTo(1000, 50);
  expect(area.inside).toMatchObject({ x: -250, y: -50 });
});
