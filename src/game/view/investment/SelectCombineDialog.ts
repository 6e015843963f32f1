/*
 * Lets the player pick one of his finished products to list together with the product of somebody
 * else. chooseProduct is the way in and turns the player back when he has nothing finished. The
 * dialog then checks on opening data and on redraw that the other product is still offered, and a
 * click on a row sends the joint listing, shows its result and closes the dialog.
 */
import { CmdCode, type net } from '@gen/net';
import { SelectCombineDialogUI } from '@gen/ui/investment/SelectCombineDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { baseOf, type InvestmentInfoVO } from './InvestmentInfoVO';
import { InvestmentProxy } from './InvestmentProxy';
import { eState } from './investmentRules';
import type { SelectCombineItem } from './item/SelectCombineItem';
import { showLaunch } from './launch';

/**
 * A function and not a stored list, since products are finished and sold while the game runs.
 */
const finished = () => InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.endOfProject);

/** Which of the player's products goes beside this one. */
export function chooseProduct(target: net.CmdInvestmentWorldInfo, event: ClickEvent) {
  if (!finished().length) return UIHelper.showTips('先做好一件，再答应人家');
  BeMgr.it.bindView(SelectCombineDialog.NAME, BeTransVO.create(event.target));
  ViewMgr.it.push(SelectCombineDialog, target);
}

export class SelectCombineDialog extends BaseMediator<SelectCombineDialogUI, net.CmdInvestmentWorldInfo> {
  static readonly NAME = 'SelectCombineDialog';

  /** Whoever asks may have found somebody else meanwhile. */
  override isThere() {
    const { re } = InvestmentProxy;
    const { playerId, baseInfo } = this.getArgs();
    // The target may come from the world list or from a personal invitation, so both are searched.
    // The product id is compared along with the player id, because one player may offer several.
    return [...re.worldInfos, ...re.getInvitedsInfoVOs()].some(
      one => one.playerId === playerId && one.baseInfo.uniqueId === baseInfo.uniqueId,
    );
  }

  init() {
    this.toDialog();
    this.setViewComponent(new SelectCombineDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentInfoBc, CmdCode.InvestmentPersonalInvited];
  }

  override draw() {
    // Without the offer no row may be drawn, as a click would ask for a listing that is gone.
    if (!this.isThere()) return this.destroy();
    const { ui } = this;
    const { playerId, nickname, friend, baseInfo } = this.getArgs();
    ui.lbWith.text = `和${nickname}的${baseOf(baseInfo).ref.name}一起上市`;
    ui.list.renderHandler = (cell: SelectCombineItem, _, info: InvestmentInfoVO) => {
      cell.setData(info, friend);
      cell.btn.onClick(async ({ target }) => {
        // Bound before the request, because launch in the proxy asks BeMgr for the operation id
        // under the same code once the reply is in.
        BeMgr.it.bindCode(target, CmdCode.InvestmentListingTogether);
        const { uniqueId } = info.baseInfo;
        // Should the request be rejected, the lines after the await do not run: no result is shown
        // and the dialog stays open.
        showLaunch(await InvestmentProxy.re.sendListingTogether(uniqueId, playerId, baseInfo.uniqueId));
        this.onBtnClose();
      });
    };
    ui.list.array = finished();
    fitDialog(ui, ui.list);
  }
}
