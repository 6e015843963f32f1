/*
 * Keeps the messages and unread counts of the public channels and sends whatever the player says,
 * in public or in private. Pushed messages and the fetched history of a channel both go through
 * keep, which hands letters to ChatPrivateProxy, rolls notices over the city and appends the rest
 * to the list of their channel. State is changed first and a notification sent afterwards, so
 * listeners can read the new lists and counts at once. Pushes are heard only once onRegister has
 * run.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { InputMgr } from '@/game/view/common/InputMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { StringUtil } from '@/qj/util/StringUtil';
import { ChatPranks } from './ChatPranks';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatUtils } from './ChatUtils';
import { ownPlayer, partnerOf, prankOf, roll, textOfNotice, written } from './chatRecords';

const { World, Private, System, Rolling, Horn, RollingAndWorld, RollingAndSystem } = net.ChatChannel;
const { NormalMsg } = net.ChatType;
/**
 * Stands for a missing addressee; it becomes undefined before a request goes out.
 */
const NOBODY = -1;
/**
 * A message without a sender compares undefined with the player's id and so counts as somebody
 * else's.
 */
const isOwn = ({ sender }: net.CmdChatVO) => sender?.playerId === GlobalData.player.playerId;

/**
 * A missing constant gives an empty string, which add takes as no limit.
 */
const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)?.value ?? '';

/** What is said in the public channels, and the way in which the player says something himself. */
export class ChatProxy extends BaseProxy {
  static readonly NAME = 'ChatProxy';
  static get re() {
    return proxy(ChatProxy);
  }

  readonly pranks = new ChatPranks();
  /** What the player has last seen in a bubble: the shops that he opens next don't repeat the town's talk. */
  overheard?: net.CmdChatVO;
  private chats = new Map<net.ChatChannel, net.CmdChatVO[]>();
  /**
   * Counts go by the channel that the push named, not by the list that holds the copy: a
   * RollingAndSystem notice raises RollingAndSystem and leaves System alone.
   */
  private readonly unread = new Map<net.ChatChannel, net.CmdChatLastReadInfo>();

  override onRegister() {
    this.pranks.onRegister();
    NetClient.it.on(CmdCode.ChatBc, this, this.onBC90001);
    NetClient.it.on(CmdCode.ChatRevokeBc, this, this.onBC90008);
    NetClient.it.on(CmdCode.ChatAllBc, this, this.onBC90009);
  }

  /** Others went on talking, and some wrote to him alone. */
  override async catchUp() {
    const { currentPlayer } = ChatPrivateProxy.re;
    if (!this.chats.size) return;
    // The requests run side by side and the notification waits for them all; if one fails, the
    // whole rejects and no ChatAllBc is sent.
    await Promise.all([
      ...[...this.chats.keys()].map(channel => this.sendGetChat(channel)),
      this.sendGetPrivateChatTab(),
      currentPlayer && this.sendGetPrivateChatInfo(currentPlayer),
    ]);
    this.sendNotification(CmdCode.ChatAllBc);
  }

  getChannelChats(...channels: net.ChatChannel[]) {
    // Gives a new array of the same message objects, channel after channel and not sorted by time.
    // A flag set on one of them therefore changes the stored message too.
    return channels.flatMap(channel => this.chats.get(channel) ?? []);
  }

  getChannelNotReadCount(channel: net.ChatChannel) {
    return this.unread.get(channel)?.notReadCount ?? 0;
  }

  /** What the town told the player alone, and he hasn't read. */
  get whispers() {
    // Copies of rolling notices are stored as read, so they don't count here.
    return this.getChannelChats(System).filter(({ type, isRead }) => type === NormalMsg && !isRead);
  }

  /** Tells whether the text is on its way. */
  async sendSendChat(channel: net.ChatChannel, type: net.ChatType, text: string, target = NOBODY, extParam = '') {
    const refuse = (tip: string) => {
      UIHelper.showTips(tip);
      return false;
    };
    if (channel === Private && target === NOBODY) return refuse(Language.p11);
    const longest = constant('CHAT_MSG_MAX_LEN');
    const length = StringUtil.getUtf8len(text);
    // Both limits are themselves allowed. One tip serves both cases, so an empty text is told the
    // greatest length as well.
    if (length < Number(constant('CHAT_MSG_MIN_LEN')) || length > Number(longest))
      return refuse(Language.p111 + longest + Language.p112);
    // From here on msg counts and not text: the check returns its own wording, and that is what is
    // shown and sent.
    const { result, msg } = await InputMgr.msgSecCheck(text);
    if (!result) return refuse(Language.p536);
    const targetPlayerId = target === NOBODY ? undefined : target;
    const send = () =>
      NetClient.it.send(CmdCode.SendChat, { channel, type, msg, targetPlayerId, extParam: extParam || undefined });
    // Only a letter is shown ahead of the server's answer. A send that fails throws out of here,
    // so neither the notification nor true follows.
    await (channel === Private ? this.showLetter(target, msg, send) : send());
    this.sendNotification(CmdCode.SendChat);
    return true;
  }

