/*
 * Checks that neighbours, built anew on each call from word tables and the clock, have unique ids
 * and full teams, stay out of the player's own lists and grow stronger with time.
 */
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ranking } from './ranks';
import { useTestServer } from './testing';
import { neighbourOf, neighboursOf, teaseOf } from './towns';

const city = useTestServer();

test('eight towns of 25 people are next door, and in none of our own lists', async () => {
  const { saved } = await city.newPlayer();
  const people = neighboursOf(saved);
  const towns = new Set(people.map(({ serverId }) => serverId));
  // Eight towns of 25 make the 200; asking for one town, 103, leaves its 25.
  expect([people.length, towns.size, neighboursOf(saved, 103).length]).toEqual([200, 8, 25]);
  expect(new Set(people.map(({ playerId }) => playerId)).size).toBe(200);
  expect(saved.everybody).toHaveLength(1);
  expect(ranking(saved, 2).some(({ one }) => people.some(({ playerId }) => playerId === one.playerId))).toBe(false);
  for (const id of towns) expect(teaseOf(id, 'won')).toBeTruthy();
  for (const one of people) {
    expect(neighbourOf(saved, one.playerId)?.playerName).toBe(one.playerName);
    expect([one.look.length > 0, one.team().fighters.length, one.power > 0]).toEqual([true, 12, true]);
  }
  // Id 0 gives row -1, which does not exist, so the lookup ends in undefined instead of throwing.
  expect([neighbourOf(saved, saved.playerId), neighbourOf(saved, 0)]).toEqual([undefined, undefined]);
});

test('they grow up with the city', async () => {
  const { saved } = await city.newPlayer();
  const strongest = () => Math.max(...neighboursOf(saved).map(({ power }) => power));
  const before = strongest();
  // Moving the clock is enough, because `strongest` builds everybody again.
  city.clock.now += 60 * TimerUtils.oneDayMilliseconds;
  expect(strongest()).toBeGreaterThan(before * 2);
});
