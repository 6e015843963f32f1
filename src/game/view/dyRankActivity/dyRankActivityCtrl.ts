import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DyRankActivityProxy } from './DyRankActivityProxy';

const listItem = (activityId: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.dyRankActivity), activityId);
const rankReward = (activityId: string) => RPPathMgr.p2(listItem(activityId), 'rankReward');

class DyRankActivityFn extends RPBaseFn {
  protected onCheck() {
    const { re } = DyRankActivityProxy;
    for (const activityId of re.activityMap.keys()) {
      const info = re.getActivityRankRewardInfo(activityId);
      this.toggle(this.isUse() && !!info?.canReceivedReward && !info.alreadyReceived, rankReward(activityId));
    }
    return true;
  }
}

/** Badges of the races: the reward for a place. */
class DyRankActivityCtrl extends RPBaseCtrl {
  readonly getRPPathListItem = listItem;
  protected readonly fn = new DyRankActivityFn(this, eOpenRefId.dyRankActivity);
  protected readonly causes = [
    CmdCode.RankInfo,
    CmdCode.GetDynamicActivityInfo,
    CmdCode.GetPlayerDynamicActivityInfo,
    CmdCode.PlayerDynamicInfoChangeBc,
  ];

  /** Only who knows his place knows whether it brings something. */
  override init() {
    if (this.fn.isUse()) DyRankActivityProxy.re.sendRanks();
  }
}

export const dyRankActivityCtrl = new DyRankActivityCtrl();
