/*
 * Plays the chat against a test server, with tips caught in a list and the loading of skins and
 * atlases stubbed where a view is opened. Messages come in through push, which makes the server
 * broadcast them and waits until they are stored, or from a second player with a client of his
 * own. Each test starts with renewed proxies and a new player. What arrives without a promise to
 * await is polled with vi.waitFor.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ChaAddPrivateDialog } from './ChaAddPrivateDialog';
import { ChatDialogView } from './ChatDialogView';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { ChatUtils } from './ChatUtils';
import { joinLine } from './chatShares';

const city = useTestServer();
const { World, Private, System, Rolling, Horn, RollingAndSystem } = net.ChatChannel;
const { NormalMsg } = net.ChatType;
const FRIEND = 20001;

const models: ProxyClass[] = [ExpireTimerProxy, ChatPrivateProxy, ChatProxy];
for (const model of models) AppFacade.it.registerProxy(model);
let { re: chat } = ChatProxy;
let { re: letters } = ChatPrivateProxy;
/**
 * Tips land in the list that the tests compare instead of on the screen.
 */
const shown = vi.spyOn(UIHelper, 'showTips').mockImplementation(text => void tips.push(text));

const rolled: string[] = [];
/**
 * Gathers the rolled texts in their order. The listener holds on to this one array, so beforeEach
 * empties it and doesn't replace it.
 */
const listener = { hear: ({ args }: { args: { notice: { text: string } } }) => rolled.push(args.notice.text) };
EventCenter.ED.on(NotifyName.NOTICE, listener, listener.hear);

let me: Awaited<ReturnType<typeof city.newPlayer>>;
beforeEach(async () => {
  AppFacade.it.renewProxies();
  // Read again after the renewal, or both variables would still hold the proxies of the test
  // before.
  chat = ChatProxy.re;
  letters = ChatPrivateProxy.re;
  rolled.length = 0;
  me = await city.newPlayer();
  await me.gm('level', 30);
  // ChatProxy tells own messages from others by GlobalData.player, so it must be the player who
  // was just made.
  GlobalData.player = new Player({ playerId: me.id, nickname: me.saved.nickname });
});

/** Says something as the server would push it. */
const push = async (channel: net.ChatChannel, msg: string, more: Partial<net.ICmdChatVO> = {}) => {
  const sender = { playerId: FRIEND, playerName: '阿禾', vipLevel: 1, identityRefId: 1, level: 9 };
  const message = { chat: { channel, type: NormalMsg, msg, sendTime: 5, sender, ...more } };
  // The listener is set before the message is pushed, or the broadcast could pass unheard.
  // ChatProxy sends ChatBc last, so lists and counts are finished when push returns.
  const heard = new Promise<void>(resolve => {
    const once = { hear: () => resolve() };
    EventCenter.ED.on(CmdCode.ChatBc, once, once.hear);
  });
  await me.gm('push', 'ChatBc', JSON.stringify(message));
  await heard;
};

test('notices roll over the city and leave their copy where it belongs', async () => {
  await push(RollingAndSystem, '103', { data: '阿禾&香满楼' });
  await push(Rolling, '今天{0}');
  const shouted = ['<b>让一让', '2楼有座，快来', '2', '给{0}留着'];
  for (const words of shouted) await push(Horn, words);
  // The first three texts show one notice of each kind: a template row filled from its data, a
  // plain rolling text, and a horn with its sender's name in front.
  expect(rolled.slice(0, 3)).toEqual([
    expect.stringContaining('阿禾的香满楼开张了'),
    '今天哈哈',
    '阿禾:&lt;b&gt;让一让',
  ]);
  expect(chat.getChannelChats(System)).toMatchObject([{ type: NormalMsg, data: '', sender: undefined }]);
  expect(chat.getChannelChats(World)).toMatchObject(shouted.map(msg => ({ msg, sender: { playerId: FRIEND } })));
  // The count stays with the channel of the push, so RollingAndSystem has 1 while System, which
  // holds the copy, has 0.
  expect([RollingAndSystem, System].map(channel => chat.getChannelNotReadCount(channel))).toEqual([1, 0]);
});

test('fresh news lead to what they speak of, as they do when they are read again', async () => {
  const opened = vi.fn();
  // linkOf finds this handler by the name of the message row, which for 106 has to be the one
  // joined here.
  joinLine('suit', opened);
  await push(net.ChatChannel.RollingAndWorld, '106', {
    type: net.ChatType.GameServerMsg,
    data: '阿禾&月下白茶',
    sender: undefined,
  });
  // The stored line is only a NormalMsg, so the link has to come from the notice behind it. Its
  // data is split at the ampersand into the two arguments expected below.
  ChatUtils.linkOf(chat.getChannelChats(World).at(-1)!)!();
  expect(opened).toHaveBeenCalledWith(['阿禾', '月下白茶']);
});

