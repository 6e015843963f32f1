/*
 * Founds a guild a day for a week and checks that attract loses none of the first three guildless
 * neighbours: each must end up as an applicant or in some guild.
 */
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { allGuilds, makeGuild } from '../guilds';
import type { Player } from '../Player';
import { residentsOf, settle } from '../residents';
import { useTestServer } from '../testing';
import { attract } from './life';

const city = useTestServer();

test('neighbours who look in at a new guild wait at its door, unless another one has taken them in', () => {
  const { world } = city.server;
  settle(world, 160);
  const [host] = residentsOf(world.players.values().next().value!) as [Player];
  for (let day = 0; day < 7; day++) {
    city.clock.now += TimerUtils.oneDayMilliseconds;
    // Taken before attract, since its errands change who is free.
    const visitors = residentsOf(host).filter(({ guildId }) => !guildId);
    world.change(undefined, () => attract(host, makeGuild(host, { name: `新会${day}` })));
    // The knocks are due after 10, 30 and 50 seconds, so a minute covers all three.
    city.clock.now += 60_000;
    for (let i = 0; i < 3; i++) world.runErrands();
    const { applicants } = allGuilds(host).at(-1)!;
    const gone = visitors.slice(0, 3).filter(one => !one.guildId && !applicants.includes(one.playerId));
    expect(gone.map(({ nickname }) => nickname)).toEqual([]);
  }
});
