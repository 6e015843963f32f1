/*
 * Checks that the townspeople seem alive to a player: they have talked before he came, answer him
 * in public and in private, and fall silent when he leaves. A second test listens to a guild for
 * hours and looks for repeated lines. Time is a clock moved by hand, and delayed talk is said only
 * when the errands are run.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { isResident, settle } from '../residents';
import { useTestServer } from '../testing';

const city = useTestServer();
const { World, Private, Guild } = net.ChatChannel;
const HOUR = 3600_000;

/** Lets time pass in which the server does what it has put off. */
function pass(seconds: number) {
  // Goes in steps of 5 seconds, because an errand can put off further ones, which then get their
  // turn in a later step.
  for (let i = 0; i < seconds; i += 5) {
    city.clock.now += 5000;
    city.server.world.runErrands();
  }
}

test('the town has talked while nobody was there, answers, and leaves players the word', async () => {
  const { world } = city.server;
  settle(world, 40);
  const player = await city.newPlayer();
  await player.gm('level', 9);
  const read = async () => (await player.client.send(CmdCode.GetChat, { channel: World })).chats;
  // Jumps without running errands: these lines are to come from what the first read recalls.
  city.clock.now += 3 * HOUR;
  const remembered = await read();
  expect(remembered.length).toBeGreaterThan(4);
  expect(remembered.every(({ sender }) => isResident(world.players.get(sender!.playerId)!))).toBe(true);
  const times = remembered.map(({ sendTime }) => sendTime);
  expect(times).toEqual(times.toSorted((a, b) => a - b));

  const say = (channel: net.ChatChannel, msg: string, targetPlayerId?: number) =>
    player.client.send(CmdCode.SendChat, { channel, type: net.ChatType.NormalMsg, msg, targetPlayerId });
  await say(World, '竞技场怎么去');
  // An answer takes 4 to 12 seconds. It is still the last line, as the town starts no talk of its
  // own within a minute of a player's words.
  pass(15);
  expect((await read()).at(-1)!.msg).toContain('竞技场16级开');

  const friend = remembered[0]!.sender!.playerId;
  await say(Private, '你好', friend);
  pass(60);
  const tabs = await player.client.send(CmdCode.GetPrivateChatTab);
  expect(tabs.PrivateChatTabs).toMatchObject([{ playerId: friend, notReadCount: 1 }]);

  pass(600);
  const before = (await read()).length;
  // The question and its answer make two, so more than that proves the town spoke unasked.
  expect(before).toBeGreaterThan(remembered.length + 2);
  // The town falls silent with the last player.
  player.client.close();
  // The server notices the closed connection a little later; until then the player counts as
  // online.
  await vi.waitFor(() => expect(player.saved.session?.socket).toBeUndefined());
  pass(1200);
  const other = await city.newPlayer({}, new NetClient());
  const quiet = (await other.client.send(CmdCode.GetChat, { channel: World })).chats;
  // Leaves room for lines already on their way and for the one that 20 quiet minutes let the new
  // reader recall.
  expect(quiet.length - before).toBeLessThan(5);
});

test('in a guild nobody says what somebody has just said there', async () => {
  settle(city.server.world, 160);
  const player = await city.newPlayer();
  await player.gm('level', 60);
  await player.client.send(CmdCode.GuildApply, {});
  const read = async (channel: net.ChatChannel) => (await player.client.send(CmdCode.GetChat, { channel })).chats;
  // Reading the World channel is what sets the talk going, in guilds as well.
  await read(World);
  for (let hour = 0; hour < 5; hour++) pass(3600);
  const said = (await read(Guild)).filter(({ sender, type }) => sender && type === net.ChatType.NormalMsg);
  expect(said.length).toBeGreaterThan(20);
  const words = said.map(({ msg }) => msg);
  // Compares each line with the three after it; the same words may return from the fourth on.
  expect(words.filter((msg, i) => words.slice(i + 1, i + 4).includes(msg))).toEqual([]);
});
