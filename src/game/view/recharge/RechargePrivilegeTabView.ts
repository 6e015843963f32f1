/*
 * Builds a tabbed dialog from one table, TABS, which gives the pages, their opening conditions and
 * the names on the tabs.
 */
import { RechargePrivilegeTabViewUI } from '@gen/ui/recharge/RechargePrivilegeTabViewUI';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { RechargeLifelongPrivilegeView } from './RechargeLifelongPrivilegeView';

const TABS = [{ fnId: eOpenRefId.LifelongPrivilege, page: RechargeLifelongPrivilegeView }];

/** What is bought once and holds for good. A single page needs no tabs. */
export class RechargePrivilegeTabView extends BaseTabMediator<RechargePrivilegeTabViewUI> {
  static readonly NAME = 'RechargePrivilegeTabView';

  init() {
    this.toDialog();
    this.setViewComponent(new RechargePrivilegeTabViewUI());
  }

  override getSubNameList() {
    return TABS.map(({ page }) => page);
  }

  override isTabOpen(index: number) {
    // The index is a position in TABS. Pages, checks and names are all taken in that order, so a
    // new page needs just one new entry there.
    return OpenMgr.it.checkOpenId(TABS[index]!.fnId);
  }

  override addTabItems() {
    for (const { fnId } of TABS) this.tab.addItem(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.name);
    // With one entry 1 > 1 is false and the bar is hidden; a second entry brings it back.
    this.tab.visible = TABS.length > 1;
  }
}
