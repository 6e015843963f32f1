import { ArenaRankRefMgr } from '@/data/ref/ArenaRankRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** Nothing for a rank that no division covers. */
export const divisionOf = (rank: number) => ArenaRankRefMgr.it.getRef(ArenaRankRefMgr.it.maxRank(rank));

export const divisionName = (rank: number) => divisionOf(rank)?.buildingName ?? '';

export function divisionIcon(rank: number) {
  const division = divisionOf(rank);
  return division ? `ui/arena/arena_icon_lotus_0${division.refId - 1}.png` : '';
}

/** What a rank earns in an hour; nothing where it earns nothing. */
export const incomeItemOf = (rank: number) => ItemUtils.design2itemList(divisionOf(rank)?.minRwd ?? '')[0];
export const coinsAnHour = (rank: number) => incomeItemOf(rank)?.count ?? 0;
