/*
 * Pins the exact texts that numbers turn into: shortened amounts, held against needed, rank
 * scores, Chinese numerals and filled "%s" marks, and the reading of 64-bit values.
 */
import { expect, test } from 'vitest';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from './GameUtil';

// Surplus digits are cut, not rounded: 88,888 is 8.888万 and reads 8.88万, and 1234.9 reads 1,234.
test.each([
  [0, '0'],
  [9999, '9,999'],
  [88_888, '8.88万'],
  [100000, '10万'],
  [128_888_888, '1.28亿'],
  [115_000_000, '1.15亿'],
  [99_999_999, '9,999万'],
  [123_456_789, '1.23亿'],
  [45_678_900_000, '456.7亿'],
  [3_000_000_000_000, '3万亿'],
  [-250_000, '-25万'],
  [12_800_000, '1,280万'],
  [1234.9, '1,234'],
])('%d is shortened to %s', (value, text) => expect(MathUtil.brief(value)).toBe(text));

test('what is not enough never reads as enough, and nobody counts plenty', () => {
  const texts = [
    [79_610, 79_682],
    [20, 30],
    [50_000, 30_000],
    [11_700_000_000, 30_000],
  ].map(([held, needed]) => MathUtil.briefOf(held!, needed!));
  // Both 79,610 and 79,682 would shorten to 7.96万 and look equal, so the missing 72 is named
  // instead. With 11.7 billion held, only the need is left.
  expect(texts).toEqual(['还差72', '20/30', '5万/3万', '3万']);
});

test('scores that decide a rank stay exact for longer', () => {
  expect(MathUtil.activityBrief(99_999_999)).toBe('99,999,999');
  expect(MathUtil.activityBrief(250_000_000)).toBe('2.5亿');
});

test.each([
  [0, '零'],
  [3, '三'],
  [10, '十'],
  [12, '十二'],
  [20, '二十'],
  [105, '一百零五'],
  [110, '一百一十'],
  [1005, '一千零五'],
  [10005, '一万零五'],
  [20000, '二万'],
  [100_200_000, '一亿零二十万'],
  [100_000_001, '一亿零一'],
])('%d is written %s', (value, text) => expect(GameUtil.numberToChinese(value)).toBe(text));

test('"%s" marks take the values in order, whatever these hold', () => {
  // As a plain replacement string, "$&" would be expanded by `replaceAll`; it has to come out
  // untouched.
  expect(GameUtil.javaFormat(Language.languageDress.dressConfirmBuyClothes, '%s$&', '钻石')).toBe(
    '是否消耗%s$&钻石购买该服装？',
  );
  expect(GameUtil.javaFormat(Language.p255, 3)).toBe('第3次带货结果');
});

test('64-bit values arrive as numbers, texts or nothing', () => {
  expect([3_970_000_000, '3970000000', undefined].map(GameUtil.longToNumber)).toEqual([
    3_970_000_000, 3_970_000_000, 0,
  ]);
});
