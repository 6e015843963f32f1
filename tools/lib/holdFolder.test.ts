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
  const program = `
    import { holdFolder } from './tools/lib/holdFolder.ts';
    await holdFolder(${JSON.stringify(dataDir)}, 8080);
    process.on('message', () => {}).send('It is mine');`;
  const other = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program], {
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  await once(other, 'message');
  await expect(holdFolder(dataDir, 8081)).rejects.toThrow('The game runs already, on port 8080');
  cpSync(dataDir, copy, { recursive: true });
  await holdFolder(copy, 8081);

  other.kill('SIGKILL');
  await once(other, 'exit');
  // Any other program may answer there by now.
  const { pulse } = JSON.parse(readFileSync(join(dataDir, 'server.json'), 'utf8'));
  const stranger = createServer((_, answer) => answer.end('Good day')).listen(pulse, '127.0.0.1');
  await once(stranger, 'listening');
  await holdFolder(dataDir, 8080);
  stranger.close();
  for (const folder of [dataDir, copy]) rmSync(folder, { recursive: true });
});
