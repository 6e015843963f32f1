/*
 * Supplies the frame's kind and picture to the shared cell.
 */
import { net } from '@gen/net';
import { PLAIN_FRAME } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseAvatarFrame extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.avatarFrame;

  protected drawPicture(refId: number) {
    // Ids up to and including `PLAIN_FRAME` share one skin; higher ones have their own.
    this.imgPicture.skin = refId <= PLAIN_FRAME ? 'item-q4' : PathUtil.getHeadFrameUrl(refId);
  }
}
