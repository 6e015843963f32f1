import { readFileSync } from 'node:fs';
import { ShieldWordUtil } from '../src/data/ref/ShieldWordUtil.ts';

const words = readFileSync(new URL('shield-words.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n');

/** Words that players may not write. They are shipped enciphered, so that nobody reads them in the package. */
export default {
  file: 'ShieldWordRef',
  columns: ['k', 'v'],
  rows: words.map((word, i) => [i + 1, ShieldWordUtil.encrypt(word)]),
};
