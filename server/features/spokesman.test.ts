/*
 * Plays one long story with two players against a test server: an election, the packets of the
 * winner, and then his punishments. The steps build on each other, since the first player must
 * hold the title before he can give or punish, and the clock is only ever moved forward. Requests
 * through NetClient.it speak for the first player, while the second has a client of his own.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const city = useTestServer();
const { gm, newPlayer, clock } = city;
const WEEK = 7 * 86_400_000;

test('whoever rises most speaks for the city; the packets are opened once, and the silenced stay silent', async () => {
  const other = await newPlayer({}, new NetClient());
  const me = await newPlayer();
  /** What reaches the other one without his asking. */
  const heard: net.CmdChatVO[] = [];
  other.client.on(CmdCode.ChatBc, heard, ({ chat }) => heard.push(chat!));
  const ask = () => NetClient.it.send(CmdCode.SpokesmanInfo);
  expect((await ask()).spokesman).toHaveLength(1);
  // Asking for the page also enters a player into the week, so both have to ask before their
  // levels change.
  await other.client.send(CmdCode.SpokesmanInfo);
  await gm('level', 120);
  clock.now += WEEK;
  // The second player climbs only after the week has passed, and the 120 of the first is still
  // expected to win term 2.
  await other.gm('level', 110);
  const info = await ask();
  expect(info.spokesman.at(-1)).toMatchObject({ term: 2, playerId: me.id });
  expect(info.serveCount).toBeGreaterThan(0);
  // He reads it in a letter, all others in the city's news.
  expect(me.saved.emails.at(-1)!.title).toBe('这一周您说了算');
  // The heartbeat is a round trip for this client, so that the pushes meant for him have arrived
  // before they are checked. The later heartbeats serve the same end.
  await other.client.send(CmdCode.HeartBeat);
  expect(heard.at(-1)).toMatchObject({ channel: net.ChatChannel.System, data: me.saved.nickname });

  await NetClient.it.send(CmdCode.PlayerRename, { nickname: '', newNickname: '城里的嗓门', isCheckNickname: true });
  expect((await other.client.send(CmdCode.SpokesmanInfo)).spokesman.at(-1)!.nickname).toBe('城里的嗓门');

  const { everybody } = net.CmdSpokesmanBagKind;
  const { bag } = await NetClient.it.send(CmdCode.SpokesmanGiveBag, { kind: everybody });
  // A second packet of the same kind on one day must be refused.
  await expect(NetClient.it.send(CmdCode.SpokesmanGiveBag, { kind: everybody })).rejects.toThrow();
  let takers = 0;
  NetClient.it.on(CmdCode.SpokesmanBagBc, me, push => {
    takers = push.bag!.taker.length;
  });
  const { reward } = await other.client.send(CmdCode.SpokesmanTakeBag, { id: bag!.id });
  expect(reward[0]!.count).toBeGreaterThan(0);
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(takers).toBe(1);
  // Two different refusals follow: the same packet cannot be opened twice by one player, and
  // someone without the title cannot give any.
  await expect(other.client.send(CmdCode.SpokesmanTakeBag, { id: bag!.id })).rejects.toThrow();
  await expect(other.client.send(CmdCode.SpokesmanGiveBag, { kind: everybody })).rejects.toThrow();

  // The friend is written straight into the saved state, because a red packet for one person is
  // refused unless he is a friend.
  city.server.world.change(me.saved, () => me.saved.friends.push(other.id));
  await NetClient.it.send(CmdCode.SpokesmanRedPackage, { serverId: 1, playerId: other.id });
  await other.client.send(CmdCode.HeartBeat);
  expect(heard.at(-1)!.msg).toContain('给您留了红包');

  const { silence, seclusion } = net.CmdSpokesmanPunishment;
  await NetClient.it.send(CmdCode.SpokesmanPunish, { playerId: other.id, punishment: silence });
  await other.client.send(CmdCode.HeartBeat);
  expect(heard.at(-1)!.msg).toBe(`代言人${me.saved.nickname}请您冷静2小时，先别在公开频道说话。`);
  const message = { channel: net.ChatChannel.World, type: net.ChatType.NormalMsg, msg: '你好' };
  await expect(other.client.send(CmdCode.SendChat, message)).rejects.toThrow();
  expect(tips.at(-1)).toBe('被代言人降下禁言惩罚，2小时0分内无法在世界聊天发送消息');

  await NetClient.it.send(CmdCode.SpokesmanPunish, { playerId: other.id, punishment: seclusion });
  // Half an hour of the two is over now, which is why both tips below speak of 1 hour and 30
  // minutes.
  clock.now += 30 * 60_000;
  const give = (client: NetClient, extParams: number) =>
    client.send(CmdCode.ItemUse, { itemRefId: 200127, useCount: 1, extParams: `${extParams}` });
  // Both hold the flowers, so the refusals cannot come from a missing item. The ban is tried in
  // both directions: giving to the punished player, and giving by him.
  for (const one of [me, other]) await one.gm('item', 200127, 1);
  await expect(give(NetClient.it, other.id)).rejects.toThrow();
  expect(tips.at(-1)).toBe(`${other.saved.nickname}被代言人禁止往来，1小时30分后才能收花`);
  await expect(give(other.client, me.id)).rejects.toThrow();
  expect(tips.at(-1)).toBe('被代言人禁止往来惩罚，1小时30分内无法收到和赠送其他玩家鲜花篮与鲜花');
});