test('a list keeps so many messages, the newest ones', async () => {
  // The mock answers 2 for whatever constant is asked, so it is restored as soon as the three
  // pushes are through.
  vi.spyOn(ConstantRefMgr.it, 'getConstantRefById').mockReturnValue({ id: 'chatMaxNum', value: '2' });
  for (const msg of ['一', '二', '三']) await push(World, msg);
  vi.mocked(ConstantRefMgr.it.getConstantRefById).mockRestore();
  expect(chat.getChannelChats(World).map(({ msg }) => msg)).toEqual(['二', '三']);
});

test('letters are counted unless their writer is being talked to', async () => {
  await push(Private, '在吗');
  await push(Private, '在的吧');
  expect(letters.getPlayer(FRIEND)).toMatchObject({ playerName: '阿禾', notReadCount: 2, lastMsg: '在的吧' });
  // From now on the friend's letters are stored without being counted: the third one makes 3
  // messages and leaves 2 unread.
  letters.currentPlayer = FRIEND;
  await push(Private, '我知道你在');
  expect([letters.notReadCount, letters.getMessages(FRIEND).length]).toEqual([2, 3]);
});

test('two players talk, take back, and read what was said before', async () => {
  const other = await city.newPlayer({}, new NetClient());
  // The spare spaces and the zero-width character are there to be cleaned: the letter shown has to
  // be the checked text and not the typed one.
  await chat.sendSendChat(Private, NormalMsg, '  悄悄\u3000 说\u200B ', other.id);
  const own = letters.getMessages(other.id);
  expect(own).toMatchObject([{ msg: '悄悄 说', sender: { playerId: me.id } }]);
  const inbox = async () =>
    (await other.client.send(CmdCode.GetPrivateChatInfo, { targetPlayerId: me.id })).privateChatInfos;
  // The server refuses a letter to oneself. It was shown before the answer, so the empty list
  // below proves that it was taken out again.
  await expect(chat.sendSendChat(Private, NormalMsg, '给自己', me.id)).rejects.toThrow();
  expect(letters.getMessages(me.id)).toEqual([]);
  const [letter] = await inbox();
  // The letter first bears a time given on the client. Taking back names it by sendTime, so the
  // test waits until it has the server's.
  await vi.waitFor(() => expect(own[0]!.sendTime).toBe(letter!.sendTime));
  await chat.sendTakeBack(own[0]!, other.id);
  await vi.waitFor(() => expect(own[0]!.isRevoke).toBe(true));
  expect((await inbox())[0]!.isRevoke).toBe(true);
  const reading = chat.sendGetPrivateChatInfo(other.id);
  // The second letter is written while the history is being fetched. It must survive the refill
  // and stand once, behind the withdrawn one, whose text comes back empty.
  await Promise.all([reading, chat.sendSendChat(Private, NormalMsg, '说快了', other.id)]);
  expect(letters.getMessages(other.id).map(({ msg }) => msg)).toEqual(['', '说快了']);

  await chat.sendSendChat(World, NormalMsg, '大家好');
  await vi.waitFor(() => expect(chat.getChannelChats(World)).toHaveLength(1));
  await push(World, '你好');
  // The player's own greeting adds nothing, so only the friend's counts.
  expect(chat.getChannelNotReadCount(World)).toBe(1);
  await chat.sendSetChatRead(World);
  expect(chat.getChannelNotReadCount(World)).toBe(0);
});

