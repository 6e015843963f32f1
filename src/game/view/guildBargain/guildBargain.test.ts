/*
 * Plays one evening of bargaining against the test server, with just one member more than a visit
 * can serve. The steps build on each other: the first peddler is cut down and sold out, then the
 * clock moves on to the second, and at last the first visit is over. GuildBargainProxy is the
 * player's side, while the crowd speaks to the server through clients of its own.
 */
import { CmdCode } from '@gen/net';
import { makeGuild } from '@server/guilds';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildBargainProxy } from './GuildBargainProxy';
import { CUT, LOWEST, limitOf } from './guildBargainRules';

const city = useTestServer();

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, FuncOpenProxy, GuildBargainProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

/**
 * The purchase is sent only after the cut has been answered. If either is refused, the whole
 * promise rejects.
 */
const cutAndBuy = (client: NetClient, startTime: number) =>
  client.send(CmdCode.GuildBargainCut, { startTime }).then(() => client.send(CmdCode.GuildBargainBuy, { startTime }));

test('each member talks the price down for all, and buys once', async () => {
  const { re } = GuildBargainProxy;
  const crowd: Awaited<ReturnType<typeof city.newPlayer>>[] = [];
  // The crowd alone is as large as the limit. With a limit of 5, four of them and the player take
  // all 5 shares, and the one called late gets none.
  for (let i = 0; i < limitOf(); i++) crowd.push(await city.newPlayer({ [Item.DIAMONDS]: 1000 }, new NetClient()));
  const me = await city.newPlayer({ [Item.DIAMONDS]: 1000 });
  GlobalData.player.playerId = me.id;
  const [late] = crowd;
  city.server.world.change(undefined, () => {
    const guild = makeGuild(me.saved, { name: '砍价会' });
    for (const { id, saved } of [me, ...crowd]) {
      const player = saved.other(id)!;
      player.level = 20;
      player.guildId = guild.id;
      guild.members[id] = { type: 4, contribution: 0, built: [], tips: { day: 0, count: 0 } };
    }
  });
  await me.gm('evening', 'bargain1');
  // The client's clock must follow the server's, since hold sorts the activities by what visitsAt
  // makes of the current time.
  TimerUtils.serverTime = me.saved.now;
  await re.sendGuildBargainList();
  const [first, second] = re.activity;
  expect([re.canBuy(first), re.canBuy(second)]).toEqual([true, false]);

  const { startTime } = first!;
  const { percent } = await re.sendGuildBargainCut(startTime);
  expect(percent).toBeGreaterThanOrEqual(CUT.least);
  // The reply tells how much was cut, the activity what is left of the price: a cut of 5 leaves
  // 95. The activity is already up to date here because the broadcast comes before the reply.
  expect(re.activity[0]!.percent).toBe(100 - percent);
  await expect(re.sendGuildBargainCut(startTime)).rejects.toThrow();

  for (const { client } of crowd.slice(1)) await cutAndBuy(client, startTime);
  // One more round trip for the player's own client before the price that the others have cut is
  // read.
  await me.client.send(CmdCode.HeartBeat);
  expect(re.activity[0]!.percent).toBeGreaterThanOrEqual(LOWEST);
  await re.sendGuildBargainBuy(startTime);
  expect(me.count(Item.DIAMONDS)).toBeLessThan(1000);
  await expect(re.sendGuildBargainBuy(startTime)).rejects.toThrow();
  expect([re.canBuy(re.activity[0]), re.getActivityBuy(startTime)]).toEqual([false, true]);

  await expect(cutAndBuy(late!.client, startTime)).rejects.toThrow();
  // The refused purchase must not have cost him anything.
  expect([late!.count(Item.DIAMONDS), tips.at(-1)]).toEqual([1000, '慢了一步，最后一份刚被买走']);

  // The second peddler has his own buyers.
  await me.gm('clock', 60);
  // Now the second peddler is there too. The first stays false because the player has bought from
  // him, which doesn't count against the second.
  TimerUtils.serverTime = me.saved.now;
  await re.sendGuildBargainList();
  expect(re.activity.map(visit => re.canBuy(visit))).toEqual([false, true]);
  await me.gm('clock', 120);
  // The same request as before is refused for another reason, since the first visit has ended by
  // now.
  await expect(cutAndBuy(late!.client, startTime)).rejects.toThrow();
  expect(tips.at(-1)).toBe('货郎已经挑着担子走了');
});
