/*
 * Checks how residents spread over guilds as time passes. The first test drives liveInGuild
 * directly through passDays, while the others go through reading a player or restarting the
 * server. Moves are queued during a change and take effect in runErrands, which is why it follows
 * the change.
 */
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { allGuilds, findGuild, idsOf, work } from '../guilds';
import { diceAt, residentsOf, settle } from '../residents';
import { useTestServer } from '../testing';
import { liveInGuild } from './life';
import { enter } from './membership';

const city = useTestServer({ level: 30 });

/** Lets days pass in which nothing happens but in guilds, and a player does so much for his own. */
function passDays(playerId: number, days: number, done: number) {
  const { world } = city.server;
  for (let day = 0; day < days; day++) {
    city.clock.now += TimerUtils.oneDayMilliseconds;
    // Marks the day as lived already, or other() would let residents live it beside the call
    // below.
    for (const one of world.players.values()) one.caughtUp = city.clock.now;
    world.change(undefined, () => {
      const player = world.players.get(playerId)!.other(playerId)!;
      for (const { playerId: id } of residentsOf(player)) {
        const resident = player.other(id)!;
        // With one day, a member may leave when draw(1, 30) gives 1, or draw(1, 300) in a busy
        // guild; half of the guildless go looking.
        liveInGuild(resident, diceAt(resident, player.now), 1);
      }
      // 60 a day makes 420 in a week, twice the 210 above which a guild counts as busy.
      work(player, findGuild(player, player.guildId)!, done, done);
    });
    world.runErrands();
  }
}

test('a guild in which somebody is busy grows from week to week, others stay small, and some people move', async () => {
  const { id, saved } = await city.newPlayer();
  const { world } = city.server;
  settle(world, 160);
  world.change(saved, () => enter(saved.other(id)!, findGuild(saved, allGuilds(saved)[3]!.id)!));
  const sizes = () => {
    // The player's guild comes first, so that the next line can split it off.
    const guilds = allGuilds(saved).sort((a, b) => Number(b.id === saved.guildId) - Number(a.id === saved.guildId));
    const [own, ...others] = guilds.map(guild => idsOf(guild).length);
    return { own: own!, others: others.sort((a, b) => a - b) };
  };
  const before = sizes();
  passDays(id, 15, 60);
  const soon = sizes();
  passDays(id, 45, 60);
  const later = sizes();
  expect([before.own, soon.own < later.own]).toEqual([6, true]);
  expect(soon.own).toBeLessThan(25);
  expect(later.own).toBeGreaterThan(20);
  expect(later.others.at(-1)).toBeLessThan(later.own);
  // moveOut lets nobody go from a guild of three.
  expect(later.others[0]).toBeGreaterThan(2);
});

test('neighbours come and go when it is answered what somebody asked of them, and belong to one guild', async () => {
  const me = await city.newPlayer();
  const { world } = city.server;
  settle(world, 160);
  const places = () => residentsOf(me.saved).map(({ guildId }) => guildId);
  const before = places();
  city.clock.now += TimerUtils.oneDayMilliseconds;
  world.change(me.saved, () => {
    for (const { playerId } of residentsOf(me.saved)) me.saved.other(playerId);
    // Reading them has only queued their moves, so nobody changes guild while an answer is being
    // made.
    expect(places()).toEqual(before);
  });
  world.runErrands();
  expect(places()).not.toEqual(before);
});

test('whoever stands in the books of two guilds belongs to one after the next start', async () => {
  const me = await city.newPlayer();
  settle(city.server.world, 160);
  city.clock.now += TimerUtils.oneDayMilliseconds;
  const { playerId, guildId } = residentsOf(me.saved).find(({ guildId }) => guildId)!;
  const books = () => allGuilds(me.saved).filter(({ members }) => members[playerId]);
  city.server.world.change(me.saved, () => {
    const other = allGuilds(me.saved).find(({ id }) => id !== guildId)!;
    // enter writes him into the new guild without striking him from the old one, which leaves two
    // entries.
    enter(me.saved.other(playerId)!, findGuild(me.saved, other.id)!);
  });
  expect(books()).toHaveLength(2);
  await city.restart();
  expect(books()).toHaveLength(1);
});
