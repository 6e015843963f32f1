import { net } from '@gen/net';
import { PathUtil } from '@/boot/PathUtil';
import { PLAIN_FRAME } from '@/game/view/common/HeadBox';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseAvatarFrame extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.avatarFrame;

  protected drawPicture(refId: number) {
    this.imgPicture.skin = refId <= PLAIN_FRAME ? 'item-q4' : PathUtil.getHeadFrameUrl(refId);
  }
}
