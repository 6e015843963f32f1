/*
 * Draws one row of the charge page and decides what its button does. Both the row and the button
 * go by the proxy's vip exp and its list of taken rows. A row that is reached offers to claim, one
 * that isn't leads to the recharge screen.
 */
import { CmdCode } from '@gen/net';
import { CyclicityActivityChargeItemUI } from '@gen/ui/cyclicityActivity/item/CyclicityActivityChargeItemUI';
import { Language } from '@/data/Language';
import { claimState, drawClaim } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';
import type { ChargeRef } from '../cyclicityRules';

/** A stop of the wheel, and what it takes to get there. */
export class CyclicityActivityChargeItem extends CyclicityActivityChargeItemUI {
  setData(row: ChargeRef) {
    const { refId, vipExp, showProgress, desc, reward } = row;
    const { chargeVipExp, chargeReward } = CyclicityActivityProxy.re;
    const isReached = chargeVipExp >= vipExp;
    const isTaken = chargeReward.includes(refId);
    // Progress is scaled to the shown figure: 300 of a vipExp of 600 with showProgress 60 reads
    // 30/60. It isn't capped, so 900 would read 90/60.
    this.lbDesc.text = `${desc}(${(showProgress * chargeVipExp) / vipExp}/${showProgress})`;
    this.lbState.text = isReached ? '到站了' : '还没到站';
    this.listReward.array = ItemUtils.design2itemList(reward);
    const nodes = { card: this.imgCard, button: this.btnGo, stamp: this.imgClaimed };
    drawClaim(nodes, claimState(isReached, isTaken), { skin: 'btn-blue', label: Language.b13 });
    // isReached is the value of this drawing, so the row has to be set again before its button
    // acts differently.
    this.btnGo.onClick(event => (isReached ? takeAll(event) : UIHelper.showRechargeDiamondView(event)));
  }
}

/**
 * One tap claims each row that is due, not only the tapped one. The list is a function, so
 * whenever it is called it reads the proxy anew and leaves out rows taken meanwhile.
 */
function takeAll({ target }: ClickEvent) {
  const { re } = CyclicityActivityProxy;
  BeMgr.it.bindCode(target, CmdCode.CyclicityActivityTakeChargeReward);
  const isDue = ({ refId, vipExp }: ChargeRef) => re.chargeVipExp >= vipExp && !re.chargeReward.includes(refId);
  claimAll(
    () => re.getRef('cyclicityActivityChargeRef').filter(isDue),
    ({ refId }) => re.sendCyclicityActivityTakeChargeReward(refId),
  );
}
