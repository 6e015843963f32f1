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

/** Sends a file of the built client. False when there is none. */
export function sendPage(folder: string, pathname: string, response: ServerResponse) {
  const file = normalize(join(folder, decodeURIComponent(pathname === '/' ? '/index.html' : pathname)));
  const type = TYPES[extname(file)];
  const isPage = type && file.startsWith(folder + sep);
  const stat = isPage ? statSync(file, { throwIfNoEntry: false }) : undefined;
  if (!stat?.isFile()) return false;
  const zips = TEXTS.includes(extname(file)) && /\bgzip\b/.test(`${response.req.headers['accept-encoding']}`);
  response.writeHead(200, {
    'content-type': type,
    ...(zips ? { 'content-encoding': 'gzip' } : { 'content-length': stat.size }),
    'cache-control': TAGGED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    vary: 'accept-encoding',
  });
  const content = createReadStream(file);
  (zips ? content.pipe(createGzip()) : content).pipe(response);
  return true;
}
