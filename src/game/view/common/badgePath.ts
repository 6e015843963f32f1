import { eOpenRefId } from '@/data/constants';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { industry, guild } = eOpenRefId;

/** The badge of a way into a function. The guild's hangs among those of the shops. */
export const badgePath = (fnId: number) =>
  fnId === guild ? RPPathMgr.fnId2(industry, guild) : RPPathMgr.prePath(fnId);
