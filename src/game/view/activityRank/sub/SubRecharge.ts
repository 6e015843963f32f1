/*
 * Fills the list with the goals of the recharge table, worked out from the present activity info.
 * They are computed anew at each fill, so the page itself keeps no progress that could grow stale.
 */
import { SubRechargeUI } from '@gen/ui/activityRank/SubRechargeUI';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { ContestPage } from '../ContestPage';
import type { ChargeRef } from '../contestRules';
import { AUNT } from '../hosts';

/** What payments of this week bring besides. */
export class SubRecharge extends ContestPage<SubRechargeUI> {
  static readonly NAME = 'SubRecharge';
  protected readonly host = AUNT;
  protected readonly words = '充多充少，坐的是同一张圆桌。';

  init() {
    this.setViewComponent(new SubRechargeUI());
  }

  protected fill() {
    this.ui.list.array = getGoals<ChargeRef>(ActivityRankProxy.re.info, 'activityRankRechargeRef');
  }
}
