/*
 * Lists what the player can do with the writer of a message, each entry with its label, its icon
 * and an act that is called with that writer. Greetings go out through ChatProxy, and a private
 * talk is opened by a notification. The dialogs that are imported inside act are loaded only when
 * somebody chooses them.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { ChatUtils } from './ChatUtils';
import { partnerOf } from './chatRecords';

/** Something that the player can do with whoever wrote a message. */
export interface ChatAction {
  name: string;
  icon: string;
  fnId: number;
  /** Without it, everybody can do it. */
  isAllowed?(): boolean;
  act(player: net.CmdChatPlayer): unknown;
}

const { World, Guild } = net.ChatChannel;
const HELLO = 1;
const TEA = 2;
/** Whom one has met in the guild's talk is greeted there. */
const greet = (row: number) => (player: net.CmdChatPlayer) => {
  // Looked up when the greeting is sent, not when the list is built, so the tab of that moment
  // decides. On the guild's tab it goes to Guild; on the others, even System or Private, it goes
  // to World.
  const isInGuild = ChatUtils.chatChannels[ChatUtils.curChatTab]!.includes(Guild);
  return ChatProxy.re.sendChatRefMsgReqMsg(row, isInGuild ? Guild : World, player.playerId);
};

const talkAlone = (player: net.CmdChatPlayer) => {
  // The tab is made before the event is sent, so listeners find the partner in the store. One that
  // exists already is left alone and keeps its unread count.
  if (!ChatPrivateProxy.re.getPlayer(player.playerId)) ChatPrivateProxy.re.addPlayes([partnerOf(player)]);
  EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, player.playerId);
};

/** Other features add their own in `routes.ts`. */
export const CHAT_ACTIONS: ChatAction[] = [
  {
    name: '看名片',
    icon: 'icon/card-index',
    fnId: 0,
    act: ({ playerId }) => FriendUtil.showPlayerDetailView(playerId),
  },
  { name: '挥挥手', icon: 'icon/waving-hand', fnId: eOpenRefId.chat, act: greet(HELLO) },
  { name: '敬杯茶', icon: 'icon/teacup-without-handle', fnId: eOpenRefId.chat, act: greet(TEA) },
  { name: '悄悄话', icon: 'icon/shushing-face', fnId: eOpenRefId.privateChat, act: talkAlone },
  {
    name: '整蛊',
    icon: 'icon/baby-chick',
    fnId: eOpenRefId.chat,
    act: player => openView(async () => (await import('./ChatInteractPrank1Dialog')).ChatInteractPrank1Dialog, player),
  },
  {
    name: '逛店铺',
    icon: 'icon/convenience-store',
    fnId: eOpenRefId.industry,
    act: ({ playerId }) =>
      openView(async () => (await import('@/game/view/industry/IndustryViewOthers')).IndustryViewOthers, playerId),
  },
  {
    name: '送花',
    icon: 'icon/bouquet',
    fnId: 0,
    act: ({ playerId, playerName }) =>
      openView(
        async () => (await import('@/game/view/item/ItemFlowerUseDialog')).ItemFlowerUseDialog,
        [playerId, playerName],
      ),
  },
];
