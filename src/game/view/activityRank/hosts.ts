import { isHisLoss } from './contestRules';

/** The two whose number is one, by who they are. */
export const HE = 310017;
export const SHE = 310018;
/** Who else sits at the table. */
export const [AUNT, QIAN, LAMP] = [300041, 300030, 310001] as const;
export type Host = typeof HE | typeof SHE;

/** Who pays for supper that day. */
export const loserOf = (day: number): Host => (isHisLoss(day) ? HE : SHE);
export const otherOf = (host: Host): Host => (host === HE ? SHE : HE);

/** One of those at the contest, and what he does there. */
export const hostSkin = (does: 'lift' | 'hold' | 'carry' | 'dine', id: number) => `ui/activityRank/${does}-${id}.png`;
