/*
 * Checks line breaking, fitting and HTML parsing without a canvas: the made-up `measure` gives
 * widths that can be added up by hand, and `read` turns laid-out lines back into strings to
 * compare.
 */
import { expect, test } from 'vitest';
import { breakLines, fitText, type Line, type Measure, type Run } from './layoutText';
import { parseHtml } from './parseHtml';
import { TextStyles } from './TextStyles';

/** Chinese characters are as wide as high, all others half as wide. */
const measure: Measure = (char, { size }) => (char.charCodeAt(0) < 0x2000 ? size / 2 : size);
/**
 * The plain look sets no line height, so a line is 1.3 times its size, rounded: 31 for 24.
 */
const run = (text: string, size = 20): Run => ({ ...TextStyles.get(), size, text });
const read = (lines: Line[]) => lines.map(line => line.chars.map(char => char.char).join(''));

test.each([
  ['between any two characters', '招募员工', 60, ['招募员', '工']],
  ['not before a closing mark', '领取奖励，好', 80, ['领取奖', '励，好']],
  ['not after an opening mark', '点击（限时）', 60, ['点击', '（限', '时）']],
  ['not inside a word or a number', '赚 12800 元', 70, ['赚 ', '12800 ', '元']],
  ['inside a word that no line can hold', 'abcdefghij', 40, ['abcd', 'efgh', 'ij']],
  ['where the text says so', '一\n\n二', 100, ['一', '', '二']],
])('a line breaks %s', (_, text, width, lines) => {
  expect(read(breakLines([run(text)], width, measure))).toEqual(lines);
});

test('a name shrinks to fit, but never below 20, and then ends in an ellipsis', () => {
  const shown = (text: string, width: number) => fitText([run(text, 28)], width, 40, false, measure)[0]!;
  const sizes = (line: Line) => line.chars.map(char => char.run.size);
  expect(sizes(shown('林小满', 100))).toEqual([28, 28, 28]);
  // At 28 the five take 140; the first guess, 4 smaller, makes them exactly 120.
  const smaller = shown('林小满的店', 120);
  expect(new Set(sizes(smaller))).toEqual(new Set([24]));
  // At 20 the nine still need 180. Four and the ellipsis, here as wide as a letter, fill the 100.
  const short = shown('超长的昵称会被截断', 100);
  expect(read([short])).toEqual(['超长的昵…']);
  expect(short.width).toBeLessThanOrEqual(100);
});

test('a paragraph fits its box by smaller letters, and loses its end only when that is not enough', () => {
  const lines = (text: string, height: number) => read(fitText([run(text, 24)], 96, height, true, measure));
  expect(lines('今天生意真好', 62)).toEqual(['今天生意', '真好']);
  // Two lines are 62 high at 24 and come down to 54 only at 21.
  expect(lines('今天生意真好啊啊', 54)).toEqual(['今天生意', '真好啊啊']);
  // Even at 20 three lines need 78, so the third is dropped.
  expect(lines('今天生意真好明天也会很好', 54)).toEqual(['今天生意', '真好明…']);
});

// In the second case the widest line is 110, so the retry at 109 moves a character down. In the
// third the retry still leaves one alone, so the first layout stays.
test.each([
  ['takes one along', '路过谁家的桌子，手别太快。', ['路过谁家的', '桌子，手别', '太快。']],
  ['takes one along from a line with room left', 'x路过谁家的桌。', ['x路过谁家', '的桌。']],
  ['stays where the text itself breaks', '一二三四五六七八九十\n好', ['一二三四五六', '七八九十', '好']],
])('a character alone in the last line %s', (_, text, lines) => {
  expect(read(fitText([run(text)], 120, 200, true, measure))).toEqual(lines);
});

test('text in HTML keeps colours, sizes, links and breaks, and forgets them where they end', () => {
  const runs = parseHtml(
    `获得<span style='color:#EE423F;font-size:30px'>奖杯<font color="#1EA009">x2</font></span>&amp;<a href='bag'>看</a><br/>好`,
    TextStyles.get(),
  );
  // The inner `font` sets only a colour, so `x2` keeps the 30 of the span around it.
  expect(runs.map(({ text, color, size, link }) => [text, color, size, link])).toEqual([
    ['获得', '#5A3220', 24, undefined],
    ['奖杯', '#EE423F', 30, undefined],
    ['x2', '#1EA009', 30, undefined],
    ['&', '#5A3220', 24, undefined],
    ['看', '#5A3220', 24, 'bag'],
    ['\n', '#5A3220', 24, undefined],
    ['好', '#5A3220', 24, undefined],
  ]);
});
