/*
 * Sends racing teams out with the vehicles of the highest level, raises buildings and spends
 * medals. Building levels are kept in a local table, which goes into the number of places per team
 * and is updated by hand after each successful upgrade.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BUILDINGS, COUNTERS, HIGH, LOW, OPEN_LEVEL, placesOf } from '@/game/view/racecourse/racecourseRules';
import type { Hand } from './rounds.ts';

const { HORSE_SHOP_MONEY } = eCURRENCY_INITIAL_TYPE;

/** Sends every team that is rested, builds the cheapest that he can, and spends the medals. */
export function raceVehicles(me: Player, { ask, tries }: Hand) {
  if (me.level < OPEN_LEVEL) return;
  const { vehicleInfo } = ask('VehicleInfoList');
  const best = [...vehicleInfo!].sort((a, b) => b.level - a.level).map(({ uniqueId }) => uniqueId);
  const { buildInfo, teamInfo } = ask('RacecourseInfo');
  const levels = Object.fromEntries(buildInfo!.map(({ buildType, level }) => [buildType, level]));
  for (const { teamRefId } of teamInfo!) {
    // splice removes the chosen vehicles, so none serves in two teams, and later teams may get
    // fewer.
    const vehicles = best.splice(0, placesOf(levels));
    const vehicleBattleInfos = vehicles.map((vehicleUniqueId, i) => ({ location: i + 1, vehicleUniqueId }));
    tries('RacecourseVehicleOnBattle', { vehicleBattleInfos: [{ teamRefId, vehicleBattleInfos }] });
    tries('RacecourseStart', { teamRefId });
  }
  tries('RacecourseTakeReward');
  const lowest = () => [...BUILDINGS].sort((a, b) => levels[a]! - levels[b]!);
  // Each pass raises one building, trying the lowest first. The incremented level is truthy, which
  // makes some stop, and the order is then worked out again. The loop ends when every building is
  // refused.
  while (lowest().some(buildType => tries('RacecourseBuildLevelUp', { buildType }) && ++levels[buildType]!));
  for (const type of [HIGH, LOW]) {
    while (me.count(HORSE_SHOP_MONEY) >= COUNTERS[type]!.price && tries('RacecourseShopBuy', { type }));
  }
}
