import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test } from 'vitest';
import { startServer } from './main';

const dataDir = mkdtempSync(join(tmpdir(), 'city-'));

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
