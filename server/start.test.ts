import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { startServer } from './main';

const dataDir = mkdtempSync(join(tmpdir(), 'city-'));

beforeEach(() => mkdirSync(dataDir, { recursive: true }));
afterEach(() => rmSync(dataDir, { recursive: true }));

/** Who lives here, each time somebody starts the game. */
async function start() {
  const server = await startServer({ port: 0, dataDir, residents: 3 });
  const names = [...server.world.players.values()].map(({ nickname }) => nickname);
  await server.close();
  return names;
}

test('the city is the same on every day it opens', async () => {
  const first = await start();
  expect(first).toHaveLength(3);
  expect(await start()).toEqual(first);
  expect(await start()).toEqual(first);
});

test('two servers never share a folder; one that crashed keeps nobody out', async () => {
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  const owner = (pid: number) => writeFileSync(join(dataDir, 'server.json'), JSON.stringify({ pid, port }));
  owner(process.ppid);
  await expect(start()).rejects.toThrow(`http://localhost:${port}`);
  other.close();
  await once(other, 'close');
  expect(await start()).toHaveLength(3);
});
