/*
 * Plays real clients against one test server over WebSocket and looks from both ends: at what a
 * client is answered or told, and at `saved`, the player as the server holds him. Requests that
 * should be refused are mostly sent without waiting; `settled` then waits for a heartbeat sent
 * after them, and the refusals are read from `tips` in order.
 */
import { randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { get, type IncomingMessage } from 'node:http';
import { CmdCode, net } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { device, tips, useTestServer } from './testing';

const DIAMONDS = 100002;
const RENOWN = 100004;

const city = useTestServer();
const gm = (client: NetClient, command: string, ...arg: string[]) => client.send(CmdCode.GMCommand, { command, arg });
/** What was sent before is answered by then. */
const settled = (client: NetClient) => client.send(CmdCode.HeartBeat);

test('renaming is free twice, then costs, and a refused name costs nothing', async () => {
  const { client, saved } = await city.newPlayer({ [DIAMONDS]: 450 });
  const rename = (newNickname: string) =>
    client.send(CmdCode.PlayerRename, { nickname: '', newNickname, isCheckNickname: true });
  // Two free ones and a paid one: 450 diamonds become 250, so the third costs 200.
  for (const name of ['春风', '夏雨', '秋霜']) await rename(name);
  for (const name of ['', '一二三四五六七', 'a b', '秋霜']) rename(name);
  await settled(client);
  expect(tips).toEqual([
    '名字最多六个字，也不能空着',
    '名字最多六个字，也不能空着',
    '名字不能包含特殊字符',
    '该昵称已被使用',
  ]);
  expect(saved).toMatchObject({ nickname: '秋霜', renames: 3, items: { [DIAMONDS]: 250 } });

  await rename('冬雪');
  // The fourth name was paid from the 250 left; what remains is too little for a fifth.
  rename('春风');
  await settled(client);
  expect(tips.at(-1)).toBe('道具不足');
  expect(saved.nickname).toBe('冬雪');
});

test('a client hears what a request changed, and nothing of one that failed', async () => {
  const { client, saved } = await city.newPlayer();
  const heard: unknown[] = [];
  client.on(CmdCode.ItemBc, null, ({ itemList }) => heard.push(...itemList.map(item => [item.itemRefId, item.count])));
  client.on(CmdCode.PlayerBc, null, ({ attr }) => heard.push(...attr.map(({ key, int64Value }) => [key, int64Value])));
  client.on(CmdCode.FuncOpenBc, null, ({ refIds }) => heard.push(refIds.includes(103)));
  // More than 32 bits can hold, so a count cut short on the way would show.
  await gm(client, 'item', '7', '5000000000');
  await gm(client, 'level', '3');
  gm(client, 'item', '7', '-1');
  gm(client, 'item', '7');
  client.send(CmdCode.PlayerAppendInfoSave, { info: { key: 'k', value: 'x'.repeat(100_001) } });
  await settled(client);
  // Three handlers fill one list, so this checks the order of arrival too. Level 3 brings renown,
  // another item and an opened feature along; the refused requests add nothing.
  expect(heard).toEqual([[7, 5_000_000_000], ['level', 3], [RENOWN, 35], [100009, 100], true]);
  expect(tips).toEqual(['指令有误：item 7 -1', '指令有误：item 7', '保存的内容过多']);
  expect(saved).toMatchObject({ items: { 7: 5_000_000_000 }, savedFlags: {} });
});

test('values kept for the client come back as they were, short and long', async () => {
  const { client, id } = await city.newPlayer();
  const long = JSON.stringify(Array.from({ length: 5000 }, (_, i) => i));
  await client.send(CmdCode.PlayerAppendInfoSave, { info: { key: 'SilkRoadEvent', value: long } });
  expect((await client.send(CmdCode.PlayerAppendInfoList)).info).toEqual([{ key: 'SilkRoadEvent', value: long }]);
  const read = async (dataName: string) =>
    (await client.send(CmdCode.PlayerGetTempData, { playerId: id, dataName })).data.data;
  // `constructor` is inherited by ordinary objects: a bare lookup by name would find a function
  // where nothing was saved.
  expect([await read('constructor'), await read('七日登录')]).toEqual(['', '']);
  for (const data of ['1767578400000', '']) {
    await client.send(CmdCode.PlayerSaveTempData, { data: { playerId: id, dataName: '七日登录', data } });
    expect(await read('七日登录')).toBe(data);
  }
});

test('the second device throws the first one out', async () => {
  const { client, clientVO, id } = await city.newPlayer();
  const [kicked, link] = [vi.fn(), vi.fn()];
  client.on(CmdCode.PlayerKickBc, null, ({ type }) => kicked(type));
  client.onLink = link;
  const second = new NetClient();
  await second.connect(city.url);
  expect((await second.send(CmdCode.PlayerLogin, { clientVO })).player?.playerId).toBe(id);
  await vi.waitFor(() => expect(kicked).toHaveBeenCalledWith(0));
  expect(link).not.toHaveBeenCalled();
  await gm(second, 'level', '2');
  second.close();
});

test.each([0, 2 ** 31 - 1])(
  'who never reads is thrown out, and little is kept for him, says he what he may of what he has: %i',
  async serverIndex => {
    const { clientVO, saved } = await city.newPlayer();
    // 60,000 random bytes make 80,000 characters that compression can't shrink much: 400 answers
    // would come to 32 million.
    const value = randomBytes(60_000).toString('base64');
    await NetClient.it.send(CmdCode.PlayerAppendInfoSave, { info: { key: 'noise', value } });
    const line = new WebSocket(city.url);
    await once(line, 'open');
    let clientIndex = 0;
    // The stamp says how far he claims to have received: nothing, or the highest number that 31
    // bits hold.
    const appendData = net.ClientStamp.encode({ serverIndex }).finish();
    const ask = (messageId: number, data = Buffer.alloc(0)) =>
      line.send(net.ClientCmdData.encode({ messageId, clientIndex: ++clientIndex, data, appendData }).finish());
    ask(CmdCode.PlayerLogin, Buffer.from(net.CmdPlayerLoginReqMsg.encode({ clientVO }).finish()));
    await once(line, 'message');
    // From here on he reads nothing, so the answers to what he asks next pile up on the way to
    // him.
    line.pause();
    for (let i = 0; i < 400; i++) ask(CmdCode.PlayerAppendInfoList);
    await vi.waitFor(() => expect(saved.session?.socket).toBeUndefined(), 55_000);
    // His saved text has room for the value itself, but not for a pile of unread answers.
    expect(saved.entry.text!().length).toBeLessThan(1_000_000);
  },
);

test('who asks for a thousand things at once keeps nobody else waiting', async () => {
  const greedy = await city.newPlayer();
  const other = await city.newPlayer({}, new NetClient());
  const asked = Array.from({ length: 1000 }, () => gm(greedy.client, 'item', '7', '1'));
  await settled(other.client);
  // Each command adds one, so the count tells how many are done. The other's heartbeat was sent
  // after the whole thousand, yet it is answered before half of them.
  expect(greedy.count(7)).toBeLessThan(500);
  await Promise.all(asked);
  expect(greedy.count(7)).toBe(1000);
});

test('what one player does reaches everybody, once it holds', async () => {
  const me = await city.newPlayer();
  const friend = await city.newPlayer({}, new NetClient());
  const heard: string[] = [];
  for (const [name, { client }] of Object.entries({ me, friend }))
    client.on(CmdCode.HourRefreshBc, null, ({ hour }) => heard.push(`${name} ${hour}`));
  const { world } = city.server;
  // One message to everybody and one to the friend alone; the hours differ so that they can be
  // told apart.
  const tell = (hour: number) => {
    me.saved.pushToAll(CmdCode.HourRefreshBc, { hour });
    world.players.get(friend.id)!.push(CmdCode.HourRefreshBc, { hour: hour + 1 });
  };
  // Both messages are pushed before the error, so they have to be held back until the change
  // succeeds.
  const refused = () => {
    tell(1);
    throw new Error('refused');
  };
  expect(() => world.change(me.saved, refused)).toThrow('refused');
  world.change(me.saved, () => tell(5));
  await Promise.all([settled(me.client), settled(friend.client)]);
  expect(heard.sort()).toEqual(['friend 5', 'friend 6', 'me 5']);
});

test('hours strike once, those of the night before too', async () => {
  const { client } = await city.newPlayer();
  const hours: number[] = [];
  client.on(CmdCode.HourRefreshBc, null, ({ hour }) => {
    hours.push(hour);
    if (hour === 0) expect(TimerUtils.serverTime - TimerUtils.getNowZeroPoint()).toBeLessThan(9 * 3600_000);
  });
  // It is ten in the morning.
  await gm(client, 'clock', '59');
  expect(hours).toEqual([]);
  // The clock moves by minutes: 59 led to 10:59, and 61 more lead to 12:00, past two full hours.
  await gm(client, 'clock', '61');
  expect(hours).toEqual([11, 12]);
  await gm(client, 'clock', '-600');
  // Going back from 12:00 to 2:00 strikes nothing. Two days forward pass 48 full hours, yet no
  // more than the last 24 are struck.
  await gm(client, 'clock', String(2 * 24 * 60));
  expect(hours).toHaveLength(2 + 24);
  expect(hours.slice(-3)).toEqual([0, 1, 2]);
});

test('nobody gets in, or gets rights, by claiming them', async () => {
  const { clientVO, saved } = await city.newPlayer();
  const client = new NetClient();
  await client.connect(city.url);
  const login = (forged: Partial<net.ICmdClientVO>) =>
    client.send(CmdCode.PlayerLogin, { clientVO: { ...clientVO, ...forged } });
  gm(client, 'item', '77', '1');
  // The signature belongs to another name here, and is missing in the next attempt.
  login({ openId: 'practice' });
  login({ sign: '' });
  await settled(client);
  expect(tips).toEqual(['请先登录', '登录验证失败，请重新登录', '登录验证失败，请重新登录']);

  // This ticket is genuine, but nobody has registered with it yet, so login answers without a
  // player and registration comes next.
  const unknown = device(city.server.accounts.ticket('nobody'));
  const reply = await client.send(CmdCode.PlayerLogin, { clientVO: unknown });
  expect([reply.player, reply.sessionId]).toEqual([null, '']);
  await client.send(CmdCode.PlayerReg, { clientVO: unknown, gender: net.CmdGenderEnum.MALE });
  gm(client, 'item', '77', '1');
  await settled(client);
  expect(tips.at(-1)).toBe('没有使用权限');
  // `saved` is the player whose data was forged above; he must not have gained anything either.
  expect(saved.items[77]).toBeUndefined();
  client.close();
});

test('a web address that makes no sense does not stop the server', async () => {
  const ask = (path: string) =>
    new Promise<IncomingMessage>(resolve => get({ port: city.server.port, path, agent: false }, resolve));
  // `new URL` throws on `//`, which opens a host name and gives none. The second request shows
  // that the server still answers.
  expect((await ask('//')).statusCode).toBe(400);
  expect((await ask('/service/servers')).statusCode).toBe(200);
});
