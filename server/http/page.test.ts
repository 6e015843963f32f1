/*
 * Starts a server on a temporary folder and asks it over HTTP, once for files to see how they are
 * packed, once for addresses it must turn away.
 */
import { mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { serverLog } from '../engine/Connection';
import { startServer } from '../main';

test('texts of the client come compressed, also after they were built anew, and pictures as they are', async () => {
  const pages = mkdtempSync(join(tmpdir(), 'pages-'));
  const server = await startServer({ port: 0, dataDir: join(pages, 'data'), pages });
  const read = async (name: string, encoding = 'br, gzip') => {
    const headers = { 'accept-encoding': encoding };
    const answer = await fetch(`http://127.0.0.1:${server.port}/${name}`, { headers });
    return [answer.headers.get('content-encoding'), await answer.text()];
  };
  // The index becomes the file's time in seconds, so mtimeMs is 0, then 1000. That time is part of
  // the cache key; were it equal, the second round would get the first text.
  for (const [built, text] of ['<p>星光', '<p>小城小城'].entries()) {
    writeFileSync(join(pages, 'index.html'), text);
    utimesSync(join(pages, 'index.html'), built, built);
    // fetch unpacks the answer, so the text matches whether the second call meets the quick or the
    // smallest brotli version.
    expect([await read(''), await read(''), await read('', 'gzip')]).toEqual([
      ['br', text],
      ['br', text],
      ['gzip', text],
    ]);
  }
  writeFileSync(join(pages, 'a.png'), 'picture');
  expect(await read('a.png')).toEqual([null, 'picture']);
  await server.close();
  rmSync(pages, { recursive: true });
});

test('addresses that make no sense are refused without a word', async () => {
  const error = vi.spyOn(serverLog, 'error').mockImplementation(() => {});
  const pages = mkdtempSync(join(tmpdir(), 'pages-'));
  const server = await startServer({ port: 0, dataDir: pages, pages });
  const ask = (address: string) => fetch(`http://127.0.0.1:${server.port}${address}`);
  // The first two contain a percent sign, which the address pattern does not allow: 400. The 9000
  // letters fit the pattern but name no file: 404.
  const refused = ['/%', '/a%00.html', `/${'a'.repeat(9000)}.html`].map(async address => (await ask(address)).status);
  expect(await Promise.all(refused)).toEqual([400, 400, 404]);
  expect(error).not.toHaveBeenCalled();
  await server.close();
  rmSync(pages, { recursive: true });
});
