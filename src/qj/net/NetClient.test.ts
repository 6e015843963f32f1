/*
 * Runs real NetClients over real sockets and checks what survives when the connection, the server
 * or the messages go bad. The client reaches the shared test server either straight or through a
 * relay that can fall silent or be cut; where replies must be made by hand, it talks to a small
 * scripted server instead. A break travels from the relay into the client's own loss and retry,
 * and a spy on onLink records the states it tells. That spy is set after the login, so its list
 * begins empty. Tests that swap timers give the real ones back before they wait for the line to
 * return.
 */
import { type AddressInfo, createServer, connect as dial, type Socket } from 'node:net';
import { deflateRawSync } from 'node:zlib';
import { CmdCode, net, requestOf } from '@gen/net';
import { serverLog } from '@server/engine/Connection';
import { Store } from '@server/engine/Store';
import { tips, useTestServer } from '@server/testing';
import { expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { BeCmd } from '@/boot/command/BeCmd';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetLog } from '@/qj/util/LogMgr';
import { NetClient } from './NetClient';

const city = useTestServer();
// Broken messages are logged one by one.
NetLog.setLevel('silent');
serverLog.setLevel('silent');

/** A line to the server that breaks on demand, wherever it happens to be in a message. */
async function badLine() {
  const open = new Set<Socket>();
  const relay = createServer(near => {
    const far = dial(city.server.port, '127.0.0.1');
    for (const [from, to] of [
      [near, far],
      [far, near],
    ] as const) {
      open.add(from);
      // A socket error without a listener would be thrown and end the test run. Closing one side
      // destroys the other, so a break reaches both the client and the server.
      from.on('error', () => {}).on('close', () => to.destroy());
      from.pipe(to);
    }
  }).listen(0, '127.0.0.1');
  await new Promise(resolve => relay.once('listening', resolve));
  // No test closes the relay, so it must not keep the process alive.
  relay.unref();
  return {
    url: `ws://127.0.0.1:${(relay.address() as AddressInfo).port}`,
    /** Goes silent without closing. */
    freeze() {
      // Only the sockets open at this moment fall silent. A connection made later is piped as
      // usual, which lets the client come back over the same address.
      for (const socket of open) socket.unpipe().pause();
    },
    cut() {
      for (const socket of open) socket.destroy();
      open.clear();
    },
  };
}

test('every request has its effect once and its reply, however often the line breaks or the server restarts', async () => {
  const line = await badLine();
  const client = new NetClient();
  const me = await city.newPlayer({}, client, line.url);
  let pushes = 0;
  // The push carries the new total, so the first must read 1 and the last 400.
  client.on(CmdCode.ItemBc, null, ({ itemList }) => {
    expect(itemList[0]!.count).toBe(++pushes);
  });
  const replies: number[] = [];
  for (let i = 0; i < 400; i++) {
    // Not awaited, so requests pile up in the client while the line is down and are sent again
    // under their old numbers once it is back.
    client.send(CmdCode.GMCommand, { command: 'item', arg: ['7', '1'] }).then(() => replies.push(i));
    if (i % 7 === 0) await new Promise(resolve => setTimeout(resolve, Math.random() * 6));
    // Cuts at 0, 23, 46 and so on up to 391, 18 in all; the restarts below come at 100, 230 and
    // 360. The short random pauses let each break fall at another point of the traffic.
    if (i % 23 === 0) line.cut();
    if (i % 130 === 100) await city.restart();
  }
  await vi.waitFor(() => expect(replies).toHaveLength(400));
  expect(replies).toEqual(replies.toSorted((a, b) => a - b));
  // A request that was repeated and took effect twice would push the count above 400, a lost one
  // would leave it below.
  expect([me.count(7), pushes]).toEqual([400, 400]);
});

