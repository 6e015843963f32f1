/*
 * Checks the lists without drawing: each test builds one, moves or taps it, and reads the
 * positions and data of its living cells. `makeList` gives the common shape, with rows 50 high and
 * gaps of 10, so that row n starts at n * 60.
 */
import { expect, test, vi } from 'vitest';
import { ExtList } from '../view/common/ExtList';
import { Box } from './Box';
import { List } from './List';

class Cell extends Box {
  shown = -1;
  constructor() {
    super();
    this.width = 100;
    this.height = 50;
  }
  setData(value: number) {
    this.shown = value;
  }
}

function makeList(count: number, props: Partial<List<Cell, number>> = {}) {
  const list = new List<Cell, number>();
  Object.assign(list, { width: 340, height: 200, spaceY: 10, itemRender: Cell, ...props });
  // Set last, so the rows are laid out with the sizes and the cell class already known.
  list.array = Array.from({ length: count }, (_, index) => index);
  return list;
}

/**
 * Reused cells come in no fixed order, hence the sort.
 */
const inSight = (list: List<Cell, number>) => list.cells.map(cell => cell.shown).sort((a, b) => a - b);

test('ten thousand rows need only the cells in sight, whatever way the list goes', () => {
  const list = makeList(10_000);
  const cells = new Set(list.cells);
  // A height of 200 at 60 a row touches five rows at most; the bound leaves room for one more.
  expect(cells.size).toBeLessThan(7);
  for (const position of [30, 59_000, 5, 300_000, 1e9]) list.scrollPosition = position;
  expect(inSight(list).at(-1)).toBe(9999);
  // Compares the objects themselves: after all these jumps the list still uses the cells it began
  // with.
  expect(list.cells.every(cell => cells.has(cell))).toBe(true);
  list.scrollTo(500);
  expect(list.getCell(500)?.y).toBe(500 * 60);
});

test('a grid fills its lines, and a shorter array takes the list back from beyond its end', () => {
  const list = makeList(100, { repeatX: 3, spaceX: 20 });
  list.scrollPosition = 1e9;
  expect(list.getCell(99)).toMatchObject({ x: 0, y: 33 * 60 });
  list.array = [7, 8];
  expect(list.scrollPosition).toBe(0);
  expect(inSight(list)).toEqual([7, 8]);
  expect(list.getCell(1)).toMatchObject({ x: 120, y: 0 });
  list.array = [];
  expect(list.cells).toEqual([]);
});

test('without a height of its own a list is as high as its rows', () => {
  const list = makeList(5, { height: Number.NaN });
  // The gap after the last row does not count: 290, not 300.
  expect(list.height).toBe(5 * 60 - 10);
  expect(list.cells).toHaveLength(5);
});

test('choosing a row tells its data and draws it and the former one again', () => {
  const list = makeList(10);
  const chosen = vi.fn();
  const drawn: number[] = [];
  list.onSelect = chosen;
  list.getCell(2)!.onTap!();
  // Set after the first tap, so it records only what the second one redraws: row 2, which loses
  // the choice, and row 1, which gains it.
  list.renderHandler = (_, index) => drawn.push(index);
  list.getCell(1)!.onTap!();
  expect(chosen.mock.calls).toEqual([
    [2, 2],
    [1, 1],
  ]);
  expect(drawn.sort()).toEqual([1, 2]);
});

test('rows of different heights follow each other without gaps', () => {
  const list = new ExtList<Cell, number>();
  Object.assign(list, { width: 100, height: 200, itemRender: Cell });
  list.renderHandler = (cell, _, height) => {
    cell.height = height;
  };
  // Each number is its own row's height: 20, 40, 60, 80, 100, and again from 20.
  list.array = Array.from({ length: 200 }, (_, index) => 20 + (index % 5) * 20);
  const check = () => {
    const cells = list.cells.sort((a, b) => a.y - b.y);
    for (const [index, cell] of cells.slice(1).entries()) expect(cell.y).toBe(cells[index]!.y + cells[index]!.height);
    expect(cells[0]!.y).toBeLessThanOrEqual(list.scrollPosition);
    const last = cells.at(-1)!;
    expect(last.y + last.height).toBeGreaterThanOrEqual(list.scrollPosition + 200);
  };
  // Goes back as well as forward, so rows are also laid out above those last shown.
  for (const position of [0, 333, 4000, 1000]) {
    list.scrollPosition = position;
    check();
  }
  list.scrollTo(199);
  check();
  expect(list.getCell(199)).not.toBeNull();
});
