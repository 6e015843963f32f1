import { createReadStream, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { createGzip } from 'node:zlib';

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

export function sendPage(file: string, response: ServerResponse) {
  const zips = TEXTS.includes(extname(file)) && /\bgzip\b/.test(`${response.req.headers['accept-encoding']}`);
  response.writeHead(200, {
    'content-type': TYPES[extname(file)],
    ...(zips ? { 'content-encoding': 'gzip' } : { 'content-length': statSync(file).size }),
    'cache-control': TAGGED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  });
  const content = createReadStream(file);
  (zips ? content.pipe(createGzip()) : content).pipe(response);
}
