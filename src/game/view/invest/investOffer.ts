import { GlobalData } from '@/data/GlobalData';
import { InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestProxy } from './InvestProxy';
import { InvestUtils } from './InvestUtils';
import { termsOf } from './investRules';

/** Who else works in the town of a point: of the own guild, and all together. */
export function neighboursOf(pointId: number) {
  const { cityId } = InvestPointRefMgr.it.getRef(pointId)!;
  const holders = InvestPointRefMgr.it
    .getRefsOfCity(cityId)
    .flatMap(({ refId }) => (refId === pointId ? [] : (InvestProxy.re.getPoint(refId)?.holder ?? [])));
  return { friends: holders.filter(InvestUtils.isFriend).length, others: holders.length };
}

const HOUR = 3600_000;

/** Teams come home when the season ends. */
export const hoursLeft = () => Math.max(InvestProxy.re.getInvestInfoVO().endTime - TimerUtils.serverTime, 0) / HOUR;

/** What an hour at a point brings and costs now, and the coins to take along for so many. */
export function offerFor(pointId: number, hours: number) {
  const { friends, others } = neighboursOf(pointId);
  const terms = termsOf(InvestPointRefMgr.it.getRef(pointId)!.grade, InvestProxy.re.supplies.donated, friends, others);
  return { ...terms, coins: terms.cost * Math.min(hours, hoursLeft()) * GlobalData.player.bestMoneySpeed };
}
