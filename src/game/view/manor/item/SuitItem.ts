/*
 * Fills the card of one suit, which is incomplete, complete with its reward waiting, or complete
 * with the reward taken. The first two differ by the count of collected pieces, the last two by
 * what ManorProxy knows of the reward.
 */
import type { ManorSuitRef } from '@gen/refs';
import { SuitItemUI } from '@gen/ui/manor/SuitItemUI';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ManorProxy } from '../ManorProxy';
import { suitFurniture } from '../manorRules';

/** A suit: its pieces, and what it adds when it is complete. */
export class SuitItem extends SuitItemUI {
  setData({ id, name, order, ratio }: ManorSuitRef) {
    const pieces = suitFurniture(id).map(({ refId }) => refId);
    const owned = ManorProxy.re.countCollected(id);
    // Each suit needs a reward in the table, as its refId is read once the suit is complete.
    const reward = ManorRewardRefMgr.it.getRewardOfSuit(id)!;
    const canTake = owned === pieces.length && !ManorProxy.re.hasReward(reward.refId);
    this.imgCard.skin = canTake ? 'card-hot' : 'card';
    this.lbName.text = `${name}套装`;
    this.lbName.color = GameUtil.getOrderColor(order);
    this.lbRatio.text = `店铺收益+${ratio / 100}%`;
    this.lbRatio.color = owned === pieces.length ? '#2E8B45' : '#94674A';
    this.lbCount.text = `${owned}/${pieces.length}`;
    this.lbHint.text = canTake ? '套装已集齐，点击领取奖励' : '点击查看套装';
    // The count goes in as it is, so that a piece with a count of 0 is drawn grey.
    this.list.renderHandler = ({ cell }, _, refId: number) => cell.setData(refId, ItemProxy.re.getCount(refId));
    this.list.array = pieces;
  }
}
