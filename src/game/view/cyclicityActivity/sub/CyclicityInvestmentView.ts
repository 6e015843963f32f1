/*
 * Sells one investment and hands out its days when they are due. draw and go both work from the
 * goals of the investment table and from whether the player has invested. A tap therefore does one
 * of four things: it tells that all is over, buys, asks for patience or collects.
 */
import { CmdCode, net } from '@gen/net';
import { CyclicityInvestmentViewUI } from '@gen/ui/cyclicityActivity/CyclicityInvestmentViewUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

const { Achieved, Finished } = net.TaskState;

/** A spoonful of diamonds goes round with the wheel, and comes back as a barrow. */
export class CyclicityInvestmentView extends CyclicityInvestmentViewUI {
  static readonly NAME = 'CyclicityInvestmentView';

  constructor() {
    super();
    this.btnBuy.onClick(event => this.go(event));
  }

  private get days() {
    return getGoals(CyclicityActivityProxy.re.info, 'cyclicityActivityInvestmentRef');
  }

  /**
   * The first row names the product for the whole table, so the table needs at least one row and
   * its product has to be known to the recharge proxy.
   */
  private get product() {
    const [first] = CyclicityActivityProxy.re.getRef('cyclicityActivityInvestmentRef');
    return RechargeProxy.re.getRechargeVOByProductId(first!.productId)!;
  }

  draw() {
    const { days, product } = this;
    const { isInvested, isGoing } = CyclicityActivityProxy.re;
    const counts = days.map(({ ref }) => ItemUtils.design2itemList(ref.reward)[0]!.count);
    const isDue = days.some(({ state }) => state === Achieved);
    // After investing the button is bright only while a day waits to be taken; before that, as
    // long as the activity goes on.
    const isOpen = isInvested ? isDue : isGoing;
    this.lbPrice.text = isInvested ? '放好了' : product.price;
    // There are four labels, so the table has to bring at least four days.
    for (const [i, label] of [this.lb1, this.lb2, this.lb3, this.lb4].entries()) {
      const { ref, state } = days[i]!;
      label.text = `第${ref.targetValue}天\n${state === Finished ? '领过了' : state === Achieved ? '可以领' : MathUtil.brief(counts[i]!)}`;
    }
    // Sums all days, taken or not: with 1700 for the first three and 2300 for the last it is 4000.
    this.lbSum.text = `一共回来${MathUtil.brief(counts.reduce((sum, count) => sum + count))}钻石`;
    this.lbNote.text = isInvested ? '没领的，轮子拆走时寄到家' : `${product.vipNote}，晚买不少，前几天的一次补上`;
    this.btnBuy.skin = isOpen ? 'btn-yellow' : 'btn-grey';
    // Due comes before over, because a day that is ready can still be taken after the wheel has
    // stopped.
    if (isDue) this.btnBuy.label = Language.p200;
    else if (!isGoing) this.btnBuy.label = Language.p181;
    else this.btnBuy.label = isInvested ? '还在转' : `${product.price} 放一勺`;
    RPMgr.setIcon(isDue, this.btnBuy);
  }

  private async go(event: ClickEvent) {
    const { re } = CyclicityActivityProxy;
    // Looked up again at the tap, as a day may have become ready since the last draw.
    const isDue = this.days.some(({ state }) => state === Achieved);
    // The order of these checks matters. Being over stops him only if nothing is due, buying comes
    // next, and only who has invested is told to wait.
    if (!isDue && !re.isGoing) return UIHelper.showTips(Language.p181);
    if (!re.isInvested) return buyForMoney(this.product, event);
    if (!isDue) return UIHelper.showTips('钻石在最上面看风景，过两天下来');
    BeMgr.it.bindCode(event.target, CmdCode.CyclicityActivityTakeReward);
    // Without a refId this takes each day that is ready, so a late buyer gets the earlier ones in
    // one go.
    showReward((await re.sendTakeReward(net.CmdCyclicityPage.CyclicityInvestment)).reward);
  }
}
