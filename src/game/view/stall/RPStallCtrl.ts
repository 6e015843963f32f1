import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { StallTeamRefMgr } from '@/data/ref/StallRefs';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPProxy } from '@/game/view/redPoint/RPProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { StallProxy } from './StallProxy';

export const RPStallPath = {
  basePath: () => RPPathMgr.prePath(eOpenRefId.stall),
  mainPath: () => RPPathMgr.p2(RPStallPath.basePath(), 'main'),
  /** 1: somebody wanted a stall; 2: one has closed, and its takings wait. */
  historyPath: (n = 1) => RPPathMgr.p3(RPStallPath.basePath(), 'history', n),
};

class StallFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { re } = StallProxy;
    const isIdle = StallTeamRefMgr.it.getAllRefs().some(ref => {
      const team = re.StallBattleInfoVO[ref.stallTeamRefId];
      return !!team && re.canTeam(ref) && team.stallRefId <= 0;
    });
    const hasStrength = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.STALL_STRENGTH) > 0;
    this.toggle(isIdle && hasStrength, RPStallPath.mainPath());
    const news = RPProxy.re.redPoints.find(({ type }) => type === net.CmdRedPointType.Stall);
    this.toggle(!!news?.show, RPStallPath.historyPath());
    const taken = Object.values(re.StallBattleInfoVO).filter(({ stallRefId }) => stallRefId > 0);
    this.toggle(Math.min(...taken.map(({ endTime }) => endTime!)), RPStallPath.historyPath(2));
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
