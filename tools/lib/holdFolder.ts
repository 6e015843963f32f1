import { once } from 'node:events';
import { mkdirSync, realpathSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { load, save } from '../../server/engine/save.ts';

/** A busy machine takes its time. */
const PATIENCE_MS = 5000;

/** Keeps a data folder for this process until it ends, in whatever way: two games would overwrite each other's players. */
export async function holdFolder(dataDir: string, port: number) {
  mkdirSync(dataDir, { recursive: true });
  const folder = realpathSync(dataDir);
  const file = join(folder, 'server.json');
  const last = load(file);
  const pulse = createServer((_, answer) => answer.end(folder)).unref();
  const listen = (at = 0) => once(pulse.listen(at, '127.0.0.1'), 'listening');
  // Where the last one answered there may also be another program, or for a copy the game that it was made of.
  await listen(last?.pulse).catch(async () => {
    if ((await ask(last.pulse)) === folder) throw new Error(`The game runs already, on port ${last.port}`);
    await listen();
  });
  save(file, JSON.stringify({ port, pulse: (pulse.address() as AddressInfo).port }));
}

const ask = (port: number) =>
  fetch(`http://127.0.0.1:${port}`, { signal: AbortSignal.timeout(PATIENCE_MS) })
    .then(answer => answer.text())
    .catch(() => '');
