import type { DesignWorkshopRef } from '@gen/refs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { timesCell } from '@/data/timesCell';

/** The trade of tailors. */
export const TAILOR = 4;
/** A hundredth of the material for each star, up to this many. */
const MOST_SAVED = 30;
const SAVED_A_STAR = 3;

interface Talent {
  talentRefId: number;
  starRefId: number;
}

const starOf = ({ talentRefId, starRefId }: Talent) =>
  TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId)!.star;

/** The best tailor among somebody's partners, and how many per cent of the material he saves. */
export function tailorOf(talents: readonly Talent[]) {
  const [best] = talents
    .filter(({ talentRefId }) => TalentRefMgr.it.getTalentRefById(talentRefId)!.trade === TAILOR)
    .sort((a, b) => starOf(b) - starOf(a));
  return best && { talentRefId: best.talentRefId, saved: Math.min(starOf(best) * SAVED_A_STAR, MOST_SAVED) };
}

/** What a piece of a suit takes. */
export const pieceCost = ({ cost, rare }: Pick<DesignWorkshopRef, 'cost' | 'rare'>, saved = 0) =>
  [timesCell(cost, 1 - saved / 100), rare].filter(Boolean).join(',');
