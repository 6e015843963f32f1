/*
 * Plays the guild's life against a test server: rights, founding, joining, leaving, the day's work
 * and the guilds of the residents. GuildProxy stands for one player, called me in the tests, while
 * the others act through clients of their own. After somebody else has acted, a test waits for one
 * more round trip before it reads the proxy, because the news comes as a push. Guilds stay in the
 * world from one test to the next, so names differ and the last test sets aside what was there
 * before.
 */
import { CmdCode, net } from '@gen/net';
import { allGuilds, makeGuild, removeGuild } from '@server/guilds';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ChatPrivateProxy } from '@/game/view/chat/ChatPrivateProxy';
import { ChatProxy } from '@/game/view/chat/ChatProxy';
import { Res, Stage } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildBuildBoxShowVO } from './GuildBuildBoxShowVO';
import { GuildHelper } from './GuildHelper';
import { GuildListDialog } from './GuildListDialog';
import { GuildProxy } from './GuildProxy';
import {
  GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT,
  GUILD_INFO_CHANGE_TYPE_AUTO_APPLY,
  GUILD_INFO_CHANGE_TYPE_BADGE,
  GUILD_INFO_CHANGE_TYPE_DECLARATION,
  GUILD_INFO_CHANGE_TYPE_NAME,
  LEAVE_LOSS,
  REJOIN_HOURS,
} from './guildRules';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;
const { Guild } = net.ChatChannel;
const { ALLOW, REJECT_ALL } = net.CmdApplyAction;
const city = useTestServer();

beforeAll(() => {
  const models: ProxyClass[] = [PlayerProxy, GuildProxy, ChatPrivateProxy, ChatProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
});
// The proxies live as long as the facade, so without this a test would begin with the guild of the
// one before.
beforeEach(() => AppFacade.it.renewProxies());

type Person = Awaited<ReturnType<typeof city.newPlayer>>;
/**
 * Asks for something that changes no guild and waits for the answer. What the server pushed before
 * it has arrived by then, so the proxy can be read.
 */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);
/**
 * Saved data is changed inside a task of the server's world, not from outside it.
 */
const change = (task: () => void) => city.server.world.change(undefined, task);

/** Somebody who may found a guild. */
async function grownUp(client?: NetClient) {
  // Enough to found a guild, which costs 500 diamonds, and enough contribution to see what leaving
  // takes away.
  const person = await city.newPlayer({ [Item.DIAMONDS]: 5000, [Item.GUILD_CONTRIBUTION]: 100 }, client);
  await person.gm('level', 20);
  change(() => {
    person.saved.other(person.id)!.vipLevel = 1;
  });
  // The latest person becomes the player of the client. A test therefore creates me after the
  // others, or GuildProxy would take somebody else's exit or role for its own.
  GlobalData.player.playerId = person.id;
  return person;
}

/**
 * Goes through the person's own client and past GuildProxy, so it leaves the proxy's fields to the
 * pushes. The promise rejects if the server refuses.
 */
const found = (person: Person, name: string, autoApply: boolean) =>
  person.client.send(CmdCode.GuildCreate, { badgeRefId: 1, name, declaration: '来坐', autoApply });

/** Somebody of each role, an applicant, and a stranger. */
async function crowd() {
  const people: Person[] = [];
  // One after another, so that their order is the order of the names below.
  for (let i = 0; i < 7; i++) people.push(await grownUp(new NetClient()));
  // The cast promises seven people, as many as the loop makes. A further role needs a name here, a
  // place in the cast and one more turn of the loop.
  const [president, vice, elite, member, other, applicant, stranger] = people as [
    Person,
    Person,
    Person,
    Person,
    Person,
    Person,
    Person,
  ];
  return { president, vice, elite, member, other, applicant, stranger };
}
type Crowd = Awaited<ReturnType<typeof crowd>>;
/**
 * The client is the one who tries, the crowd is there to find the one it is done to. The same act
 * can so be tried by each role in turn.
 */
type Act = (client: NetClient, crowd: Crowd) => Promise<unknown>;

/**
 * Nothing is sent yet: this gives back the act, which runs once the test calls it with a client.
 */
const edit =
  (type: number, param: string): Act =>
  client =>
    client.send(CmdCode.GuildChangeBaseInfo, { type, param });
/**
 * Takes the name of a role and not an id, because the table is written before any person exists.
 */
const appoint =
  (whom: keyof Crowd, type: net.CmdMemberType): Act =>
  (client, crowd) =>
    client.send(CmdCode.GuildNominate, { targetId: crowd[whom].id, type });