  /** The player sees his letter at once, and no longer when it was refused. */
  private async showLetter(target: number, msg: string, send: () => Promise<unknown>) {
    const letter = written(Private, msg, ownPlayer());
    ChatPrivateProxy.re.addLetter(target, letter);
    this.sendNotification(NotifyName.CHAT_ADD_PRIVATE_LIST);
    try {
      await send();
    } catch (refusal) {
      // The very object that was added is passed again, and the error goes on to the caller once
      // the list is right.
      ChatPrivateProxy.re.removeLetter(target, letter);
      this.sendNotification(NotifyName.CHAT_ADD_PRIVATE_LIST);
      throw refusal;
    }
  }

  async sendGetChat(channel: net.ChatChannel, extParam?: string) {
    const reply = await NetClient.it.send(CmdCode.GetChat, { channel, extParam });
    const { chats, lastReadInfos } = reply;
    const first = chats[0]?.channel;
    // Emptied before keep fills it again, or the history would stand there twice. A reply without
    // messages leaves the old list as it is.
    if (first && this.chats.has(first)) this.chats.set(first, []);
    for (const chat of chats) this.keep(chat);
    for (const info of lastReadInfos) this.unread.set(info.channel, info);
    if (first === World || first === Private) {
      for (const { sender } of chats) if (sender?.prankOptId) this.pranks.hold(prankOf(sender));
    }
    const channels = [...new Set([...chats, ...lastReadInfos].map(one => one.channel))];
    this.sendNotification(CmdCode.GetChat, { channels });
    return reply;
  }

  async sendSetChatRead(channel: net.ChatChannel) {
    // The newest message stands for the whole channel: its sender and time tell the server how far
    // the player has read, with 0 where there is no sender.
    const newest = this.chats.get(channel)?.at(-1);
    if (!newest) return;
    const senderId = newest.sender?.playerId ?? 0;
    return NetClient.it.ask(CmdCode.SetChatRead, { channel, senderId, sendTime: newest.sendTime }, () => {
      const info = this.unread.get(channel);
      if (info) info.notReadCount = 0;
      for (const chat of this.getChannelChats(channel)) chat.isRead = true;
    });
  }

  async sendTakeBack({ channel, sendTime }: net.CmdChatVO, targetPlayerId?: number) {
    await NetClient.it.send(CmdCode.ChatTakeBack, { channel, sendTime, targetPlayerId });
  }

  async sendGetPrivateChatTab() {
    const { PrivateChatTabs } = await NetClient.it.send(CmdCode.GetPrivateChatTab);
    if (PrivateChatTabs.length) ChatPrivateProxy.re.addPlayes(PrivateChatTabs);
    this.sendNotification(NotifyName.CHAT_GET_PRIVATE_TAB);
  }

  async sendGetPrivateChatInfo(targetPlayerId: number) {
    const { re: store } = ChatPrivateProxy;
    // Noted before the request, to tell afterwards which messages are new.
    const known = store.getMessages(targetPlayerId);
    const reply = await NetClient.it.send(CmdCode.GetPrivateChatInfo, { targetPlayerId });
    const partner = reply.targetChatPlayer!;
    // What the player wrote before the reply was here comes behind it.
    const meanwhile = store.getMessages(targetPlayerId).filter(chat => !known.includes(chat) && isOwn(chat));
    store.removeMessages();
    if (!store.getPlayer(partner.playerId)) store.addPlayes([partnerOf(partner)]);
    for (const { id, msg, data, sendTime, isRevoke } of reply.privateChatInfos) {
      // The reply names writers by id alone, so the full sender is filled in here: the player
      // himself for his own id, the partner for another.
      const by = id === GlobalData.player.playerId ? ownPlayer() : partner;
      store.addMessage(partner.playerId, Object.assign(written(Private, msg, by, data, sendTime), { isRevoke }));
    }
    for (const chat of meanwhile) store.addMessage(partner.playerId, chat);
    this.sendNotification(NotifyName.CHAT_ADD_PRIVATE_LIST);
  }

  sendReadPrivateChat(targetPlayerIds: number[]) {
    return NetClient.it.ask(CmdCode.ReadPrivateChat, { targetPlayerIds });
  }

  async sendClearPrivateChat(targetPlayerId: number) {
    const reply = await NetClient.it.send(CmdCode.ClearPrivateChat, { targetPlayerId });
    // Nothing is removed until the server has answered, so a refused request leaves the tab and
    // its count in place.
    ChatPrivateProxy.re.removePrivateNotReadCount(targetPlayerId);
    ChatPrivateProxy.re.removePlayer(reply.targetPlayerId);
    this.sendNotification(NotifyName.CHAT_GET_PRIVATE_TAB);
  }

