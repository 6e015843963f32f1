/*
 * Runs `replaceShieldWorld` against the real word list and, for speed, against ten thousand
 * made-up words. The list has to be loaded before the cases that expect masks.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { CommonUtils } from './CommonUtils';
import { loadTablesFromDisk } from './ref/disk';
import { ShieldWordRefMgr } from './ref/ShieldWordRefMgr';
import { replaceShieldWorld } from './shieldWords';

beforeAll(async () => {
  loadTablesFromDisk();
  // This must run before the loading, while the word still passes. Later the same word is masked,
  // so the cached words have to follow the new list.
  expect(replaceShieldWorld(true, '赌博')).toEqual({ result: true, msg: '赌博' });
  await Promise.all([ShieldWordRefMgr.it.loadShieldWord(), ShieldWordRefMgr.it.loadShieldWord()]);
});

// Each row holds the text, the expected result and the expected message. Hidden characters are
// dealt with first, so that text comes back stripped but unmasked.
test.each([
  ['今晚一起做任务吗 Hello', true, '今晚一起做任务吗 Hello'],
  ['来赌博，Fuck，赌博', false, '来**，****，**'],
  ['赌博', false, '**'],
  ['#12#赌博', true, '#12#赌博'],
  ['赌\u200B\u202E博', false, '赌博'],
  ['喝汤❤️👨‍👩‍👧', true, '喝汤❤️👨‍👩‍👧'],
])('%s', (text, result, msg) => expect(replaceShieldWorld(true, text)).toEqual({ result, msg }));

test('a refusal by an earlier check stays one', () => {
  expect(replaceShieldWorld(false, '你好')).toEqual({ result: false, msg: '你好' });
});

test('random names pass the check', () => {
  for (let i = 0; i < 50; i++) expect(replaceShieldWorld(true, CommonUtils.getRandomName()).result).toBe(true);
});

test('ten thousand words cost hardly more than looking for them', () => {
  // The text below takes every fifth of the possible first characters, so about one word in five
  // passes the quick test on `word[0]`, and none occurs whole.
  const word = (i: number) => String.fromCharCode(0x4e00 + (i % 997), 0x5e00 + (i % 4093), 0x6e00 + (i % 31));
  const words = Array.from({ length: 10_000 }, (_, k) => ({ k, v: word(k) }));
  vi.spyOn(CommonUtils, 'ShieldWordRef', 'get').mockReturnValue(words);
  const text = Array.from({ length: 200 }, (_, i) => String.fromCharCode(0x4e00 + i * 5)).join('');
  // The fastest of 20 runs counts, which leaves out warm-up and the lower-casing of the list in
  // the first run.
  const best = (run: () => void) =>
    Math.min(
      ...Array.from({ length: 20 }, () => {
        const start = performance.now();
        run();
        return performance.now() - start;
      }),
    );
  expect(best(() => replaceShieldWorld(true, text))).toBeLessThan(
    2 * best(() => words.filter(({ v }) => text.includes(v))),
  );
  vi.restoreAllMocks();
});
