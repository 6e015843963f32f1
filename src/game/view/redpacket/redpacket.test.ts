/*
 * Checks red packets against a test server: how a sum is shared, a rush of takers, the daily
 * limit, the return by mail and the guild condition. Players come from `newPlayer`, whose `hold`
 * puts a packet straight into their saved state. The test of the daily limit goes through
 * RedPacketProxy, the others send plain commands. Some requests are not awaited; a HeartBeat
 * awaited after them on the same connection marks the point from which their effects are expected.
 */
import { CmdCode } from '@gen/net';
import { share } from '@server/redpacket/packets';
import { countOf } from '@server/stats';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { RedPacketProxy } from './RedPacketProxy';

const { DIAMONDS } = eCURRENCY_INITIAL_TYPE;
const HOUR = 3600_000;
/**
 * Has to agree with the packet row of this refId, since the shares won are compared with these
 * numbers.
 */
const WORLD_PACKET = { refId: 1, diamonds: 200, count: 10 };
const city = useTestServer();

beforeAll(() => AppFacade.it.registerProxy(RedPacketProxy));

async function newPlayer(client = new NetClient()) {
  const me = await city.newPlayer({}, client);
  // One short of level 10, where the last test expects a packet to arrive by itself.
  await me.gm('level', 9);
  /** Gives him a packet to hand out. */
  const hold = (refId = WORLD_PACKET.refId) => {
    // The id is made inside the callback and returned right after it, so this counts on `change`
    // running the callback at once.
    let uniqueId = 0;
    city.server.world.change(me.saved, () => {
      uniqueId = me.saved.newId();
      (me.saved as unknown as { packets: object[] }).packets.push({ uniqueId, refId });
    });
    return uniqueId;
  };
  return Object.assign(me, { hold });
}

test.each([
  [200, 10],
  [3, 3],
  [18, 3],
  [388, 20],
])('%i diamonds for %i people are shared to the last one, whatever the dice say', (diamonds, count) => {
  // Both ends of the dice, then two real throws. For 3 diamonds and 3 people each share can only
  // be 1, so nothing may be lost to rounding.
  for (const random of [() => 0, () => 0.9999, Math.random, Math.random]) {
    const shares = share(diamonds, count, random);
    expect(shares).toHaveLength(count);
    expect(Math.min(...shares)).toBeGreaterThanOrEqual(1);
    expect(shares.reduce((a, b) => a + b)).toBe(diamonds);
  }
});

test('a hundred hands reach at once: each share goes to one of them, and the sum is the packet', {
  timeout: 180_000,
}, async () => {
  const sender = await newPlayer();
  const crowd = await Promise.all(Array.from({ length: 100 }, () => newPlayer()));
  // Taken before the rush, so that only the difference counts as won.
  const had = crowd.map(one => one.count(DIAMONDS));
  const uniqueId = sender.hold();
  await sender.client.send(CmdCode.RedPacketSend, { uniqueId });
  const ask = { uniqueId, playerId: sender.id };
  // Some are so keen that they tap twice.
  for (const { client } of crowd) {
    // 200 asks meet 10 shares, so most of them win nothing and their replies are of no interest
    // here.
    client.send(CmdCode.RedPacketTakeReward, ask);
    client.send(CmdCode.RedPacketTakeReward, ask);
  }
  await Promise.all(crowd.map(({ client }) => client.send(CmdCode.HeartBeat)));
  // Dropping the zeros leaves the winners, because a share is never below 1.
  const won = crowd.map((one, i) => one.count(DIAMONDS) - had[i]!).filter(Boolean);
  expect(won).toHaveLength(WORLD_PACKET.count);
  expect(won.reduce((a, b) => a + b)).toBe(WORLD_PACKET.diamonds);
  const { packet } = await sender.client.send(CmdCode.RedPacketInfo, { uniqueId });
  // The default sort compares numbers as text. That does no harm here, as both sides are sorted
  // the same way and only have to hold the same shares.
  expect(packet!.takeInfo.map(({ diamonds }) => diamonds).sort()).toEqual(won.sort());
  // Who looks into it now is too late, once.
  const late = await newPlayer();
  for (const _ of [1, 2]) await late.client.send(CmdCode.RedPacketInfo, { uniqueId });
  expect(countOf(late.saved, 'packetsMissed')).toBe(1);
});

