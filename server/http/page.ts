import { createReadStream, readFileSync, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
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
  const file = normalize(join(folder, decodeURIComponent(pathname === '/' ? '/index.html' : pathname)));
  const isPage = extname(file) in TYPES && file.startsWith(folder + sep);
  return isPage && statSync(file, { throwIfNoEntry: false })?.isFile() ? file : undefined;
}

const zipped = new Map<string, Promise<Buffer>>();

/** A text is zipped once, for many come at the same time. */
function zip(file: string) {
  const key = `${file} ${statSync(file).mtimeMs}`;
  if (!zipped.has(key)) zipped.set(key, promisify(gzip)(readFileSync(file)));
  return zipped.get(key)!;
}

export async function sendPage(file: string, response: ServerResponse) {
  const zips = TEXTS.includes(extname(file)) && /\bgzip\b/.test(`${response.req.headers['accept-encoding']}`);
  const text = zips ? await zip(file) : undefined;
  response.writeHead(200, {
    'content-type': TYPES[extname(file)],
    ...(text && { 'content-encoding': 'gzip' }),
    'content-length': text?.length ?? statSync(file).size,
    'cache-control': TAGGED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  });
  if (text) response.end(text);
  else createReadStream(file).pipe(response);
}
