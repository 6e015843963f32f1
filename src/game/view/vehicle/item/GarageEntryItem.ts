import { GarageEntryItemUI } from '@gen/ui/vehicle/item/GarageEntryItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Image, Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { GarageEntry } from '../garageEntries';

/** A way from the garage to something else; closed, it says from when on it is open. */
export class GarageEntryItem extends GarageEntryItemUI {
  show({ icon, label, closed, open, badge }: GarageEntry, vehicleUniqueId: number) {
    this.icon.find<Image>('imgEntry')!.skin = icon;
    this.icon.find<Label>('lbEntry')!.text = closed() || label;
    this.icon.gray = !!closed();
    if (badge) RPMgr.setNode(this.icon, badge(vehicleUniqueId));
    UIHelper.bindClick(this.icon, () => (closed() ? UIHelper.showTips(`${label}${closed()}`) : open(vehicleUniqueId)));
  }
}
