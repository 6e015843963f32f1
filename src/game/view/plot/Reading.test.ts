/*
 * Walks scenes of the dialogue tables with Reading and checks how inRows breaks texts. The tables
 * are loaded from disk once, before the tests, and the chapter list made there drives the walk
 * through the mainline. A Reading moves on and gathers its past, so a new one is opened for each
 * walk.
 */
import { beforeAll, expect, test } from 'vitest';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { scenesOf } from '@/data/ref/mainlineRoad';
import { StageRefMgr } from '@/data/ref/StageRefMgr';
import { inRows } from './inRows';
import { Reading } from './Reading';

const open = (groupId: number) => new Reading(DialogueRefMgr.it.getDialogueRefsByGroupId(groupId)!);
let chapters: number[];

beforeAll(async () => {
  loadTablesFromDisk();
  // The last chapter is left out: a maxChapter of 5 gives 1, 2, 3, 4.
  chapters = Array.from({ length: StageRefMgr.it.maxChapter - 1 }, (_, i) => i + 1);
  for (const chapter of chapters) await DialogueRefMgr.it.loadDialogueMainRef(chapter);
});

test('an answer is followed by its own lines only, then the scene goes on for all', () => {
  const told = (index: number) => {
    const reading = open(104);
    expect([reading.skip(), reading.current.desc]).toEqual([true, '小满看着你。她的勺子，已经伸进锅里了。']);
    // skip() stopped one line before the choice, so the first next() lands on it and the second
    // has nowhere to go until answer() is called.
    expect([reading.next(), reading.isChoice, reading.next()]).toEqual([true, true, false]);
    reading.answer(index);
    while (reading.next());
    return reading.past.map(({ text }) => text);
  };
  const [first, second] = [told(0), told(1)];
  expect(first).toContain('掌柜说了，管够！……掌柜，骨头钱不太够管够。');
  expect(second).toContain('头一回有人信我欠的。明天准还。');
  expect(first.filter(text => !second.includes(text))).toHaveLength(3);
  expect([first.at(-1), second.at(-1)]).toEqual(Array(2).fill('他笑得很响。隔壁有人推开窗：“哪家的汤？”'));
});

test('every scene of the mainline comes to its end by every answer, and every line fits its box', () => {
  for (const group of chapters.flatMap(scenesOf)) {
    // Without a choice ahead one pass is enough. Otherwise the first choice sets the number of
    // passes, and the same index is given at later choices, which therefore need at least as many
    // answers.
    const { length } = open(group).skip() ? [...answersOf(group)] : [0];
    for (let index = 0; index < length; index++) {
      const reading = open(group);
      while (reading.isChoice ? reading.answer(index) : reading.next());
      // The walk also stops when an id leads to no row; asking for 0 tells a real end from such a
      // broken link.
      expect(reading.current.next, `scene ${group}`).toBe(0);
      for (const { text } of reading.past) expect(text.length, text).toBeLessThanOrEqual(36);
    }
  }
});

function answersOf(group: number) {
  const reading = open(group);
  reading.skip();
  reading.next();
  return reading.answers;
}

test.each([
  ['够了，一行。', '够了，一行。'],
  ['小灯，管这条街的灯。以前八盏，现在，你数。', '小灯，管这条街的灯。\n以前八盏，现在，你数。'],
  ['他笑得很响。隔壁有人推开窗：“哪家的汤？”', '他笑得很响。隔壁有人推开窗：\n“哪家的汤？”'],
  ['一二三四五六七八九十一二三四五六七八九十一二三，四', '一二三四五六七八九十一二三四五六七八九十一二三，四'],
])('%s', (text, rows) => expect(inRows(text)).toBe(rows));

test.each([
  [101, 'lane-dawn', '0'],
  [201, 'lane-dawn', '1'],
  [807, 'lane-night', '7'],
  [1105, 'lane-night', '7'],
  [1107, 'street-night', ''],
])('in scene %d the street is %s, with the lamps that were lit so far', (group, bg, lamps) => {
  expect(open(group).current).toMatchObject({ bg, specialEffectParam: lamps });
});
