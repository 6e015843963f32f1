/*
 * Draws a player's head with either a plain background or a ring picture around it. `setData`
 * finds the worn ids and leaves the drawing to `setDataById`, while `setSkins` takes finished
 * picture paths instead of ids. Both ways set background and ring together, so a reused item keeps
 * no ring from its last player.
 */
import { net } from '@gen/net';
import { IdentityHeadItemUI } from '@gen/ui/common/IdentityHeadItemUI';
import { PLAIN_FRAME } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { StringUtil } from '@/qj/util/StringUtil';

const DEFAULT_HEAD = 1;

/** A player's head in its frame, with his VIP level below. */
export class IdentityHeadItem extends IdentityHeadItemUI {
  constructor() {
    super();
    this.setVip(0);
  }

  setData(worn: readonly net.ICmdPlayerPersonality[], vipLevel?: number) {
    const { avatar, avatarFrame } = net.CmdPlayerPersonalityType;
    const idOf = (type: net.CmdPlayerPersonalityType) => worn.find(entry => entry.type === type)?.refId ?? 0;
    this.setDataById(idOf(avatar), idOf(avatarFrame));
    if (vipLevel !== undefined) this.setVip(vipLevel);
  }

  setDataById(avatarId: number, frameId: number) {
    // Ids up to and including PLAIN_FRAME get the plain background and no ring.
    const isPlain = frameId <= PLAIN_FRAME;
    this.imgHead.skin = PathUtil.getHeadImgUrl(avatarId || DEFAULT_HEAD);
    this.imgFrame.skin = isPlain ? 'item-q4' : 'item-q0';
    this.imgRing.visible = !isPlain;
    // A plain frame leaves the old ring picture in place, which does no harm as the ring is
    // hidden.
    if (!isPlain) this.imgRing.skin = PathUtil.getHeadFrameUrl(frameId);
  }

  /** The pictures themselves; a plain frame has none. */
  setSkins(head: string, frame: string) {
    this.imgHead.skin = head;
    this.imgFrame.skin = frame ? 'item-q0' : 'item-q4';
    this.imgRing.visible = !!frame;
    if (frame) this.imgRing.skin = frame;
  }

  setVip(vipLevel: number) {
    this.boxVip.visible = vipLevel > 0;
    this.lbVip.text = StringUtil.format(Language.hx11, vipLevel);
  }
}
