/*
 * Builds a round icon, complete after the constructor, from an entry or from just a picture and a
 * name.
 */
import { MainCitySmallIconItemUI } from '@gen/ui/mainCity/item/MainCitySmallIconItemUI';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { CityEntry } from '../cityEntries';

/** A small round icon; an entry's leads into its feature. */
export class MainCitySmallIconItem extends MainCitySmallIconItemUI {
  constructor({ icon, label, badge, open }: Pick<CityEntry, 'icon' | 'label'> & Partial<CityEntry>) {
    super();
    this.name = this.lbName.text = label;
    this.imgIcon.skin = icon;
    if (open) this.onClick(event => open(event));
    // The path is read once, at construction; a later change of the entry's badge does not reach
    // this icon.
    if (badge) RPMgr.setNode(this, badge);
  }
}
