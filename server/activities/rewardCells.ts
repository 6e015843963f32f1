import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';

// Cells for rewards and prices of activities, each joined to others by ",".

export const item = (refId: number, count: number) => `${net.CmdItemType.item}_${refId}_${count}`;
export const suit = (refId: number) => `${net.CmdItemType.clothingSuit}_${refId}_1`;

const of = (refId: number) => (count: number) => item(refId, count);
export const diamonds = of(eCURRENCY_INITIAL_TYPE.DIAMONDS);
export const gold = of(eCURRENCY_INITIAL_TYPE.GOLD);
export const coins = of(200011);
/** What the shops earn in so many hours. */
export const hours = of(200012);
export const cloth = of(200068);
export const glaze = of(200099);
/** Of a single wish. */
export const wishes = of(200044);
export const stardust = of(200073);
/** For recruiting. */
export const tickets = of(200118);
