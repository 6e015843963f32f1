/*
 * Passes the player's text to sendFeedback and closes once that reports success. Opening it also
 * stores the flag that vipCustomerCtrl reads for its badge.
 */
import { VipCustomerDialogUI } from '@gen/ui/vip/VipCustomerDialogUI';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { sendFeedback } from '@/game/view/setUp/sendFeedback';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A regular says what is wrong, at his own table. */
export class VipCustomerDialog extends BaseMediator<VipCustomerDialogUI> {
  static readonly NAME = 'VipCustomerDialog';
  static readonly fnId = eOpenRefId.vipCustomer;

  init() {
    this.toDialog(true);
    this.setViewComponent(new VipCustomerDialogUI());
  }

  override onInitUI() {
    const { btnSend, input } = this.ui;
    const flags = PlayerAppendInfoProxy.re;
    // Saved only while the flag still reads as unset, so later openings send nothing.
    if (!flags.getJson(CommonName.VipCustomerShow, 0)) flags.sendPlayerAppendInfoSave(CommonName.VipCustomerShow, '1');
    btnSend.onClick(async () => {
      // A falsy result leaves the dialog open.
      if (await sendFeedback(input, '记下了。修好以后，请您回来踩一脚。')) this.onBtnClose();
    });
  }
}
