/*
 * Plays a simulated player through an hour and through a fortnight, then checks how fast things
 * come and whether earnings find a use; a last test adds up the largest sums without playing. The
 * played tests move the town's clock by hand and call visit at each stop, so nothing happens
 * between stops. What they check is read from the player afterwards. The tables must be loaded
 * before any of it.
 */
import { loadTables } from '@server/tables';
import { beforeAll, expect, test } from 'vitest';
import { BuildingDecorateRefMgr } from '@/data/ref/BuildingDecorateRefMgr';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentLevelRefMgr } from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { extensionCost, incomeOf, incomeParts, workerCost } from '@/game/view/building/shopIncome';
import { currencies } from './economy/Diary.ts';
import { newThings, powerShares } from './economy/shares.ts';
import { SteadyPlayer } from './economy/steadyPlayer.ts';

const MINUTE = 60;
const STEP = 3;
/** The grade of a partner whom one is proud of. */
const GOLD = 4;

beforeAll(loadTables);

test('the first hour brings shop after shop, always something to afford, and friends one at a time', () => {
  const player = new SteadyPlayer();
  const opened: number[] = [];
  let [idle, longestIdle] = [0, 0];
  // The condition reads the player's clock while the step moves the town's, so the loop ends only
  // because the one follows the other.
  for (; player.seconds < 60 * MINUTE; player.town.seconds += STEP) {
    player.visit();
    // Several shops opened in one visit all get the same minute.
    while (opened.length < player.shops.length) opened.push(player.seconds / MINUTE);
    // Counts seconds in a row without a choice: 19 such visits make 57 and pass, a 20th makes 60
    // and fails below.
    idle = player.hasChoice ? 0 : idle + STEP;
    longestIdle = Math.max(longestIdle, idle);
  }
  // Comes before the checks, so that a failed one leaves neither the temporary folder nor the
  // replaced dice behind.
  player.town.end();
  expect(opened[0]).toBe(0);
  expect(opened[1]).toBeLessThan(3);
  expect(opened[3]).toBeLessThan(20);
  // A fifth shop that has not opened within the hour counts as minute 60.
  expect(opened[4] ?? 60).toBeGreaterThan(12);
  expect(longestIdle).toBeLessThan(60);
  const partners = Object.keys(player.me.talents).map(id => TalentRefMgr.it.getTalentRefById(Number(id))!.order);
  expect(Math.max(...partners)).toBeGreaterThanOrEqual(GOLD);
  expect(partners.length).toBeLessThan(32);
}, 60_000);

/** Saved up for the first splendid suit, for clothes that come back, and until the silk road has opened its shop. */
const SAVED_UP = ['云锦', '琉璃', '贸易币'];

test('a fortnight of two visits a day brings news in small doses, and a use for everything that is earned', () => {
  const player = new SteadyPlayer();
  for (; player.seconds < 20 * MINUTE; player.town.seconds += 15) player.visit();
  for (const day of Array.from({ length: 14 }, (_, i) => i)) {
    for (const hour of [12, 21]) {
      // Sets the clock outright instead of adding to it: day 1 at 12 is hour 36.
      player.town.seconds = (24 * day + hour) * 60 * MINUTE;
      player.visit();
    }
  }
  player.town.end();
  // The first day is there to be full of news.
  const news = player.levels.slice(1).map((level, day) => newThings(player.levels[day]!, level));
  expect(Math.max(...news)).toBeLessThan(3);
  expect(powerShares(player.me).培养).toBeGreaterThan(0.03);
  const { earned, used } = player.account;
  // Idle is what was used for less than 60% of what came in: 500 of 1000 is, 600 is not. A
  // currency never earned compares 0 with 0 and passes.
  const idle = currencies().filter(({ refId }) => (used[refId] ?? 0) < (earned[refId] ?? 0) * 0.6);
  expect(idle.map(({ name }) => name).filter(name => !SAVED_UP.includes(name))).toEqual([]);
}, 60_000);

test('no price, income or refund of a finished city leaves exact whole numbers', () => {
  const level = BuildingLevelRefMgr.it.topLevel;
  const { maxWorkerNum: workers } = PlayerLevelRefMgr.it.getPlayerLevelRefById(PlayerLevelRefMgr.it.topLevel)!;
  const people = TalentRefMgr.it.getAllRefs().toSorted((a, b) => b.operate - a.operate);
  const talents = people
    .slice(0, 5)
    .map(({ refId }) => ({ talentRefId: refId, operate: 5_000_000, buildingSkill: 110 }));
  const decoration = BuildingDecorateRefMgr.it.getAllRefs().at(-1)!.refId;
  let city = 0;
  for (const { refId } of BuildingRefMgr.it.getAllRefs()) {
    const furniture = BuildingFurnitureRefMgr.it.getRefsOfBuilding(refId).map(row => row.refId);
    const shop = { refId, level, workers, talents, furniture, decoration };
    city += incomeOf(
      incomeParts(shop, {
        identityRefId: 10,
        managerLevel: 50,
        manorRatio: 10000,
        clothesRatio: 100_000,
        guildRatio: 3000,
        soulmateRatio: 0,
        templeRatio: 0,
        catRatio: 0,
        cardRatio: 0,
      }),
    );
    let refund = workerCost(refId, 0, workers);
    // The last extension starts one below the top: for level 3 the costs from 1 and from 2 are
    // added.
    for (let from = 1; from < level; from++) refund += extensionCost(refId, from);
    expect(refund).toBeLessThan(Number.MAX_SAFE_INTEGER);
  }
  expect(TalentLevelRefMgr.it.getCost(1, TalentLevelRefMgr.it.topLevel)).toBeLessThan(Number.MAX_SAFE_INTEGER);
  // The richest celebration: two hours at once.
  expect(city * 120).toBeLessThan(Number.MAX_SAFE_INTEGER);
});
