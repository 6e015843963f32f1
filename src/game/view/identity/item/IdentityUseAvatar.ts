/*
 * Supplies the avatar's kind and picture to the shared cell, handing over the image to be filled.
 */
import { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseAvatar extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.avatar;

  protected drawPicture(refId: number) {
    PathUtil.getHeadImgUrl(refId, this.imgPicture);
  }
}
