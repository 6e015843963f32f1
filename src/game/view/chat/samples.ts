/*
 * Brings the chat into states worth looking at: entries send real messages or push made-up ones
 * where they need them, and open the dialog that shows the result. Many borrow their speaker from
 * the first message of the World channel, so that channel must already be loaded and hold a
 * message with a sender. The order within an entry counts, as some things must be there before a
 * view opens and others should arrive while it is open.
 */
import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { startLook } from '@/game/view/dress/dressRules';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ChaAddPrivateDialog } from './ChaAddPrivateDialog';
import { ChatDialogView } from './ChatDialogView';
import { ChatInteractDialog } from './ChatInteractDialog';
import { ChatInteractPrank1Dialog } from './ChatInteractPrank1Dialog';
import { ChatInteractPrank2Dialog } from './ChatInteractPrank2Dialog';
import { ChatProxy } from './ChatProxy';
import { ChatSpokesmanDialog } from './ChatSpokesmanDialog';
import { ChatUtils } from './ChatUtils';
import { joinChat } from './chatShares';

const { World, Private } = net.ChatChannel;
const { NormalMsg } = net.ChatType;

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

async function talk(gm: Gm) {
  await gm('level', 30);
  await gm('item', 100002, 500);
  const { re: chat } = ChatProxy;
  await chat.sendGetChat(World);
  await chat.sendSendChat(World, NormalMsg, '管汤！香满楼见 #29#');
  await chat.sendSendChat(World, NormalMsg, '灯会还差一个提灯的，谁来？提灯管饭，吃完还能带走一个馒头，说话算话。');
  await ViewMgr.it.push(ChatDialogView, { tabIndex: 1 });
  await wait(600);
}

/** Who spoke before the player came. */
const somebody = () => ChatProxy.re.getChannelChats(World)[0]!.sender!;

export const samples: Samples = {
  world: talk,
  // The dialog is opened before the shout is sent, so that it arrives in an open chat.
  async horn() {
    await ViewMgr.it.push(ChatDialogView, { tabIndex: 1 });
    await ChatProxy.re.sendSendChat(net.ChatChannel.Horn, NormalMsg, '香满楼今晚不收“随便”，请想好再来！');
  },
  async faces() {
    await ViewMgr.it.push(ChatDialogView, { tabIndex: 1 });
    // The handler is called directly with a made-up event, as nobody clicks here. The push has to
    // be awaited first, or there would be no mediator to take the button from.
    const { btnFace } = ViewMgr.it.getMediator<ChatDialogView>(ChatDialogView.NAME)!.ui;
    btnFace.clickHandler?.({ target: btnFace, x: 0, y: 0 });
  },
  /** As a feature draws what players show to each other. */
  async shares(gm) {
    // Descriptions are kept by row name, so this one replaces any earlier one for `packet`. Of the
    // three parts of the data only the last is used, the blessing.
    joinChat('packet', ([, , blessing]) => ({
      title: blessing!,
      note: '还剩 3 个，手快有',
      kind: '世界红包',
      worth: '1,000 钻石',
      skin: 'icon/red-envelope',
      label: '抢',
      open: () => {},
    }));
    await ViewMgr.it.push(ChatDialogView, { tabIndex: 1 });
    const packet = { channel: World, type: net.ChatType.GameServerMsg, msg: '11', data: '1&2&新船下水，见者有份' };
    // Three cases: somebody else, the player himself, made by putting his id on the other's
    // record, and no sender at all, as JSON.stringify drops an undefined field.
    for (const sender of [somebody(), { ...somebody(), playerId: GlobalData.player.playerId }, undefined])
      await gm('push', 'ChatBc', JSON.stringify({ chat: { ...packet, sender, sendTime: Date.now() } }));
    // Written the way the `outfit` row is read: `&` between the arguments, `_` between the worn
    // ids.
    const outfit = { ...packet, msg: '12', data: `月下白茶&${startLook(false).join('_')}` };
    for (const sender of [somebody(), { ...somebody(), playerId: GlobalData.player.playerId }])
      await gm('push', 'ChatBc', JSON.stringify({ chat: { ...outfit, sender, sendTime: Date.now() } }));
    await wait(300);
  },
  /** Some of whom a prank is played on. */
  async pranked(gm) {
    await ViewMgr.it.push(ChatDialogView, { tabIndex: 1 });
    const now = Date.now();
    for (const prankOptId of [1, 4, 7, 12, 13, 15, 17, 21]) {
      // Each prank gets a made-up player of its own, 900007 for prank 7, so that all of them can
      // be seen side by side.
      const targetId = 900_000 + prankOptId;
      // The prank is held before its victim speaks, so that it is already known when his message
      // is drawn. It lasts ten minutes from now.
      ChatProxy.re.pranks.hold(new net.CmdPrankInfo({ targetId, prankOptId, startTime: now, endTime: now + 600_000 }));
      const sender = { ...somebody(), playerId: targetId };
      const chat = { channel: World, type: NormalMsg, msg: '今天街上的人怎么都看我', sender, sendTime: now };
      await gm('push', 'ChatBc', JSON.stringify({ chat }));
    }
    await wait(300);
  },
  system: () => ViewMgr.it.push(ChatDialogView, { tabIndex: 3 }),
  async private() {
    // Something is said first, so that the conversation is not empty when it opens.
    await ChatProxy.re.sendSendChat(Private, NormalMsg, '在吗？#22#', somebody().playerId);
    return ViewMgr.it.push(ChatDialogView, { playerId: somebody().playerId });
  },
  partners: () => ViewMgr.it.push(ChatDialogView, { tabIndex: 4 }),
  interact: () => ViewMgr.it.push(ChatInteractDialog, somebody()),
  spokesman() {
    // Set by hand, as this sample opens no chat dialog in which a tab would be chosen.
    ChatUtils.curChatTab = 1;
    const { playerId, playerName: nickname } = somebody();
    return ViewMgr.it.push(ChatSpokesmanDialog, { playerId, nickname });
  },
  'prank-kinds': () => ViewMgr.it.push(ChatInteractPrank1Dialog, somebody()),
  'add-partner': () => ViewMgr.it.push(ChaAddPrivateDialog),
  // Operation 1 is one of the kinds that ChatPrankKindItem can draw.
  pranks: () => ViewMgr.it.push(ChatInteractPrank2Dialog, { operationId: 1, player: somebody() }),
};
