/*
 * Draws one row of the reference table: what the packet looks like, what it holds and how to get
 * it. Its obtain value serves twice, for the properties of the button and as the target of a tap.
 */
import type { RedPacketRef } from '@gen/refs';
import { RedpacketObtainItemUI } from '@gen/ui/redpacket/item/RedpacketObtainItemUI';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { toGo } from '@/game/view/common/leadTo';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RedpacketUtils } from '../RedpacketUtils';

/** A kind of packet, and the way to it. */
export class RedpacketObtainItem extends RedpacketObtainItemUI {
  /**
   * The click handler keeps the obtain value of this row, so it is bound again with each call.
   */
  setData({ type, name, desc, diamondCount, count, obtainDesc, obtain }: RedPacketRef) {
    this.imgBg.skin = RedpacketUtils.getImgCountBg(type);
    this.lbName.text = name;
    this.lbName.color = this.lbCount.color = RedpacketUtils.getTxtColor1(type);
    this.lbDesc.text = desc;
    this.lbShares.text = `${Language.m271}${count}/${count}`;
    this.lbObtain.text = obtainDesc;
    this.lbCount.text = `${diamondCount}`;
    // Copies whatever toGo() returns onto the button, overwriting properties of the same name.
    Object.assign(this.btnObtain, toGo(obtain));
    UIHelper.bindClick(this.btnObtain, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(obtain, event));
  }
}
