/*
 * Plays chat scenes between two or three speakers on a test server: talking, refusals, silence,
 * taking back, pranks and a neighbouring city. Requests go through a client, while changes made
 * straight on the world are wrapped in its change method. Pushes collect in each speaker's heard
 * list and come with a delay, so the tests wait for them. Time is the shared clock, moved by hand
 * to get past the limits on pace and pranks.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { heardIn, post, postAs, roomOf, say } from '../chat/channels';
import { World as City } from '../engine/World';
import { tips, useTestServer } from '../testing';

const { World, Guild, Private, System, Horn, RollingAndWorld } = net.ChatChannel;
const city = useTestServer();
const { clock, newPlayer } = city;

/** Somebody who may say everything, and what he hears. */
async function newSpeaker() {
  const client = new NetClient();
  const player = await newPlayer({ 100002: 100 }, client);
  await player.gm('level', 30);
  const heard: string[] = [];
  const bc = { chat: (push: net.CmdChatBC) => heard.push(push.chat!.msg) };
  // The handler has to be in place before anything is said, because heard holds pushed messages
  // alone, not those fetched with read.
  client.on(CmdCode.ChatBc, bc, bc.chat);
  const say = (channel: net.ChatChannel, msg: string, targetPlayerId?: number) =>
    client.send(CmdCode.SendChat, { channel, type: net.ChatType.NormalMsg, msg, targetPlayerId });
  const read = async (channel: net.ChatChannel) => (await client.send(CmdCode.GetChat, { channel })).chats;
  return { ...player, saved: player.saved, client, heard, say, read };
}

test('what is said reaches those who are in the channel, and stays for who comes later', async () => {
  // Both speakers exist before the first word, so that the other one can receive it as a push.
  const [one, other] = [await newSpeaker(), await newSpeaker()];
  await one.say(World, '  大家\n好 <b> ');
  await one.say(Private, '悄悄话', other.id);
  await expect(one.say(Guild, '有人吗')).rejects.toThrow();
  // The first guild post is made before he has a guild and the second after, so that the two can
  // be told apart below.
  city.server.world.change(one.saved, () => {
    post(one.saved, Guild, 'hello', '甲', '在哪儿');
    one.saved.guildId = 77;
    post(one.saved, Guild, 'hello', '甲', '乙&丙');
    postAs(one.saved, RollingAndWorld, 'shop1', '甲', '香满楼');
  });
  // The other speaker is in no guild, so the guild posts are missing here. The line break and the
  // double spaces have become single blanks.
  await vi.waitFor(() => expect(other.heard).toEqual(['大家 好 <b>', '悄悄话', '103']));
  const chats = await (await newSpeaker()).read(World);
  expect(chats.map(({ channel, msg }) => [channel, msg])).toEqual([
    [World, '大家 好 <b>'],
    [World, '103'],
  ]);
  // The first post is gone, as there was no guild to hold it. An & joins the values, so one inside
  // a name is turned into its wide form: 甲 and 乙&丙 give 甲&乙＆丙.
  expect((await one.read(Guild)).map(({ data }) => data)).toEqual(['甲&乙＆丙']);
});

test('a flood, a bad word, a long text and a horn without diamonds are refused with a word', async () => {
  const one = await newSpeaker();
  const refused = async (request: Promise<unknown>) => {
    await expect(request).rejects.toThrow();
    return tips.at(-1);
  };
  // 81 of these characters already break the limit of 160, so length is not a plain count of
  // characters.
  expect(await refused(one.say(World, '长'.repeat(81)))).toBe('最长不能超出160个字符');
  // Blanks shrink to an empty text, which is too short but is refused with the same words as one
  // too long.
  expect(await refused(one.say(World, ' \n '))).toContain('160');
  // The first goes to the horn and four to the world, which makes five within ten seconds: horn
  // and world share one pace.
  for (let i = 0; i < 5; i++) await one.say(i ? World : Horn, `第${i}句`);
  // The horn took 20 of the 100 diamonds.
  expect(one.count(100002)).toBe(80);
  expect(await refused(one.say(World, '再来一句'))).toBe('说得太快啦，喝口茶再聊');
  // Eleven seconds put all five messages outside the ten-second window.
  clock.now += 11_000;
  await one.say(World, '再来一句');
});

test('who may not speak in the city blows no horn, greets nobody there and calls over to no other town', async () => {
  const [one, other] = [await newSpeaker(), await newSpeaker()];
  await one.gm('open', 703);
  const greet = (channel: net.ChatChannel) =>
    one.client.send(CmdCode.ChatRefMsg, { msgRefId: 1, channel, targetId: other.id });
  // Greeting works before he is silenced, so the refusal further down comes from the silence and
  // not from the request.
  await greet(World);
  city.server.world.change(one.saved, () => Object.assign(one.saved, { silentUntil: clock.now + 60_000 }));
  const said = [...[World, Horn, net.ChatChannel.kuaFu].map(channel => one.say(channel, '喂')), greet(World)];
  // Inside this loop one is a request and hides the speaker of the same name.
  for (const one of said) await expect(one).rejects.toThrow('1812');
  await one.say(Private, '我在这儿说', other.id);
  // The horn was refused before it was paid for, so all 100 diamonds are left.
  expect(one.count(100002)).toBe(100);
  // Nor does anybody whom nobody plays.
  city.server.world.change(one.saved, () => {
    // Calls say directly, past the checks of the request, to show that it holds back a silenced
    // player's words by itself.
    say(one.saved, World, '我小声说');
    expect(heardIn(one.saved, World)).not.toContain('我小声说');
  });
});

