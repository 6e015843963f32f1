/*
 * Stands in for a payment window: it shows the order from its arguments and offers to pay, pay
 * slowly or fail. Paying sends the order number to the charging address and waits for an answer;
 * failing only closes the window with a tip and sends nothing.
 */
import { PracticePayViewUI } from '@gen/ui/recharge/PracticePayViewUI';
import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlatformSdkHelper } from '@/login/PlatformSdkHelper';
import type { Payment } from '@/login/SdkPlatform';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The till of the practice server: no money moves. It can also be slow, or refuse. */
export class PracticePayView extends BaseMediator<PracticePayViewUI, Payment> {
  static readonly NAME = 'PracticePayView';

  init() {
    this.toDialog();
    this.setViewComponent(new PracticePayViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name, price, vipExp } = this.getArgs();
    ui.lbName.text = name;
    ui.lbPrice.text = `${Language.local_money_signal}${price}`;
    ui.lbVip.text = StringUtil.format(Language.xf71, vipExp);
    ui.btnPay.onClick(() => this.pay());
    // The extra field travels with the order number, so the delay is made by the server and not in
    // this window.
    ui.btnSlow.onClick(() => this.pay({ slowly: 1 }));
    ui.btnFail.onClick(() => {
      this.onBtnClose();
      UIHelper.showTips('付款没有成功，没有扣钱');
    });
  }

  /** The same order may be paid again after a lost answer: it counts once. */
  private async pay(how: { slowly?: number } = {}) {
    const { ui } = this;
    const buttons = [ui.btnPay, ui.btnSlow, ui.btnFail];
    // Locks all three buttons until the answer is there, so neither a second payment nor a refusal
    // can cross the first one.
    for (const button of buttons) button.disabled = true;
    const answer = await PlatformSdkHelper.call(GameConfig.payChargingUrl, {
      gameOrderId: this.getArgs().gameOrderId,
      ...how,
    });
    for (const button of buttons) button.disabled = false;
    // Without an answer it is unknown whether the order went through. The window stays open with
    // its buttons freed, and another try sends the same `gameOrderId`.
    if (!answer) return UIHelper.showTips('收银台没有回音，请再试一次，不会重复扣款');
    this.onBtnClose();
    if (how.slowly) UIHelper.showTips('已付款，东西十秒后送到');
  }
}
