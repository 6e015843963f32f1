import type { net } from '@gen/net';
import { ExtList } from '@/qj/view/common/ExtList';
import type { ChatItemPrivate } from './ChatItemPrivate';

/** Nearer to the end than this the player reads along. */
const NEAR = 60;

/** The messages of a channel, newest at the bottom. Who reads further up stays there. */
export class ChatChannelList<Row extends ChatItemPrivate = ChatItemPrivate> extends ExtList<Row, net.CmdChatVO> {
  get isAtEnd() {
    return this.scrollPosition >= this.contentSize - this.viewSize - NEAR;
  }

  toEnd() {
    this.scrollTo(this.array.length - 1);
    this.scrollPosition = this.contentSize;
  }
}
