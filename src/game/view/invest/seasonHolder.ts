import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import { InvestProxy } from './InvestProxy';
import { EInvestRankType, InvestRankMgr } from './InvestRankMgr';

const { InvestGuild, InvestLastGuild, InvestPersonal, InvestLastPersonal } = EInvestRankType;
/** The rows of the first places bear their number. */
const NAMED = 3;

interface Places {
  refId: number;
  min: number;
  max: number;
}

export const placeText = ({ min, max }: Places) =>
  StringUtil.format(Language.p508, min === max ? min : `${min}-${max} `);

/** Who holds the place that a row rewards: while the last season is shown, who held it then. */
export function holderOf({ refId }: Places, isGuild: boolean) {
  if (refId > NAMED) return undefined;
  const isShown = InvestProxy.re.getInvestInfoVO().state === net.InvestState.show;
  const [now, last] = isGuild ? [InvestGuild, InvestLastGuild] : [InvestPersonal, InvestLastPersonal];
  return InvestRankMgr.it.getRankVO(isShown ? last : now, refId);
}
