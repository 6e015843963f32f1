/*
 * Plays through weeks of the feast on a test server, and checks both the client's proxy and what
 * the server has saved. The main player acts through GuildFeastProxy and NetClient.it, while the
 * others send through clients of their own. Commands move the clock, and the feast is fetched
 * again after each move, so the checks see the phase they are meant for. The tests share one
 * server but begin with renewed proxies.
 */
import { CmdCode, net } from '@gen/net';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import type { GuildEvent } from '@/game/view/guild/guildEvenings';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildFeastProxy } from './GuildFeastProxy';
import { feastTimes, weekOf } from './guildFeastRules';

const { Guild_Feast_Task, Guild_Feast_Banquet, Guild_Feast_End } = net.CmdGuildFeastStatus;
const WOOD = 208001;
const FLOWERS = 200127;
/**
 * rewardsOf counts letters by this title, so it must be the server's text to the letter.
 */
const REWARD = '碗洗好了，账也算好了';
const city = useTestServer();
const { gm } = city;

beforeAll(() => {
  AppFacade.it.registerProxy(ExpireTimerProxy);
  AppFacade.it.registerProxy(GuildProxy);
  AppFacade.it.registerProxy(GuildFeastProxy);
});
// The proxies keep feast, player and ranks in their fields, and these must not reach into the next
// test.
beforeEach(() => AppFacade.it.renewProxies());

type Person = Awaited<ReturnType<typeof city.newPlayer>>;
const change = (task: () => void) => city.server.world.change(undefined, task);

async function grownUp(client?: NetClient) {
  // The stock that later counts are measured against: of 100 wood, a gift of 10 leaves 90.
  const person = await city.newPlayer({ [Item.DIAMONDS]: 5000, [WOOD]: 100, [FLOWERS]: 20 }, client);
  await person.gm('level', 30);
  change(() => {
    person.saved.other(person.id)!.vipLevel = 1;
  });
  return person;
}

const found = (person: Person, name: string) =>
  person.client.send(CmdCode.GuildCreate, { badgeRefId: 1, name, declaration: '来坐', autoApply: true });

async function later(minutes: number) {
  await gm('clock', minutes);
  // Moving the clock alone would leave the proxy with the feast of an earlier hour. The result is
  // taken as present, so this is for players who are in a guild.
  await GuildFeastProxy.re.sendGuildFeastInfoReq();
  return GuildFeastProxy.re.getGuildFeastVO()!;
}

async function goTo(event: GuildEvent) {
  await gm('evening', event);
  // One more minute on from where the event has put the clock, and the feast is fetched for that
  // time.
  return later(1);
}

/** How many letters have brought him the feast's reward. */
const rewardsOf = ({ saved }: Person) => saved.emails.filter(({ title }) => title === REWARD).length;

/** The player leads a guild to which a friend belongs. */
async function twoFriends(name: string) {
  const host = await grownUp();
  const friend = await grownUp(new NetClient());
  // The proxy and GuildFeastVO tell who the player is by this id, so without it isHost would not
  // be true for the host.
  GlobalData.player.playerId = host.id;
  const { guildInfo } = await found(host, name);
  // The guild was founded with autoApply, so the friend is a member without a word from the host.
  await friend.client.send(CmdCode.GuildApply, { guildId: guildInfo!.baseInfo!.guildId });
  return { host, friend };
}