test('a line that is silent is given up, and the login goes on over a new one', async () => {
  const line = await badLine();
  const client = new NetClient();
  const me = await city.newPlayer({}, client, line.url);
  const link = vi.fn();
  client.onLink = link;
  // Only these four are replaced: Date, setImmediate and the sockets go on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });
  try {
    line.freeze();
    const paid = client.send(CmdCode.GMCommand, { command: 'item', arg: ['7', '1'] });
    vi.advanceTimersByTime(9_000);
    expect(link).not.toHaveBeenCalled();
    // Eleven seconds in all, so the limit lies between 9 and 11. The first retry has a pause of 0
    // and can fall due within this same step.
    vi.advanceTimersByTime(2_000);
    expect(link.mock.calls).toEqual([['lost']]);
    vi.useRealTimers();
    await paid;
    expect(link.mock.calls).toEqual([['lost'], ['online']]);
    expect(me.count(7)).toBe(1);
  } finally {
    // Also reached when an expectation fails, so that no fake timer leaks into the next test.
    vi.useRealTimers();
  }
});

test('whoever looks at the game again has his line at once, be it dead or still sought', async () => {
  const line = await badLine();
  const client = new NetClient();
  await city.newPlayer({}, client, line.url);
  const link = vi.fn();
  client.onLink = link;
  const isBack = async () => {
    // The whole list is compared, so a second 'lost' or an 'ended' fails too. Clearing it lets the
    // next part start from nothing.
    await vi.waitFor(() => expect(link.mock.calls).toEqual([['lost'], ['online']]));
    link.mockClear();
  };
  // The line has just been heard, far less than two heart beats ago, so hurry leaves it alone.
  client.hurry();
  expect(link).not.toHaveBeenCalled();

  // While online, hurry tolerates a silence of twice the heart beat, 60 seconds by default. Moving
  // the date that far spares the wait.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * client.heartBeat });
  line.freeze();
  client.hurry();
  vi.useRealTimers();
  await isBack();

  // The next attempt is far away.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  line.cut();
  // Yields to the sockets by setImmediate, which is not faked. vi.waitFor would move the fake
  // clock on and so set off the very retry that has to stay pending.
  while (!link.mock.calls.length) await new Promise(setImmediate);
  vi.useRealTimers();
  // The pending retry belongs to the fake clock and will not fire now. With no line there, hurry
  // resets the failures and calls lose, which plans an attempt with a pause of 0.
  client.hurry();
  await isBack();

  // Nor does he throw away one that is just coming.
  line.cut();
  // While a line is opening, hurry has to return as long as its silence is below OPENING.
  // Otherwise these constant calls would drop each attempt before it is through.
  const looks = setInterval(() => client.hurry());
  await isBack().finally(() => clearInterval(looks));
});

test('a disk that is full for a moment sends nobody away who comes back', async () => {
  const line = await badLine();
  const client = new NetClient();
  await city.newPlayer({}, client, line.url);
  const link = vi.fn();
  client.onLink = link;
  city.clock.now += 1000;
  const write = vi.spyOn(Store.prototype, 'write').mockImplementation(() => {
    throw new Error('No space left');
  });
  line.cut();
  // Neither his leaving nor his return can be written down.
  await vi.waitFor(() => expect(write).toHaveBeenCalledTimes(2));
  write.mockRestore();
  // A resume answered with result false goes back to lose and keeps the session. One failure is
  // counted by then, so the next attempt follows after 500 ms, and 'lost' is not told twice
  // because the client was not online in between.
  await vi.waitFor(() => expect(link.mock.calls).toEqual([['lost'], ['online']]));
});

test.each<[string, (me: Awaited<ReturnType<typeof city.newPlayer>>) => void]>([
  ['whose replies nobody has any more', me => me.saved.session!.confirm(1_000_000)],
  ['to a city that was closed meanwhile', me => Object.assign(me.clientVO, { serverId: 4 })],
])('a login %s ends', async (_what, change) => {
  const line = await badLine();
  const client = new NetClient();
  const me = await city.newPlayer({}, client, line.url);
  const link = vi.fn();
  client.onLink = link;
  // Must come before the cut, since the first attempt to resume follows the loss without a pause.
  change(me);
  line.cut();
  await vi.waitFor(() => expect(link.mock.calls).toEqual([['lost'], ['ended']]));
});

