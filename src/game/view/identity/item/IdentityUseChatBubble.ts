/*
 * Supplies the chat bubble's kind and picture to the shared cell, setting place and height along
 * with the skin.
 */
import { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseChatBubble extends IdentityUseItem {
  protected readonly kind = net.CmdPlayerPersonalityType.chatBubble;

  protected drawPicture(refId: number) {
    Object.assign(this.imgPicture, { y: 26, height: 76, skin: PathUtil.getChatBubbleUrl(refId) });
  }
}