  sendChatRefMsgReqMsg(msgRefId: number, channel: net.ChatChannel, target = NOBODY, extData = '') {
    const targetId = target === NOBODY ? undefined : target;
    return NetClient.it.ask(CmdCode.ChatRefMsg, { msgRefId, channel, targetId, extData: extData || undefined });
  }

  private onBC90001(push: net.CmdChatBC) {
    const chat = push.chat!;
    const { channel } = chat;
    this.keep(chat);
    if (channel === Private) this.sendNotification(NotifyName.CHAT_INFO_PRIVATE_UPDATE, chat);
    else {
      // The player's own words add 0 and those of others 1: at 2 unread, a friend's message gives
      // 3 and his own leaves 2.
      const notReadCount = this.getChannelNotReadCount(channel) + Number(!isOwn(chat));
      this.unread.set(channel, Object.assign(new net.CmdChatLastReadInfo(), { channel, notReadCount }));
      this.sendNotification(NotifyName.CHAT_INFO_UPDATE, chat);
    }
    this.sendNotification(CmdCode.ChatBc, push);
  }

  private keep(chat: net.CmdChatVO) {
    const { channel, sender, sendTime, data } = chat;
    if (channel === Private) return this.keepPrivate(chat);
    if (![Rolling, Horn, RollingAndWorld, RollingAndSystem].includes(channel)) return this.add(chat);
    const text = textOfNotice(chat);
    if (channel === Horn) roll(`${sender?.playerName ?? ''}:${text}`, true);
    else roll(text, false);
    // Rolling is only rolled and leaves no line in a list; the other three kinds go on to leave a
    // copy.
    if (channel === Rolling) return;
    const copy = channel === RollingAndSystem ? { channel: System, data: '', isRead: true } : { channel: World, data };
    const by = channel === Horn ? sender : undefined;
    const line = Object.assign(new net.CmdChatVO(), { ...copy, type: NormalMsg, msg: text, sendTime, sender: by });
    // The line is now a NormalMsg with finished text, and in System without its data, so linkOf
    // needs the original notice to find what it leads to. The map is weak: a line dropped from its
    // list doesn't hold its notice.
    ChatUtils.notices.set(line, chat);
    this.add(line);
  }

  private keepPrivate(chat: net.CmdChatVO) {
    const { sender, isRead, msg, sendTime } = chat;
    const { re: store } = ChatPrivateProxy;
    if (!sender) return;
    const { playerId, playerName, vipLevel, playerPersonality, level } = sender;
    // showLetter has already put the player's own letter into the store, so what comes back
    // confirms it instead of adding it again.
    if (playerId === GlobalData.player.playerId) return store.confirm(chat);
    store.addMessage(playerId, chat);
    const partner = store.getPlayer(playerId);
    if (!partner) {
      const read = isRead ?? false;
      const worn = playerPersonality;
      // The first letter of somebody without a tab opens one with 1 unread. Each later one adds 1
      // unless he is the currentPlayer: three letters, the last while he is being talked to, make
      // 2.
      store.addPlayes([ChatUtils.createPlayer(playerId, playerName, vipLevel, read, msg, sendTime, worn, level, 1)]);
    } else if (store.currentPlayer !== playerId) partner.notReadCount++;
  }

  private add(chat: net.CmdChatVO) {
    const most = constant('chatMaxNum');
    const list = this.chats.get(chat.channel) ?? [];
    // Makes room before the push: with a limit of 2 and 一, 二 in the list, 三 drops 一 and leaves 二,
    // 三.
    if (most && list.length >= Number(most)) list.shift();
    list.push(chat);
    this.chats.set(chat.channel, list);
  }

  /** A message was withdrawn. */
  private onBC90008(push: net.CmdChatRevokeBC) {
    const { channel, senderId, sendTime } = push;
    if (channel === Private) {
      ChatPrivateProxy.re.serMsgRevoke(push);
      this.sendGetPrivateChatTab();
    } else {
      const isIt = (chat: net.CmdChatVO) => chat.sendTime === sendTime && chat.sender?.playerId === senderId;
      const chat = this.chats.get(channel)?.find(isIt);
      // Flagged at once, so that the notification below already finds it withdrawn while the new
      // history is still on its way.
      if (chat) chat.isRevoke = true;
      this.sendGetChat(channel);
    }
    this.sendNotification(CmdCode.ChatRevokeBc);
  }

  /** The server has begun a channel anew. */
  private onBC90009({ channel }: net.CmdChatAllBC) {
    // Has to be emptied here, because sendGetChat doesn't touch the list when the reply brings no
    // messages.
    this.chats.set(channel, []);
    this.sendGetChat(channel);
    this.sendNotification(CmdCode.ChatAllBc);
  }
}
