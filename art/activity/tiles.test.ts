/*
 * Holds the announcements against the plans of the server: every plan that is no offer needs a
 * tile, and no two of their cards may be alike.
 */
import { net } from '@gen/net';
import { PLANS, plansOf } from '@server/activities';
import { expect, test } from 'vitest';
import { SPENDING_PLACES } from '../scenery/races/spendingPlaces.ts';
import { announcement } from './announcement.ts';
import { TILES } from './tiles.ts';

test('whoever looks at the list of activities tells them apart by their pictures', () => {
  const announced = PLANS.filter(({ isOffer }) => !isOffer).map(({ key }) => key);
  expect(announced.filter(key => !TILES[key])).toEqual([]);
  // Index 1 is `card`, the second entry of `CUTS`.
  const cards = announced.map(key => announcement(key, TILES[key]!)[1]!.draw().key);
  expect(new Set(cards).size).toBe(cards.length);
});

test('each race by what is spent has a place of its own', () => {
  const { kfLimitRank, limitRank } = net.CmdEnumActivityType;
  const places = [...plansOf(limitRank), ...plansOf(kfLimitRank)].map(
    ({ tables }) => tables.kfLimitRankRef[0]!.resources,
  );
  // Sorted on both sides, so order is free, but an absent or repeated place fails.
  expect(places.toSorted()).toEqual(SPENDING_PLACES.toSorted());
});
