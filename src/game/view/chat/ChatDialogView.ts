/*
 * Runs the chat window, with one tab for each entry of ChatUtils.chatChannels. The public channels
 * share one message list, while private talk has a page of its own. Choosing a public tab shows
 * the messages already held, then fetches from the server and marks the channel read. The selected
 * tab decides the current channel, and from that follow the list, the input row, the empty texts
 * and the horn button. Broadcasts are gathered into one delayed redraw, while the player's own
 * message is drawn at once.
 */
import { CmdCode, net } from '@gen/net';
import { ChatViewUI } from '@gen/ui/chat/ChatViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { openPackets } from '@/game/view/redpacket/openPackets';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Ease, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { ChatUtils } from './ChatUtils';
import { RPChatPath } from './chatCtrl';
import { HornLine } from './HornLine';
import { loadFaces } from './loadFaces';
import { ChaPrivateSub } from './sub/ChaPrivateSub';

const { Private, Horn, World, Guild, System, kuaFu } = net.ChatChannel;
const WORLD_TAB = 1;
const SYSTEM_TAB = 3;
const PRIVATE_TAB = 4;
const FACES_MS = 220;
const HORN_HEIGHT = 74;
const DRAW_MS = 60;
const READ_MS = 1000;

const NO_NEWS = ['城里还没有新鲜事', '过一会儿再来听听。'] as const;
const NO_GUILD = ['商会里静悄悄的', '加入一个商会，这儿就有人说话了。'] as const;
const SILENCE = ['没人说话', '大家都在忙着开店。你先说一句？'] as const;

interface Args {
  tabIndex?: number;
  /** With whom the player wants to talk alone. */
  playerId?: number;
}

/** Where somebody has written to the player, or else where he was last; at first where somebody speaks. */
function firstTab() {
  if (ChatPrivateProxy.re.notReadCount && OpenMgr.it.checkOpenId(eOpenRefId.privateChat)) return PRIVATE_TAB;
  if (ChatProxy.re.whispers.length) return SYSTEM_TAB;
  // A remembered tab 0 is falsy and counts as none, so it is chosen again only if kuaFu holds
  // messages; otherwise tab 1 opens.
  return ChatUtils.curChatTab || (ChatProxy.re.getChannelChats(kuaFu).length ? 0 : WORLD_TAB);
}

const hourOfDay = () => {
  const hour = new Date().getHours();
  // Goes by the device's local hour: 5 gives night, 6 day, 16 dusk and 19 night again. The night
  // test needs "or" because its range runs over midnight.
  return hour >= 19 || hour < 6 ? 'night' : hour >= 16 ? 'dusk' : 'day';
};

/** The tea corner, where the town talks. */
export class ChatDialogView extends BaseTabMediator<ChatViewUI, Args | undefined> {
  static readonly NAME = 'ChatDialogView';
  static readonly fnId = eOpenRefId.chat;

  private horn!: HornLine;
  /** What is on its way. */
  private sending = '';
  private isStale = false;
  private isReading = false;

  init() {
    const ui = new ChatViewUI();
    ui.imgStreet.skin = `ui/chat/${hourOfDay()}.png`;
    this._pictures = [ui.imgStreet.skin];
    this.setViewComponent(ui);
  }