test('who was away when another device took over reads so when his line is back', async () => {
  const line = await badLine();
  const client = new NetClient();
  const me = await city.newPlayer({}, client, line.url);
  const [kicked, link] = [vi.fn(), vi.fn()];
  client.on(CmdCode.PlayerKickBc, null, ({ type }) => kicked(type));
  client.onLink = link;
  line.cut();
  city.server.world.change(me.saved, () => me.saved.startSession());
  await vi.waitFor(() => expect(kicked.mock.calls).toEqual([[0]]));
  // The kick closes the client and drops its session before the hearers are called, so resume has
  // nothing left to end and 'ended' is not told.
  expect(link.mock.calls).toEqual([['lost']]);
});

test('a server that cannot be reached is told as such', async () => {
  // Relies on nothing listening at port 1. Without a session, lose plans no retry, and the promise
  // resolves to false.
  expect(await new NetClient().connect('ws://127.0.0.1:1')).toBe(false);
});

const random = (length: number) => Uint8Array.from({ length }, () => Math.random() * 256);

/** Cut off, or with a byte changed. */
function spoil(bytes: Uint8Array) {
  // Half of the copies are cut at a random length, possibly to nothing: 10 bytes and a draw of
  // 0.47 leave 4. Whatever remains then has a byte overwritten, cut or not.
  const spoilt = bytes.slice(0, Math.random() < 0.5 ? Math.random() * bytes.length : undefined);
  if (spoilt.length) spoilt[Math.floor(Math.random() * spoilt.length)] = Math.random() * 256;
  return spoilt;
}

test('the server outlives whatever it is sent', async () => {
  const me = await city.newPlayer({ 7: 1 });
  const { clientVO } = await city.newPlayer({}, new NetClient());
  const saved = () => JSON.parse(me.saved.entry.text!()).player;
  const before = saved();
  const raw = new WebSocket(city.url);
  await new Promise(resolve => raw.once('open', resolve));
  const send = (messageId: number, clientIndex: number, data: Uint8Array) =>
    net.ClientCmdData.encode({ messageId, clientIndex, data }).finish();
  raw.send(send(CmdCode.PlayerLogin, 1, net.CmdPlayerLoginReqMsg.encode({ clientVO }).finish()));
  // A numeric enum lists its names among its values, so those are dropped first, then the codes
  // that have no request.
  const codes = Object.values(CmdCode).filter(code => typeof code === 'number' && requestOf(code)) as CmdCode[];
  for (let i = 0; i < 10_000; i++) {
    const envelope = send(codes[i % codes.length]!, i + 2, random(i % 20));
    // By turns pure noise, a damaged envelope, and a sound envelope around a random payload, so
    // that the decoding of both layers is put to the test. The numbers start at 2 because the
    // login took 1.
    raw.send([random(i % 50), spoil(envelope), envelope][i % 3]!);
  }
  raw.close();
  await new Promise(resolve => raw.once('close', resolve));
  // A reply shows that the server still runs, and the other player's messages must have left this
  // one's save as it was.
  await me.client.send(CmdCode.HeartBeat);
  expect(saved()).toEqual(before);
});

/** A client whose server answers as the test says. */
async function scripted(answer: (request: net.ClientCmdData, send: (bytes: Uint8Array) => void) => void) {
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  await new Promise(resolve => server.once('listening', resolve));
  server.on('connection', socket => {
    socket.on('message', data => answer(net.ClientCmdData.decode(data as Buffer), bytes => socket.send(bytes)));
    socket.on('close', () => server.close());
  });
  const client = new NetClient();
  // Opening the line sends a heart beat at once, so the first request that any script sees is that
  // one and not the test's own.
  await client.connect(`ws://127.0.0.1:${(server.address() as AddressInfo).port}`);
  return client;
}

/**
 * Keeps the request's code and number, by which the client finds who asked. The request's
 * appendData is a stamp of another type and must not be sent back.
 */
const reply = (to: net.ClientCmdData, more: Partial<net.IServerCmdData>) =>
  net.ServerCmdData.encode({
    ...to,
    appendData: null,
    serverIndex: 0,
    result: true,
    compress: false,
    ...more,
  }).finish();
const stamp = (systemStamp: number) => net.CmdHeartBeatRspMsg.encode({ systemStamp }).finish();

