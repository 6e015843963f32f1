/*
 * Tests the prefix rule by itself, then plays the activity against a test server in two stories: a
 * guild that chooses a prefix and claims rewards, and a member who comes and is turned out. The
 * proxies are registered once and shared by the tests. Within a story each step builds on the
 * state that the earlier ones left, so their order matters.
 */
import { CmdCode, net } from '@gen/net';
import { enter } from '@server/guild/membership';
import { makeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildMassProxy } from './GuildMassProxy';
import { GuildNameProxy } from './GuildNameProxy';
import { bearsPrefix } from './guildNameRules';

const city = useTestServer({ level: 8 });
/**
 * These three are refIds of task rows, not numbers of members.
 */
const GATHERED = 2;
const FIRST_NAMED = 6;
const THREE_NAMED = 7;

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, PlayerProxy, DynamicActivityProxy, GuildMassProxy, GuildNameProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

// The prefix may stand anywhere in the name, so 小星光满 counts: without 星光 there is still 小满. A bare
// prefix leaves nothing over, and an empty prefix is borne by nobody.
test.each([
  ['星光小满', '星光', true],
  ['小星光满', '星光', true],
  ['星光', '星光', false],
  ['小满', '星光', false],
  ['小满', '', false],
])('whether "%s" bears "%s": %s', (nickname, prefix, expected) => {
  expect(bearsPrefix(nickname, prefix)).toBe(expected);
});

test('the president chooses a prefix, neighbours follow, and who bears it shares what they reach', async () => {
  // The friend speaks through a client of his own, so that requests sent by the proxies remain the
  // player's.
  const friend = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer();
  const { re } = GuildNameProxy;
  Object.assign(GlobalData.player, { playerId: me.id, nickname: me.saved.nickname });
  settle(city.server.world, 3);
  city.server.world.change(undefined, () => {
    const guild = makeGuild(me.saved, { name: '同名会' });
    // A Set, so that nobody enters the guild twice, even if everybody lists the player as well.
    const ids = new Set([me.id, ...me.saved.everybody.map(({ playerId }) => playerId)]);
    for (const id of ids) enter(me.saved.other(id)!, guild);
  });
  await me.gm('activity', 'guild-name');
  // The client's clock has to agree with the server's before the activity is loaded, as its state
  // depends on the time.
  TimerUtils.serverTime = me.saved.now;
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  await re.sendGuildNameInfo();
  expect([re.prefixName, re.getTasks()[0]!.getTaskProgress()]).toEqual(['', 5]);
  expect((await re.sendDyGuildNameReward(GATHERED)).reward.length).toBeGreaterThan(0);
  // The same row can't be claimed a second time.
  await expect(re.sendDyGuildNameReward(GATHERED)).rejects.toThrow();

  // Refused, because the friend isn't the president.
  await expect(friend.client.send(CmdCode.GuildNamePrefix, { prefixName: '星光' })).rejects.toThrow();
  // Three characters, where a prefix has two.
  await expect(re.sendGuildNamePrefix('星光会')).rejects.toThrow();
  await re.sendGuildNamePrefix('星光');
  // Once chosen, the prefix can't be replaced by another.
  await expect(re.sendGuildNamePrefix('月光')).rejects.toThrow();
  // Choosing the prefix doesn't rename the president himself.
  expect([re.prefixName, re.isNamed]).toEqual(['星光', false]);

  // Just over two minutes pass, and the errands due by then are run: the neighbours take up the
  // prefix. The awaited heartbeat gives the client a round trip in which to hear of it.
  city.clock.now += 121_000;
  city.server.world.runErrands();
  await me.client.send(CmdCode.HeartBeat);
  const three = () => re.getTasks().find(task => task.getRef().refId === THREE_NAMED)!;
  // The others have reached this row without the player. It is Achieved, yet his own name keeps
  // him from claiming it.
  expect([three().getStatus(), re.isWorthy(three())]).toEqual([net.TaskState.Achieved, false]);
  await expect(re.sendDyGuildNameReward(THREE_NAMED)).rejects.toThrow();
  expect(tips.at(-1)).toBe('需要改成与商会前缀名字相同才能领取');
  // His neighbours come back to their own names.
  const { ownName } = me.saved.everybody.find(one => one.ownName)!;
  // The neighbour goes by another name for now, but his own stays taken.
  await expect(PlayerProxy.re.playerRename(me.saved.nickname, ownName)).rejects.toThrow();
  await PlayerProxy.re.playerRename(me.saved.nickname, '星光小满');
  // The same claim that failed above succeeds after the rename.
  await re.sendDyGuildNameReward(THREE_NAMED);
  expect(three().getStatus()).toBe(net.TaskState.Finished);

  // What is left behind comes by mail, and the neighbours take their own names again.
  await me.gm('days', 8);
  const { email } = await me.client.send(CmdCode.EmailList);
  const [letter] = email.filter(({ title }) => title.includes('商会同名'));
  // This row was reached but never claimed above, so its reward must be in the letter.
  const [left] = re.getTasks().filter(task => task.getRef().refId === FIRST_NAMED);
  expect(letter!.attachment).toContain(left!.getRef().reward);
  await me.gm('clock', 23 * 60);
  await me.client.send(CmdCode.EmailList);
  city.clock.now += 60_000;
  city.server.world.runErrands();
  const { memberInfos } = await me.client.send(CmdCode.GuildMemberList);
  const named = memberInfos.filter(({ baseInfo }) => bearsPrefix(baseInfo!.nickname, '星光'));
  // Only the player still bears the prefix: his was a rename of his own, while the neighbours have
  // gone back.
  expect(named.map(({ baseInfo }) => baseInfo!.playerId)).toEqual([me.id]);
});

test('what a guild has reached is there for whoever comes, and sent to whoever is turned out', async () => {
  const president = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer();
  await me.gm('activity', 'guild-name');
  TimerUtils.serverTime = me.saved.now;
  await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
  const gathered = () => GuildNameProxy.re.getTasks()[0]!.getTaskProgress();
  city.server.world.change(undefined, () => {
    const guild = makeGuild(me.saved, { name: '来去会' });
    for (const { id } of [president, me]) enter(me.saved.other(id)!, guild);
  });
  // The count arrives after a push, with no promise to await, so the test polls until it is there.
  await vi.waitFor(() => expect(gathered()).toBe(2));
  await president.client.send(CmdCode.GuildKickMember, { targetPlayerId: me.id });
  // It falls to 0, not 1: the player is outside the guild now, and its remaining member no longer
  // counts for him.
  await vi.waitFor(() => expect(gathered()).toBe(0));
  // He claimed nothing while he was a member, so what he had a share in is mailed to him.
  expect(me.saved.emails.map(({ title }) => title)).toContain('和大家一起挣的');
});
