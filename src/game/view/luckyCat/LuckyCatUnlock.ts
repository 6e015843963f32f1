/*
 * Shows what the cat earns at each level, how many bells are still needed, and an offer to buy it.
 * All of it is drawn from LuckyCatProxy and nothing is kept here, so drawing can be repeated
 * whenever a shop changes. When the unlock message comes, the dialog goes away. Level 0 means the
 * cat has not moved in, and most texts depend on that.
 */
import { CmdCode } from '@gen/net';
import { LuckyCatUnlockUI } from '@gen/ui/luckyCat/LuckyCatUnlockUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { SHOP_CHANGES } from '@/game/view/building/shopChanges';
import { UIHelper } from '@/game/view/common/UIHelper';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bellsFor } from './catRules';
import { LuckyCatProxy } from './LuckyCatProxy';

/**
 * The price on the button and the purchase both look up this product, so they stay in step.
 */
const PRODUCT = 521;

/** What the cat does for the shops, and how it comes to stay: for bells, or at once for money. */
export class LuckyCatUnlock extends BaseMediator<LuckyCatUnlockUI> {
  static readonly NAME = 'LuckyCatUnlock';

  init() {
    this.toDialog();
    this.setViewComponent(new LuckyCatUnlockUI());
  }

  override listNotificationInterests() {
    return [CmdCode.LuckyCatUnlockBc, ...SHOP_CHANGES];
  }

  override handleNotification(notification: { getName(): unknown }) {
    // The proxy has marked the cat as bought and shown its tip before it passes this on, so there
    // is nothing left to offer.
    if (notification.getName() === CmdCode.LuckyCatUnlockBc) this.destroy();
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnLater.onClick(() => this.onBtnClose());
    UIHelper.bindClick(ui.btnBuy, event => buyForMoney(RechargeProxy.re.getRechargeVOByProductId(PRODUCT)!, event));
  }

  override draw() {
    const { ui } = this;
    const { level, bells } = LuckyCatProxy.re;
    // When this is 0 or nothing there is no further goal: the bar stands full and its label is the
    // bare number of bells.
    const next = bellsFor(level);
    const gain = (of: number) => MathUtil.brief(BuildingUtil.getCatIncome(of));
    // At level 0 the cat is drawn as it looks at level 1, in its greeting pose.
    ui.cat.setData(Math.max(level, 1), level ? 'done' : 'hello');
    for (const [i, label] of [ui.lbGain1, ui.lbGain2, ui.lbGain3].entries()) label.text = `+${gain(i + 1)}/分`;
    ui.lbSays.text = level ? Language.m80 : '爪子举着，是跟你打招呼，不是要钱。';
    // Before it moves in, the line promises the gain of level 1 instead of a present one.
    ui.lbNow.text = level ? `它现在${level}级，赚速 +${gain(level)}/分` : StringUtil.format(Language.m90, gain(1));
    // With 12 bells and a goal of 20 the bar stands at 0.6; bells beyond the goal do not push it
    // over 1.
    ui.barBells.value = next ? Math.min(bells / next, 1) : 1;
    ui.barBells.label = next ? `${bells}/${next}` : `${bells}`;
    ui.lbBells.text = !next
      ? '胖了。账房说，这叫家底。'
      : level
        ? '在店里捡回铃铛，它就长大'
        : '在店里捡回这么多铃铛，它自己会来';
    // Hidden once there is a level, however it was reached. The remaining button then takes other
    // words and another place.
    ui.btnBuy.visible = !level;
    ui.btnBuy.label = `${RechargeProxy.re.getRechargeVOByProductId(PRODUCT)!.price} 请它上柜`;
    ui.btnLater.label = level ? '知道了' : '先不买';
    ui.btnLater.x = level ? 225 : 36;
  }
}
