import { readFileSync } from 'node:fs';
import { Worker } from 'node:worker_threads';
import { cached, hashOf } from './lib/cache.ts';
import { Output } from './lib/output.ts';
import type { Wants } from './lib/scan.ts';

const FACES = { hky: 'city-round-heavy', fz: 'city-round' };
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i));
const ALWAYS = `${ASCII.join('')}，。！？：；、（）《》“”…·×¥+`;

/** Takes a second or two of pure computing: on a thread of its own, beside the drawing. */
const subsetOf = (font: Buffer, characters: string) =>
  new Promise<Uint8Array>((resolve, reject) => {
    const worker = new Worker(new URL('lib/subsetWorker.js', import.meta.url), {
      workerData: { font, characters },
    });
    worker.once('message', resolve).once('error', reject);
  });

/**
 * Each face in three files: `font/hky.woff2` holds the characters of the login screen, `font/hky-game.woff2` the others
 * of the game's own texts, and `font/hky-full.woff2` follows for what players write.
 */
export async function genFonts({ text, firstText }: Pick<Wants, 'text' | 'firstText'>) {
  const out = new Output(['font']);
  const first = new Set(firstText + ALWAYS);
  const rest = new Set([...text].filter(character => !first.has(character)));
  const faces = Object.entries(FACES).map(async ([family, file]): Promise<[string, Buffer][]> => {
    const full = readFileSync(new URL(`./fonts/${file}.woff2`, import.meta.url));
    const part = (characters: Set<string>) => {
      const sorted = [...characters].sort().join('');
      return cached(`${hashOf(full, sorted)}.woff2`, () => subsetOf(full, sorted));
    };
    const [start, game] = await Promise.all([part(first), part(rest)]);
    return [
      [`font/${family}.woff2`, start],
      [`font/${family}-game.woff2`, game],
      [`font/${family}-full.woff2`, full],
    ];
  });
  const files = (await Promise.all(faces)).flat().map(([path, bytes]) => [path, out.add(path, bytes)]);
  out.finish('fonts', Object.fromEntries(files));
}
