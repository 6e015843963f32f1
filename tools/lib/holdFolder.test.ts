/*
 * Checks with real processes, ports and folders who may hold a data folder. The first test goes
 * through the life of one holder in order: running, copied, killed, and its port taken by another
 * program.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { holdFolder } from './holdFolder.ts';

test('two games never share a folder; its copy opens beside it, and one that crashed keeps nobody out', async () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  const copy = `${dataDir}-copy`;
  // Runs in a process of its own, so that it can be killed. Listening for messages keeps it alive.
  const program = `
    import { holdFolder } from './tools/lib/holdFolder.ts';
    await holdFolder(${JSON.stringify(dataDir)}, 8080);
    process.on('message', () => {}).send('It is mine');`;
  const other = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program], {
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  // The message is sent only once the folder is held.
  await once(other, 'message');
  await expect(holdFolder(dataDir, 8081)).rejects.toThrow('The game runs already, on port 8080');
  // The copy includes server.json, which still names the port of the original. The answer there is
  // another folder, so the copy picks a free port.
  cpSync(dataDir, copy, { recursive: true });
  await holdFolder(copy, 8081);

  other.kill('SIGKILL');
  await once(other, 'exit');
  // The file outlives the crash and tells which port to occupy.
  const { pulse } = JSON.parse(readFileSync(join(dataDir, 'server.json'), 'utf8'));
  const somebody = createServer().listen(pulse, '127.0.0.1');
  await once(somebody, 'listening');
  // Who doesn't answer may be a game that is stopped, and will go on.
  await expect(holdFolder(dataDir, 8081)).rejects.toThrow('The game on port 8080 is busy or hangs');
  // Any other program may be there by now.
  somebody.on('request', (_, answer) => answer.end('Good day'));
  // An answer other than the folder's path proves that no game holds it.
  await holdFolder(dataDir, 8080);
  somebody.close();
  for (const folder of [dataDir, copy]) rmSync(folder, { recursive: true });
});

test('of two that start for the first time at the same moment only one has the folder', async () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  // Without server.json both derive the same port from the path, and only one can listen there.
  const starts = await Promise.allSettled([8080, 8081].map(port => holdFolder(dataDir, port)));
  // Sorted, as either may win.
  expect(starts.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
  rmSync(dataDir, { recursive: true });
});
