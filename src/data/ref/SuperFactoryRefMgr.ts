import { refMgr } from './RefMgr';

/** The workshops, in the order in which they open. */
export const SuperFactoryRefMgr = refMgr('SuperFactoryRef', ({ by, rows }) => ({
  getWorkshop: by('refId'),
  getRefs: () => rows,
}));

/** What they make: how long the trip for it takes, and what it brings. */
export const SuperFactoryProductRefMgr = refMgr('SuperFactoryProductRef', ({ by, rows }) => ({
  getProduct: by('refId'),
  getRefs: () => rows,
}));

/** What falls off the cart for whoever stops it. */
export const SuperFactoryRewardRefMgr = refMgr('SuperFactoryRewardRef', ({ by }) => ({ getReward: by('refId') }));

/** What is told of trips and plunder, by occasion. */
export const SuperFactoryWordRefMgr = refMgr('SuperFactoryWordRef', ({ rows }) => ({
  getTexts: (kind: string) => rows.filter(row => row.kind === kind).map(({ text }) => text),
}));
