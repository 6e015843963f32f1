/*
 * Tests the placing rules against the tables from disk, which each test loads first because sizes
 * and kinds are looked up there.
 */
import { expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ManorTemplateRefMgr } from '@/data/ref/ManorTemplateRefMgr';
import { canStand, drawingOrder, layoutOf } from './manorRules';

const STOOL = 310002;
const SCREEN = 310005;
const RUG = 310006;

test('what stands in front is drawn later, also beside long pieces', () => {
  loadTablesFromDisk();
  const piece = (id: number, refId: number, x: number, y: number) => ({ id, refId, areaId: 1, x, y, flip: false });
  // The screen is three cells long: one stool stands behind its far end, another before its near one.
  const furniture = [piece(1, STOOL, 2, 3), piece(2, SCREEN, 0, 2), piece(3, STOOL, 2, 1), piece(4, RUG, 5, 5)];
  // The rug comes first despite the largest x + y. By that sum alone the screen (2) would precede
  // the stool at 2, 1 (3), which stands behind it.
  expect(drawingOrder(furniture).map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

test('ready arrangements fit their areas', () => {
  loadTablesFromDisk();
  for (const { areaId, name, layout } of ManorTemplateRefMgr.it.getRefs()) {
    const furniture = layoutOf(areaId, layout);
    // Each piece may be compared with the whole arrangement, since canStand skips the one with its
    // own id.
    const wrong = furniture.filter(piece => !canStand(piece, furniture)).map(({ refId, x, y }) => `${refId} ${x} ${y}`);
    expect(wrong, name).toEqual([]);
  }
});
