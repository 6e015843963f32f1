import { readFileSync } from 'node:fs';
import { Worker } from 'node:worker_threads';
import { cached, hashOf } from './lib/cache.ts';
import type { Made } from './lib/made.ts';
import { Output } from './lib/output.ts';
import type { SinglePicture } from './lib/picture.ts';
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

/** The part of a face that has these characters. */
function cut(face: Buffer, characters: string): Made {
  const key = hashOf(face, characters);
  return { key, bytes: () => cached(`${key}.woff2`, () => subsetOf(face, characters)) };
}

const readFace = (file: string) => readFileSync(new URL(`./fonts/${file}.woff2`, import.meta.url));

/**
 * Each face in two files: `font/hky.woff2` holds the characters of the login screen, `font/hky-game.woff2` the others
 * of the game's own texts.
 */
export async function genFonts({ text, firstText, legalText }: Pick<Wants, 'text' | 'firstText' | 'legalText'>) {
  const out = new Output(['font']);
  const all = [...new Set(text)];
  const faces = Object.entries(FACES).map(async ([family, file]): Promise<[string, Buffer][]> => {
    const face = readFace(file);
    const first = new Set(firstText + ALWAYS + (family === 'fz' ? legalText : ''));
    const rest = all.filter(character => !first.has(character));
    const part = (characters: Iterable<string>) => cut(face, [...characters].sort().join('')).bytes();
    const [start, game] = await Promise.all([part(first), part(rest)]);
    return [
      [`font/${family}.woff2`, start],
      [`font/${family}-game.woff2`, game],
    ];
  });
  const files = (await Promise.all(faces)).flat().map(([path, bytes]) => [path, out.add(path, bytes)]);
  out.finish('fonts', Object.fromEntries(files));
}

const CHINESE = [0x4e00, 0x9fff] as const;
const SPAN = 0x200;

/** The numbers of the characters that one file holds, the first and the last. */
const SPANS = [
  [0, CHINESE[0] - 1],
  ...Array.from({ length: (CHINESE[1] + 1 - CHINESE[0]) / SPAN }, (_, i) => CHINESE[0] + i * SPAN).map(
    from => [from, from + SPAN - 1] as const,
  ),
  [0xff00, 0xffff],
] as const;

/** All that players may write: `letters/hky/4e00-4fff.woff2` is drawn and loaded when somebody needs one of its characters. */
export const letterFiles = () =>
  Object.entries(FACES).flatMap(([family, file]) => {
    const face = readFace(file);
    return SPANS.map(([from, to]): SinglePicture => {
      const characters = Array.from({ length: to + 1 - from }, (_, i) => String.fromCharCode(from + i)).join('');
      const name = [from, to].map(number => number.toString(16)).join('-');
      return { path: `letters/${family}/${name}.woff2`, draw: () => cut(face, characters) };
    });
  });
