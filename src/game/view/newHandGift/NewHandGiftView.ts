import { CmdCode, net } from '@gen/net';
import { NewHandGiftViewUI } from '@gen/ui/newHandGift/NewHandGiftViewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { NewHandGiftMgr } from './NewHandGiftMgr';

/** The package for a new shop. */
export class NewHandGiftView extends BaseMediator<NewHandGiftViewUI> {
  static readonly NAME = 'NewHandGiftView';

  init() {
    this.toDialog();
    this.setViewComponent(new NewHandGiftViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.NewHandGiftBuyBc];
  }

  override handleNotification() {
    UIHelper.showTips('椅子到了。一把给客人，一把给你自己。');
    this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    const { name, desc, otherwise, reward, productId } = NewHandGiftMgr.it.getNewHandGiftRef()!;
    const product = RechargeProxy.re.getRechargeVOByProductId(productId)!;
    const { price, vipExp } = product.payConfig;
    this.setTitle(name);
    ui.lbTime.setData(NewHandGiftMgr.it.endTime, '留到{0}后', () => this.destroy());
    ui.lbDesc.text = desc;
    ui.lbOtherwise.text = otherwise;
    ui.listReward.array = ItemUtils.design2itemList(reward);
    ui.lbNote.text = StringUtil.format(Language.xf71, vipExp);
    ui.btnLeave.onClick(() => this.onBtnClose());
    ui.btnBuy.label = `${Language.local_money_signal}${price} 购买`;
    ui.btnBuy.onClick(({ target }: ClickEvent) => {
      BeMgr.it.bindCode(target, CmdCode.GetGameOrderId);
      RechargeProxy.re.requestGetGameOrderId(product, net.CmdPayType.newHandGiftType);
    });
  }
}
