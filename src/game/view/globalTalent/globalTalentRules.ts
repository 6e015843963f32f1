import { GlobalTalentLevelRefMgr } from '@/data/ref/GlobalTalentRefs';

// How friendships and cities grow, for the server and the screens.

const TOP_CITY_LEVEL = 10;
/** What a visit and a walk add. */
export const VISIT_INTIMACY = 10;
export const VISIT_EXP = 1;
export const WALK_EXP = 3;
/** When a city rises, everybody who lives there thinks better of the player. */
export const CITY_INTIMACY = 10;

/** What the next level of a city takes; 0 when there is none. */
export const cityExp = (level: number) => (level < TOP_CITY_LEVEL ? level * 20 : 0);

export const friendLevel = (talentRefId: number, intimacy: number) =>
  GlobalTalentLevelRefMgr.it.getBoxesOf(talentRefId).findLast(row => row.intimacy <= intimacy)?.refId ?? 1;

export const visitsOf = (talentRefId: number, level: number) =>
  GlobalTalentLevelRefMgr.it.getGlobalTalentLevelRefById(level, talentRefId)!.strengthLimit;
