/*
 * Offers the finished products of the player to one other player, cell by cell or in one go with a
 * button. The dialog holds no products itself: draw reads them from InvestmentProxy, and the codes
 * it listens for are those sent when a project or its invitations change. The player's id and
 * nickname come in as arguments and stay the same while it is open.
 */
import { CmdCode } from '@gen/net';
import { InvestmentInviteDialogUI } from '@gen/ui/investment/InvestmentInviteDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { InvestmentInfoVO } from './InvestmentInfoVO';
import { InvestmentProxy } from './InvestmentProxy';
import { elistType, eState } from './investmentRules';
import type { InviteItem } from './item/InviteItem';

/** Invites one player for some of the products. */
export class InvestmentInviteDialog extends BaseMediator<
  InvestmentInviteDialogUI,
  [playerId: number, nickname: string]
> {
  static readonly NAME = 'InvestmentInviteDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestmentInviteDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentInfoBc, CmdCode.InvestmentSendInvitation, CmdCode.InvestmentCancelInvitation];
  }

  override onInitUI() {
    const { ui } = this;
    const [playerId, nickname] = this.getArgs();
    ui.lbWho.text = `请${nickname}一起卖`;
    ui.list.renderHandler = (cell: InviteItem, _, info: InvestmentInfoVO) => cell.update(info, playerId);
    ui.btnAll.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.InvestmentOnceSendInvitation);
      const count = await InvestmentProxy.re.sendOnceInvitation(elistType.Friend, playerId);
      // A count of 0 means that the answer named no product, so the tip says that everything has
      // been asked already; 3 gives the tip with the number 3.
      UIHelper.showTips(count ? `拿${count}件去问了` : '都问过了，等等回音');
    });
  }

  override draw() {
    const { ui } = this;
    const products = InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.endOfProject);
    ui.list.array = products;
    fitDialog(ui, ui.list);
    ui.boxEmpty.visible = !products.length;
    // Two products or more are needed for the button.
    ui.btnAll.visible = products.length > 1;
  }
}