const kick =
  (whom: keyof Crowd): Act =>
  (client, crowd) =>
    client.send(CmdCode.GuildKickMember, { targetPlayerId: crowd[whom].id });

/** What the president, a vice-president, the elite and a member may do; somebody from outside may do nothing of it. */
const ACTIONS: [name: string, allowed: string, act: Act][] = [
  ['rename the guild', 'P', edit(GUILD_INFO_CHANGE_TYPE_NAME, '新名字')],
  ['change the badge', 'P', edit(GUILD_INFO_CHANGE_TYPE_BADGE, '3')],
  ['change the declaration', 'PV', edit(GUILD_INFO_CHANGE_TYPE_DECLARATION, '门开着')],
  ['change the bulletin', 'PV', edit(GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT, '今晚开席')],
  ['open the door', 'PV', edit(GUILD_INFO_CHANGE_TYPE_AUTO_APPLY, '1')],
  ['read the applications', 'PV', client => client.send(CmdCode.GuildApplyList)],
  [
    'accept somebody',
    'PV',
    (client, { applicant }) => client.send(CmdCode.GuildProcessApply, { type: ALLOW, targetId: applicant.id }),
  ],
  ['turn everybody away', 'PV', client => client.send(CmdCode.GuildProcessApply, { type: REJECT_ALL })],
  ['make a member elite', 'PV', appoint('other', ELITE)],
  ['take an office away', 'PV', appoint('elite', MEMBER)],
  ['pass the presidency on', 'P', appoint('other', PRESIDENT)],
  ['demote a vice-president', 'P', appoint('vice', MEMBER)],
  ['demote the president', '', appoint('president', MEMBER)],
  ['kick a member', 'PV', kick('other')],
  ['kick a vice-president', 'P', kick('vice')],
  ['kick the president', '', kick('president')],
  ['kick somebody from outside', '', kick('stranger')],
  ['see the members', 'PVEM', client => client.send(CmdCode.GuildMemberList)],
  ['read the diary', 'PVEM', client => client.send(CmdCode.GuildLogInfoList)],
  ['leave', 'PVEM', client => client.send(CmdCode.GuildExit)],
];

test('every role has its rights, and the server knows them', async () => {
  const people = await crowd();
  const { president, vice, elite, member, other, applicant, stranger } = people;
  // The applicant and the stranger are left out, as they belong to no guild. There is a second
  // plain member, so that somebody can be promoted or kicked while the first one tries it.
  const roles = [
    [president, PRESIDENT],
    [vice, VICE_PRESIDENT],
    [elite, ELITE],
    [member, MEMBER],
    [other, MEMBER],
  ] as const;
  // Builds the same guild anew before each attempt. An act that succeeds changes it, and the next
  // person would otherwise meet a guild without the applicant or with another president.
  const form = () =>
    change(() => {
      for (const guild of allGuilds(president.saved)) removeGuild(president.saved, guild);
      // Everybody is first put outside, the applicant and the stranger too. The time of leaving
      // goes back to 0, so that an exit in one attempt doesn't weigh on the next.
      for (const { saved } of Object.values(people)) {
        Object.assign(saved.other(saved.playerId)!, { guildId: 0, guildLeftAt: 0 });
      }
      const guild = makeGuild(president.saved, { name: '星光会', applicants: [applicant.id] });
      // Membership is written on both sides: the player knows his guildId, and the guild knows his
      // role.
      for (const [{ saved, id }, type] of roles) {
        saved.other(id)!.guildId = guild.id;
        guild.members[id] = { type, contribution: 0, built: [], tips: { day: 0, count: 0 } };
      }
    });

  for (const [name, allowed, act] of ACTIONS) {
    const able: string[] = [];
    // The letters are collected in this order, so the table has to write them in the same one:
    // PVEM, not VPEM. S doesn't occur in the table, which means that the stranger has to fail
    // everywhere.
    for (const [letter, { client }] of Object.entries({ P: president, V: vice, E: elite, M: member, S: stranger })) {
      form();
      // Any refusal counts as not allowed, whatever its reason. An act with a bad parameter would
      // look like one that nobody has the right to do.
      const isDone = await act(client, people).then(
        () => true,
        () => false,
      );
      if (isDone) able.push(letter);
    }
    // The name stands on both sides so that a failure shows which action it was. For renaming, the
    // president alone succeeds, and P is compared with P.
    expect([name, able.join('')]).toEqual([name, allowed]);
  }
});

