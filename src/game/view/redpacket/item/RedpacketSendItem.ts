/*
 * Draws one packet that the player owns and sends it when he taps anywhere on the item, not just
 * on the button. canHandOut() checks the guild first, and handOut() then goes through
 * RedPacketProxy, which drops the packet from his list once the server has answered.
 */
import { CmdCode, type net } from '@gen/net';
import { RedpacketSendItemUI } from '@gen/ui/redpacket/item/RedpacketSendItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { canHandOut, handOut } from '../handOut';
import { RedpacketUtils } from '../RedpacketUtils';
import { packetRef } from '../redpacketRules';

/** A packet to hand out: a tap does. */
export class RedpacketSendItem extends RedpacketSendItemUI {
  setData(packet: net.CmdRedPacketVO) {
    const { type, name, diamondCount, count } = packetRef(packet);
    this.imgBg.skin = RedpacketUtils.getImgBgSkin(type);
    this.imgCount.skin = RedpacketUtils.getImgCountBg(type);
    this.btnSend.skin = RedpacketUtils.getTagSkin(type);
    this.lbName.text = name;
    this.lbShares.text = `${Language.m271}${count}/${count}`;
    this.lbName.color = this.lbShares.color = RedpacketUtils.getTxtColor(type);
    this.lbCount.text = `${diamondCount}`;
    this.lbCount.color = RedpacketUtils.getTxtColor1(type);
    UIHelper.bindClick(this, ({ target }) => {
      // The same check as in RedpacketSendDialog, with a different tip. A refusal ends here,
      // before anything is sent.
      if (!canHandOut(packet, Language.p422)) return;
      BeMgr.it.bindCode(target, CmdCode.RedPacketSend);
      return handOut(packet);
    });
  }
}
