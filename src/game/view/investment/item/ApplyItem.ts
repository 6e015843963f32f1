/*
 * Shows one invitation with its product, sender and end time, and lets the player answer it.
 * Accepting leads to the choice of an own product, whereas declining is sent at once.
 */
import { CmdCode } from '@gen/net';
import { ApplyItemUI } from '@gen/ui/investment/item/ApplyItemUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { baseOf, type InvestmentInvitedVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { chooseProduct } from '../SelectCombineDialog';
import { writeName } from './InvestmentItem';

/** Somebody who would like to list something together with the player. */
export class ApplyItem extends ApplyItemUI {
  setData(info: InvestmentInvitedVO) {
    // Converted once and used for both the picture and the name, so the two agree.
    const base = baseOf(info.baseInfo);
    this.viewItem.setData(base);
    writeName(this.lbName, base);
    this.viewHead.setData(info.playerPersonality);
    this.lbOwner.text = info.nickname;
    this.lbTime.setData(info.endTime);
    this.btnYes.onClick(event => chooseProduct(info, event));
    this.btnNo.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.InvestmentDecline);
      InvestmentProxy.re.sendDecline(info);
    });
  }
}
