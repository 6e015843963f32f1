import { net } from '@gen/net';
import { PathUtil } from '@/boot/PathUtil';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseAvatarFrame extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.avatarFrame;

  protected drawPicture(refId: number) {
    this.imgPicture.skin = PathUtil.getHeadFrameUrl(refId);
  }
}
