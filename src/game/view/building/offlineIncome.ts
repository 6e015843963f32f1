import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { OffLineUtils } from '@/login/OffLineUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BuildingProxy } from './BuildingProxy';

/** What came in during a shorter absence is no news. */
const WORTH_TELLING_MS = 10 * 60_000;

const LONG_MS = 7 * TimerUtils.oneDayMilliseconds;

const timeAway = () => BuildingProxy.re.offlineIncome?.time ?? 0;
export const isIncomeNews = () => timeAway() >= WORTH_TELLING_MS;
export const wasAwayForLong = () => timeAway() >= LONG_MS;

/** The coins that the player has already fly to their counter. */
export function showOfflineIncome() {
  const { offlineIncome } = BuildingProxy.re;
  // Whoever is logged out while he reads gets no coins to see.
  if (!offlineIncome) return;
  BuildingProxy.re.offlineIncome = undefined;
  GameUtil.showItemCountFlyEffectByItemVO([new ItemVO(eCURRENCY_INITIAL_TYPE.DOLLAR, offlineIncome.dollar)]);
}

/** Whom another window has greeted reads of it in passing, back in the city. */
export function mentionOfflineIncome() {
  if (!OffLineUtils.hasGreeted || !isIncomeNews()) return;
  UIHelper.showTips(`你不在的时候，店铺赚了${MathUtil.brief(BuildingProxy.re.offlineIncome!.dollar)}铜钱`);
  BuildingProxy.re.offlineIncome = undefined;
}
