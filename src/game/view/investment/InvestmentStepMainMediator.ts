/*
 * Shows the project in progress on the first tab and the finished products on the second. Its own
 * two codes are handled here and not passed on to WorkshopView: an injection lets the gold it
 * brought fly to the display, and the end of the project closes this view and opens the workshop
 * again at the products.
 */
import { CmdCode, type net } from '@gen/net';
import { CGuideUid, eGetWayType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { Stage } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import type { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { SubProduct1 } from './sub/SubProduct';
import { SubStep } from './sub/SubStep';
import { WorkshopView } from './WorkshopView';

const ABOVE_MIDDLE = 120;

/** The workshop while something is in progress. */
export class InvestmentStepMainMediator extends WorkshopView {
  static readonly NAME = 'InvestmentStepMainMediator';

  protected readonly tabNames = '研制中,成品';

  override getSubNameList() {
    return [SubStep, SubProduct1];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid79, () => this.getSubMediator<SubStep>(0)?.getBtnInvest());
  }

  override listNotificationInterests() {
    return [...super.listNotificationInterests(), CmdCode.InvestmentInjection, CmdCode.InvestmentEnd];
  }

  override onTabChanged(_page: BaseSubMediator | undefined, index: number) {
    // The first page, index 0, has neither tabs nor showcase; from index 1 on both are there.
    this.ui.boxTabs.visible = this.ui.boxShowcase.visible = index > 0;
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.InvestmentInjection:
        return this.flyGold(notification.getBody<net.CmdInvestmentInjectionRspMsg>());
      case CmdCode.InvestmentEnd:
        // The view goes before the workshop is asked for again; tabIndex 1 is the page with the
        // products.
        this.destroy();
        GetWayMgr.it.pushMediatorOfId(eGetWayType.investor, { tabIndex: 1 });
        return;
      default:
        super.handleNotification(notification);
    }
  }

  private flyGold({ reward }: net.CmdInvestmentInjectionRspMsg) {
    const gold = reward.find(({ itemRefId }) => itemRefId === Item.GOLD);
    // An injection may bring no gold, and then there is nothing to fly.
    if (!gold) return;
    // Start and end are both stage coordinates, which is why the icon's point goes through
    // toGlobal. On a stage 1334 high the flight begins at y 547.
    const start = { x: Stage.it.width / 2, y: Stage.it.height / 2 - ABOVE_MIDDLE };
    const end = this.ui.viewRes1.imgItem.toGlobal({ x: 27, y: 27 });
    GameUtil.customItemCountFlyEffect(Item.GOLD, gold.count, start, end);
  }
}
