import { once } from 'node:events';
import { mkdirSync, realpathSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { crc32 } from 'node:zlib';
import { load, save } from '../../server/engine/save.ts';

/** A busy machine takes its time. */
const PATIENCE_MS = 5000;

/** Keeps a data folder for this process until it ends, in whatever way: two games would overwrite each other's players. */
export async function holdFolder(dataDir: string, port: number) {
  mkdirSync(dataDir, { recursive: true });
  const folder = realpathSync(dataDir);
  const file = join(folder, 'server.json');
  const last = load(file);
  // Two that are the first at the same moment meet there, above the last port that `fetch` never asks.
  const place = last?.pulse ?? 10_081 + (crc32(folder) % 20_000);
  const pulse = createServer((_, answer) => answer.end(folder)).unref();
  const listen = (at: number) => once(pulse.listen(at, '127.0.0.1'), 'listening');
  // Where the last one answered there may also be another program, or for a copy the game that it was made of.
  await listen(place).catch(async () => {
    const answer = await ask(place);
    if (answer === folder) throw new Error(`The game runs already, on port ${load(file).port}`);
    if (last && answer === undefined)
      throw new Error(`The game on port ${last.port} is busy or hangs: try again. If there is none, delete ${file}`);
    await listen(0);
  });
  save(file, JSON.stringify({ port, pulse: (pulse.address() as AddressInfo).port }));
}

/** Nothing from a game that was stopped: it will go on with the players that it has. */
const ask = (port: number) =>
  fetch(`http://127.0.0.1:${port}`, { signal: AbortSignal.timeout(PATIENCE_MS) })
    .then(answer => answer.text())
    .catch(({ name }) => (name === 'TimeoutError' ? undefined : ''));
