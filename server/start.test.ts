/*
 * Starts the real server repeatedly on one directory and checks what a later run makes of the
 * files an earlier one left. Each test begins with that directory empty, so its first start founds
 * the city and later ones find it there. Two tests also log in through a socket; the last two
 * change files between runs, while no server is open.
 */
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { UserType } from '@/login/services';
import { NetClient } from '@/qj/net/NetClient';
import { startServer } from './main';
import { device, useBrowserSocket } from './testing';

const dataDir = mkdtempSync(join(tmpdir(), 'city-'));

// For the first test the directory exists already, which `recursive` allows; after that it has to
// be made again.
beforeEach(() => mkdirSync(dataDir, { recursive: true }));
afterEach(() => rmSync(dataDir, { recursive: true }));

/** Who lives here, each time somebody starts the game. */
async function start(clock?: () => number) {
  const server = await startServer({ port: 0, dataDir, residents: 3, clock });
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

// The first day parses to 0, so a clock that reads zero has to work like any other time.
test.each(['1970-01-01', '2001-02-28', '2023-12-27', '2040-02-29'])(
  'people live here in whatever year: %s',
  async day => {
    expect(await start(() => Date.parse(day))).toHaveLength(3);
  },
);

test('a city whose clock stands before its opening lets everybody in', async () => {
  // Founds the city by the real clock, so that 2020 at the next start lies before its opening.
  await start();
  const server = await startServer({ port: 0, dataDir, clock: () => Date.UTC(2020, 0, 1) });
  useBrowserSocket();
  const client = new NetClient();
  await client.connect(`ws://127.0.0.1:${server.port}`);
  const clientVO = device(server.accounts.ticket('early', UserType.player));
  const { player } = await client.send(CmdCode.PlayerReg, { clientVO, gender: net.CmdGenderEnum.MALE });
  expect(player?.playerId).toBeGreaterThan(0);
  client.close();
  await server.close();
});

test("who was a tester yesterday moves nobody's clock today", async () => {
  useBrowserSocket();
  const client = new NetClient();
  const answers: boolean[] = [];
  // The order matters: the second run finds the player that the first one made. The ticket says
  // tester both times; only the server's option differs.
  for (const testers of [true, false]) {
    const server = await startServer({ port: 0, dataDir, testers });
    const clientVO = device(server.accounts.ticket('tester', UserType.tester));
    await client.connect(`ws://127.0.0.1:${server.port}`);
    await client.send(CmdCode.PlayerReg, { clientVO, gender: net.CmdGenderEnum.MALE });
    const moved = client.send(CmdCode.GMCommand, { command: 'days', arg: ['1'] });
    // A refused command rejects; here that becomes false, an answer to compare instead of a failed
    // test.
    answers.push(
      await moved.then(
        () => true,
        () => false,
      ),
    );
    client.close();
    await server.close();
  }
  expect(answers).toEqual([true, false]);
});

test('what a guild left behind that ended long ago goes at the next start', async () => {
  await start();
  const [left, said] = ['guildNights/777777', 'chats/1'].map(name => join(dataDir, 'server-1', `${name}.json`));
  for (const file of [left!, said!]) {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, '{"id":1}');
  }
  await start();
  expect([existsSync(left!), existsSync(said!)]).toEqual([false, true]);
});

test('a neighbour whose file was lost is in his guild still, whatever it is called by now', async () => {
  await start();
  const [guilds, players] = ['guilds', 'players'].map(name => join(dataDir, 'server-1', name)) as [string, string];
  const books = () => readdirSync(guilds).map(file => JSON.parse(readFileSync(join(guilds, file), 'utf8')));
  const [book] = books();
  const [id] = Object.keys(book.members);
  writeFileSync(join(guilds, `${book.id}.json`), JSON.stringify({ ...book, name: '新招牌' }));
  rmSync(join(players, `${id}.json`));
  await start();
  // Exactly one name: none would mean that he lost his guild, two that he is in another one as
  // well.
  expect(books().flatMap(({ name, members }) => (members[id!] ? name : []))).toEqual(['新招牌']);
});
