import type { net } from '@gen/net';
import { IdentityTabItemUI } from '@gen/ui/Identity/item/IdentityTabItemUI';
import { eOpenRefId, RPPath } from '@/data/constants';
import { ERPIconType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

export interface IdentityTab {
  name: string;
  /** What is worn there; the first page is the player's card. */
  kind?: net.CmdPlayerPersonalityType;
  badge: string | number;
}

/** A page of the profile. */
export class IdentityTabItem extends IdentityTabItemUI {
  setData({ name, badge }: IdentityTab) {
    this.lbName.text = name;
    const path = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), badge);
    RPMgr.removeNode(path);
    RPMgr.setNode(this, path, badge === RPPath.Change_Title ? ERPIconType.Default : ERPIconType.NewIcon);
  }

  select(chosen: boolean) {
    this.imgSelect.visible = chosen;
    Object.assign(
      this.lbName,
      chosen ? { fontSize: 32, color: '#FFFFFF', stroke: 4 } : { fontSize: 28, color: '#AC835E', stroke: 0 },
    );
  }
}
