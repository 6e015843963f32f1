/*
 * Shows one piece of a suit, held or missing, as the bag count decides. The method draw paints
 * quality, icon and tick and returns the state, from which setData chooses name, plate and plus
 * sign.
 */
import { SuitPartItemUI } from '@gen/ui/dress/suit/SuitPartItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { DressUtil } from '../DressUtil';

/** A piece of a suit; a missing one is a shade that leads to where it can be had. */
export class SuitPartItem extends SuitPartItemUI {
  setData(refId: number) {
    const { has, itemName } = this.draw(refId);
    this.imgPlus.visible = !has;
    this.imgName.skin = has ? 'plate' : 'plate-dark';
    this.lbName.text = has ? itemName : '去获取';
    this.lbName.color = has ? '' : '#FFE9B8';
    this.onClick(() => DressUtil.openDressDetailView(refId));
  }

  protected draw(refId: number) {
    const item = new ItemVO(refId);
    const has = item.getBagCount() > 0;
    // Both states set the same properties, so a cell filled again shows nothing of its former
    // piece.
    this.imgQuality.skin = has ? PathUtil.getItemQualityBg(item.order) : 'item-empty';
    this.imgIcon.skin = item.getItemIcon();
    this.imgIcon.gray = !has;
    this.imgIcon.alpha = has ? 1 : 0.5;
    this.imgTick.visible = has;
    return { has, itemName: item.itemName };
  }
}
