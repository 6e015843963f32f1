import { eOpenRefId } from '@/data/constants';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { industry, guild } = eOpenRefId;
const { p2, p3 } = RPPathMgr;
const CITY = 'city';

/** The badge of a way into a function. The guild's hangs among those of the shops. */
export const badgePath = (fnId: number) =>
  fnId === guild ? RPPathMgr.fnId2(industry, guild) : RPPathMgr.prePath(fnId);

/** The badge of a function's icon in the city, which `cityCtrl` lights; and those of buildings and of what sells there. */
export const cityBadge = (fnId: number) => p2(CITY, fnId);
export const shopBadge = (buildingRefId: number) => p3(CITY, industry, buildingRefId);
/** The shopping street, or one of its houses; the player's home, or one of its things. */
export const streetBadge = (fnId?: number) => (fnId ? p3(CITY, 'street', fnId) : p2(CITY, 'street'));
export const homeBadge = (fnId?: number) => (fnId ? p3(CITY, 'home', fnId) : p2(CITY, 'home'));
/** The cabinet behind 更多, or one of its drawers. */
export const drawerBadge = (fnId?: number) => (fnId ? p3(CITY, 'more', fnId) : p2(CITY, 'more'));
/** A house of the street, a thing at home or a drawer by itself: who stands before it sees all that it has, however much else there is. */
export const placeBadge = (fnId: number) => p2('place', fnId);
