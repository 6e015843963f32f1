/*
 * Lists the ways to turn coins into higher income, each with a cost, an estimated gain and a take
 * function that sends the request. offersFor gathers the offers of the owned shops and adds the
 * next shop once the level allows it; offersOfShop covers workers, extension, furniture and,
 * through offersOfTalent, the people placed there. Nothing is bought while the list is built, so a
 * caller can compare first. Counts and target levels are fixed at that moment, so the list goes
 * stale after a purchase.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentLevelRefMgr } from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { HIRED_AT_ONCE } from '@/game/view/building/operations';
import { extensionCost, extensionRenown, workerCost } from '@/game/view/building/shopIncome';
import { topLevelOf } from '@/game/view/talent/talentGrowth';
import type { Hand } from './rounds.ts';

const { DIAMONDS, RENOWN } = eCURRENCY_INITIAL_TYPE;
/** From so many workers on one hires ten at a time. */
const MANY = 100;

interface Offer {
  cost: number;
  /** Coins a minute that it adds, roughly. */
  gain: number;
  take: () => void;
}

/** What somebody can spend his coins on to earn more, whether he has as many or not. */
export function offersFor(me: Player, ask: Hand['ask']) {
  // The first building in table order that he lacks; later ones wait until it is owned.
  const next = BuildingRefMgr.it.getAllRefs().find(({ refId }) => !me.industries[refId]);
  // While the level is too low for the next building, the last argument is true and doubles the
  // estimate for extensions.
  const offers = Object.keys(me.industries).flatMap(id =>
    offersOfShop(me, ask, Number(id), !!next && me.level < next.playerLevel),
  );
  if (next && me.level >= next.playerLevel) {
    offers.push({
      cost: Number(next.cost.split('_')[2]),
      gain: next.income * 6,
      take: () => ask('UnlockIndustry', { buildingRefId: next.refId }),
    });
  }
  return offers;
}

function offersOfShop(me: Player, ask: Hand['ask'], buildingRefId: number, wantsRenown: boolean) {
  const offers: Offer[] = [];
  const { level, workers, talents } = me.industries[buildingRefId]!;
  const { income, workerIncome } = BuildingRefMgr.it.getBuildingRefById(buildingRefId)!;
  const { multiple } = BuildingLevelRefMgr.it.getBuildingLevelRef(level)!;
  const room = PlayerLevelRefMgr.it.getPlayerLevelRefById(me.level)!.maxWorkerNum - workers;
  if (room > 0) {
    // With 99 workers one is hired at a time; from 100 on it is a whole batch, cut down to the
    // room that is left.
    const count = workers < MANY ? 1 : Math.min(room, HIRED_AT_ONCE);
    offers.push({
      cost: workerCost(buildingRefId, workers, count),
      gain: (count * workerIncome * multiple) / 100,
      take: () => ask('IndustryRecruitment', { buildingRefId, count }),
    });
  }
  // Renown is a condition here and no part of the cost, which counts coins alone.
  if (level < BuildingLevelRefMgr.it.topLevel && me.count(RENOWN) >= extensionRenown(buildingRefId, level)) {
    // With income 100 and 20 workers at 5 each, the gain is 200 * 0.25 = 50, or 100 when renown is
    // wanted.
    offers.push({
      cost: extensionCost(buildingRefId, level),
      gain: (income + workers * workerIncome) * 0.25 * (wantsRenown ? 2 : 1),
      take: () => ask('BuildingLevelUp', { buildingRefId }),
    });
  }
  const earned = ((income + workers * workerIncome) * multiple) / 100;
  for (const id of talents) if (id > 0) offers.push(...offersOfTalent(me, ask, id, earned));
  for (const row of BuildingFurnitureRefMgr.it.getRefsOfBuilding(buildingRefId)) {
    const isReady = row.playerLevel <= me.level && (!row.preRefId || me.furniture.includes(row.preRefId));
    const [, currency, price] = row.cost.split('_').map(Number);
    // An offer's cost is a bare number without a currency, so furniture priced in diamonds has to
    // stay out.
    if (!isReady || me.furniture.includes(row.refId) || currency === DIAMONDS) continue;
    const take = () => ask('BuildingFurnitureUnlock', { furnitureRefId: row.refId });
    offers.push({ cost: price!, gain: (row.attr * multiple) / 100, take });
  }
  return offers;
}

/** Ten levels for somebody who works in a shop: what it earns follows what he is able to do. */
function offersOfTalent(me: Player, ask: Hand['ask'], talentRefId: number, earned: number): Offer[] {
  const { level } = me.talents[talentRefId]!;
  const targetLevel = Math.min(level + 10, topLevelOf(me.level));
  // At the level cap there is nothing to raise, so no offer with zero gain appears.
  if (targetLevel <= level) return [];
  const { operate } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
  // The cube root makes each further level worth less. With operate at 10,000 the ratio is 1 at
  // level 1 and about 1.26 at level 11, so a shop earning 300 would gain about 78.
  const ratio = (at: number) => (operate / 10_000) * Math.cbrt((9 + at) / 10);
  return [
    {
      cost: TalentLevelRefMgr.it.getCost(level, targetLevel),
      gain: earned * (ratio(targetLevel) - ratio(level)),
      take: () => ask('TalentLevelUp', { talentRefId, targetLevel }),
    },
  ];
}
