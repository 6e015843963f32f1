/*
 * Shows the head, frame and VIP level of a player from the list of what he wears. `setData` picks
 * one entry per type and passes the level on to `setVip`, which can also be called alone.
 */
import { net } from '@gen/net';
import { HeadBoxUI } from '@gen/ui/common/HeadBoxUI';
import { PathUtil } from '@/boot/PathUtil';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';

const DEFAULT_HEAD = 1;
const DEFAULT_FRAME = 4;

/** A player's head in its frame, with his VIP level below. */
export class HeadBox extends HeadBoxUI {
  constructor() {
    super();
    this.setVip(0);
  }

  setData(worn: readonly net.ICmdPlayerPersonality[], vipLevel?: number) {
    const { avatar, avatarFrame } = net.CmdPlayerPersonalityType;
    const idOf = (type: net.CmdPlayerPersonalityType) => worn.find(entry => entry.type === type)?.refId;
    // `||` makes an id of 0 fall back to the default too, not just a missing entry.
    this.imgHead.skin = PathUtil.getHeadImgUrl(idOf(avatar) || DEFAULT_HEAD);
    this.imgFrame.skin = PathUtil.getItemQualityBg(idOf(avatarFrame) || DEFAULT_FRAME);
    // Without a level the one shown before stays; 0 hides the box.
    if (vipLevel !== undefined) this.setVip(vipLevel);
  }

  setVip(vipLevel: number) {
    this.boxVip.visible = vipLevel > 0;
    this.lbVip.text = StringUtil.format(Language.hx11, vipLevel);
  }
}
