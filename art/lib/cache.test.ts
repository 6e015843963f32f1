/*
 * Checks that `cached` forgets a failed attempt, so the same key runs `make` again.
 */
import { rmSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { cached } from './cache.ts';

test('what a full disk kept from being made is made when somebody asks again', async () => {
  // A file left under this key would be read without calling `make`.
  const key = `test-${process.pid}`;
  const make = vi.fn(async () => Buffer.from('picture'));
  make.mockRejectedValueOnce(new Error('The disk is full'));
  await expect(cached(key, make)).rejects.toThrow('full');
  expect(`${await cached(key, make)}`).toBe('picture');
  rmSync(`.cache/art/${key}`);
});
