import { readFileSync, rmSync } from 'node:fs';
import { expect, test } from 'vitest';
import { filesOf, write } from '../../art/lib/output.ts';
import { FIRST } from '../../art/wanted.ts';
import { PicturesOnDemand } from './PicturesOnDemand.ts';

test('a picture that is not drawn yet comes when a page asks for it, also by the name of an older build', async () => {
  const [path] = FIRST;
  const file = filesOf('art')[path!]!;
  const known = readFileSync(`gen/public/${file}`);
  rmSync(`gen/public/${file}`);
  try {
    const found = await new PicturesOnDemand().find(`/res/${path!.replace(/\.\w+$/, '.00000000$&')}`);
    expect(readFileSync(found!)).toEqual(known);
  } finally {
    write(file, known);
  }
});