test('a whisper reaches whom the player chose last, and what he reads along is not news', async () => {
  const [ahe, aqi] = [await city.newPlayer({}, new NetClient()), await city.newPlayer({}, new NetClient())];
  vi.spyOn(OpenMgr.it, 'checkOpenId').mockReturnValue(true);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  await ViewMgr.it.push(ChatDialogView);
  const { ui, tab } = ViewMgr.it.getMediator<ChatDialogView>(ChatDialogView.NAME)!;
  for (const { id } of [ahe, aqi]) {
    // Going to tab 1, the World, ends the private talk and sets currentPlayer to 0; the event
    // below then chooses the next partner.
    tab.selectedIndex = 1;
    expect(letters.currentPlayer).toBe(0);
    EventCenter.eventAll(NotifyName.CHAT_ADD_PEOPLE, id);
    await vi.waitFor(() => expect(letters.getPlayer(id)).toBeDefined());
    expect(letters.currentPlayer).toBe(id);
  }
  ui.txtInput.text = '只跟你说';
  ui.btnSend.clickHandler!({ target: ui.btnSend, x: 0, y: 0 });
  const lettersOf = async ({ client }: typeof ahe) =>
    (await client.send(CmdCode.GetPrivateChatInfo, { targetPlayerId: me.id })).privateChatInfos.map(({ msg }) => msg);
  // Both players were chosen in turn, so the letter may reach only the second.
  await vi.waitFor(async () => expect(await lettersOf(aqi)).toEqual(['只跟你说']));
  expect(await lettersOf(ahe)).toEqual([]);

  await aqi.gm('level', 30);
  await aqi.client.send(CmdCode.SendChat, { channel: Private, type: NormalMsg, msg: '好', targetPlayerId: me.id });
  await vi.waitFor(() => expect(letters.getMessages(aqi.id)).toHaveLength(2));
  // Asked for once with the chat open and once after it is closed: in neither case may the letter
  // that was seen come back as unread.
  await chat.sendGetPrivateChatTab();
  ViewMgr.it.popAll();
  await chat.sendGetPrivateChatTab();
  expect(letters.notReadCount).toBe(0);
});

test('whoever looks for a friend to talk to sees who has come meanwhile', async () => {
  AppFacade.it.registerProxy(FriendProxy);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  const friend = await city.newPlayer({}, new NetClient());
  await friend.gm('level', 30);
  await friend.client.send(CmdCode.FriendApply, { playerId: me.id });
  await FriendProxy.re.sendFriendApplyOpera(1, friend.id);
  await FriendProxy.re.requestFriendList();
  // He wasn't there yet when the login asked.
  FriendProxy.re.getFriendList()[0]!.isOnline = false;
  await ViewMgr.it.push(ChaAddPrivateDialog);
  const { ui } = ViewMgr.it.getMediator<ChaAddPrivateDialog>(ChaAddPrivateDialog.NAME)!;
  // The stored entry was set to offline above, so 1/1 can show only after the dialog has got a
  // newer state.
  await vi.waitFor(() => expect(ui.lbOnline.text).toBe('在线 1/1'));
  ViewMgr.it.popAll();
});

test('what cannot be sent is told, and nothing leaves', async () => {
  expect(await chat.sendSendChat(Private, NormalMsg, '给谁呢')).toBe(false);
  expect(await chat.sendSendChat(World, NormalMsg, '')).toBe(false);
  // Two refusals, two tips: a letter without an addressee, and an empty text, which is told the
  // greatest length of 160.
  expect(tips).toEqual(['请选择私聊对象', '最长不能超出160个字符']);
  expect(shown).toHaveBeenCalled();
  expect(chat.getChannelChats(World)).toEqual([]);
});

test('a prank shows until its time is over', async () => {
  // Ends shortly after it starts: the first wait has to catch the prank while it lasts, and the
  // second gives it up to 3 seconds to go.
  const endTime = TimerUtils.serverTime + 150;
  const prank = { targetId: FRIEND, prankOptId: 6, startTime: 1, endTime };
  await me.gm('push', 'PlayerPrankBc', JSON.stringify({ prank }));
  await vi.waitFor(() => expect(chat.pranks.getPrank(FRIEND)?.prankOptId).toBe(6));
  await vi.waitFor(() => expect(chat.pranks.getPrank(FRIEND)).toBeUndefined(), 3000);
});

test('at midnight there are pranks to play again, also for who sits in the chat', async () => {
  const other = await city.newPlayer({}, new NetClient());
  await chat.pranks.sendPrankOther(other.id, 1);
  const left = () => GlobalData.player.getPrankCount(1);
  // One prank played leaves 2 of this kind; after the day has changed there must be 3 again.
  expect(left()).toBe(2);
  await me.gm('days', 1);
  await chat.sendReadPrivateChat([]);
  await vi.waitFor(() => expect(left()).toBe(3));
});

test('what players write stays text', () => {
  // 1 lies within the 40 faces and becomes 0xe000 + 1, while 99 has none and stays as typed. The
  // ampersand is escaped before the brackets, or the &lt; made from a bracket would be escaped
  // once more.
  expect(ChatUtils.parseMsg({ channel: World, msg: '' }, '<a href="x">点我</a> & #1# #99#')).toBe(
    '&lt;a href="x"&gt;点我&lt;/a&gt; &amp; \uE001 #99#',
  );
});
