/*
 * Adds a box for watching an ad to the dialog with ticket and purchase. The parent's onInitUI
 * calls showBoxAd, so the override here already runs before the ad button gets its handler.
 * Outside mini-games it leaves the box to the parent, which hides it.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { ADRewardRefMgr } from '@/data/ref/ADRewardRefMgr';
import { ADProxy } from '@/game/view/ad/ADProxy';
import { type ClickEvent, isMiniGame } from '@/qj/engine';
import { CommonBuySelectDialog } from './CommonBuySelectDialog';
import { UIHelper } from './UIHelper';

const HEIGHT = 620;

/** The same with a third way: in mini-games an ad gives one more attempt. */
export class CommonBuySelectAdDialog extends CommonBuySelectDialog {
  static override readonly NAME = 'CommonBuySelectAdDialog';

  override onInitUI() {
    super.onInitUI();
    this.ui.btnWatchAd.onClick(event => this.watch(event));
  }

  private get ad() {
    const ads: Record<number, number> = {
      [eCURRENCY_INITIAL_TYPE.INJECTION_CARD]: ADProxy.ADInvestmentCount,
      [eCURRENCY_INITIAL_TYPE.CUOSHANGMENGPIAO]: ADProxy.CUOSHANGMENGPIAO,
    };
    // A ticket that is not in the table looks up 0, so callers must reckon with no result.
    return ADRewardRefMgr.it.getADRewardRefById(ads[this.getArgs()[0]] ?? 0);
  }

  protected override showBoxAd() {
    if (!isMiniGame) return super.showBoxAd();
    const { boxWatchAd, lblWatchAd, btnWatchAd } = this.ui;
    const hasAd = !!this.ad && ADProxy.re.hasAD(this.ad.refId);
    lblWatchAd.text = hasAd ? Language.zz25 : Language.zz26;
    btnWatchAd.gray = !hasAd;
    boxWatchAd.visible = true;
    this.ui.height = HEIGHT;
  }

  private watch(event: ClickEvent) {
    const { ad } = this;
    if (!ad) return;
    // Asked again at the click, as the state may have changed since the box was drawn.
    if (!ADProxy.re.hasAD(ad.refId)) return UIHelper.showTips(Language.zz27);
    const done = () => {
      // The dialog may be shut by the time the ad ends; then only the tip appears.
      if (!this.isShut) this.showBoxAd();
      UIHelper.showTips(ad.test);
    };
    ADProxy.re.watchAD(ad.refId, done, event, false);
  }
}
