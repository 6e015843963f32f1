import { CmdCode, net } from '@gen/net';
import { ItemRewardUI } from '@gen/ui/activityRank/ItemRewardUI';
import { drawClaim } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ActivityRankProxy } from '../ActivityRankProxy';
import type { ChargeRef } from '../contestRules';

/** What payments of this week bring besides. */
export class ItemReward extends ItemRewardUI {
  setData({ ref, progress, state }: Goal<ChargeRef>) {
    const { refId, name, targetValue, reward } = ref;
    this.item.setData(ItemUtils.design2itemList(reward)[0]!);
    this.lbName.text = name;
    this.lbSum.text = `累计充值${targetValue}元，即可领取奖励`;
    this.bar.value = progress / targetValue;
    this.bar.label = `${progress}/${targetValue}`;
    const nodes = { card: this.imgCard, button: this.btnGo, stamp: this.imgClaimed };
    drawClaim(nodes, state, { skin: 'btn-blue', label: '前往' });
    this.btnGo.onClick(event =>
      state === net.TaskState.Achieved ? take(refId, event) : UIHelper.showRechargeDiamondView(event),
    );
  }
}

async function take(refId: number, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.ActivityRankTake);
  showReward((await ActivityRankProxy.re.sendTake(net.CmdActivityRankPage.ActivityRankRecharge, refId)).reward);
}
