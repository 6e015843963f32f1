import { CmdCode } from '@gen/net';
import type { SubListUI } from '@gen/ui/investment/sub/SubListUI';
import { CGuideUid } from '@/data/constants';
import type { Notification } from '@/qj/facade/Notification';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { toFittingRoom } from './fittingRoom';
import { InvestmentProxy } from './InvestmentProxy';
import { ListItem } from './item/ListItem';
import { SubList } from './sub/SubList';
import { SubProduct } from './sub/SubProduct';
import { WorkshopView } from './WorkshopView';

/** The workshop while nothing is in progress: what could be developed, and what is finished. */
export class InvestmentMainView extends WorkshopView {
  static readonly NAME = 'InvestmentMainView';

  protected readonly tabNames = '项目,成品';

  override getSubNameList() {
    return [SubList, SubProduct];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid66, () => this.getSubMediator<SubList>(0)?.getItemByIndex(1)?.btn);
  }

  /** A control of the offers' page, for the tutorial. */
  getGuideInvestmentSub(name: keyof SubListUI) {
    return this.getSubMediator<SubList>(0)?.ui[name];
  }

  override listNotificationInterests() {
    const { InvestmentBegin, InvestmentList, InvestmentQuickStart } = CmdCode;
    return [...super.listNotificationInterests(), InvestmentBegin, InvestmentList, InvestmentQuickStart];
  }

  override onInitUI() {
    super.onInitUI();
    ListItem.onFull = () => this.ui.boxShowcase.shake();
  }

  override askServer() {
    InvestmentProxy.re.send1650();
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    // The last answer to the automatic mode may come when its window is closed.
    const isLate = name === CmdCode.InvestmentQuickStart && ViewMgr.it.views.at(-1) === this;
    if (name === CmdCode.InvestmentBegin || isLate) toFittingRoom();
    if (this.isOpen) super.handleNotification(notification);
  }
}
