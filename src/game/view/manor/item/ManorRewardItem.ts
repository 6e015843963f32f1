import type { ManorRewardRef } from '@gen/refs';
import { ManorRewardItemUI } from '@gen/ui/manor/item/ManorRewardItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { ManorProxy } from '../ManorProxy';
import { takeReward } from '../takeReward';

/** A reward of the furniture book, and how far it has been earned. */
export class ManorRewardItem extends ManorRewardItemUI {
  setData(ref: ManorRewardRef) {
    const { re } = ManorProxy;
    const owned = re.countCollected(ref.suitId);
    const taken = re.hasReward(ref.refId);
    const canTake = !taken && owned >= ref.count;
    this.imgCard.skin = taken ? 'card-off' : canTake ? 'card-hot' : 'card';
    this.list.renderHandler = ({ item }, _, reward: ItemVO) => item.setData(reward);
    this.list.array = ItemUtils.design2itemList(ref.reward);
    this.lbTitle.text = `收集${ref.count}种家具`;
    this.lbCount.text = `${Math.min(owned, ref.count)}/${ref.count}`;
    this.btnTake.visible = !taken;
    this.btnTake.skin = canTake ? 'btn-green' : 'btn-grey';
    this.imgTaken.visible = taken;
    this.btnTake.onClick(event => takeReward(ref, event));
  }
}
