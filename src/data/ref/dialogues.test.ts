/*
 * Checks how `DialogueRefMgr` gets its rows: chapters are loaded on demand from files of ten
 * chapters each, while observatory dialogues are handed in directly. The tables come from disk,
 * and spies on `RefTableMgr.it.readFile` count the reads or make one fail. Both kinds of rows are
 * then looked up through the same two getters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { bbLog } from '@/qj/util/LogMgr';
import { type DialogueRef, DialogueRefMgr } from './DialogueRefMgr';
import { loadTablesFromDisk } from './disk';
import { RefTableMgr } from './RefTableMgr';

loadTablesFromDisk();
const line = (dialogueId: number, dialogueGroupId: number, desc = '') =>
  ({ dialogueId, dialogueGroupId, desc }) as DialogueRef;
const ids = (rows?: DialogueRef[]) => rows?.map(({ dialogueId }) => dialogueId);

let re: DialogueRefMgr;
beforeEach(() => {
  // A new manager for each test, so that none finds rows that an earlier one loaded.
  re = new DialogueRefMgr();
});

test('ten chapters come in one file, each line once', async () => {
  const read = vi.spyOn(RefTableMgr.it, 'readFile');
  // Chapters 3, 7 and 10 are asked for at once and share file 1, so it may be read only once;
  // chapter 11 begins file 2.
  await Promise.all([3, 7, 10].map(chapter => re.loadDialogueMainRef(chapter)));
  await re.loadDialogueMainRef(11);
  expect(read.mock.calls.flat()).toEqual(['DialogueMainRef_1', 'DialogueMainRef_2']);
  const scene = re.getDialogueRefsByGroupId(101)!;
  expect(ids(scene)).toEqual(Array.from({ length: 10 }, (_, i) => 10101 + i));
  // Shortening the returned list must not shorten the scene for the next caller.
  scene.pop();
  expect(re.getDialogueRefsByGroupId(101)).toHaveLength(10);
  expect(re.getDialogueRefById(110101)?.dialogueGroupId).toBe(1101);
});

test('a chapter without a file is refused with a word, one that did not arrive is asked for again', async () => {
  const warn = vi.spyOn(bbLog, 'warn').mockImplementation(() => {});
  await re.loadDialogueMainRef(700);
  expect(warn.mock.lastCall).toEqual([
    expect.stringMatching(/^当前的ref文件不存在: DialogueMainRef_70, 当前章节数：700, 最大存在章节数：\d+$/),
  ]);
  // Only the next read fails; the second attempt at chapter 21 reaches the real reader again.
  vi.spyOn(RefTableMgr.it, 'readFile').mockRejectedValueOnce(new Error('line cut'));
  await re.loadDialogueMainRef(21);
  expect(re.getDialogueRefsByGroupId(2101)).toBeUndefined();
  await re.loadDialogueMainRef(21);
  expect(re.getDialogueRefsByGroupId(2101)).toBeDefined();
});

test('what the observatory hands in stands behind the rest and is replaced whole', () => {
  re.setObservatoryDialogue([line(1, 9), line(2, 9)]);
  expect([ids(re.getDialogueRefsByGroupId(9)), re.getDialogueRefById(2)?.dialogueGroupId]).toEqual([[1, 2], 9]);
  re.setObservatoryDialogue([line(3, 8)]);
  expect([re.getDialogueRefsByGroupId(9), ids(re.getDialogueRefsByGroupId(8))]).toEqual([undefined, [3]]);
});
