/*
 * Pins down that picture codes can neither hide a forbidden word nor make harmless text fail.
 */
import { beforeAll, expect, test } from 'vitest';
import { checkText } from './checkText';
import { loadTables } from './tables';

beforeAll(loadTables);

test.each(['来赌博', '#12#来赌博', '赌#1#博', '赌#博'])('nobody has to read %s', text => {
  expect(() => checkText(text)).toThrow();
});

test('faces and harmless words pass', () => {
  expect(() => checkText('#3#今晚喝汤#12#')).not.toThrow();
});
