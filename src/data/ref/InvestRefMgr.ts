import { refMgr } from './RefMgr';

/** The towns on their islands. */
export const InvestCityRefMgr = refMgr('InvestCityRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getRef: by('refId'),
}));

/** The points at which teams work, three a town: `grade` 1 to 3. */
export const InvestPointRefMgr = refMgr('InvestPointRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getRef: by('refId'),
  getRefsOfCity: (cityId: number) => rows.filter(row => row.cityId === cityId),
}));

/** What a guild builds together, each out of the goods of one town. */
export const InvestBuildingRefMgr = refMgr('InvestBuildingRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getRef: by('refId'),
}));

/** What the places of a season bring. */
export const InvestGuildRankRefMgr = refMgr('InvestGuildRankRef', ({ rows }) => ({ getRefs: () => rows }));
export const InvestPersonalRankRefMgr = refMgr('InvestPersonalRankRef', ({ rows }) => ({ getRefs: () => rows }));

/** What is sold at the pier: for an item, or as a product for money. `limit` holds for a season. */
export const InvestPackageRefMgr = refMgr('InvestPackageRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getRef: by('refId'),
  getRefOfProduct: by('productId'),
}));