test('who founds a guild pays, lets others in, and hears of them at once', async () => {
  const guest = await grownUp(new NetClient());
  const rival = await grownUp(new NetClient());
  const me = await grownUp();
  const { re } = GuildProxy;
  await re.sendGuildCreateReqMsg(2, '灯下小会', '慢慢来', false);
  // 5000 diamonds less the price of 500 leave 4500, and the reply alone has already made him
  // president in the proxy.
  expect([re.guildInfoData?.baseInfo?.name, re.powerType, me.count(Item.DIAMONDS)]).toEqual([
    '灯下小会',
    PRESIDENT,
    4500,
  ]);
  // The first name is taken already. The line after these attempts shows that a refusal costs
  // nothing.
  for (const name of ['灯下小会', '', '灯']) await expect(found(rival, name, true)).rejects.toThrow();
  expect(rival.count(Item.DIAMONDS)).toBe(5000);

  const { guildId } = re.guildInfoData!.baseInfo!;
  await guest.client.send(CmdCode.GuildApply, { guildId });
  // This guild doesn't let people in by itself, so the application waits and its count comes to
  // the president as a push.
  await listen();
  expect(re.applyListCount).toBe(1);
  await re.sendGuildProcessApplyReqMsg(ALLOW, guest.id);
  // The applicant is a member by now, and accepting him again has to fail.
  await expect(re.sendGuildProcessApplyReqMsg(ALLOW, guest.id)).rejects.toThrow();
  await listen();
  expect([re.applyListCount, re.guildInfoData?.baseInfo?.memberCount, guest.saved.guildId]).toEqual([0, 2, guildId]);

  // The new bulletin comes back as a push that names just what has changed; the declaration beside
  // it has to survive.
  await re.sendGuildChangeBaseInfoReqMsg(GUILD_INFO_CHANGE_TYPE_ANNOUNCEMENT, '今晚喝汤');
  await listen();
  expect(re.guildInfoData).toMatchObject({ bulletin: '今晚喝汤', baseInfo: { declaration: '慢慢来' } });

  // Passing the presidency on costs the founder his own office. He learns it from a push about his
  // role, and the name of the new president with it or soon after.
  await re.sendGuildNominateReqMsg(guest.id, PRESIDENT);
  await listen();
  expect([re.powerType, re.guildInfoData?.baseInfo?.presidentName]).toEqual([MEMBER, guest.saved.nickname]);
  await guest.client.send(CmdCode.PlayerRename, { nickname: '', newNickname: '新来的会长', isCheckNickname: true });
  await listen();
  expect(re.guildInfoData?.baseInfo?.presidentName).toBe('新来的会长');
});

test('without VIP one founds a guild once he has grown; its talk is his from then on, and no other one', async () => {
  const president = await grownUp(new NetClient());
  const me = await grownUp();
  // grownUp has given him a VIP level, which is taken away again here. At level 20 he is then
  // refused, and after the step to 40 he isn't.
  change(() => {
    me.saved.other(me.id)!.vipLevel = 0;
  });
  await expect(found(me, '白手起家会', true)).rejects.toThrow();
  await me.gm('level', 40);
  await found(president, '隔壁老会', true);
  const say = (msg: string) =>
    president.client.send(CmdCode.SendChat, { channel: Guild, type: net.ChatType.NormalMsg, msg });
  // Said before he joins: the text has to be there when he comes in, but it doesn't count as
  // unread. The next one, said while he is a member, does.
  await say('来了就是客');
  const talk = () => ChatProxy.re.getChannelChats(Guild).map(({ msg }) => msg);

  await GuildProxy.re.sendGuildApplyReqMsg(president.saved.guildId);
  await vi.waitFor(() => expect(talk()).toEqual(['来了就是客']));
  expect(ChatProxy.re.getChannelNotReadCount(Guild)).toBe(0);
  await say('茶好了');
  await vi.waitFor(() => expect(ChatProxy.re.getChannelNotReadCount(Guild)).toBe(1));
  await GuildProxy.re.sendGuildExitReqMsg();
  // With the guild its talk goes as well, both the texts and the count of unread ones.
  await vi.waitFor(() => expect([talk(), ChatProxy.re.getChannelNotReadCount(Guild)]).toEqual([[], 0]));
  // The clock hasn't moved since he left: founding a guild needs no rest, unlike joining one. The
  // 4500 that remain show that the refused attempt at the start cost nothing.
  await found(me, '白手起家会', true);
  expect(me.count(Item.DIAMONDS)).toBe(4500);
});