test('each request gets its own reply, compressed or not, whichever comes first', async () => {
  const asked: net.ClientCmdData[] = [];
  const client = await scripted((request, send) => {
    // Holds back until the opening heart beat and the three requests below are there, then answers
    // those three last to first. They share one code, so only the number tells them apart.
    if (asked.push(request) < 4) return;
    const [, first, second, third] = asked as [unknown, ...net.ClientCmdData[]];
    send(reply(third!, { result: false, data: null, errorCode: 1101 }));
    // Raw deflate without a zlib header, which is what inflateSync in the client expects.
    send(reply(second!, { data: deflateRawSync(stamp(2)), compress: true }));
    send(reply(first!, { data: stamp(1) }));
  });
  const [refused, released] = [vi.fn(), vi.fn()];
  const replies = [client.send(CmdCode.HeartBeat), client.send(CmdCode.HeartBeat, {})];
  // Despite its name, the first spy must stay uncalled: a refusal skips then, while finally still
  // runs.
  client.send(CmdCode.HeartBeat, new net.CmdHeartBeatReqMsg()).then(refused).finally(released);
  expect((await Promise.all(replies)).map(({ systemStamp }) => systemStamp)).toEqual([1, 2]);
  expect(tips).toEqual(['道具不足']);
  await vi.waitFor(() => expect(released).toHaveBeenCalled());
  expect(refused).not.toHaveBeenCalled();
  client.close();
});

test('the client outlives whatever it is sent', async () => {
  const push = net.ServerCmdData.encode({
    messageId: CmdCode.ItemBc,
    clientIndex: 0,
    serverIndex: 0,
    data: net.CmdItemsBC.encode({ itemList: [{ itemRefId: 1, count: 1, lock: false, itemType: 1 }] }).finish(),
    result: true,
    compress: false,
  }).finish();
  const client = await scripted((request, send) => {
    for (let i = 0; i < 1000; i++) send(i % 2 ? random(i % 50) : spoil(push));
    // Sent last on an ordered connection, so the client has been through all 1000 broken messages
    // before it reads this reply.
    send(reply(request, { data: stamp(3) }));
  });
  client.on(CmdCode.ItemBc, null, () => {});
  for (let i = 0; i < 10; i++) expect((await client.send(CmdCode.HeartBeat)).systemStamp).toBe(3);
  client.close();
});

test('a purchase is half done from its first news to its reply', async () => {
  const { client } = await city.newPlayer();
  const seen: boolean[] = [];
  // Has to be read inside the handler: the push marks the waiting request as begun before its
  // hearers run, and the reply then removes it.
  client.on(CmdCode.ItemBc, seen, () => seen.push(client.isHalfDone));
  const coming = client.sendOnce(CmdCode.PlayerUseCDKey, { code: 'XGXC666' });
  expect(client.isHalfDone).toBe(false);
  await coming;
  expect([seen[0], client.isHalfDone]).toEqual([true, false]);
});

test('the stamp of a click travels beside the request', async () => {
  const stamps: net.ClientStamp[] = [];
  const client = await scripted(({ appendData }) => stamps.push(net.ClientStamp.decode(appendData)));
  client.send(CmdCode.FuncOpenList, Object.assign(new net.CmdFuncOpenListReqMsg(), { operationId: 9, uiPath: 'a/b' }));
  // Index 0 holds the stamp of the opening heart beat.
  await vi.waitFor(() => expect(stamps[1]).toMatchObject({ operationId: 9, uiPath: 'a/b' }));
  client.close();
});

test('the window of a reward belongs to the click that earned it', async () => {
  for (const name of BeCmd.names) AppFacade.it.registerCommand(name, BeCmd);
  const { client } = await city.newPlayer();
  const button = { name: 'btnUse' };
  const { operationId } = BeMgr.it.onClickStage(button);
  BeMgr.it.bindCode(button, CmdCode.PlayerUseCDKey);
  // This request brings no operationId of its own. The client hands it out by notification before
  // encoding it, and reads the number from the same object when the reply holds a reward.
  await client.send(CmdCode.PlayerUseCDKey, { code: 'XGXC666' });
  vi.spyOn(BeMgr.it, 'report').mockReturnValue();
  BeMgr.it.sendBehaviorResult(true, 'ItemRewardDialog', 1, [], 0);
  expect(BeMgr.it.report).toHaveBeenCalledWith(expect.objectContaining({ operationId }));
});