test('what was said can be taken back for a while, by who said it', async () => {
  const [one, other] = [await newSpeaker(), await newSpeaker()];
  await one.say(World, '说错了');
  await one.say(Private, '也说错了', other.id);
  // The send time is what a message is found by when it is taken back.
  const { sendTime } = (await other.read(World)).at(-1)!;
  const takeBack = (who: typeof one, channel: net.ChatChannel, time: number, targetPlayerId?: number) =>
    who.client.send(CmdCode.ChatTakeBack, { channel, sendTime: time, targetPlayerId });
  // The other speaker knows the right time but did not say it, so he is refused.
  await expect(takeBack(other, World, sendTime)).rejects.toThrow();
  await takeBack(one, World, sendTime);
  // The message keeps its place in the list; its text is emptied and it is marked as revoked.
  expect((await other.read(World)).at(-1)).toMatchObject({ isRevoke: true, msg: '' });
  const letters = async () =>
    (await other.client.send(CmdCode.GetPrivateChatInfo, { targetPlayerId: one.id })).privateChatInfos;
  await takeBack(one, Private, (await letters())[0]!.sendTime, other.id);
  expect(await letters()).toMatchObject([{ isRevoke: true, msg: '' }]);
  const { PrivateChatTabs } = await other.client.send(CmdCode.GetPrivateChatTab);
  // A letter that was taken back no longer counts as unread, and the tab shows a substitute line.
  expect(PrivateChatTabs).toMatchObject([{ lastMsg: '这句话被收回去了', notReadCount: 0 }]);
});

test('a prank lasts its time, and each kind has three a day', async () => {
  const [one, other] = [await newSpeaker(), await newSpeaker()];
  const prank = (prankOptId: number) => one.client.send(CmdCode.PrankOther, { targetId: other.id, prankOptId });
  // Three a day less this one leaves 2.
  expect((await prank(1)).prank!.counts[0]).toMatchObject({ operationId: 1, count: 2 });
  // The first prank still lasts, so a second is refused until an hour has passed.
  await expect(prank(2)).rejects.toThrow();
  await other.say(World, '嘎');
  expect((await one.read(World)).at(-1)!.sender!.prankOptId).toBe(1);
  for (const id of [2, 3]) {
    clock.now += 3600_000;
    await prank(id);
  }
  clock.now += 3600_000;
  // Enough time has passed again, but pranks 1, 2 and 3 have used up the day's three.
  await expect(prank(4)).rejects.toThrow();
  expect((await one.read(World)).at(-1)!.sender!.prankOptId).toBe(0);
  // Who did it stands among the town's lines, for him alone.
  const told = (await other.read(System)).filter(({ type }) => type === net.ChatType.NormalMsg);
  expect(told).toHaveLength(3);
  expect(told[0]).toMatchObject({
    msg: expect.stringContaining(`${one.saved.nickname}在你头上放了只小黄鸭`),
    isRead: false,
  });
  // Reading is marked by time: with the second line's time, the first two are read and the third
  // is not.
  const sendTime = told[1]!.sendTime;
  await other.client.send(CmdCode.SetChatRead, { channel: System, senderId: 0, sendTime });
  expect((await other.read(System)).filter(({ isRead }) => isRead)).toMatchObject(
    told.slice(0, 2).map(({ msg }) => ({ msg })),
  );
});

test('the neighbouring city hears what is said across', async () => {
  const [one, other] = [await newSpeaker(), await newSpeaker()];
  const { world } = city.server;
  // The second city shares the clock and has its own directory, so both agree on the time but not
  // on the data.
  const next = new City(`${city.dataDir}/next`, () => clock.now, world.newState);
  world.neighbours = [next];
  // Gives the other city a player, through whose eyes its channel is looked at below.
  next.register('somebody', 1);
  await one.say(net.ChatChannel.kuaFu, '隔壁的，下雨了没');
  // Words for the neighbour wait as errands; the test runs them by hand, here and again after the
  // message is taken back.
  world.runErrands();
  await vi.waitFor(() => expect(other.heard).toEqual(['隔壁的，下雨了没']));
  const [host] = next.players.values();
  next.change(undefined, () => expect(roomOf(host!, net.ChatChannel.kuaFu)!.messages).toHaveLength(1));
  const [{ sendTime }] = (await one.read(net.ChatChannel.kuaFu)) as [net.CmdChatVO];
  await one.client.send(CmdCode.ChatTakeBack, { channel: net.ChatChannel.kuaFu, sendTime });
  world.runErrands();
  next.change(undefined, () => expect(roomOf(host!, net.ChatChannel.kuaFu)!.messages[0]!.isRevoke).toBe(true));
  next.close();
});