test('the president leaves and the guild is over: all lose a part, and rest before they join another one', async () => {
  const president = await grownUp(new NetClient());
  await found(president, '散伙饭会', true);
  const { re } = GuildProxy;
  const me = await grownUp();
  await re.sendGuildApplyReqMsg(president.saved.guildId);
  // Who is let in at once waits for nobody's answer.
  expect(re.appliedGuildIds).toEqual([]);
  await listen();
  expect(re.guildInfoData?.baseInfo?.name).toBe('散伙饭会');
  // Who was still a member when he was asked whether he wants to leave doesn't end it.
  await expect(president.client.send(CmdCode.GuildExit, { asMember: true })).rejects.toThrow();
  // The same request without asMember goes through, and the guild ends with its president.
  await president.client.send(CmdCode.GuildExit);
  await listen();
  // The member did nothing himself, yet he loses his guild and the same part of his contribution
  // as one who leaves.
  expect([re.guildInfoData, me.saved.guildId, me.count(Item.GUILD_CONTRIBUTION)]).toEqual([
    undefined,
    0,
    100 - LEAVE_LOSS,
  ]);

  await found(president, '再来一桌会', true);
  const { guildId } = president.saved;
  // The president could found again at once, but the member has to rest before he joins. The next
  // lines move the clock by exactly that time, which is enough.
  await expect(re.sendGuildApplyReqMsg(guildId)).rejects.toThrow();
  city.clock.now += REJOIN_HOURS * 3600_000;
  await re.sendGuildApplyReqMsg(guildId);
  expect(me.saved.guildId).toBe(guildId);
});

test('who has been let in is not asked again while the court is on its way', async () => {
  await found(await grownUp(new NetClient()), '敞开门会', true);
  // A fresh player, because sendGuildApplyReqMsg looks at the guildId here and one from an earlier
  // test would change what it does.
  GlobalData.player = new Player();
  await grownUp();
  Stage.it.enableRenderGroup();
  // The windows open without loading real skins and pictures.
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  // A promise that never settles holds the moment between being let in and seeing the court, and
  // the test can tap in the middle of it.
  const coming = vi.spyOn(GuildHelper, 'open').mockReturnValue(new Promise(() => {}));
  const { it: windows } = ViewMgr;
  const open = () => windows.views.map(view => view.getMediatorName());
  await windows.push(GuildListDialog);
  const { btnRandom } = windows.getMediator<GuildListDialog>(GuildListDialog.NAME)!.ui;
  await GuildProxy.re.sendGuildInfoListReqMsg();
  expect(btnRandom.displayed).toBe(true);
  await GuildProxy.re.sendGuildApplyReqMsg();
  await vi.waitFor(() => expect(coming).toHaveBeenCalled());
  // The button is tapped although the player already has a guild. No further window may open over
  // the list.
  Stage.it.touch.tapOn(btnRandom);
  // A window may be loaded by a dynamic import. Without waiting for it, the check below could pass
  // just because the window hadn't come yet.
  await vi.dynamicImportSettled();
  expect(open()).toEqual([GuildListDialog.NAME]);
  // The window manager is shared, so the windows are closed for the tests that follow.
  windows.popAll();
});

