/*
 * Draws one chat message as a row of a list, in one of five looks: a centred line, or speech or a
 * share on the left or right. setData picks the look, take brings it out, and a draw method fills
 * it and sets the row's height, on which the next row's place depends. Looks are kept between
 * messages, so each draw must overwrite whatever an earlier message left behind.
 */
import { net } from '@gen/net';
import { ChatPrivateLeftUI } from '@gen/ui/chat/ChatPrivateLeftUI';
import { ChatPrivateRightUI } from '@gen/ui/chat/ChatPrivateRightUI';
import { ChatRedpacketCenterUI } from '@gen/ui/chat/ChatRedpacketCenterUI';
import { ChatRedpacketLeftUI } from '@gen/ui/chat/ChatRedpacketLeftUI';
import { ChatRedpacketRightUI } from '@gen/ui/chat/ChatRedpacketRightUI';
import { DEFAULT_BUBBLE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Box, type Class, Ease, type HtmlLabel, Tween, type UIComponent } from '@/qj/engine';
import { ChatUtils } from './ChatUtils';
import type { ChatShare } from './chatShares';
import { takeBack } from './takeBack';

const GAP = 14;
/** What a bubble needs around its text. */
const AROUND = { x: 92, y: 58 };
const TEXT_LEFT = 48;
const LOWEST_BUBBLE = 94;
const SEE = "<a href='see' color='#2F6FB5'><u>看看</u></a>";
const WIDTH = 750;

type Speech = ChatPrivateLeftUI | ChatPrivateRightUI;
type Shared = ChatRedpacketLeftUI | ChatRedpacketRightUI;

/** A message of the chat: words, something to open, or a line of the town. */
export class ChatItemPrivate extends Box {
  /**
   * Holds at most one look per class, made when it is first needed; no more than one is visible
   * after take.
   */
  private readonly looks = new Map<Class<UIComponent>, UIComponent>();

  constructor() {
    super();
    // Gives 142 as a first height, until setData measures the real content.
    Object.assign(this, { width: WIDTH, height: LOWEST_BUBBLE + 34 + GAP });
  }

  setData(chat: net.CmdChatVO) {
    const { sender } = chat;
    const share = ChatUtils.shareOf(chat);
    const isOwn = sender?.playerId === GlobalData.player.playerId;
    // Comes before the share test, so a message taken back is drawn as a line even if it had
    // something to open.
    if (!sender || chat.isRevoke) this.drawLine(chat);
    else if (share) this.drawShare(this.take(isOwn ? ChatRedpacketRightUI : ChatRedpacketLeftUI), sender, share);
    else this.drawSpeech(this.take(isOwn ? ChatPrivateRightUI : ChatPrivateLeftUI), chat, isOwn);
  }

  /** A new message rises into its place. */
  appear() {
    for (const look of this.looks.values()) {
      if (!look.visible) continue;
      Object.assign(look, { y: 24, alpha: 0 });
      Tween.to(look, { y: 0, alpha: 1 }, 180, Ease.quadOut);
    }
  }

  /** A row is used for message after message, and keeps the looks that it had. */
  private take<Look extends UIComponent>(type: Class<Look>): Look {
    for (const look of this.looks.values()) look.visible = false;
    if (!this.looks.has(type)) this.looks.set(type, this.addChild(new type()));
    const look = this.looks.get(type) as Look;
    // A row can be reused while appear still moves it. Without this the old tween would go on
    // changing y and alpha after the reset below.
    Tween.clear(look);
    return Object.assign(look, { visible: true, y: 0, alpha: 1 });
  }

  private drawLine(chat: net.CmdChatVO) {
    const { imgLine, htmlText } = this.take(ChatRedpacketCenterUI);
    const name = chat.isRevoke && chat.sender ? `${chat.sender.playerName}：` : '';
    write(htmlText, chat, name + ChatUtils.textOf(chat));
    // Null is passed on when there is no link, because the row may still carry the handler of an
    // earlier message.
    const link = ChatUtils.linkOf(chat) ?? null;
    if (link) htmlText.innerHTML += ` ${SEE}`;
    // Its last word alone is small for a finger.
    for (const node of [htmlText, imgLine]) node.onClick(link);
    // A text 300 wide starts at 225; its plate starts at 203 and is 344 wide, 22 more on either
    // side.
    htmlText.x = (WIDTH - htmlText.width) / 2;
    Object.assign(imgLine, { x: htmlText.x - 22, width: htmlText.width + 44, height: htmlText.height + 12 });
    this.height = htmlText.height + 12 + GAP;
  }

  private drawSpeech(look: Speech, chat: net.CmdChatVO, isOwn: boolean) {
    const { imgBubble, htmlText } = look;
    const sender = chat.sender!;
    // Must come before the prank is read, since setData looks up the prank that is on this sender
    // now.
    look.boxSender.setData(sender, isOwn);
    const { prefix = '', suffix = '' } = look.boxSender.prank ?? {};
    write(htmlText, chat, prefix + ChatUtils.textOf(chat) + suffix);
    imgBubble.skin = bubbleOf(sender);
    imgBubble.width = htmlText.width + AROUND.x;
    // A text 20 high would give 78 and is raised to 94; one 60 high gives 118.
    imgBubble.height = Math.max(htmlText.height + AROUND.y, LOWEST_BUBBLE);
    htmlText.y = imgBubble.y + (imgBubble.height - htmlText.height) / 2 - 2;
    if (isOwn) {
      // The player's own bubble is mirrored and reaches left from its x, so the text is placed by
      // subtracting its width and the margin.
      imgBubble.scale.x = -1;
      htmlText.x = imgBubble.x - TEXT_LEFT - htmlText.width;
      htmlText.onClick(() => takeBack(chat));
    }
    this.height = imgBubble.y + imgBubble.height + GAP;
  }

  private drawShare(look: Shared, sender: net.CmdChatPlayer, share: ChatShare) {
    const { title, note, kind, worth, skin, label, open } = share;
    const isOwn = sender.playerId === GlobalData.player.playerId;
    look.boxSender.setData(sender, isOwn);
    look.boxOutfit.visible = !!share.look;
    look.boxShare.visible = !share.look;
    look.btnOpen.visible = !share.look && !!label;
    // An outfit has its own box and needs none of the fields below; the height must still be set
    // before leaving.
    if (share.look) {
      look.boxOutfit.setData(share, bubbleOf(sender), isOwn);
      this.height = look.boxOutfit.y + look.boxOutfit.height + GAP;
      return;
    }
    look.imgShare.skin = skin;
    look.lbShare.text = title;
    look.lbNote.text = note;
    look.lbKind.text = kind;
    look.lbWorth.text = worth;
    look.btnOpen.label = label ?? '';
    UIHelper.bindClick(look.btnOpen, open);
    UIHelper.bindClick(look.boxShare, open);
    this.height = look.boxShare.y + look.boxShare.height + GAP;
  }
}

function bubbleOf({ playerPersonality }: net.CmdChatPlayer) {
  const worn = playerPersonality.find(({ type }) => type === net.CmdPlayerPersonalityType.chatBubble);
  // A refId of 0 falls back to the default bubble, just as a missing one does.
  return `chat/bubble/${worn?.refId || DEFAULT_BUBBLE}`;
}

function write(label: HtmlLabel, chat: net.CmdChatVO, text: string) {
  label.wrap = true;
  // Callers measure the label right after this, so the text must be complete when it is written.
  label.innerHTML = ChatUtils.parseMsg(chat, text);
}
