/*
 * Checks the pure text and reward helpers without opening a dialog: the order of the demands,
 * which outcome text wins, and how council experience is filtered.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { requirements, resultText, shownReward } from './eventTexts';

/**
 * Strips the font tags, so the expected lines hold the words without their colours.
 */
const plain = (lines: string[]) => lines.map(line => line.replace(/<[^>]+>/g, ''));
const item = (itemRefId: number) => ({ itemRefId, count: 1, lock: false, itemType: 1, attr: [] });

test('an event lists whom it asks for, in a fixed order', () => {
  expect(requirements({ country: 0, sex: 0, configType: 0 })).toEqual([]);
  expect(plain(requirements({ country: 2, sex: 1, configType: 1 }))).toEqual([
    '必须派遣北凉国籍伙伴',
    '必须派遣男性别伙伴',
    '经营越高,成功率越高',
  ]);
});

test('a choice tells its own outcome, whatever the server thinks of it', () => {
  const texts = { result1: 'one', result2: 'two', text1: 'won', text2: 'lost' };
  // Success is false both times, yet 1 gives 'one' and 2 gives 'two'.
  expect([1, 2].map(chosen => resultText({ ...texts, type: 1 }, false, chosen))).toEqual(['one', 'two']);
  // Type 2 is no choice, so the chosen talent id 300001 has no effect on the text.
  expect([true, false].map(success => resultText({ ...texts, type: 2 }, success, 300001))).toEqual(['won', 'lost']);
});

test('one stack of council experience is not shown', () => {
  const { DOLLAR, MANAGER_EXP } = eCURRENCY_INITIAL_TYPE;
  // Of the two experience stacks around the money, the first goes and the last stays.
  const shown = shownReward([item(MANAGER_EXP), item(DOLLAR), item(MANAGER_EXP)]);
  expect(shown.map(({ itemRefId }) => itemRefId)).toEqual([DOLLAR, MANAGER_EXP]);
});
