/*
 * Offers the paid side of the pass for money. The sum of all paid rewards and the product's price
 * are filled in at setup, while draw works out what the current level would bring at once. The
 * dialog does not wait for the payment itself: it closes when EasyPassProxy passes on the push
 * that the pass was bought.
 */
import { CmdCode } from '@gen/net';
import { EasyPassBuyDialogUI } from '@gen/ui/easyPass/EasyPassBuyDialogUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { sumRewards } from '@/game/view/road/stops';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EasyPassProxy } from './EasyPassProxy';

/** What the paid side of the road brings: now, and to who walks it to its end. */
export class EasyPassBuyDialog extends BaseMediator<EasyPassBuyDialogUI> {
  static readonly NAME = 'EasyPassBuyDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new EasyPassBuyDialogUI());
  }

  private get picture() {
    return `ui/road/${EasyPassProxy.re.config.road}/gate.png`;
  }

  override listNotificationInterests() {
    return [CmdCode.EasyPassBuyBc];
  }

  /**
   * The code needs no check, since EasyPassBuyBc is the one notification this dialog listens for.
   */
  override handleNotification() {
    this.onBtnClose();
  }

  override onInitUI() {
    const { ui } = this;
    const { stops, config, ownSuitId } = EasyPassProxy.re;
    const product = RechargeProxy.re.getRechargeVOByProductId(config.productId);
    ui.imgSummit.skin = this.picture;
    DressHelper.putModelWithSuit(ui.boxPrize, ownSuitId);
    ui.listAll.array = sumRewards(stops.map(({ paid }) => paid!.reward));
    ui.lblVip.text = product?.vipNote ?? '';
    ui.btnBuy.label = product?.price ?? '';
    ui.btnNo.onClick(() => this.onBtnClose());
    // The product may not be found. Then note and price stay blank, and a click gives a tip and
    // starts no purchase.
    ui.btnBuy.onClick(event => (product ? buyForMoney(product, event) : UIHelper.showTips(Language.p356)));
  }

  override draw() {
    const { level, owed } = EasyPassProxy.re;
    this.ui.lblNow.text = `你走到${level}级了，买下当场就给`;
    this.ui.listNow.array = sumRewards(owed);
  }
}
