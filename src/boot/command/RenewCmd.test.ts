/*
 * Plays three troubles against the test server (a refusal, a cut line, a restart) and counts how
 * often the RENEW event follows. RenewCmd is registered for its own names, and a handful of models
 * stand ready to be asked. The mock that hears RENEW is hooked up once and shared, so the later
 * tests clear it before they count.
 */
import { CmdCode, net } from '@gen/net';
import { say } from '@server/chat/channels';
import { writeTo } from '@server/features/privateChat';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ChatPrivateProxy } from '@/game/view/chat/ChatPrivateProxy';
import { ChatProxy } from '@/game/view/chat/ChatProxy';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { RedPacketProxy } from '@/game/view/redpacket/RedPacketProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { RenewCmd } from './RenewCmd';

const { World } = net.ChatChannel;
const city = useTestServer();
const renewed = vi.fn();

beforeAll(() => {
  for (const name of RenewCmd.names) AppFacade.it.registerCommand(name, RenewCmd);
  const models: ProxyClass[] = [PlayerProxy, FriendProxy, RedPacketProxy, ChatPrivateProxy, ChatProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  EventCenter.ED.on(QJNotifyName.RENEW, null, renewed);
});

test('what was refused was not so: its feature asks once for what is, then the screens draw themselves', async () => {
  await city.newPlayer();
  const sent = vi.spyOn(NetClient.it, 'send');
  // The refusal rejects the promise. It is caught here, as only what follows from it matters.
  const take = () => NetClient.it.send(CmdCode.FriendApply, { playerId: 1 }).catch(() => {});
  for (let tap = 0; tap < 3; tap++) await take();
  await vi.waitFor(() => expect(renewed).toHaveBeenCalledTimes(1));
  // The taps themselves are filtered out. What remains is one round of questions for three
  // refusals, because RenewCmd ignores a code that was refused less than 3000 ms ago.
  const asked = sent.mock.calls.map(([code]) => CmdCode[code]).filter(name => name !== 'FriendApply');
  expect(asked).toEqual(['FriendList', 'FriendApplyList', 'FlowerRecord']);
});

const MINUTE = 60_000;

// The last column is the number of RENEW events expected. With 0 the missed notice is heard
// itself, giving [1, 0]; with 1 it is not heard and the models ask instead, giving [0, 1].
test.each([
  ['a moment, once', 1 * MINUTE, 0],
  ['so long that nobody has kept it, by asking', 11 * MINUTE, 1],
])('what is said while the line is cut is known after %s', async (_how, time, asks) => {
  const { saved, client, gm } = await city.newPlayer();
  await gm('level', 30);
  const { world } = city.server;
  const { re: chat } = ChatProxy;
  await chat.sendGetChat(World);
  const { session } = saved;
  const heard = vi.fn();
  client.on(CmdCode.NoticeNewBc, null, heard);
  renewed.mockClear();
  session!.socket!.terminate();
  session!.socket = undefined;
  world.strike();
  // The clock moves between two strikes, so the second one finds a session that has been without
  // its socket for this long.
  city.clock.now += time;
  world.strike();
  world.change(saved, () => {
    saved.level = 31;
    saved.pushToAll(CmdCode.NoticeNewBc, {});
    const neighbour = saved.everybody.find(one => one !== saved)!;
    // The text is the case's own number, so a message left from the other case can't satisfy the
    // check below.
    say(neighbour, World, `${asks}`);
    writeTo(saved.other(neighbour.playerId)!, saved.playerId, '在吗');
  });
  // One piece of news comes after the other.
  await vi.waitFor(() => {
    expect(GlobalData.player.level).toBe(31);
    expect([heard.mock.calls.length, renewed.mock.calls.length]).toEqual([1 - asks, asks]);
    expect(chat.getChannelChats(World).at(-1)!.msg).toBe(`${asks}`);
    expect(ChatPrivateProxy.re.unreadLetter!.msg).toBe('在吗');
  }, 10_000);
  // The player data outlives the case. Left at 31, it could meet the next case's first check
  // before any news came.
  GlobalData.player.level = 1;
});

test('whoever was in the city when the server ended asks for everything', async () => {
  await city.newPlayer();
  renewed.mockClear();
  await city.restart();
  await vi.waitFor(() => expect(renewed).toHaveBeenCalledTimes(1), 10_000);
});