  override listNotificationInterests() {
    return [
      NotifyName.CHAT_INFO_UPDATE,
      NotifyName.CHAT_ADD_PEOPLE,
      CmdCode.GetChat,
      CmdCode.ChatBc,
      CmdCode.ChatAllBc,
      CmdCode.RedPacketSendBc,
      CmdCode.RedPacketTakeReward,
    ];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === NotifyName.CHAT_ADD_PEOPLE) return this.talkTo(notification.getBody<number>());
    // Past this line only CHAT_INFO_UPDATE is left, so the body can be read as a chat message.
    if (notification.getName() !== NotifyName.CHAT_INFO_UPDATE) return this.drawSoon();
    const chat = notification.getBody<net.CmdChatVO>();
    if (chat.channel === Horn) this.horn.show(chat);
    if (chat.sender?.playerId === GlobalData.player.playerId) this.draw(true);
    if (this.channel === chat.channel) this.readSoon();
  }

  /** Who reads along reads all that was just said at once, however many speak. */
  private readSoon() {
    if (this.isReading) return;
    this.isReading = true;
    this.ui.timer.once(READ_MS, () => {
      this.isReading = false;
      // The channel is looked up when the timer fires, so after a change of tab it is the new
      // channel that is marked, not the one that started the wait.
      if (this.channel !== Private) ChatProxy.re.sendSetChatRead(this.channel);
    });
  }

  private drawSoon() {
    // The first call starts the timer and later ones are dropped until it fires: ten broadcasts
    // within 60 ms cost one draw.
    if (this.isStale) return;
    this.isStale = true;
    this.ui.timer.once(DRAW_MS, () => {
      this.isStale = false;
      this.draw();
    });
  }

  override getSubNameList() {
    // Indexes 0 to 3 stay undefined because those tabs share boxChats; only index 4 has a page
    // class.
    return [...Array(PRIVATE_TAB), ChaPrivateSub];
  }

  override isTabOpen(index: number) {
    return OpenMgr.it.checkOpenId(this.functionOf(index));
  }

  override showLockTip(index: number) {
    OpenMgr.it.checkTipsOpen(this.functionOf(index));
  }

  private functionOf(index: number) {
    const [channel] = ChatUtils.chatChannels[index]!;
    return channel === kuaFu ? eOpenRefId.kfChat : channel === Private ? eOpenRefId.privateChat : eOpenRefId.chat;
  }

  override addTabItems() {
    for (const [index, [channel]] of ChatUtils.chatChannels.entries()) {
      RPMgr.setNode(this.tab.items[index]!, RPChatPath.channel(channel!));
    }
  }

  override onInitUI() {
    const { ui } = this;
    // The caller's args are spread last, so a given tabIndex wins over the computed one. Without
    // args the spread adds nothing and firstTab decides.
    this._args = { tabIndex: this._args?.playerId ? PRIVATE_TAB : firstTab(), ...this._args };
    loadFaces();
    // Both calls must come in pairs: 74 is added when a horn starts and taken off when it ends, or
    // the list would drift.
    this.horn = new HornLine(ui.boxHorn, ui.boxHornText, isHeard =>
      this.makeRoom(isHeard ? HORN_HEIGHT : -HORN_HEIGHT),
    );
    Object.assign(ui.txtInput, { button: ui.btnSend, buttonHint: 'send' });
    ui.btnSend.onClick(() => this.send());
    ui.btnHorn.onClick(() => this.blowHorn());
    UIHelper.bindClick(ui.btnPacket, openPackets);
    ui.btnFace.onClick(() => this.showFaces(!ui.boxFaces.visible));
    ui.boxFaces.onChoose = code => {
      ui.txtInput.text += code;
    };
    // The base class comes last, so that whatever it sets off finds the args, the horn and the
    // handlers in place.
    super.onInitUI();
  }

  private get channel() {
    // Needs a selected tab that exists in chatChannels; an index of -1 would throw here.
    return ChatUtils.chatChannels[this.tab.selectedIndex]![0]!;
  }

  override onTabChanged(_page: unknown, index: number) {
    const { ui, channel } = this;
    ChatUtils.curChatTab = index;
    ui.boxChats.visible = channel !== Private;
    this.drawInput();
    // Private talk keeps its current partner and leaves the shared list alone.
    if (channel === Private) return;
    // Nobody reads along any more.
    ChatPrivateProxy.re.currentPlayer = 0;
    // Shows what is already held, so the tab isn't blank while fetch waits for the server.
    ui.boxChats.open(ChatProxy.re.getChannelChats(channel));
    this.fetch(channel);
  }

  private async fetch(channel: net.ChatChannel) {
    await ChatProxy.re.sendGetChat(channel);
    // The player may have closed the window or gone from World to Guild during the wait. The late
    // answer must then neither fill the list of another channel nor mark anything read.
    if (this.isShut || this.channel !== channel) return;
    this.ui.boxChats.open(ChatProxy.re.getChannelChats(channel));
    await ChatProxy.re.sendSetChatRead(channel);
  }

  /** Nobody answers in the system's list, nor where there is no guild or before the player has chosen a partner. */
  private get hasHearers() {
    const { channel } = this;
    if (channel === Guild) return GlobalData.player.guildId > 0;
    return channel !== System && (channel !== Private || ChatPrivateProxy.re.currentPlayer > 0);
  }

  drawInput() {
    const { ui, channel } = this;
    ui.boxInput.visible = this.hasHearers;
    // Whoever is turned out of his guild may be writing.
    if (!ui.boxInput.visible) ui.txtInput.blur();
    // The input row's visibility is set above, and this choice relies on it: a hidden row outside
    // System gives the guild text.
    const [title, hint] = channel === System ? NO_NEWS : ui.boxInput.visible ? SILENCE : NO_GUILD;
    ui.boxChats.boxEmpty.lbEmpty.text = title;
    ui.boxChats.boxEmpty.lbEmptyHint.text = hint;
    ui.btnHorn.visible = channel === World;
    ui.boxChats.bottom = ui.boxPage.bottom = ui.boxInput.visible ? ui.boxInput.height : 0;
  }

  override draw(isOwn = false) {
    // Joining or leaving a guild changes hasHearers without a change of tab, so the input row is
    // laid out again here, but only when the answer differs.
    if (this.ui.boxInput.visible !== this.hasHearers) this.drawInput();
    if (this.channel !== Private) this.ui.boxChats.update(ChatProxy.re.getChannelChats(this.channel), isOwn);
  }

  private async send(channel = this.channel) {
    const { txtInput } = this.ui;
    // Only a private message carries a target. A horn passes its own channel and so has none,
    // whichever tab is open.
    const target = channel === Private ? ChatPrivateProxy.re.currentPlayer : undefined;
    const { text } = txtInput;
    if (!text.trim()) return UIHelper.showTips('先写点什么吧');
    // A second tap says nothing twice while the line is slow.
    if (text === this.sending) return;
    // Set before the first await, so a second tap already finds it. The finally block empties it
    // even after a failure, so the same words can be tried again.
    this.sending = text;
    // The words are looked through first.
    BeMgr.it.bindCode(this.ui.btnSend, CmdCode.SendChat);
    try {
      const sent = await ChatProxy.re.sendSendChat(channel, net.ChatType.NormalMsg, text, target);
      // What he wrote meanwhile is the next message.
      if (sent && txtInput.text === text) txtInput.text = '';
    } finally {
      this.sending = '';
    }
    this.showFaces(false);
  }

  /** The talk moves down below a horn, and up again. */
  private makeRoom(height: number) {
    const { boxChats, boxPage } = this.ui;
    // Must be read before the edges move, since the new height can change whether the list is at
    // its end.
    const { isAtEnd } = boxChats.list;
    boxChats.top! += height;
    boxPage.top! += height;
    if (isAtEnd) boxChats.list.toEnd();
  }

  private blowHorn() {
    if (!this.ui.txtInput.text.trim()) return UIHelper.showTips('先写点什么，再用喇叭喊出去');
    const cost = ConstantRefMgr.it.getConstantRefById('hornCost')!.value;
    const [item] = ItemUtils.design2itemList(cost);
    // The text is read by send only after the player confirms, and is checked for emptiness once
    // more there.
    UIHelper.showConfirmView(`花${item!.count}${item!.itemName}，让全城都听见？`, () => this.send(Horn));
  }

  private showFaces(visible: boolean) {
    const { boxFaces, boxInput, boxChats, boxPage } = this.ui;
    if (boxFaces.visible === visible) return;
    // Visible from the start in both directions, so that the faces can also be seen sliding away;
    // the end of the tween sets the final state.
    boxFaces.visible = true;
    const bottom = visible ? boxFaces.height : 0;
    Tween.to(boxInput as Record<'bottom', number>, { bottom }, FACES_MS, Ease.quadOut, () => {
      boxFaces.visible = visible;
    });
    // The list takes its final edge at once while the input row still slides. With faces 300 high
    // and a row of 100, bottom becomes 400, and 100 after closing.
    boxChats.bottom = boxPage.bottom = bottom + boxInput.height;
    boxChats.list.toEnd();
  }

  private talkTo(playerId: number) {
    // Set before the tab changes, because getSubArgs hands this playerId to a page that is opened
    // by the change.
    this._args = { playerId };
    const page = this.getSubMediator<ChaPrivateSub>(PRIVATE_TAB);
    this.tab.selectedIndex = PRIVATE_TAB;
    // A page that is only being made begins with him.
    if (page?.isOpen) page.talkTo(playerId);
  }

  override getSubArgs() {
    return this._args?.playerId;
  }

  override onClose() {
    // A partner left here would count as being read, and ChatPrivateProxy would set his unread
    // count to 0 on each update.
    ChatPrivateProxy.re.currentPlayer = 0;
  }
}
