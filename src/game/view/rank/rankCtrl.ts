/*
 * Keeps the badges of rankings in step with the rewards that `RankProxy` still holds. When one of
 * the listed server messages arrives, the check goes over the rankings and toggles one path for
 * each. `rankPath` is shared with tabs and pages: for ranking 7 across towns it ends in "/1/7",
 * below the page's own "/1".
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, eRankType } from '@/data/constants';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { RemoteProxy } from '@/game/view/common/RemoteProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { RankProxy } from './RankProxy';

/** The badge of a page, or of one ranking on it. */
export const rankPath = (crossServer: boolean, ...refId: number[]) =>
  [RPPathMgr.prePath(eOpenRefId.rank), Number(crossServer), ...refId].join('/');

class RankFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return true;
    const { re } = RankProxy;
    const across = re.getKfType();
    for (const type of RankRefMgr.it.getRankIdsByType(eRankType.None)) {
      // Rankings across towns are left to the loop below, or they would get a badge on both pages.
      const isOwn = type !== net.CmdRankType.popularity && !across.includes(type);
      if (isOwn) this.toggle(re.getCanReward(type), rankPath(false, type));
    }
    const isOpen = RemoteProxy.re.getFuncOpen(net.CmdRemoteFunction.KuaFu_System_Rank);
    // While the function is closed each of these badges is switched off, so none points to a tab
    // that cannot be opened.
    for (const type of across) this.toggle(isOpen && re.getKfCanReward(type), rankPath(true, type));
    return true;
  }
}

/** Badges of rankings whose reward waits. */
class RankCtrl extends RPBaseCtrl {
  protected readonly fn = new RankFn(this, eOpenRefId.rank);
  protected readonly causes = [
    CmdCode.RankListInfo,
    CmdCode.RankInfo,
    CmdCode.RankDailyReward,
    CmdCode.RemoteFunctionBc,
  ];
}

/**
 * One shared instance, created when the module is first loaded.
 */
export const rankCtrl = new RankCtrl();
