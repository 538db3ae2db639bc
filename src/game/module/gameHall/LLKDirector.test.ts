import { beforeEach, expect, test } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { CARDS, LLKDirector } from './LLKDirector';

beforeEach(() => Singleton.resetAll());

/** A board with these cards in its inner cells; "." is none. */
function boardOf(...rows: string[]): LLKDirector {
  const board = new LLKDirector();
  board.start();
  const cells = board.getMaps() as number[];
  cells.fill(0);
  for (const [x, row] of rows.entries())
    for (const [y, card] of [...row].entries()) cells[cellOf(x + 1, y + 1)] = Number(card) || 0;
  return board;
}

const cellOf = (row: number, column: number) => row * 10 + column;

test('a new board has eight cards of each kind, none at its edge, and two that can be linked', () => {
  const board = new LLKDirector();
  board.start();
  const cells = board.getMaps();
  for (let kind = 1; kind <= 8; kind++) expect(cells.filter((card) => card === kind)).toHaveLength(CARDS / 8);
  const edge = cells.filter((_, i) => i < 10 || i >= 90 || i % 10 === 0 || i % 10 === 9);
  expect(edge.every((card) => card === 0)).toBe(true);
  expect(board.findPair()).toBeDefined();
});

test.each([
  { how: 'side by side', rows: ['11'], to: [1, 2], path: ['1,1', '1,2'] },
  { how: 'with one corner', rows: ['1..', '..1'], to: [2, 3], path: ['1,1', '1,3', '2,3'] },
  {
    how: 'around the others, over the free edge',
    rows: ['1231', '4564'],
    to: [1, 4],
    path: ['1,1', '0,1', '0,4', '1,4'],
  },
  { how: 'not when it takes three corners', rows: ['123', '456', '781'], to: [3, 3], path: undefined },
  { how: 'not when they differ', rows: ['12'], to: [1, 2], path: undefined },
])('two cards are linked $how', ({ rows, to: [row, column], path }) => {
  const board = boardOf(...rows);
  const checks: unknown[] = [];
  EventCenter.listen(EventName.LLK_CHECK_SUCCESS, (...check: unknown[]) => {
    checks.push(check);
    expect(board.getMaps()[11]).toBe(1); // the screen still finds what it shall draw
  });
  board.logSelectedPos(11, true);
  board.logSelectedPos(cellOf(row, column), true);
  expect(checks).toEqual([[path !== undefined, 11, cellOf(row, column)]]);
  if (path) expect(board.getArrPath().map(({ x, y }) => `${x},${y}`)).toEqual(path);
  expect(board.getMaps()[11]).toBe(path ? 0 : 1);
});

test('a card that was let go again is no part of a pair', () => {
  const board = boardOf('112');
  board.logSelectedPos(11, true);
  board.logSelectedPos(11, false);
  board.logSelectedPos(12, true);
  expect(board.getMaps()[12]).toBe(1);
  board.logSelectedPos(11, true);
  expect(board.getMaps()[12]).toBe(0);
});

test('a board on which nothing can be linked is dealt anew, with the same cards', () => {
  const board = boardOf('3453');
  let dealt = 0;
  EventCenter.listen(EventName.LLK_GAME_REFRESH, () => dealt++);
  expect(board.checkEndGame()).toBe(false);
  expect(dealt).toBe(0);
  const cells = board.getMaps() as number[];
  const full = Array.from({ length: 64 }, (_, i) => (i === 27 || i === 36 ? 8 : 10 + i));
  for (const [i, card] of full.entries()) cells[cellOf(1 + Math.floor(i / 8), 1 + (i % 8))] = card;
  expect(board.checkEndGame()).toBe(false);
  expect(dealt).toBe(1);
  expect([...board.getMaps()].filter(Boolean).sort()).toEqual([...full].sort());
  expect(board.findPair()).toBeDefined();
  cells.fill(0);
  expect(board.checkEndGame()).toBe(true);
});
