import type { net } from '@gen/net';
import { ChatContainerUI } from '@gen/ui/chat/ChatContainerUI';

/** A list of messages, and how many came while the player read further up. */
export class ChatContainerBase extends ChatContainerUI {
  private missed = 0;

  constructor() {
    super();
    this.boxNews.onClick(() => this.toEnd());
  }

  /** Messages of another channel or partner: the newest first. */
  open(chats: readonly net.CmdChatVO[]) {
    this.list.array = chats;
    this.boxEmpty.visible = !chats.length;
    this.toEnd();
  }

  /** The same conversation, perhaps with more. */
  update(chats: readonly net.CmdChatVO[], isOwn = false) {
    const { list } = this;
    const follows = list.isAtEnd || isOwn;
    const until = list.array.at(-1)?.sendTime ?? 0;
    const more = chats.length - 1 - chats.findLastIndex(({ sendTime }) => sendTime <= until);
    list.array = chats;
    this.boxEmpty.visible = !chats.length;
    if (!follows) return this.miss(this.missed + more);
    this.toEnd();
    if (more === 1) list.getCell(chats.length - 1)?.appear();
  }

  private toEnd() {
    this.list.toEnd();
    this.miss(0);
  }

  private miss(count: number) {
    this.missed = count;
    this.boxNews.visible = count > 0;
    this.lbNews.text = `${count} 条新消息`;
  }
}
