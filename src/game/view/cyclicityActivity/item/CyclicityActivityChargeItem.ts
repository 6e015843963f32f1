import { CmdCode } from '@gen/net';
import { CyclicityActivityChargeItemUI } from '@gen/ui/cyclicityActivity/item/CyclicityActivityChargeItemUI';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';
import type { ChargeRef } from '../cyclicityRules';
import { toRecharge } from '../sub/CyclicityChargeView';

/** A stop of the wheel, and what it takes to get there. */
export class CyclicityActivityChargeItem extends CyclicityActivityChargeItemUI {
  setData(row: ChargeRef) {
    const { refId, vipExp, showProgress, desc, reward } = row;
    const { chargeVipExp, chargeReward } = CyclicityActivityProxy.re;
    const isReached = chargeVipExp >= vipExp;
    const isTaken = chargeReward.includes(refId);
    const isReady = isReached && !isTaken;
    this.lbDesc.text = `${desc}(${(showProgress * chargeVipExp) / vipExp}/${showProgress})`;
    this.lbState.text = isReached ? '到站了' : '还没到站';
    this.listReward.array = ItemUtils.design2itemList(reward);
    this.imgCard.skin = isTaken ? 'card-off' : isReady ? 'card-hot' : 'card';
    this.imgClaimed.visible = isTaken;
    this.btnGo.visible = !isTaken;
    this.btnGo.skin = isReady ? 'btn-green' : 'btn-blue';
    this.btnGo.label = isReady ? Language.p200 : Language.b13;
    this.btnGo.onClick(event => (isReached ? take(refId, event) : toRecharge(event)));
    RPMgr.setIcon(isReady, this.btnGo);
  }
}

async function take(refId: number, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.CyclicityActivityTakeChargeReward);
  showReward((await CyclicityActivityProxy.re.sendCyclicityActivityTakeChargeReward(refId)).reward);
}
