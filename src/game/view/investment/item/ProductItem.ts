/*
 * Shows a finished product that either waits to be sold or is listed with its money to collect.
 * That one state decides the card, the text and what the main button asks for. Selling and
 * collecting both end in the same launch window, fed with the answer to the request.
 */
import { CmdCode } from '@gen/net';
import { ProductItemUI } from '@gen/ui/investment/item/ProductItemUI';
import { bindView } from '@/game/view/common/bindView';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CombineDialog } from '../CombineDialog';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { eState } from '../investmentRules';
import { showLaunch } from '../launch';
import { writeName } from './InvestmentItem';
import { fillRewards, rewardOf } from './rewardList';

/** A finished product: to sell, or sold already. */
export class ProductItem extends ProductItemUI {
  update({ baseInfo, endingInfo, hasReward }: InvestmentInfoVO) {
    const { uniqueId, state, ref } = baseInfo;
    const isListed = state === eState.listing;
    // One of the two flags or a single entry in Infos is enough. A listed product still shows its
    // own text, because that is tested first.
    const isAsked = !!endingInfo && (endingInfo.worldFlag || endingInfo.guildFlag || endingInfo.Infos.length > 0);
    this.viewItem.setData(baseInfo);
    writeName(this.lbName, baseInfo);
    this.lbState.x = this.lbName.x + this.lbName.width + 12;
    this.lbState.maxWidth = 688 - this.lbState.x;
    this.lbState.text = isListed ? '卖出去了，钱在柜上' : isAsked ? '消息放出去了，等等看' : ref.desc;
    fillRewards(this.uiReward1, rewardOf(baseInfo), 3);
    this.imgCard.skin = isListed ? 'card-hot' : 'card';
    this.btnTogether.visible = !isListed;
    this.btn.label = isListed ? '领取' : '上市';
    this.btn.skin = isListed ? 'btn-yellow' : 'btn-green';
    RPMgr.setIcon(hasReward, this.btn);
    bindView(this.btnTogether, CombineDialog, () => uniqueId);
    // The handler keeps the id and state of this update, so it is bound again each time the cell
    // is filled; otherwise a reused cell would act on its former product.
    this.btn.onClick(async ({ target }) => {
      const { re } = InvestmentProxy;
      BeMgr.it.bindCode(target, isListed ? CmdCode.InvestmentReward : CmdCode.InvestmentQuickListing);
      // The window waits for the answer; if the request fails, the await throws and no window
      // opens.
      showLaunch(await (isListed ? re.sendReward(uniqueId) : re.sendQuickListing(uniqueId)));
    });
  }
}
