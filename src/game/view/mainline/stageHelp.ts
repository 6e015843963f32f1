/*
 * Fills two popups from what MainlineProxy holds at the moment of the call: a preview of the
 * rewards for the present place, and a table of what a step costs at each level of power. Neither
 * changes any state.
 */
import { MathUtil } from '@/data/MathUtil';
import { MainlineRewardRefMgr } from '@/data/ref/MainlineRewardRefMgr';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MainlineProxy } from './MainlineProxy';

/** What the stage brings. */
export function showRewards() {
  const { place } = MainlineProxy.re;
  const cells = (['treasure', 'battle', 'stage'] as const).map(occasion =>
    MainlineRewardRefMgr.it.getReward(occasion, place),
  );
  // The three rewards are design strings, joined by commas so that one call turns them into one
  // list.
  const itemList = ItemUtils.design2itemList(cells.join(','));
  ViewMgr.it.push(CommonRewardPreviewDialog, { title: '关卡奖励', desc: '走完这一关，可以得到', itemList });
}

/** What a step costs, and how it gets cheaper. */
export function explainCost() {
  const { powerList, costList } = MainlineProxy.re.stepRef!;
  const rows = costList.map((cost, i) => {
    // The first cost needs no power, so row i takes threshold i - 1: with three costs, the last
    // row reads powerList[1].
    const power = i ? `势力达到${MathUtil.brief(powerList[i - 1]!)}` : '平时';
    return `${power}：每步${MathUtil.brief(Math.round(cost))}铜钱`;
  });
  const card = MainlineProxy.re.spared ? '<br><br>小碗月卡替你省下了一部分。' : '';
  UIHelper.showDescView('前进花费', `势力越高，走得越省。<br><br>${rows.join('<br>')}${card}`);
}
