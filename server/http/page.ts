import { existsSync, readFileSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.txt': 'text/plain; charset=utf-8',
};

/** What compression makes smaller; pictures, fonts and music are small already. */
const TEXTS = ['.html', '.js', '.css', '.json', '.svg', '.txt'];

/** Built files bear a tag of their content in their name, so a browser may keep them. */
const TAGGED = /[.-][\w-]{8,}\.\w+$/;

/** The file of the built client that an address names, if there is one. */
export function findPage(folder: string, pathname: string) {
  const file = join(folder, pathname === '/' ? '/index.html' : pathname);
  return extname(file) in TYPES && file.startsWith(join(folder, sep)) && existsSync(file) ? file : undefined;
}

const quickly = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
const compress = { br: promisify(brotliCompress), gzip: promisify(gzip) };
const compressed = new Map<string, Promise<Buffer>>();
let smallest: Promise<unknown> = Promise.resolve();

/** A text is compressed once, for many come at the same time: quickly for the first, then, one after another, as small as it gets. */
function pack(file: string, encoding: 'br' | 'gzip') {
  const key = `${file} ${encoding} ${statSync(file).mtimeMs}`;
  const known = compressed.get(key);
  if (known) return known;
  const text = readFileSync(file);
  const first = encoding === 'br' ? compress.br(text, quickly) : compress.gzip(text);
  compressed.set(key, first);
  if (encoding === 'br')
    smallest = smallest.then(async () => compressed.set(key, Promise.resolve(await compress.br(text))));
  return first;
}

export async function sendPage(file: string, response: ServerResponse) {
  const accepted = `${response.req.headers['accept-encoding']}`;
  const encoding = TEXTS.includes(extname(file)) && (['br', 'gzip'] as const).find(name => accepted.includes(name));
  const content = await (encoding ? pack(file, encoding) : readFile(file));
  response.writeHead(200, {
    'content-type': TYPES[extname(file)],
    ...(encoding && { 'content-encoding': encoding }),
    'content-length': content.length,
    'cache-control': TAGGED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  });
  response.end(content);
}
