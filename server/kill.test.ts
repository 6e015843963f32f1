/*
 * Kills a real server process with SIGKILL while requests are under way, starts it again on the
 * same data and port, and checks that what was asked took effect exactly once. The tests don't
 * repeat a request: the promises from before a kill have to be answered after it, over the same
 * clients. Both tests share the clients, the data folder and the running server, and the second
 * relies on the account that the first registers, so their order matters.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import { afterAll, expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { wordId } from '../ref/collectWords.ts';
import type { Ticket } from './http/accounts';
import { device, useBrowserSocket } from './testing';

/**
 * Outlives the single processes: what a killed server has saved here is all that the next one
 * starts from.
 */
const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
const client = new NetClient();
const friend = new NetClient();
/**
 * The process started last; start replaces it.
 */
let server: ChildProcess;

afterAll(() => {
  client.close();
  friend.close();
  server.kill('SIGKILL');
  rmSync(dataDir, { recursive: true });
});

/** Runs in a process of its own; tells its port and a ticket to log in with. */
async function start(port: number) {
  // JSON.stringify also quotes the folder, so a path with backslashes survives in the program
  // text. testers is needed for the GM commands below.
  const program = `
    import { startServer } from './server/main.ts';
    const { port, accounts } = await startServer(${JSON.stringify({ port, dataDir, testers: true })});
    process.send({ port, ticket: accounts.ticket('survivor', 2), friend: accounts.ticket('friend', 2) });`;
  // The ipc channel gives the child its process.send; errors still show through the inherited
  // stderr.
  const stdio = ['ignore', 'ignore', 'inherit', 'ipc'] as const;
  server = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program], { stdio: [...stdio] });
  // Lets a failed start end the test at once instead of at its timeout. A later kill rejects this
  // promise as well, but the race has already handled it.
  const died = once(server, 'exit').then(() => Promise.reject(new Error('The server does not start')));
  const [told] = await Promise.race([once(server, 'message'), died]);
  return told as { port: number; ticket: Ticket; friend: Ticket };
}

test('a server that is killed in the middle of its work has lost nothing that it answered, and does nothing twice', async () => {
  useBrowserSocket();
  const { port, ticket } = await start(0);
  await client.connect(`ws://127.0.0.1:${port}`);
  await client.send(CmdCode.PlayerReg, { clientVO: device(ticket), gender: net.CmdGenderEnum.MALE });

  // Adds one more of item 7, so a grant done twice would show in the sum.
  const grant = () => client.send(CmdCode.GMCommand, { command: 'item', arg: ['7', '1'] });
  const asked: Promise<unknown>[] = [];
  for (let round = 0; round < 3; round++) {
    asked.push(...Array.from({ length: 200 }, grant));
    // Reads and refusals are answered without being saved.
    asked.push(client.send(CmdCode.ItemList), client.send(CmdCode.PlayerGetAttrs));
    // A round asks 202 things and this waits for the 53rd, so up to 149 later ones may be
    // unanswered when the server dies.
    await asked.at(-150);
    server.kill('SIGKILL');
    await once(server, 'exit');
    // The same port as before, where the client looks for its server.
    await start(port);
  }
  await Promise.all(asked);
  const { item } = await client.send(CmdCode.ItemList);
  // Three rounds of 200 grants: less means something lost, more means something done twice.
  expect(item.find(({ itemRefId }) => itemRefId === 7)?.count).toBe(600);
}, 300_000);

test('no word is lost, or doubled, on its way from one player to another', async () => {
  const WORD = wordId('灯');
  const people = [client, friend];
  server.kill('SIGKILL');
  await once(server, 'exit');
  const { port, ...tickets } = await start(0);
  const ids: number[] = [];
  for (const [i, ticket] of [tickets.ticket, tickets.friend].entries()) {
    people[i]!.close();
    await people[i]!.connect(`ws://127.0.0.1:${port}`);
    const asked = { clientVO: device(ticket), gender: net.CmdGenderEnum.FEMALE };
    // The first player exists since the test above and logs in; the second registers.
    const { player } = await people[i]!.send(i ? CmdCode.PlayerReg : CmdCode.PlayerLogin, asked);
    ids.push(player!.playerId);
    const gm = (command: string, ...arg: string[]) => people[i]!.send(CmdCode.GMCommand, { command, arg });
    await gm('level', '106');
    await gm('item', `${WORD}`, '300');
  }
  await client.send(CmdCode.GMCommand, { command: 'activity', arg: ['words-snow'] });
  // Each applies to the other.
  for (const [i, one] of people.entries()) await one.send(CmdCode.FriendApply, { playerId: ids[1 - i]! });
  const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
  const { activityId } = dynamicActivityInfo.find(one => one.activityType === net.CmdEnumActivityType.CollectWord)!;
  const give = (i: number) =>
    people[i]!.send(CmdCode.CollectWordGive, { activityId, targetId: ids[1 - i]!, itemId: WORD, type: 0 });

  const held = async (one: NetClient) =>
    (await one.send(CmdCode.ItemList)).item.find(({ itemRefId }) => itemRefId === WORD)!.count;
  // Being friends may have brought one more.
  const before = await Promise.all(people.map(held));
  const given: Promise<unknown>[] = [];
  for (let round = 0; round < 2; round++) {
    // Of 90 gifts the second player gives 30 and the first 60, so a round moves 30 words from the
    // first to the second.
    for (let i = 0; i < 90; i++) given.push(give(i % 3 ? 0 : 1));
    // Waits for the 31st gift of the round, with up to 59 still open.
    await given.at(-60);
    server.kill('SIGKILL');
    await once(server, 'exit');
    await start(port);
  }
  await Promise.all(given);
  const after = await Promise.all(people.map(held));
  // Two rounds of 30 each. A word lost or doubled on the way would upset one side, so both are
  // compared.
  expect(after.map((count, i) => count - before[i]!)).toEqual([-60, 60]);
}, 300_000);
