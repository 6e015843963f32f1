/*
 * Checks that a missing picture is drawn on request, with real worker processes and the real
 * output folder. One picture is deleted before each test and put back after it.
 */
import type { ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, rmSync } from 'node:fs';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { filesOf, write } from '../../art/lib/output.ts';
import { FIRST } from '../../art/wanted.ts';
import { PicturesOnDemand } from './PicturesOnDemand.ts';

const [path] = FIRST;
const file = filesOf('art')[path!]!;
/**
 * Read before any test deletes it, both to compare with and to restore.
 */
const known = readFileSync(`gen/public/${file}`);

beforeEach(() => rmSync(`gen/public/${file}`));
afterEach(() => write(file, known));

test('a picture that is not drawn yet comes when a page asks for it, also by the name of an older build', async () => {
  // Puts a tag of eight digits before the extension, as in a.00000000.png.
  const found = await new PicturesOnDemand().find(`/res/${path!.replace(/\.\w+$/, '.00000000$&')}`);
  expect(readFileSync(found!)).toEqual(known);
});

test('it comes, too, when a machine without memory has ended all who draw', async () => {
  const pictures = new PicturesOnDemand();
  // The object's only values are its two workers.
  const drawers: ChildProcess[] = Object.values(pictures);
  for (const one of drawers) one.kill('SIGKILL');
  await Promise.all(drawers.map(one => once(one, 'exit')));
  const found = await pictures.find(`/${file}`);
  expect(readFileSync(found!)).toEqual(known);
});
