import { readFileSync } from 'node:fs';
import { Worker } from 'node:worker_threads';
import { cached, hashOf } from './lib/cache.ts';
import { Output } from './lib/output.ts';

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
 * Each face twice: `font/hky.woff2` holds the characters of the game's own texts and is there for the first screen,
 * `font/hky-full.woff2` follows for what players write.
 */
export async function genFonts(text: string) {
  const out = new Output(['font']);
  const characters = [...new Set(text + ALWAYS)].sort().join('');
  const faces = Object.entries(FACES).map(async ([family, file]): Promise<[string, Buffer][]> => {
    const full = readFileSync(new URL(`./fonts/${file}.woff2`, import.meta.url));
    const subset = await cached(`${hashOf(full, characters)}.woff2`, () => subsetOf(full, characters));
    return [
      [`font/${family}.woff2`, subset],
      [`font/${family}-full.woff2`, full],
    ];
  });
  const files = (await Promise.all(faces)).flat().map(([path, bytes]) => [path, out.add(path, bytes)]);
  out.finish('fonts', Object.fromEntries(files));
}
