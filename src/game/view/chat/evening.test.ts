/*
 * Plays one evening between two players on a test server: a friend acts through a client of his
 * own, while the player first listens, then drops his connection, and later logs in again to find
 * what was left for him. Most checks read the chat proxies instead of raw replies, so pushes,
 * stored lines and unread counts are tested together. The order matters: the early lines must be
 * marked as read before the connection closes, because the later part expects only what came after
 * that.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { HomeOperation } from '@/game/view/home/homeRules';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { chatCtrl, RPChatPath } from './chatCtrl';

const { Private, System } = net.ChatChannel;
const city = useTestServer({ level: 40 });
const models: ProxyClass[] = [ExpireTimerProxy, ChatPrivateProxy, ChatProxy, GuildProxy];
for (const model of models) AppFacade.it.registerProxy(model);
// Tips land in the shared array instead of on the screen, so that the test can wait for a certain
// text.
vi.spyOn(UIHelper, 'showTips').mockImplementation(text => void tips.push(text));

/** What the city asks for when somebody enters it. */
const look = async () => {
  // Both answers are awaited first, since the values returned are read from the proxies and not
  // from the replies.
  const { re: chat } = ChatProxy;
  await Promise.all([chat.sendGetChat(System), chat.sendGetPrivateChatTab()]);
  return { told: chat.whispers.map(({ msg }) => msg), letter: ChatPrivateProxy.re.unreadLetter };
};

test('two players spend an evening, and each reads what the other did, at once or when he comes back', async () => {
  const friend = await city.newPlayer({ [Item.DIAMONDS]: 5000 }, new NetClient());
  const me = await city.newPlayer();
  GlobalData.player.playerId = me.id;
  const { nickname } = friend.saved;
  const act = friend.client;
  await me.client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });

  await friend.gm('pay', 1);
  await act.send(CmdCode.GuildCreate, { badgeRefId: 1, name: '灯笼会', declaration: '来坐', autoApply: false });
  // The guild was founded with autoApply false, so the player has to apply and the friend has to
  // let him in.
  await GuildProxy.re.sendGuildApplyReqMsg(friend.saved.guildId);
  await act.send(CmdCode.GuildProcessApply, { type: net.CmdApplyAction.ALLOW, targetId: me.id });
  await vi.waitFor(() => expect(tips).toContain('“灯笼会”开了门，你是商会的人了'));

  await act.send(CmdCode.PrankOther, { targetId: me.id, prankOptId: 1 });
  await friend.gm('evening', 'noctivagant');
  await act.send(CmdCode.GuildNoctivagantTips, { playerId: me.id });
  // The prank and the lantern invitation make one line each. They are pushed to another connection
  // than the one that gets the replies, hence the waiting.
  await vi.waitFor(() => expect(ChatProxy.re.whispers).toHaveLength(2));
  const heard = ChatProxy.re.whispers.map(({ msg }) => msg);
  expect(heard).toEqual([
    `${nickname}在你头上放了只小黄鸭。它好像不打算走了。`,
    `${nickname}提着灯笼在门口等您：今晚商会夜游，给您留了一盏。`,
  ]);
  // He opens the list, and puts his phone away.
  await look();
  // Without this the two lines heard so far would be told again after the login, and `told` could
  // not have length 2.
  await ChatProxy.re.sendSetChatRead(System);
  me.client.close();

  await act.send(CmdCode.IndustryGiveFlower, { playerId: me.id, buildingRefId: 1 });
  await act.send(CmdCode.HomeOperate, { operate: HomeOperation.prank, targetId: me.id, garbageId: 0 });
  const say = { channel: Private, type: net.ChatType.NormalMsg, targetPlayerId: me.id };
  for (const msg of ['你的鹅我喂过了', '说错了']) await act.send(CmdCode.SendChat, { ...say, msg });
  // A message is taken back by its sendTime, which the sender does not choose, so the conversation
  // is fetched to learn that of the last one.
  const { privateChatInfos } = await act.send(CmdCode.GetPrivateChatInfo, { targetPlayerId: me.id });
  const { sendTime } = privateChatInfos.at(-1)!;
  await act.send(CmdCode.ChatTakeBack, { channel: Private, sendTime, targetPlayerId: me.id });
  await act.send(CmdCode.GuildKickMember, { targetPlayerId: me.id });

  // The proxies are renewed before the login, so that the checks below rest on what the server
  // sends now.
  AppFacade.it.renewProxies();
  await NetClient.it.connect(city.url);
  await NetClient.it.send(CmdCode.PlayerLogin, { clientVO: me.clientVO });
  const { told, letter } = await look();
  // The flower and the prank at home. The letters are counted apart, and the dismissal from the
  // guild comes by email.
  expect(told).toHaveLength(2);
  expect(told.every(line => line.includes(nickname))).toBe(true);
  expect(letter).toMatchObject({ sender: { playerName: nickname }, msg: '你的鹅我喂过了' });
  // Two letters were sent and one was taken back, which leaves one unread, and the first one as
  // the last words.
  expect(ChatPrivateProxy.re.notReadCount).toBe(1);
  const { email } = await NetClient.it.send(CmdCode.EmailList);
  expect(email.at(-1)!.content).toContain('会里请您离开了');
  // The lines that he has read stay in the list, and only the new ones call him.
  expect(ChatProxy.re.getChannelChats(System).map(({ msg }) => msg)).toEqual(
    expect.arrayContaining([...heard, ...told]),
  );
  chatCtrl.throttle();
  await vi.waitFor(() => expect(RPMgr.isShow(RPChatPath.channel(System))).toBe(true));
  await ChatProxy.re.sendSetChatRead(System);
  expect((await look()).told).toEqual([]);
});
