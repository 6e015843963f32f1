/*
 * Plays many guild nights against resident neighbours and checks how two ways of dressing place.
 * Both are judged on the same nights against the same scores, so the two lists of places differ
 * only by the look.
 */
import { expect, test } from 'vitest';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bestLook, judgeLook, putOn, startLook } from '@/game/view/dress/dressRules';
import { lastNight, occasionOf } from '@/game/view/guildNoctivagant/nightRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { enter } from '../guild/membership';
import { makeGuild } from '../guilds';
import { residentsOf, settle } from '../residents';
import { useTestServer } from '../testing';
import { type Night, presentResident } from './night';

const city = useTestServer({ level: 30 });
const NIGHTS = 24;

test('who chooses piece by piece wins one night in three, who puts on a suit seldom does and is not the last', async () => {
  const { saved } = await city.newPlayer();
  const { world } = city.server;
  settle(world, 14);
  const places: Record<'chosen' | 'suit', number[]> = { chosen: [], suit: [] };
  world.change(saved, () => {
    const guild = makeGuild(saved, { name: '灯笼会' });
    const neighbours = residentsOf(saved);
    enter(saved, guild);
    for (const { playerId } of neighbours) enter(saved.other(playerId)!, guild);
    // Every other suit is his.
    const suits = ClothingSuitRefMgr.it
      .getRefs()
      .filter(({ male }, i) => !male && i % 2)
      .map(suit => ClothingSuitRefMgr.it.getPieces(suit));
    // The clothes must be his before the nights begin: presentResident measures neighbours by the
    // best look the guild's players can make of what they own.
    for (const id of suits.flat()) saved.hold(id, 1);
    const owned = ClothingRefMgr.it.getRefs().filter(({ refId }) => saved.count(refId));
    for (let i = 0; i < NIGHTS; i++) {
      // The clock stands still; a later start alone changes the occasion and the neighbours' form.
      const { startTime } = lastNight(saved.now + i * TimerUtils.oneDayMilliseconds);
      const occasion = occasionOf(startTime);
      const night: Night = { id: guild.id, startTime, isSettled: false, walkers: {}, reminded: [] };
      // Called directly, so no neighbour stays at home as some do on a real night.
      for (const one of neighbours) presentResident(guild, night, one);
      const scores = Object.values(night.walkers).map(({ score }) => score);
      // Equals count against him: with scores 900, 700 and 700, a look worth 700 comes fourth.
      const placeOf = (look: number[]) => 1 + scores.filter(score => score >= judgeLook(look, occasion).total).length;
      places.chosen.push(placeOf(bestLook(owned, occasion)));
      // The best place that any of his suits would have reached that night.
      places.suit.push(Math.min(...suits.map(suit => placeOf(suit.reduce(putOn, startLook(false))))));
    }
  });
  const wins = (list: number[]) => list.filter(place => place === 1).length / NIGHTS;
  // Of 24 sorted places this takes index 12, the upper of the two middle ones.
  const median = (list: number[]) => list.toSorted((a, b) => a - b)[NIGHTS / 2]!;
  // With 24 nights, 5 to 13 wins pass.
  expect(wins(places.chosen)).toBeGreaterThan(0.2);
  expect(wins(places.chosen)).toBeLessThan(0.55);
  expect(median(places.chosen)).toBeLessThan(5);
  expect(wins(places.suit)).toBeLessThan(0.1);
  expect(median(places.suit)).toBeGreaterThan(4);
  expect(median(places.suit)).toBeLessThan(14);
});
