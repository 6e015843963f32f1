import { net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { lastWords } from './chatRules';

/** With whom the player talks alone, and what was said. `ChatProxy` fills it. */
export class ChatPrivateProxy extends BaseProxy {
  static readonly NAME = 'ChatPrivateProxy';
  static get re() {
    return proxy(ChatPrivateProxy);
  }

  /** The partner whose conversation is open, 0 for none. */
  currentPlayer = 0;
  private readonly partners = new Map<number, net.CmdPrivateChatTab>();
  /** The player's letters that the server has not taken yet, in the order in which they left. */
  private unsent: net.CmdChatVO[] = [];
  private readonly messages = new Map<number, net.CmdChatVO[]>();

  /** Who wrote last comes first. */
  get players() {
    return [...this.partners.values()].sort((one, other) => other.lastSendTime - one.lastSendTime);
  }

  get notReadCount() {
    return this.players.reduce((sum, { notReadCount }) => sum + notReadCount, 0);
  }

  /** The last one that somebody wrote to the player and he hasn't read. */
  get unreadLetter() {
    const writer = this.players.find(({ notReadCount }) => notReadCount > 0);
    if (!writer) return undefined;
    const sender = Object.assign(new net.CmdChatPlayer(), writer);
    return Object.assign(new net.CmdChatVO(), { sender, channel: net.ChatChannel.Private, msg: writer.lastMsg });
  }

  getPlayer(playerId: number) {
    return this.partners.get(playerId);
  }

  addPlayes(players: readonly net.CmdPrivateChatTab[]) {
    for (const player of players) {
      this.partners.set(player.playerId, player);
      // What he says is being read.
      if (player.playerId === this.currentPlayer) player.notReadCount = 0;
    }
  }

  removePlayer(playerId: number) {
    this.partners.delete(playerId);
  }

  removePrivateNotReadCount(playerId: number) {
    const partner = this.partners.get(playerId);
    if (partner) partner.notReadCount = 0;
  }

  getMessages(playerId: number): readonly net.CmdChatVO[] {
    return this.messages.get(playerId) ?? [];
  }

  addMessage(playerId: number, message: net.CmdChatVO) {
    this.keep(playerId, [...this.getMessages(playerId), message]);
  }

  /** Adds what the player writes: it stands there before the server has taken it. */
  addLetter(playerId: number, letter: net.CmdChatVO) {
    this.unsent.push(letter);
    this.addMessage(playerId, letter);
  }

  removeLetter(playerId: number, message: net.CmdChatVO) {
    this.unsent = this.unsent.filter(other => other !== message);
    this.keep(
      playerId,
      this.getMessages(playerId).filter(other => other !== message),
    );
  }

  removeMessages() {
    this.messages.clear();
  }

  private keep(playerId: number, messages: net.CmdChatVO[]) {
    this.messages.set(playerId, messages);
    const partner = this.partners.get(playerId);
    if (partner) Object.assign(partner, lastWords(messages));
  }

  /** The server has taken the next letter: from now on it is known by the server's time, and reads as the other reads it. */
  confirm({ msg, sendTime }: net.CmdChatVO) {
    Object.assign(this.unsent.shift() ?? {}, { msg, sendTime });
  }

  serMsgRevoke({ senderId, sendTime }: Pick<net.CmdChatRevokeBC, 'senderId' | 'sendTime'>) {
    for (const chat of [...this.messages.values()].flat()) {
      if (chat.sendTime === sendTime && chat.sender?.playerId === senderId) chat.isRevoke = true;
    }
  }
}
