/*
 * Decides which red dots the observatory's activities show for a divination, a feast and the race.
 * The controller joins the check to the messages that cause it: those of activities in general and
 * two more. The check walks the activities whose way is open and sets each dot under the path of
 * that activity's own badge.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { DyRankActivityProxy } from '@/game/view/dyRankActivity/DyRankActivityProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ObservatoryProxy } from './ObservatoryProxy';

class ObservatoryFn extends RPBaseFn {
  protected onCheck() {
    const all = DynamicActivityProxy.re
      .getActivityVOs(net.CmdEnumActivityType.observatory)
      .filter(({ ref }) => GetWayMgr.it.isOpen(ref.way));
    // The race is shown at one edition only, the first open one whose feedback is 0; the others
    // keep their Rank dot off even while it runs.
    const ranked = all.find(({ activityId }) => !ObservatoryProxy.re.getRefMgr(activityId).getConfigRef().feedback);
    const race = DyRankActivityProxy.re.starRace;
    for (const info of all) {
      const { activityId } = info;
      const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
      const { night, hasHosted } = ObservatoryProxy.re.getState(activityId);
      const { readings } = ObservatoryProxy.re.getRefMgr(activityId).getConfigRef();
      const { pieces, owned } = ObservatoryProxy.re.getSuit(activityId);
      // toggle() is called whether the dot is due or not, so one that is no longer due is taken
      // back.
      const show = (name: string, isDue: boolean) => this.toggle(isDue, RPPathMgr.p2(activityBadge(info), name));
      // With 3 readings a day the dot stays at 0, 1 and 2 used, and goes at 3.
      show('Astrology', isGoing && night.readings < readings);
      // A feast falls due only when the number of owned pieces equals that of the whole suit, and
      // no longer once the player has hosted.
      show('Feast', isGoing && !hasHosted && owned.length === pieces.length);
      show('Rank', info === ranked && !!race && hasReward(race.info, 'rankActivityRewardRef'));
    }
    return true;
  }
}

/** What the observatory calls for besides its rewards: a look at the stars, a feast to give, the place in its race. */
class ObservatoryCtrl extends RPBaseCtrl {
  protected readonly fn = new ObservatoryFn(this, eOpenRefId.Observatory1);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.FuncOpenBc, CmdCode.ItemBc];
}

export const observatoryCtrl = new ObservatoryCtrl();
