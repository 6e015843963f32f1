/*
 * Plays the guild's night through against a test server, from the player's proxy down to mail,
 * chat and the guild log. The first test follows one night in order: refused before it begins,
 * judged, ranked, then paid by mail. The second follows the calls that members send to those who
 * are missing. Both move the server's time by gm commands, and the steps build on each other, so
 * their order matters.
 */
import { CmdCode, net } from '@gen/net';
import { enter } from '@server/guild/membership';
import { makeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { startLook } from '@/game/view/dress/dressRules';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';

const city = useTestServer({ level: 8 });
const SPLENDID = 508085;

// Both are needed: the night's proxy sets a timer in ExpireTimerProxy whenever it takes in the
// members.
beforeAll(() => {
  AppFacade.it.registerProxy(ExpireTimerProxy);
  AppFacade.it.registerProxy(GuildNoctivagantProxy);
});

/**
 * Founds a guild for one player and lets the others enter within a single change of the world.
 * Both tests also pass the founder's own id among the ids.
 */
function gather(name: string, { saved }: Awaited<ReturnType<typeof city.newPlayer>>, ids: number[]) {
  city.server.world.change(undefined, () => {
    const guild = makeGuild(saved, { name });
    for (const id of ids) enter(saved.other(id)!, guild);
  });
}

test('members dress up and are judged, each star is paid once, and the places come by mail', async () => {
  // The proxy speaks through NetClient.it, so the rival gets a NetClient of his own to act beside
  // the player.
  const rival = await city.newPlayer({ [SPLENDID]: 1 }, new NetClient());
  const me = await city.newPlayer({ [SPLENDID]: 1 });
  const { re } = GuildNoctivagantProxy;
  // The proxy finds its own entry by this id; without it own would be undefined and
  // isJoinActivity() would stay false.
  GlobalData.player.playerId = me.id;
  const gm = async (command: string, ...arg: string[]) => {
    await me.client.send(CmdCode.GMCommand, { command, arg });
    // The rules of the night go by TimerUtils.serverTime, so it has to follow each time a command
    // moves the server's clock.
    TimerUtils.serverTime = me.saved.now;
  };
  settle(city.server.world, 3);
  // The Set drops the player's own id if everybody lists it as well.
  const ids = new Set([me.id, ...me.saved.everybody.map(({ playerId }) => playerId)]);
  gather('灯笼会', me, [...ids]);
  const plain = startLook(false);
  const fine = ClothingSuitRefMgr.it.getPieces({ refId: SPLENDID });
  // Before the evening a look is refused, and the reason appears as a tip.
  await expect(re.sendGuildNoctivagantDress(plain)).rejects.toThrow();
  expect(tips.at(-1)).toBe('灯笼都收了，明晚再来');

  await gm('evening', 'noctivagant');
  await re.sendGuildNoctivagantInfo();
  expect([re.isOpening(), re.isJoinActivity()]).toEqual([true, false]);
  const first = await re.sendGuildNoctivagantDress(plain);
  expect(first.reward.length).toBeGreaterThan(0);
  // The same look earns the same stars, and these have been paid, so the reward is empty this
  // time.
  expect((await re.sendGuildNoctivagantDress(plain)).reward).toEqual([]);
  expect(re.isJoinActivity()).toBe(true);
  const better = await re.sendGuildNoctivagantDress(fine);
  expect(better.score).toBeGreaterThan(first.score);
  await re.sendGuildNoctivagantDress(plain);
  // Going back to the plain look gets a reply, but the list keeps the better score.
  expect(re.own!.score).toBe(better.score);

  // The rival is left out because he has to dress later, at a moment the test chooses.
  const sleeper = re.members.find(({ look, playerId }) => !look && playerId !== rival.id)!;
  await re.sendGuildNoctivagantTips(sleeper.playerId);
  // The same member cannot be called twice in one night.
  await expect(re.sendGuildNoctivagantTips(sleeper.playerId)).rejects.toThrow();
  // The called member comes after a while: the clock goes 20 seconds on, the world runs what is
  // due, and the heartbeat brings the player up to date.
  city.clock.now += 20_000;
  city.server.world.runErrands();
  await me.client.send(CmdCode.HeartBeat);
  expect(re.members.find(({ playerId }) => playerId === sleeper.playerId)!.look).toBeTruthy();

  // Among equals the earlier one is ahead.
  await rival.client.send(CmdCode.GuildNoctivagantDress, { clothingRefId: fine });
  await me.client.send(CmdCode.HeartBeat);
  const equals = re.members.filter(({ playerId }) => [me.id, rival.id].includes(playerId));
  // Both wore the same suit and so scored the same; the player wore it first and stays ahead.
  expect(equals.map(({ playerId }) => playerId)).toEqual([me.id, rival.id]);
  // Who leaves the guild keeps his stars and has no place.
  await rival.client.send(CmdCode.GuildExit);
  await gm('clock', '60');
  const letters = async ({ client }: typeof me) =>
    (await client.send(CmdCode.EmailList)).email.filter(({ content }) => content.includes('灯笼会'));
  // Exactly one letter names the guild, and it holds diamonds; any second one would show up in
  // others.
  const [letter, ...others] = await letters(me);
  expect([letter!.attachment.includes(`${Item.DIAMONDS}`), others]).toEqual([true, []]);
  expect(await letters(rival)).toEqual([]);
  await gm('days', '1');
  // Another day passes without a look from the player, and no second letter comes.
  expect(await letters(me)).toHaveLength(1);
  const { logInfos } = await me.client.send(CmdCode.GuildLogInfoList);
  expect(logInfos.some(({ content }) => content.includes('霓裳夜'))).toBe(true);
});

// Three members are enough here: while two or more are missing the call uses one phrase, and for
// the last one another.
test('a call to the night greets nobody who has come, or when it is over, and misses only the last one', async () => {
  const [host, early, late] = [
    await city.newPlayer(),
    await city.newPlayer({}, new NetClient()),
    await city.newPlayer({}, new NetClient()),
  ];
  gather('等人会', host, [host.id, early.id, late.id]);
  await host.gm('evening', 'noctivagant');
  const call = ({ id: playerId }: typeof host) => host.client.send(CmdCode.GuildNoctivagantTips, { playerId });
  const dress = ({ client }: typeof host) =>
    client.send(CmdCode.GuildNoctivagantDress, { clothingRefId: startLook(false) });
  // Reads the unread normal messages of the system channel and keeps what follows the last
  // full-width comma. A text such as 甲，乙，丙 gives 丙, so the names in front need not be known.
  const greetings = async ({ client }: typeof host) =>
    (await client.send(CmdCode.GetChat, { channel: net.ChatChannel.System })).chats.flatMap(({ msg, type, isRead }) =>
      type === net.ChatType.NormalMsg && !isRead ? msg.split('，').at(-1)! : [],
    );

  await call(early);
  expect(await greetings(early)).toEqual(['给您留了一盏。']);
  // The host has to dress as well, or the late one would not be the last one missing.
  for (const member of [early, host]) await dress(member);
  expect(await greetings(early)).toEqual([]);
  await call(late);
  expect(await greetings(late)).toEqual(['就差您了。']);
  await host.gm('days', 1);
  // The greeting belonged to that night and is gone a day later, though it was not answered.
  expect(await greetings(late)).toEqual([]);
});
