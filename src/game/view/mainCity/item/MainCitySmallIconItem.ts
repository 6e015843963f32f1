import { MainCitySmallIconItemUI } from '@gen/ui/mainCity/item/MainCitySmallIconItemUI';
import { cityBadge } from '@/game/view/common/badgePath';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { CityEntry } from '../cityEntries';

/** A small round icon that leads into a feature. */
export class MainCitySmallIconItem extends MainCitySmallIconItemUI {
  constructor(entry: CityEntry) {
    super();
    this.name = entry.label;
    this.imgIcon.skin = entry.icon;
    this.lbName.text = entry.label;
    this.onClick(event => entry.open(event));
    RPMgr.setNode(this, cityBadge(entry.badge));
  }
}
