import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import { afterAll, expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import type { Ticket } from './accounts';
import { device, useBrowserSocket } from './testing';

const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
const client = new NetClient();
let server: ChildProcess;

afterAll(() => {
  client.close();
  server.kill('SIGKILL');
  rmSync(dataDir, { recursive: true });
});

/** Runs in a process of its own; tells its port and a ticket to log in with. */
async function start(port: number) {
  const program = `
    import { startServer } from './server/main.ts';
    const { port, accounts } = await startServer(${JSON.stringify({ port, dataDir, testers: true })});
    process.send({ port, ticket: accounts.ticket('survivor', 2) });`;
  const stdio = ['ignore', 'ignore', 'inherit', 'ipc'] as const;
  server = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program], { stdio: [...stdio] });
  const died = once(server, 'exit').then(() => Promise.reject(new Error('The server does not start')));
  const [told] = await Promise.race([once(server, 'message'), died]);
  return told as { port: number; ticket: Ticket };
}

test('a server that is killed in the middle of its work has lost nothing that it answered, and does nothing twice', async () => {
  useBrowserSocket();
  const { port, ticket } = await start(0);
  await client.connect(`ws://127.0.0.1:${port}`);
  await client.send(CmdCode.PlayerReg, { clientVO: device(ticket), gender: net.CmdGenderEnum.MALE });

  const grant = () => client.send(CmdCode.GMCommand, { command: 'item', arg: ['7', '1'] });
  const asked: Promise<unknown>[] = [];
  for (let round = 0; round < 3; round++) {
    asked.push(...Array.from({ length: 200 }, grant));
    // Reads and refusals are answered without being saved.
    asked.push(client.send(CmdCode.ItemList), client.send(CmdCode.PlayerGetAttrs));
    await asked.at(-150);
    server.kill('SIGKILL');
    await once(server, 'exit');
    await start(port);
  }
  await Promise.all(asked);
  const { item } = await client.send(CmdCode.ItemList);
  expect(item.find(({ itemRefId }) => itemRefId === 7)?.count).toBe(600);
}, 120_000);
