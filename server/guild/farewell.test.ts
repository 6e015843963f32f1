/*
 * Two players earn the same guild rewards, then one is kicked and the other exits, and each must
 * find those rewards in exactly one mail. The guild is prepared inside world.change, days pass by
 * gm commands, and the leaving goes through real requests.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { lastRun, PLANS } from '../activities';
import { unclaimed } from '../activities/rewards';
import { guildOf, presidentOf, setRole } from '../guilds';
import { residentsOf, settle } from '../residents';
import { tally } from '../stats';
import { enter } from './membership';

const city = useTestServer({ level: 114 });
const { gm } = city;

test('whoever is turned out of a guild, or ends it, has at once what it has reached with its neighbours, and only once', async () => {
  const { world } = city.server;
  settle(world, 20);
  const member = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer();
  await gm('activity', 'race-guilds');
  world.change(me.saved, () => {
    const guild = guildOf(me.saved.other(residentsOf(me.saved)[0]!.playerId)!);
    // The sitting president steps down first; enter makes me a plain MEMBER, as somebody is
    // already in, so my own office follows after it.
    setRole(me.saved, guild, presidentOf(me.saved, guild)!.playerId, net.CmdMemberType.MEMBER);
    for (const { id } of [member, me]) {
      enter(me.saved.other(id)!, guild);
      tally(me.saved.other(id)!, 'guildBuilds', 1);
    }
    setRole(me.saved, guild, me.id, net.CmdMemberType.PRESIDENT);
  });
  await gm('days', 2);
  const due = unclaimed(me.saved, lastRun(PLANS.find(({ key }) => key === 'race-guilds')!, me.saved.now)!).map(
    ({ reward }) => reward,
  );
  // With nothing due, join would give an empty pattern that matches whatever attachment there is,
  // and the count below would prove nothing.
  expect(due).not.toEqual([]);
  await NetClient.it.send(CmdCode.GuildKickMember, { targetPlayerId: member.id });
  await NetClient.it.send(CmdCode.GuildExit);
  // Time for a second payment to show, if there were one.
  await gm('days', 9);
  for (const { client } of [member, me]) {
    const { email } = await client.send(CmdCode.EmailList);
    expect(email.flatMap(({ attachment }) => attachment?.match(due.join(',')) ?? [])).toHaveLength(1);
  }
});
