/*
 * Plays one guild's publicity walks against a test server, with three grown players who each hold
 * their own client. The first acts partly through the registered proxy, and the others send their
 * requests directly. It is one long story: every step builds on the counts, the partner and the
 * clock left by the steps before, so the order of the lines matters.
 */
import { CmdCode } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { GuildPublicityProxy } from './GuildPublicityProxy';
import { EXP, HELPS, INVITE_AGAIN } from './publicityRules';

const city = useTestServer();

beforeAll(() => {
  AppFacade.it.registerProxy(GuildPublicityProxy);
  vi.spyOn(UIHelper, 'showTips').mockReturnValue();
});

type Person = Awaited<ReturnType<typeof city.newPlayer>>;

/**
 * A player ready to go out: three walks in hand, level 30, and a vipLevel written straight into
 * the saved record inside a world change.
 */
async function grownUp(client?: NetClient) {
  const person = await city.newPlayer({ [Item.DIAMONDS]: 500, [Item.GUILD_PUBLICITY_COUNT]: 3 }, client);
  await person.gm('level', 30);
  city.server.world.change(undefined, () => {
    person.saved.other(person.id)!.vipLevel = 1;
  });
  return person;
}

const start = ({ client }: Person, isTogether: boolean, times = 1) =>
  client.send(CmdCode.GuildPublicityStart, { isTogether, times });
const contributionOf = (person: Person) => person.count(Item.GUILD_CONTRIBUTION);

test('two go out together once, both have something of it, and nobody goes with who is gone', async () => {
  const me = await grownUp();
  const friend = await grownUp(new NetClient());
  const late = await grownUp(new NetClient());
  const { guildInfo } = await me.client.send(CmdCode.GuildCreate, {
    badgeRefId: 1,
    name: '大嗓门会',
    declaration: '喊一声',
    autoApply: true,
  });
  const { guildId } = guildInfo!.baseInfo!;
  for (const { client } of [friend, late]) await client.send(CmdCode.GuildApply, { guildId });
  const { re } = GuildPublicityProxy;
  const join = ({ client }: Person) => client.send(CmdCode.GuildPublicityJoin, { playerId: me.id });

  await expect(start(me, true)).rejects.toThrow();
  // Before an invitation there is nothing to join, just as there is no walk for two without a
  // partner.
  await expect(join(friend)).rejects.toThrow();
  await re.sendGuildPublicityInviteReq();
  // The clock has not been moved, so the wait is still the full 60 seconds.
  await expect(re.sendGuildPublicityInviteReq()).rejects.toThrow();
  expect(tips.at(-1)).toBe('60秒后才能再次发起邀请');
  await join(friend);
  // The friend has taken the one free place.
  await expect(join(late)).rejects.toThrow();
  await me.client.send(CmdCode.HeartBeat);
  expect(re.info.partner!.playerId).toBe(friend.id);

  const before = [contributionOf(me), contributionOf(friend)];
  const { people, reward } = await start(me, true);
  expect(people).toBeGreaterThan(0);
  expect(reward.length).toBeGreaterThan(1);
  // CONTRIBUTION is 6 and counts double for two, so both gain 12.
  expect([contributionOf(me), contributionOf(friend)].map((now, i) => now - before[i]!)).toEqual([12, 12]);
  // Only the one who starts pays with a walk: 3 becomes 2, while the friend keeps 3.
  expect([me, friend].map(person => person.count(Item.GUILD_PUBLICITY_COUNT))).toEqual([2, 3]);
  // The finished walk has used up the partner.
  await expect(start(me, true)).rejects.toThrow();

  // This goes through without moving the clock, since the first invitation ended in a walk.
  await re.sendGuildPublicityInviteReq();
  await join(friend);
  await me.client.send(CmdCode.GuildKickMember, { targetPlayerId: friend.id });
  expect(re.info.partner).toBeNull();
  await expect(start(me, true)).rejects.toThrow();
  // Outside the guild even a walk alone is refused.
  await expect(start(friend, false)).rejects.toThrow();
  // Two walks at once use up the 2 that were left.
  await start(me, false, 2);
  await expect(start(me, false)).rejects.toThrow();
  expect([me.count(Item.GUILD_PUBLICITY_COUNT), friend.count(Item.GUILD_PUBLICITY_COUNT)]).toEqual([0, 3]);
  const { guildInfo: now } = await me.client.send(CmdCode.GuildInfo);
  expect(now!.dailyGuildExp).toBe(EXP * 6);

  // Whoever asks and lets the others pay has as few free walks as whoever joins them.
  city.server.world.change(undefined, () => {
    me.saved.other(me.id)!.publicity.helps = HELPS;
  });
  // The last invitation lost its partner without a walk, so here the minute has to pass first.
  city.clock.now += INVITE_AGAIN;
  await re.sendGuildPublicityInviteReq();
  await join(late);
  const had = contributionOf(me);
  // The one who joined starts and pays. The host's helps already stand at the limit of 5, so his
  // contribution must not grow.
  await start(late, true);
  expect(contributionOf(me)).toBe(had);
});
