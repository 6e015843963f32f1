/*
 * Answers a click on the plus with a tip if no purchase is left, otherwise with the dialog that
 * sells more.
 */
import { tellIfOut } from '@/game/view/item/tellIfOut';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { openView } from './openView';
import { UIHelper } from './UIHelper';

/** The "+" of attempts that can be bought. */
export class CommonAlertPurLogic {
  static onClickAdd(itemRefId: number, { target }: ClickEvent) {
    tellIfOut(itemRefId);
    const { re } = VipProxy;
    if (re.getModuleLeftBuyCount(itemRefId).count <= 0) return UIHelper.showTips(re.getSoldOutTip(itemRefId));
    // The dialog is named by a string, since importing its class for NAME would load its code up
    // front.
    BeMgr.it.bindView('CommonVipBuyCountDialog', BeTransVO.create(target));
    openView(async () => (await import('@/game/view/vip/CommonVipBuyCountDialog')).CommonVipBuyCountDialog, itemRefId);
  }
}