test('a week brings a host, a menu and an evening, and everything is given once', async () => {
  const { host, friend } = await twoFriends('花下小会');
  const { re } = GuildFeastProxy;
  await goTo('feastApply');
  await re.sendGuildFeastApplyReq();
  await expect(re.sendGuildFeastApplyReq()).rejects.toThrow();
  // The host is a candidate by now, but the time for votes has not come.
  await expect(friend.client.send(CmdCode.GuildFeastVote, { playerId: host.id })).rejects.toThrow();

  await goTo('feastVote');
  await friend.client.send(CmdCode.GuildFeastVote, { playerId: host.id });
  // The same candidate cannot have a second vote from him, and the next line tries somebody who
  // never applied.
  await expect(friend.client.send(CmdCode.GuildFeastVote, { playerId: host.id })).rejects.toThrow();
  await expect(friend.client.send(CmdCode.GuildFeastVote, { playerId: friend.id })).rejects.toThrow();

  const feast = await goTo('feastTask');
  // One vote is counted, so the refused ones have left no trace.
  expect([feast.status, feast.isHost, feast.getVoteInfos()[0]!.votes]).toEqual([Guild_Feast_Task, true, 1]);
  expect([host, friend].map(({ saved }) => saved.emails.some(({ title }) => title === '这回您做东'))).toEqual([
    true,
    false,
  ]);
  await re.sendGuildFeastDonateReq(1, 10);
  // After the first 10 of 100 wood there are 90 left, so 91 is one too many.
  await expect(re.sendGuildFeastDonateReq(1, 91)).rejects.toThrow();
  await re.sendGuildFeastDonateCountReq(1);
  // Reward 1 has just been claimed and is not given twice; reward 2 is refused at this point, too.
  await expect(re.sendGuildFeastDonateCountReq(1)).rejects.toThrow();
  await expect(re.sendGuildFeastDonateCountReq(2)).rejects.toThrow();
  await re.sendGuildFeastDonateReq(3, 5);
  // The refused requests took nothing: 100 - 10 = 90 wood and 20 - 5 = 15 flowers. Both gifts
  // together count 60.
  expect([host.count(WOOD), host.count(FLOWERS), re.getPlayerInfo()!.donateCount]).toEqual([90, 15, 60]);

  const [first, second] = feastTimes(weekOf(TimerUtils.serverTime));
  // The time itself is a good one, and it is refused because the friend is not the host. The next
  // line has the right person, but a time just beside those of feastTimes.
  await expect(friend.client.send(CmdCode.GuildFeastSetTime, { startTime: first! })).rejects.toThrow();
  await expect(re.sendGuildFeastSetTimeReq(first! + 1)).rejects.toThrow();
  await re.sendGuildFeastSetTimeReq(second!);
  expect((await goTo('feast')).status).toBe(Guild_Feast_Banquet);
  const { email } = await friend.client.send(CmdCode.EmailList);
  expect(email.at(-1)!.content).toContain('18:00到20:00之间');
  // The status is Banquet already, but the second start time, which the host chose, is still
  // ahead, so no dish can be eaten.
  await expect(re.sendGuildFeastEatReq(1)).rejects.toThrow();

  // Now the feast has begun: dish 1 can be eaten, but only once, and dish 4 is still refused.
  await later(40);
  await re.sendGuildFeastEatReq(1);
  await expect(re.sendGuildFeastEatReq(1)).rejects.toThrow();
  await expect(re.sendGuildFeastEatReq(4)).rejects.toThrow();
  await friend.client.send(CmdCode.GuildFeastFireworks, { count: 2 });
  // Two fireworks cost 40 diamonds, which leaves 4960 of 5000.
  expect(friend.count(Item.DIAMONDS)).toBe(4960);
  // hasFireworks reads the proxy's copy, which a push renews after the friend's shot. A round trip
  // by this client lets that push come in first.
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(re.hasFireworks).toBe(true);
  await re.sendGuildFeastWatchReq();
  // The array is filled from left to right: the flag is read after the first watch, and then a
  // second watch finds nothing more to give.
  expect([re.hasFireworks, (await re.sendGuildFeastWatchReq()).reward]).toEqual([false, []]);
  await re.sendGuildFeastRankReq();
  expect(re.ranks.map(({ score }) => score)).toEqual([65, 40]);

  expect((await later(60)).status).toBe(Guild_Feast_End);
  // Refused after the end, and free of charge: the friend still has 4960 diamonds below.
  await expect(friend.client.send(CmdCode.GuildFeastFireworks, { count: 2 })).rejects.toThrow();
  const next = await goTo('feastApply');
  expect([rewardsOf(host), rewardsOf(friend), friend.count(Item.DIAMONDS)]).toEqual([1, 1, 4960]);
  // A new week starts from nothing: no heat, no host, and no gifts of the player's own.
  expect([next.info.heat, next.info.host, re.getPlayerInfo()!.donateCount]).toEqual([0, null, 0]);
});

