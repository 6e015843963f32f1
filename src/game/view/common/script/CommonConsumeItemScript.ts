import { ColorConsts } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { type Image, type Label, Script } from '@/qj/engine';

/** A price: the item's picture and the count, red when the player does not have it. */
export class CommonConsumeItemScript extends Script {
  setData(cost: ItemVO) {
    const count = this.owner.find<Label>('lbPrefabNum')!;
    this.owner.find<Image>('imgPrefabIcon')!.skin = cost.getItemIcon();
    count.text = MathUtil.brief(cost.count);
    count.color = cost.isEnough ? '' : ColorConsts.RED;
  }
}
