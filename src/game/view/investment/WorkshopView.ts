/*
 * Shared base of the workshop's screens: it creates the main UI, names the server commands that
 * concern it, and wires the top bar, the help picture, the purchase button and the tabs. The
 * wiring in onInitUI happens before the base class's own, while draw only hands the proxy's
 * products to the cabinet. Subclasses must supply the tab labels.
 */
import { CmdCode } from '@gen/net';
import { InvestmentMainUI } from '@gen/ui/investment/InvestmentMainUI';
import { eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { InvestmentProxy } from './InvestmentProxy';
import { RPInvestmentPath } from './investmentCtrl';

/**
 * Counted from 0, so this is the second tab, the one that carries the reward badge.
 */
const PRODUCTS = 1;

/** What both rooms of the workshop have alike: the cabinet, the counters and the products' page. */
export abstract class WorkshopView extends BaseTabMediator<InvestmentMainUI, { tabIndex?: number } | undefined> {
  static readonly fnId = eOpenRefId.investor;

  protected abstract readonly tabNames: string;

  init() {
    this.setViewComponent(new InvestmentMainUI());
  }

  override listNotificationInterests(): number[] {
    return [
      CmdCode.InvestmentQuickListing,
      CmdCode.InvestmentReward,
      CmdCode.InvestmentListingTogether,
      CmdCode.InvestmentInfoBc,
      CmdCode.InvestmentOnceQuickListing,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop, ui.boxShowcase, ui.boxPage, ui.boxTabs];
    showCurrencies(ui, [Item.DOLLAR, Item.GOLD, Item.INJECTION_NUM]);
    UIHelper.bindClick(ui.imgDesc, ({ target }) => {
      BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(target));
      UIHelper.showSysDescView(eSystemType.investment);
    });
    ui.btnAdd.onClick(event => UIHelper.commonBuySelectAdDialog(Item.INJECTION_NUM, Item.INJECTION_CARD, event));
    ui.tab.labels = this.tabNames;
    // The assertion needs a second tab to exist by now, so tabNames has to be set before this and
    // hold at least two labels.
    RPMgr.setNode(ui.tab.items[PRODUCTS]!, RPInvestmentPath.rewardBasePath());
    super.onInitUI();
  }

  override draw() {
    this.ui.boxShowcase.show(InvestmentProxy.re.projects.products);
  }
}
