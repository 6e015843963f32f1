/*
 * Draws one packet that the player gave away, with how many shares are gone and how much time is
 * left. There is nothing to take here, so a tap goes straight to showTakes() in any state.
 */
import type { net } from '@gen/net';
import { RedpacketRecordItemUI } from '@gen/ui/redpacket/item/RedpacketRecordItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RedpacketUtils } from '../RedpacketUtils';
import { endOf, isExpired, isFinished, packetRef } from '../redpacketRules';
import { showTakes } from '../takePacket';

/** A packet that the player has handed out. */
export class RedpacketRecordItem extends RedpacketRecordItemUI {
  setData(packet: net.CmdRedPacketInfoVO) {
    const { type, name, diamondCount, count } = packetRef(packet.baseInfo!);
    this.imgBg.skin = RedpacketUtils.getImgBgSkin(type);
    this.imgCount.skin = RedpacketUtils.getImgCountBg(type);
    this.lbName.text = name;
    this.lbBlessing.text = packet.blessing;
    this.lbName.color = this.lbBlessing.color = RedpacketUtils.getTxtColor(type);
    this.lbCount.text = `${diamondCount}`;
    this.lbCount.color = RedpacketUtils.getTxtColor1(type);
    // Three takes from a packet of 10 shares read 3/10.
    this.lbTaken.text = `已抢 ${packet.takeInfo.length}/${count}`;
    this.drawTime(packet);
    UIHelper.bindClick(this, () => showTakes(packet));
  }

  private drawTime(packet: net.CmdRedPacketInfoVO) {
    // Either a text or false. Finished is tested first, so a packet emptied in time never reads as
    // expired later on; false means that it is still open, and the countdown starts.
    const over = isFinished(packet) ? '已抢完' : isExpired(packet) && Language.Lang.l5;
    if (over) this.lbTime.text = over;
    else this.lbTime.setData(endOf(packet), `${Language.p361}:{0}`);
  }
}
