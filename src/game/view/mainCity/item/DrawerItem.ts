import { DrawerItemUI } from '@gen/ui/mainCity/item/DrawerItemUI';
import { placeBadge } from '@/game/view/common/badgePath';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { CityEntry } from '../cityEntries';

/** A drawer of the cabinet. What one may open looks out of it. */
export class DrawerItem extends DrawerItemUI {
  fill({ icon, label, fnId }: CityEntry) {
    this.name = this.lbName.text = label;
    this.imgIcon.skin = icon;
    RPMgr.setNode(this, placeBadge(fnId));
  }

  /** Nobody needs it yet. */
  close(hasCat: boolean) {
    this.imgFront.skin = hasCat ? 'more/front-cat' : 'more/front-shut';
    this.imgIcon.visible = hasCat;
    this.mouseEnabled = false;
    if (hasCat) Object.assign(this.imgIcon, { skin: 'more/cat', x: 5, y: 14, width: 118, height: 88 });
  }
}
