/*
 * Works out which red points of the stalls are lit. RPStallPath names the places in the tree,
 * StallFn decides about each of them, and StallCtrl lists the messages that give cause to look
 * again.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { StallAreaRefMgr, StallTeamRefMgr } from '@/data/ref/StallRefs';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPProxy } from '@/game/view/redPoint/RPProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { StallProxy } from './StallProxy';
import { KF_ARENA } from './stallRules';

/**
 * The entries are functions because they refer to RPStallPath itself, which can't be read while it
 * is still being built. closedPath(2) ends in closed/2, and closedPath() in closed, the node above
 * it.
 */
export const RPStallPath = {
  basePath: () => RPPathMgr.prePath(eOpenRefId.stall),
  mainPath: () => RPPathMgr.p2(RPStallPath.basePath(), 'main'),
  /** Somebody wanted one of the player's stalls. */
  historyPath: (list = 1) => RPPathMgr.p3(RPStallPath.basePath(), 'history', list),
  /** One has closed, and its takings wait: in any market, or in this one. */
  closedPath: (...areaId: number[]) => [RPStallPath.basePath(), 'closed', ...areaId].join('/'),
};

class StallFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { re } = StallProxy;
    // A team is idle if it has battle info, may be used, and has a stallRefId of 0 or less. A team
    // without info doesn't count.
    const isIdle = StallTeamRefMgr.it.getAllRefs().some(ref => {
      const team = re.StallBattleInfoVO[ref.stallTeamRefId];
      return !!team && re.canTeam(ref) && team.stallRefId <= 0;
    });
    const hasStrength = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.STALL_STRENGTH) > 0;
    // Both are needed: an idle team gives no mark when there is no strength left.
    this.toggle(isIdle && hasStrength, RPStallPath.mainPath());
    const news = RPProxy.re.redPoints.find(({ type }) => type === net.CmdRedPointType.Stall);
    this.toggle(!!news?.show, RPStallPath.historyPath());
    // The shared market is added to the areas from the refs, so it has a path of its own. Here
    // toggle is given the team's end time, or false where no team stands.
    for (const areaId of [...StallAreaRefMgr.it.getRefs().map(({ refId }) => refId), KF_ARENA])
      this.toggle(re.getTeamIn(areaId)?.endTime ?? false, RPStallPath.closedPath(areaId));
    return true;
  }
}

/** A team could take a stall; somebody wanted one of the player's. */
class StallCtrl extends RPBaseCtrl {
  protected readonly fn = new StallFn(this, eOpenRefId.stall);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PlayerBc,
    CmdCode.StallTeamBc,
    CmdCode.RedPointBc,
    CmdCode.StallBattleHistoryInfo,
  ];

  override init() {
    if (this.isUse(eOpenRefId.stall)) this.throttle();
  }
}

export const RPStallCtrl = new StallCtrl();