test('a player takes from others, as often as a day allows, and never from himself', async () => {
  const sender = await newPlayer();
  AppFacade.it.renewProxies();
  const me = await newPlayer(NetClient.it);
  GlobalData.player = new Player({ playerId: me.id });
  const { re } = RedPacketProxy;
  await re.sendRedPacketList();
  const own = me.hold(5);
  await re.sendRedPacketPersonalList();
  await re.sendRedPacketSend(own);
  // The packet has left the ones to hand out and become a record, which is marked as new.
  expect([re.getRedpacketSendArr().length, re.records.length, re.redpacketRecordNew]).toEqual([0, 1, true]);
  await expect(re.sendRedPacketTakeReward(own, me.id)).rejects.toThrow();

  const taken = vi.fn();
  EventCenter.ED.on(CmdCode.RedPacketTakeReward, taken, taken);
  // Later counts are measured from here, so other packets that are still open don't disturb the
  // check.
  const before = re.getMinCount();
  // 21 rounds against a limit of 20: the last one is refused although its packet is fresh.
  for (let i = 0; i < 21; i++) {
    const uniqueId = sender.hold();
    await sender.client.send(CmdCode.RedPacketSend, { uniqueId });
    // Goes over the taker's own connection, so that news of the packet is in before the proxy is
    // asked for its count.
    await NetClient.it.send(CmdCode.HeartBeat);
    if (!i) expect(re.getMinCount()).toBe(before + 1);
    const take = re.sendRedPacketTakeReward(uniqueId, sender.id);
    if (i < 20) await take;
    else await expect(take).rejects.toThrow();
    if (!i) expect(taken).toHaveBeenCalledWith(re.getPacket(uniqueId));
  }
  // The last packet still has a share for him, yet nothing counts as takeable once the limit is
  // reached.
  expect([re.canReceivedRedPacket, re.getMinCount()]).toEqual([20, 0]);
  expect(tips.at(-1)).toBe('本日可抢红包数已达上限');
});

test('what nobody takes in time comes back by mail, once', async () => {
  const [sender, guest] = [await newPlayer(), await newPlayer()];
  const uniqueId = sender.hold();
  await sender.client.send(CmdCode.RedPacketSend, { uniqueId });
  const { reward } = await guest.client.send(CmdCode.RedPacketTakeReward, { uniqueId, playerId: sender.id });
  // Long enough for the packet to run out, as the refused take below shows.
  city.clock.now += 9 * HOUR;
  const late = await newPlayer();
  await late.client.send(CmdCode.RedPacketList);
  late.client.send(CmdCode.RedPacketTakeReward, { uniqueId, playerId: sender.id });
  await late.client.send(CmdCode.HeartBeat);
  expect(tips).toEqual(['该红包已过期']);
  // Even if nobody looked for days.
  for (const pause of [0, 90 * HOUR]) {
    // Looks at once and again 90 hours later; both times there must be the same single letter. It
    // brings what the guest left: had he got 30, it would be 200 - 30 = 170.
    city.clock.now += pause;
    const { email } = await sender.client.send(CmdCode.EmailList);
    const letters = email.filter(({ title }) => title === '您的红包回来了');
    expect(letters.map(({ attachment }) => attachment)).toEqual([
      `1_${DIAMONDS}_${WORLD_PACKET.diamonds - reward[0]!.count}`,
    ]);
  }
});

test('getting on brings packets, and those for a guild need one', async () => {
  const me = await newPlayer();
  await me.gm('level', 10);
  const { packets } = await me.client.send(CmdCode.RedPacketPersonalList);
  expect(packets.map(({ refId }) => refId)).toEqual([3]);
  me.client.send(CmdCode.RedPacketSend, { uniqueId: me.hold(2) });
  await me.client.send(CmdCode.HeartBeat);
  expect(tips).toEqual(['暂未加入商会']);
  // The packet from level 10 and the refused one for a guild: a refusal must not use it up.
  expect((await me.client.send(CmdCode.RedPacketPersonalList)).packets).toHaveLength(2);
});
