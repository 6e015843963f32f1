/*
 * Holds the two ranking pages, own city and several towns, as tabs with a badge each. The order in
 * `getSubNameList` fixes the tab indexes on which the lock and the badges depend.
 */
import { net } from '@gen/net';
import { RankMainUI } from '@gen/ui/rank/RankMainUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { RemoteProxy } from '@/game/view/common/RemoteProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { RankDialog } from './RankDialog';
import { RankKfDialog } from './RankKfDialog';
import { rankPath } from './rankCtrl';

/**
 * Index of `RankKfDialog` in `getSubNameList`; the two must change together, or the lock and the
 * badge land on the wrong tab.
 */
const ACROSS = 1;

/** Who is ahead in the city. */
export class RankMain extends BaseTabMediator<RankMainUI> {
  static readonly NAME = 'RankMain';
  static readonly fnId = eOpenRefId.rank;

  init() {
    this.setViewComponent(new RankMainUI());
  }

  override getSubNameList() {
    return [RankDialog, RankKfDialog];
  }

  override isTabOpen(index: number) {
    // The own city is open at all times, while the other tab follows a switch set by the server.
    return index !== ACROSS || RemoteProxy.re.getFuncOpen(net.CmdRemoteFunction.KuaFu_System_Rank);
  }

  override showLockTip() {
    UIHelper.showTips(Language.l6);
  }

  override onInitUI() {
    const { ui } = this;
    this.tab.items.forEach((item, i) => {
      // The path without a ranking id ends in 0 or 1 and is the parent of the single rankings'
      // paths on that page.
      RPMgr.setNode(item, rankPath(i === ACROSS));
    });
    UIHelper.bindClick(ui.imgDesc, () => UIHelper.showSysDescView(eSystemType.rank));
    super.onInitUI();
  }
}
