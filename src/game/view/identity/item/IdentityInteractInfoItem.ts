import { IdentityInteractInfoItemUI } from '@gen/ui/Identity/item/IdentityInteractInfoItemUI';
import type { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';

export interface Interaction {
  icon: string;
  name: string;
  text: string;
  way: eGetWayType;
}

/** Something that people do for each other. */
export class IdentityInteractInfoItem extends IdentityInteractInfoItemUI {
  setData({ icon, name, text, way }: Interaction) {
    this.imgIcon.skin = icon;
    this.lbName.text = name;
    this.lbText.text = text;
    this.btnGo.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
  }
}
