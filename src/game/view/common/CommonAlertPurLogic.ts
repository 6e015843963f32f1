import { NotifyName } from '@/data/NotifyName';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { openView } from './openView';
import { UIHelper } from './UIHelper';

/** The "+" of attempts that can be bought. */
export class CommonAlertPurLogic {
  static onClickAdd(itemRefId: number, { target }: ClickEvent) {
    if (!ItemProxy.re.hasItem(itemRefId)) EventCenter.eventAll(NotifyName.ITEM_NOT_ENOUGH, itemRefId);
    const { re } = VipProxy;
    if (re.getModuleLeftBuyCount(itemRefId).count <= 0) return UIHelper.showTips(re.getSoldOutTip(itemRefId));
    BeMgr.it.bindView('CommonVipBuyCountDialog', BeTransVO.create(target));
    openView(async () => (await import('@/game/view/vip/CommonVipBuyCountDialog')).CommonVipBuyCountDialog, itemRefId);
  }
}
