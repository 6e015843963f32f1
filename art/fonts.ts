import { readFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { cached, hashOf } from './lib/cache.ts';

const FACES = { hky: 'city-round-heavy', fz: 'city-round' };
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i));
const ALWAYS = `${ASCII.join('')}，。！？：；、（）《》“”…·×¥+`;

/**
 * Each face twice: `font/hky.woff2` holds the characters of the game's own texts and is there for the first screen,
 * `font/hky-full.woff2` follows for what players write.
 */
export async function fontFiles(text: string): Promise<[path: string, bytes: Buffer][]> {
  const characters = [...new Set(text + ALWAYS)].sort().join('');
  const faces = Object.entries(FACES).map(async ([family, file]): Promise<[string, Buffer][]> => {
    const full = readFileSync(new URL(`./fonts/${file}.woff2`, import.meta.url));
    const subset = await cached(`${hashOf(full, characters)}.woff2`, () =>
      subsetFont(full, characters, { targetFormat: 'woff2' }),
    );
    return [
      [`font/${family}.woff2`, subset],
      [`font/${family}-full.woff2`, full],
    ];
  });
  return (await Promise.all(faces)).flat();
}
