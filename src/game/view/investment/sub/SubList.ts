/*
 * Runs the page of projects on offer. Each draw reads the offers afresh from the proxy, sorts the
 * best to the front and hands them to the list, whose cells fill themselves. The buttons are bound
 * once when the page is set up. A refresh needs a project card, asks first if something precious
 * would be lost, and then unrolls the new plans one after another.
 */
import { CmdCode } from '@gen/net';
import { SubListUI } from '@gen/ui/investment/sub/SubListUI';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ApplyDialog } from '../ApplyDialog';
import { InvestmentAutoSetting } from '../InvestmentAutoSetting';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { InvestmentListOverview } from '../InvestmentListOverview';
import { InvestmentProxy } from '../InvestmentProxy';
import { eState } from '../investmentRules';
import type { ListItem } from '../item/ListItem';

/** Nobody gives such a project away without being asked. */
const PRECIOUS = 4;
const ROLL_MS = 60;

/** The projects on offer. */
export class SubList extends BaseSubMediator<SubListUI> {
  static readonly NAME = 'SubList';

  init() {
    this.setViewComponent(new SubListUI());
  }

  /**
   * The page shows more than offers: ItemBc bears on the ticket count, and
   * InvestmentPersonalInvited on the red point of the button.
   */
  override listNotificationInterests() {
    const { InvestmentList, InvestmentRefresh, InvestmentQuickStart, InvestmentPersonalInvited, ItemBc } = CmdCode;
    return [InvestmentList, InvestmentRefresh, InvestmentQuickStart, InvestmentPersonalInvited, ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.btnTogether, ApplyDialog);
    bindView(ui.btnBook, InvestmentListOverview);
    ui.btnRefresh.onClick(event => this.refresh(event));
    ui.btnAuto.onClick(event => {
      // While the feature is not open, the click ends here and no window is tied or pushed.
      if (!OpenMgr.it.checkTipsOpen(eOpenRefId.autoInvestor, event)) return;
      BeMgr.it.bindView(InvestmentAutoSetting.NAME, BeTransVO.create(event.target));
      ViewMgr.it.push(InvestmentAutoSetting);
    });
    ui.list.renderHandler = (cell: ListItem, index, info: InvestmentInfoVO) => {
      cell.setData(info);
      // The offers arrive sorted, so index 0 is the best. The others are set to false as well, or
      // a reused cell would keep the hot card.
      cell.isBest = !index;
    };
  }

  /**
   * Gives null where the list has no cell for the index, so callers have to check.
   */
  getItemByIndex(index: number) {
    return this.ui.list.getCell(index) as ListItem | null;
  }

  private get offers() {
    const all = InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.notAccepted);
    // Highest order first; the mark for the best offer depends on this.
    return all.sort((a, b) => b.baseInfo.investmentOrder - a.baseInfo.investmentOrder);
  }

  override draw() {
    const { ui } = this;
    ui.list.array = this.offers;
    ui.lbTickets.text = `×${ItemUtils.getResItemNum(Item.PROJECT_CARD)}`;
    showLock(ui.btnAuto, eOpenRefId.autoInvestor, 'btn-blue');
    RPMgr.setIcon(InvestmentProxy.re.getInvitedsInfoVOs().length > 0, ui.btnTogether);
  }

  private refresh(event: ClickEvent) {
    // Too few cards end it here, before the player is asked anything.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([new ItemVO(Item.PROJECT_CARD)], event)) return;
    // Shared by both ways below: run at once, or handed to the question and run from there.
    const go = async () => {
      BeMgr.it.bindCode(event.target, CmdCode.InvestmentRefresh);
      await InvestmentProxy.re.sendRefresh();
      // The page may have been closed while the request was under way, hence the check. Cell i
      // waits i × 60 ms, so the third one starts after 120 ms.
      if (this.isOpen) for (const [i, cell] of this.ui.list.cells.entries()) cell.unroll(i * ROLL_MS);
    };
    // Only unaccepted projects are looked at, because those are what a refresh gives away.
    const isRich = InvestmentProxy.re.projects.isInvestmentInfoVO(eState.notAccepted, PRECIOUS);
    if (isRich) UIHelper.showConfirmView(Language.Lang.l14, go);
    else go();
  }
}
