import type { net } from '@gen/net';
import { IdentityTabItemUI } from '@gen/ui/Identity/item/IdentityTabItemUI';
import { eOpenRefId, RPPath } from '@/data/constants';
import { ERPIconType, type RPIcon } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

export interface IdentityTab {
  name: string;
  /** What is worn there; the first page is the player's card. */
  kind?: net.CmdPlayerPersonalityType;
  badge: string | number;
}

/** The word on the badge leaves the tab's own to be read. */
const above = (icon: RPIcon) => {
  icon.scale.set(0.75);
  Object.assign(icon, { top: -14, right: 0 });
};

/** A page of the profile. */
export class IdentityTabItem extends IdentityTabItemUI {
  setData({ name, badge }: IdentityTab) {
    this.lbName.text = name;
    const path = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), badge);
    RPMgr.removeNode(path);
    if (badge === RPPath.Change_Title) RPMgr.setNode(this, path);
    else RPMgr.setNode(this, path, ERPIconType.NewIcon, { callback: above });
  }

  select(chosen: boolean) {
    this.imgSelect.visible = chosen;
    Object.assign(
      this.lbName,
      chosen ? { fontSize: 32, color: '#FFFFFF', stroke: 4 } : { fontSize: 28, color: '#7A4426', stroke: 0 },
    );
  }
}