test('the day’s work fills the boxes, each box opens once, and an idle friend is reminded twice', async () => {
  const friend = await grownUp(new NetClient());
  const me = await grownUp();
  const { re } = GuildProxy;
  await re.sendGuildCreateReqMsg(1, '砖瓦小会', '有砖', true);
  const { guildId } = re.guildInfoData!.baseInfo!;
  await friend.client.send(CmdCode.GuildApply, { guildId });
  // Counted after the founding, so its price is not part of the difference below.
  const [before, hammer] = [me.count(Item.DIAMONDS), 200110];

  await re.construction.sendGuildConstructInfoReqMsg();
  await re.construction.sendGuildConstructReqMsg(1);
  await expect(re.construction.sendGuildConstructReqMsg(1)).rejects.toThrow();
  // One kind of work doesn't shut out another, but the same kind is refused the second time that
  // day.
  await re.construction.sendGuildConstructReqMsg(3);
  await expect(re.construction.sendGuildConstructReqMsg(3)).rejects.toThrow();
  await re.sendGuildInfoReqMsg();
  // Two works by the same player give 220 points together and still count him as one person.
  expect(re.guildInfoData).toMatchObject({ dailyGuildExp: 220, isConstruct: true, constructPeopleNum: 1 });
  expect(before - me.count(Item.DIAMONDS)).toBe(100);

  await me.gm('item', hammer, 2);
  await me.client.send(CmdCode.ItemUse, { itemRefId: hammer, useCount: 2, extParams: '' });
  await listen();
  // Two hammers add 160 to the 220, which is 80 for each.
  expect(re.guildInfoData?.dailyGuildExp).toBe(380);
  // At 380 points the first three boxes are in state 1 and the last two in state 0. The first can
  // then be opened a single time, and the fifth is refused.
  expect([0, 1, 2, 3, 4].map(i => GuildBuildBoxShowVO.current().getStateOfIndex(i))).toEqual([1, 1, 1, 0, 0]);
  await re.construction.sendGuildConstructBoxRewardReqMsg(1);
  await expect(re.construction.sendGuildConstructBoxRewardReqMsg(1)).rejects.toThrow();
  await expect(re.construction.sendGuildConstructBoxRewardReqMsg(5)).rejects.toThrow();

  await re.construction.sendGuildConstructTips(friend.id, guildId);
  await re.construction.sendGuildConstructTips(friend.id, guildId);
  // Two reminders to the same friend go through, and the third on this day doesn't.
  await expect(re.construction.sendGuildConstructTips(friend.id, guildId)).rejects.toThrow();
  await re.construction.sendGuildConstructHistory();
  // The friend who has done nothing is in the history too, with 0 beside the player's 380.
  expect(re.construction.guildConstructHistoryData.map(({ daily }) => daily)).toEqual([0, 380]);

  await friend.client.send(CmdCode.GuildConstruct, { refId: 1 });
  await listen();
  // The friend is the second person to build today, and the proxy hears it from a push without
  // asking.
  expect(re.guildInfoData?.constructPeopleNum).toBe(2);
  // Who was sent away while he paid has paid nothing.
  await friend.gm('item', hammer, 1);
  await re.sendGuildKickMemberReqMsg(friend.id);
  await expect(friend.client.send(CmdCode.GuildConstruct, { refId: 3 })).rejects.toThrow();
  await expect(
    friend.client.send(CmdCode.ItemUse, { itemRefId: hammer, useCount: 1, extParams: '' }),
  ).rejects.toThrow();
  // He still has all his diamonds, although he built with refId 1 before: that work costs none,
  // and the refused one with refId 3 took none. The hammer is still his as well.
  expect([friend.count(Item.DIAMONDS), friend.count(hammer)]).toEqual([5000, 1]);
});

test('the guilds of the residents are there from the first day, and open to newcomers', async () => {
  const me = await grownUp();
  // Noted before the residents settle, since earlier tests have left guilds in this world. What
  // isn't in this set is new.
  const founded = new Set(allGuilds(me.saved).map(({ id }) => id));
  settle(city.server.world, 160);
  const { re } = GuildProxy;
  const { guildInfos } = await re.sendGuildInfoListReqMsg();
  const known = guildInfos.filter(({ guildId }) => !founded.has(guildId));
  expect(known).toHaveLength(30);
  const leaders = allGuilds(me.saved).map(({ members }) =>
    Object.values(members).filter(({ type }) => type === PRESIDENT),
  );
  // Holds for the guilds of earlier tests as well, not just for those of the residents.
  expect(leaders.every(({ length }) => length === 1)).toBe(true);

  // What they did before anybody came happened on other days, in this order.
  const diaries = allGuilds(me.saved).map(({ logs }) => logs.map(({ createTime }) => createTime));
  // toSorted makes a copy, so the diaries are compared with their own sorted times and not with
  // themselves.
  expect(diaries).toEqual(diaries.map(times => times.toSorted((a, b) => a - b)));
  // zeroPoint brings each time to the start of its day, and the set counts different days: entries
  // from at least three are needed.
  expect(new Set(diaries.flat().map(time => TimerUtils.zeroPoint(time))).size).toBeGreaterThan(2);

  const careful = known.find(({ autoApply }) => !autoApply)!;
  // This guild doesn't let people in by itself, so right after the request he still has none. Half
  // a minute later the world's errands run, and the residents have answered.
  await re.sendGuildApplyReqMsg(careful.guildId);
  expect(me.saved.guildId).toBe(0);
  city.clock.now += 30_000;
  city.server.world.runErrands();
  await listen();
  // He asks for his new guild as soon as he hears of it.
  await listen();
  expect(re.guildInfoData?.baseInfo?.guildId).toBe(careful.guildId);
});
