import { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { PLAIN_FRAME } from '@/game/view/common/IdentityHeadItem';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseAvatarFrame extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.avatarFrame;

  protected drawPicture(refId: number) {
    this.imgPicture.skin = refId <= PLAIN_FRAME ? 'item-q4' : PathUtil.getHeadFrameUrl(refId);
  }
}
