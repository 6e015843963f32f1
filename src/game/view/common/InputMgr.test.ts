/*
 * Checks the two stages a written text goes through: the optional word-check service, then the
 * local masking of banned words. The word list and the HTTP call are faked, and the service is
 * switched on per test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CommonUtils } from '@/data/CommonUtils';
import { GameConfig } from '@/data/GameConfig';
import { Http } from '@/qj/engine/Http';
import { bbLog } from '@/qj/util/LogMgr';
import { InputMgr } from './InputMgr';

/**
 * "**" is not a valid regular expression, so a word used as a pattern without escaping would make
 * these tests fail.
 */
const words = ['Bad', '坏蛋', '**', ''].map((v, k) => ({ k, v }));
vi.spyOn(CommonUtils, 'ShieldWordRef', 'get').mockImplementation(() => words as never);

// Both settings are static and would otherwise send the texts of later tests to the service.
afterEach(() => {
  InputMgr.usesService = false;
  GameConfig.wordCheckUrl = '';
});

test.each([
  ['a clean text keeps its case', ' Hello ', true, 'Hello'],
  ['every banned word is masked, whatever its case', 'A BAD day, bad 坏蛋', false, 'a *** day, *** **'],
  ['nothing is left of a banned word', 'bad', false, '***'],
  ['a picture sign lets a text pass', 'bad #12#', true, 'bad #12#'],
])('%s', async (_, text, result, msg) => {
  // A mask has one star per character: "bad" gives three, "坏蛋" two.
  expect(await InputMgr.msgSecCheck(text)).toEqual({ result, msg });
});

test.each([
  ['passes', { code: 200, content: '0' }, true],
  ['refuses', { code: 200, content: 1 }, false],
  ['is out of order', { code: 500, content: 0 }, false],
  ['answers nothing', null, false],
])('the word-check service %s', async (_, reply, result) => {
  // The service is asked only when this flag and the address are both set.
  InputMgr.usesService = true;
  GameConfig.wordCheckUrl = 'https://check';
  const post = vi.spyOn(Http, 'post').mockResolvedValue(reply);
  // The content may be the text "0" or the number 0, but a code other than 200 refuses even then.
  expect(await InputMgr.msgSecCheck(' Hi ')).toEqual({ result, msg: 'Hi' });
  expect(post).toHaveBeenCalledWith('https://check', expect.objectContaining({ words: 'Hi' }));
});

test('a service that cannot be reached refuses, and that is logged', async () => {
  InputMgr.usesService = true;
  GameConfig.wordCheckUrl = 'https://check';
  vi.spyOn(Http, 'post').mockRejectedValue(new Error('offline'));
  const log = vi.spyOn(bbLog, 'error').mockImplementation(() => {});
  expect((await InputMgr.msgSecCheck('Hi')).result).toBe(false);
  expect(log.mock.lastCall![0]).toContain('InputMgr.msgSecCheck exception, msg=Hi param=');
});

test('emoji are found, dingbats are not', () => {
  expect(['林😀', '林❤', '林'].map(InputMgr.isHaveEmoji)).toEqual([true, false, false]);
});
