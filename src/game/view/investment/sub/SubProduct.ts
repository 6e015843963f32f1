/*
 * Runs the page of finished and sold products. Each draw takes the products from the proxy and
 * sets the list, the count against the capacity, the empty picture, the arrow and the red point
 * from them. Single sales are left to the rows, while one button here lists everything that waits
 * in a single request. The second class is the same page under another name.
 */
import { CmdCode } from '@gen/net';
import { SubProductUI } from '@gen/ui/investment/sub/SubProductUI';
import { eOpenRefId } from '@/data/constants';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ApplyDialog } from '../ApplyDialog';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { eState } from '../investmentRules';
import type { ProductItem } from '../item/ProductItem';

/**
 * With three products the arrow stays hidden; the fourth brings it out.
 */
const IN_SIGHT = 3;
/**
 * Negative distances push the mark 8 beyond the button's top and right edges.
 */
const BADGE = { callback: (mark: object) => Object.assign(mark, { top: -8, right: -8 }) };

/** What is finished and what is sold. */
export class SubProduct extends BaseSubMediator<SubProductUI> {
  /**
   * Typed as string, not as its literal, so that the subclass may put another value in its place.
   */
  static readonly NAME: string = 'InvestmentMainListSubView';
  static readonly fnId = eOpenRefId.investor;

  init() {
    this.setViewComponent(new SubProductUI());
  }

  /**
   * Invitations belong here beside sales and rewards, because a row's text tells whether its
   * product has been offered around.
   */
  override listNotificationInterests() {
    return [
      CmdCode.InvestmentInfoBc,
      CmdCode.InvestmentList,
      CmdCode.InvestmentReward,
      CmdCode.InvestmentQuickListing,
      CmdCode.InvestmentOnceQuickListing,
      CmdCode.InvestmentSendInvitation,
      CmdCode.InvestmentCancelInvitation,
      CmdCode.InvestmentListingTogether,
      CmdCode.InvestmentPersonalInvited,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.renderHandler = (cell: ProductItem, _, info: InvestmentInfoVO) => cell.update(info);
    bindView(ui.btn, ApplyDialog);
    ui.btnListAll.onClick(event => this.listAll(event));
  }

  /**
   * Coming to the tab reads the products anew.
   */
  override byTabChanged() {
    this.draw();
  }

  override draw() {
    const { ui } = this;
    const { products } = InvestmentProxy.re.projects;
    ui.list.array = products;
    ui.imgEmpty.visible = !products.length;
    // Sold products whose place is still in this list count towards the capacity shown, not just
    // those waiting.
    ui.lblNum.text = `${products.length}/${GameUtil.getConstantRefValue('investmentCapacity')}`;
    ui.imgArrow.visible = products.length > IN_SIGHT;
    RPMgr.setIcon(InvestmentProxy.re.getInvitedsInfoVOs().length > 0, ui.btn, null, BADGE);
  }

  private async listAll(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.quickInvestor, event)) return;
    // A cabinet that holds only sold products ends here with a tip, so no request goes out with
    // nothing to list.
    if (!InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.endOfProject).length)
      return UIHelper.showTips('柜子里没有等着上市的');
    BeMgr.it.bindCode(event.target, CmdCode.InvestmentOnceQuickListing);
    // Shows the one reward from the answer, where a single sale would open the launch window.
    showReward((await InvestmentProxy.re.sendOnceQuickListing()).reward);
  }
}

/** The same while something is in progress. */
export class SubProduct1 extends SubProduct {
  static override readonly NAME = 'SubProduct1';
}