test('who is sent away pays nothing any more, and a guild that ends during its feast owes nobody', async () => {
  const { host, friend } = await twoFriends('散得早会');
  const other = await grownUp(new NetClient());
  await other.client.send(CmdCode.GuildApply, { guildId: host.saved.guildId });
  await goTo('feastTask');
  for (const { client } of [friend, other]) await client.send(CmdCode.GuildFeastDonate, { refId: 3, count: 3 });
  const { re } = GuildFeastProxy;
  await re.sendGuildFeastRankReq();
  await NetClient.it.send(CmdCode.GuildKickMember, { targetPlayerId: other.id });
  // The host has given nothing and is not ranked. The ranking was not asked for again, so it is
  // the proxy itself that has taken out the member sent away.
  expect(re.ranks.map(({ baseInfo }) => baseInfo!.playerId)).toEqual([friend.id]);
  await expect(other.client.send(CmdCode.GuildFeastDonate, { refId: 3, count: 3 })).rejects.toThrow();
  // 20 - 3 = 17: only the gift from before he was sent away was taken.
  expect(other.count(FLOWERS)).toBe(17);
  // What he gave as a member still counts for him, so this claim must go through although he has
  // no guild.
  await other.client.send(CmdCode.GuildFeastDonateCount, { refId: 2 });

  await goTo('feast');
  // Nobody has set a start time in this test; the clock is simply moved on into the evening.
  await later(121);
  await NetClient.it.send(CmdCode.GuildExit);
  await expect(friend.client.send(CmdCode.GuildFeastFireworks, { count: 1 })).rejects.toThrow();
  // The refused shot cost nothing, so all 5000 are there. Each of the two has his letter, also the
  // one who was sent away earlier.
  expect([friend.count(Item.DIAMONDS), rewardsOf(friend), rewardsOf(other)]).toEqual([5000, 1, 1]);
  await goTo('feastApply');
  // The turn of the week must not bring a second letter for the same feast.
  expect(rewardsOf(friend)).toBe(1);
});

test('residents prepare their feast by themselves', async () => {
  settle(city.server.world, 160);
  await grownUp();
  const { guildInfos } = await NetClient.it.send(CmdCode.GuildInfoList, {});
  // The guild has to let the player in by itself and have more than three members. If there is
  // none, the test fails here.
  const { guildId } = guildInfos.find(({ autoApply, memberCount }) => autoApply && memberCount > 3)!;
  await NetClient.it.send(CmdCode.GuildApply, { guildId });
  const { info } = await goTo('feast');
  // The player has only joined and asked for nothing, so the candidates, the host and the heat are
  // the residents' work.
  expect(info.voteInfos.length).toBeGreaterThan(0);
  expect(info.host).toBeTruthy();
  expect(info.heat).toBeGreaterThan(50);
});

test('who has cooked has his place also when the guild ends before the feast', async () => {
  const { host, friend } = await twoFriends('没开席会');
  await goTo('feastTask');
  for (const { client } of [host, friend]) await client.send(CmdCode.GuildFeastDonate, { refId: 3, count: 3 });
  await NetClient.it.send(CmdCode.GuildExit);
  // The clock has not moved since the guild ended, so both letters must have come with its end and
  // not with the turn of the week.
  expect([host, friend].map(rewardsOf)).toEqual([1, 1]);
});
