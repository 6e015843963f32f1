/*
 * Plays the workshop through its proxy against a test server: making and selling a product, joint
 * listings, invitations that lapse, and the automatic mode. The proxies are registered once and
 * shared, whereas the tests make their own players through maker, which also loads the project
 * list. Tests that need a certain chance or stock replace Math.random or getCount with spies, and
 * time passes by moving the server's clock forward.
 */
import { CmdCode, net } from '@gen/net';
import { settle } from '@server/residents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eGetWayType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestmentMainView } from './InvestmentMainView';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentUtils } from './InvestmentUtils';
import { elistType, eState, WHOLE } from './investmentRules';
import { rewardOf } from './item/rewardList';
import { SelectCombineDialog } from './SelectCombineDialog';

const town = useTestServer();
const { clock, newPlayer, restart } = town;
AppFacade.it.registerProxy(ExpireTimerProxy);
AppFacade.it.registerProxy(FuncOpenProxy);
AppFacade.it.registerProxy(ItemProxy);
const re = AppFacade.it.registerProxy(InvestmentProxy);
/**
 * Success is taken out by name; Stops keeps the remaining result types under their full names.
 */
const { Quick_Result_Type_Success: Success, ...Stops } = net.CmdInvestmentQuickResultType;

beforeAll(loadTablesFromDisk);

/**
 * The given items are spread last, so a caller may also override the billion dollars. The level is
 * raised before the project list is fetched.
 */
async function maker(items: Record<number, number> = {}) {
  const player = await newPlayer({ [Item.DOLLAR]: 1e9, ...items });
  const { gm } = player;
  await gm('level', 106);
  await re.send1650();
  return Object.assign(player, { gm });
}

/**
 * Functions rather than lists, because starting, finishing or refreshing a project changes what
 * the proxy holds.
 */
const offers = () => re.projects.getTypeInvestmentInfoVOs1(eState.notAccepted);
const finished = () => re.projects.getTypeInvestmentInfoVOs1(eState.endOfProject);

/**
 * Takes one project from offer to finished product and returns its id. Nothing else may be in
 * progress, and the player needs enough injections, because the number of steps varies and slips
 * use some up too.
 */
async function make() {
  await re.send1653(offers()[0]!.baseInfo.uniqueId);
  const { uniqueId } = re.projects.current!.baseInfo;
  while (re.projects.current!.progress < WHOLE) await re.sendInjection(uniqueId);
  await re.sendEnd(uniqueId);
  return uniqueId;
}

test('a product is begun, made step by step, sold, and gone', async () => {
  const player = await maker({ [Item.INJECTION_NUM]: 50 });
  expect(offers()).toHaveLength(4);
  await re.send1653(offers()[0]!.baseInfo.uniqueId);
  const { uniqueId } = re.projects.current!.baseInfo;
  // The begun project is no longer notAccepted, and still four are offered, so its place has been
  // filled.
  expect(offers()).toHaveLength(4);
  await expect(re.send1653(offers()[0]!.baseInfo.uniqueId)).rejects.toThrow();
  await expect(re.sendEnd(uniqueId)).rejects.toThrow();
  expect(tips).toEqual(['先把手上这件做完', '还没做完呢，再等等']);
  // Counted after the refused calls, so that the difference below covers just the loop.
  const before = player.count(Item.INJECTION_NUM);
  let slips = 0;
  while (re.projects.current!.progress < WHOLE) {
    // Taken before the next step, to compare the previous slip with the new reply.
    const { injectionInfo } = re.projects.current!;
    const { info } = await re.sendInjection(uniqueId);
    // Nobody slips twice in a row.
    if (injectionInfo!.isSlip) expect(info.injectionInfo!.isSlip).toBe(false);
    slips += Number(info.injectionInfo!.isSlip);
  }
  const used = before - player.count(Item.INJECTION_NUM);
  // A slip costs an injection as well, so slips are subtracted before the number of real steps is
  // checked: 9 used with 2 slips gives 7, which is still allowed.
  expect(used - slips).toBeGreaterThanOrEqual(3);
  expect(used - slips).toBeLessThanOrEqual(7);
  await re.sendEnd(uniqueId);
  const diamonds = player.count(Item.DIAMONDS);
  await re.sendQuickListing(uniqueId);
  expect(re.projects.products).toEqual([]);
  expect(player.count(Item.DIAMONDS)).toBeGreaterThan(diamonds);
  await expect(re.sendQuickListing(uniqueId)).rejects.toThrow();
  expect(InvestmentUtils.getTotalInvestmentHistoryInfoVONum()).toBe(1);
});

test('whatever chance says, there are four different projects', async () => {
  const player = await maker({ [Item.PROJECT_CARD]: 100 });
  // Chance is fixed at 0, 0.01 and so on up to 0.99. Each refresh costs one card, so the hundred
  // cards are used up exactly.
  for (let i = 0; i < 100; i++) {
    vi.spyOn(Math, 'random').mockReturnValue(i / 100);
    await re.sendRefresh();
    // A set drops duplicates, so a size of 4 means four different kinds.
    expect(new Set(offers().map(({ baseInfo }) => baseInfo.investmentRefId)).size).toBe(4);
  }
  vi.restoreAllMocks();
  expect(player.count(Item.PROJECT_CARD)).toBe(0);
});

test('what is finished survives a new start of the server; the cabinet holds six', async () => {
  const player = await maker({ [Item.INJECTION_NUM]: 200 });
  for (let i = 0; i < 6; i++) await make();
  await expect(re.send1653(offers()[0]!.baseInfo.uniqueId)).rejects.toThrow();
  expect(tips).toEqual(['成品已达上限']);
  // The client's own check is tried next. A count of 100 for whatever is asked keeps a lack of
  // items from being the reason for its refusal.
  vi.spyOn(UIHelper, 'showTips').mockImplementation(() => {});
  vi.spyOn(ItemProxy.re, 'getCount').mockReturnValue(100);
  expect(InvestmentUtils.investmentJudge()).toBe(false);
  expect(UIHelper.showTips).toHaveBeenCalledWith('成品已达上限');
  vi.restoreAllMocks();
  expect(player.saved).toBeTruthy();
  await restart();
  // The call is repeated until it succeeds, for five seconds at most, because the connection has
  // to come back after the restart.
  await vi.waitFor(() => re.send1650(), 5000);
  expect(finished()).toHaveLength(6);
});

test('a friend who was asked lists something beside it, and the reward waits', async () => {
  const player = await maker({ [Item.INJECTION_NUM]: 200 });
  // A client of its own lets the second player act beside the first, whose state the proxy holds.
  const other = await newPlayer({}, new NetClient());
  await other.gm('level', 106);
  const id = await make();
  // Three refusals in the order of the tips: the other is not a friend yet, the partner is the
  // player himself, and the product with id 7 cannot be had.
  await expect(re.send1658(elistType.Friend, id, other.id)).rejects.toThrow();
  await expect(re.sendListingTogether(id, player.id, id)).rejects.toThrow();
  await expect(re.sendListingTogether(id, other.id, 7)).rejects.toThrow();
  expect(tips).toEqual(['非好友无法发送研制邀请', '不能与自己联合研发宝物', '此项目已经过期,对方项目已经研发完毕']);
  // One applies and the other accepts; after that the same invitation that was refused above goes
  // through.
  await other.client.send(CmdCode.FriendApply, { playerId: player.id });
  await player.client.send(CmdCode.FriendApplyOpera, { type: 1, playerId: other.id });
  await re.send1658(elistType.Friend, id, other.id);
  const asked = await other.client.send(CmdCode.InvestmentPersonalInvited);
  expect(asked.info).toMatchObject([{ playerId: player.id, friend: true, baseInfo: { uniqueId: id } }]);
  // The friend makes something, too, and accepts.
  await other.gm('item', Item.INJECTION_NUM, 90);
  await other.gm('item', Item.DOLLAR, 90000000);
  const { info } = await other.client.send(CmdCode.InvestmentList);
  const { uniqueId } = info[0]!.baseInfo;
  await other.client.send(CmdCode.InvestmentBegin, { uniqueId });
  // The friend acts through the bare client, so his progress is read from each reply until it
  // reaches 400.
  for (let done = 0; done < WHOLE; ) {
    const reply = await other.client.send(CmdCode.InvestmentInjection, { uniqueId });
    done = reply.info.injectionInfo!.injectionProcess.count;
  }
  await other.client.send(CmdCode.InvestmentEnd, { uniqueId });
  const together = { myUniqueId: uniqueId, targetPlayerId: player.id, targetUniqueId: id };
  const sold = await other.client.send(CmdCode.InvestmentListingTogether, together);
  expect(sold.targetReward.length).toBeGreaterThan(0);
  // The sale was the friend's request, so the first player learns of it by a message of its own
  // and the test has to wait for it.
  await expect.poll(() => re.projects.products[0]?.hasReward).toBe(true);
  expect(re.projects.products[0]!.invitedFor(other.id)).toBe(0);
  expect((await other.client.send(CmdCode.InvestmentPersonalInvited)).info).toEqual([]);
  // What the row promises is paid.
  const promised = rewardOf(re.projects.products[0]!.baseInfo)[0]!.count;
  // Read before collecting, like the promised sum, because sendReward takes the product out of the
  // list.
  const coins = player.count(Item.DOLLAR);
  await re.sendReward(id);
  expect(player.count(Item.DOLLAR) - coins).toBe(promised);
  expect(re.projects.products).toEqual([]);
  await expect(re.sendReward(id)).rejects.toThrow();
});

test('who asked is gone from the list when his question has lapsed, and so is what it opened', async () => {
  const player = await maker();
  // Pictures and skins are not loaded, so the dialog can open without them.
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  // Close enough to lapse while the last poll, which waits up to five seconds, is still running.
  const endTime = TimerUtils.serverTime + 1000;
  const baseInfo = {
    uniqueId: 1,
    identityRefId: 1,
    investmentRefId: 1,
    investmentOrder: 1,
    state: eState.endOfProject,
  };
  const info = [{ playerId: 7, nickname: '阿七', guildId: 0, friend: true, baseInfo, endTime }];
  const told = vi.fn();
  // Counts how often listeners are told: once when the invitation arrives and once when it lapses.
  EventCenter.ED.on(CmdCode.InvestmentPersonalInvited, null, told);
  await player.gm('push', 'InvestmentPersonalInvitedChangeBc', JSON.stringify({ info }));
  await expect.poll(() => re.getInvitedsInfoVOs().length).toBe(1);
  await ViewMgr.it.push(SelectCombineDialog, re.getInvitedsInfoVOs()[0]!);
  const isOpen = () => !!ViewMgr.it.getMediator(SelectCombineDialog.NAME);
  expect(isOpen()).toBe(true);
  // List and count are polled as a pair, so both must be right at the same moment: no invitation
  // left, two notices given.
  await expect.poll(() => [re.getInvitedsInfoVOs().length, told.mock.calls.length], { timeout: 5000 }).toEqual([0, 2]);
  expect(isOpen()).toBe(false);
});

test('the automatic mode keeps to its settings and says why it stops', async () => {
  const player = await maker({ [Item.INJECTION_NUM]: 60, [Item.PROJECT_CARD]: 5 });
  const config = { autoChooseOrder: 5, autoRefresh: false, autoNotFit: false, coopType: [], publishOrder: 1 };
  // Every call starts again from config, so a change does not carry over: autoRefresh, set to true
  // for the second case, is false again in the third.
  const set = (change: object) => re.send1673({ ...config, publishType: [elistType.World], ...change });
  const run = async () => (await player.client.send(CmdCode.InvestmentQuickStart)).results[0]!;
  await re.send1650();
  // Refreshes until no offer of order 5 is left, which makes sure that the first run finds nothing
  // to its taste.
  while (re.projects.isInvestmentInfoVO(eState.notAccepted, 5)) await re.sendRefresh();
  const tickets = player.count(Item.PROJECT_CARD);
  await set({});
  expect((await run()).resultType).toBe(Stops.Quick_Result_Type_Not_Fit);
  expect(player.count(Item.PROJECT_CARD)).toBe(tickets);
  await set({ autoRefresh: true });
  expect((await run()).resultType).toBe(Stops.Quick_Result_Type_Not_Project);
  // One run makes one refresh and reports it, so exactly one ticket is gone.
  expect(player.count(Item.PROJECT_CARD)).toBe(tickets - 1);
  await set({ autoChooseOrder: 1 });
  let last = await run();
  // A run is a single step, so it is repeated for as long as the project is being developed.
  while (last.info?.baseInfo.state === eState.developing) last = await run();
  expect([last.resultType, last.published]).toEqual([Success, [elistType.World]]);
  // Nobody came by: it is sold alone the next day.
  clock.now += 86_400_000;
  await re.send1650();
  expect(re.projects.products[0]).toMatchObject({ hasReward: true });
  // Without a friend nobody can be asked, and nothing is promised.
  await set({ autoChooseOrder: 1, publishType: [elistType.Friend] });
  // The body must come first: last still holds the finished product of the earlier run, and a
  // plain while would end before anything was begun.
  do last = await run();
  while (last.info?.baseInfo.state === eState.developing);
  expect([last.resultType, last.published]).toEqual([Success, []]);
  // The same order twice in coopType is refused.
  const bad = set({ coopType: [1, 1] });
  await expect(bad).rejects.toThrow();
  GlobalData.player.level = 1;
});

test('without refresh tickets the automatic mode still finishes what is on the bench', async () => {
  await maker({ [Item.INJECTION_NUM]: 10 });
  // Only refresh tickets are lacking; of everything else there is plenty, so nothing but the
  // tickets can stop the check.
  vi.spyOn(ItemProxy.re, 'getCount').mockImplementation(item => (item === Item.PROJECT_CARD ? 0 : 1e12));
  vi.spyOn(re.projects, 'isInvestmentInfoVO').mockReturnValue(false);
  const ask = vi.spyOn(ItemUtils, 'showCommonItemDetail').mockResolvedValue();
  // Written straight into the proxy's settings, without asking the server.
  Object.assign(re.getQuickConfig(), { autoRefresh: true, autoNotFit: false });
  expect(InvestmentUtils.investmentJudge()).toBe(false);
  await re.send1653(offers()[0]!.baseInfo.uniqueId);
  expect(InvestmentUtils.investmentJudge()).toBe(true);
  // Asked once over both checks: the first wanted a refresh, the second had a project in hand and
  // needed none.
  expect(ask).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

test('a neighbour answers within the hour, and gives what he has only once', async () => {
  const player = await maker({ [Item.INJECTION_NUM]: 200 });
  const { world } = town.server;
  settle(world, 12);
  const neighbour = [...world.players.values()].find(({ openId }) => openId.startsWith('resident-'))!;
  // The friendship is written directly into the saved player, since no client plays the neighbour
  // and could accept.
  world.change(player.saved, () => Object.assign(player.saved, { friends: [neighbour.playerId] }));
  const id = await make();
  await re.send1658(elistType.Friend, id, neighbour.playerId);
  // A fixed chance keeps the neighbour's answer from depending on luck; the clock then moves on by
  // one hour.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  clock.now += 3_600_000;
  await re.send1650();
  expect(re.projects.getInvestmentInfoVO(id)).toMatchObject({ hasReward: true });
  vi.restoreAllMocks();
  await re.sendReward(id);
  expect(re.getCount(neighbour.playerId)).toBe(1);

  clock.now += 3_600_000;
  // Two products, so that the second attempt fails because of the neighbour's spent offer and not
  // for want of something to list. They are made one after the other, as only one may be in
  // progress.
  const own = [await make(), await make()] as const;
  await re.requestInWorld();
  const { playerId, baseInfo } = re.worldInfos[0]!;
  await re.sendListingTogether(own[0], playerId, baseInfo.uniqueId);
  await expect(re.sendListingTogether(own[1], playerId, baseInfo.uniqueId)).rejects.toThrow();
  await re.requestInWorld();
  expect(re.worldInfos.map(one => one.playerId)).not.toContain(playerId);
});

test('what the automatic mode has begun lies on the workbench, also when its last answer comes after its window', async () => {
  await maker({ [Item.INJECTION_NUM]: 50 });
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  // Replaced by a spy, so the way to the workbench is recorded but no window opens; that is why
  // the list of views ends up empty.
  const way = vi.spyOn(GetWayMgr.it, 'pushMediatorOfIdWithoutArgs').mockReturnValue(true);
  await ViewMgr.it.push(InvestmentMainView);
  // The window is open before the first automatic step, and the loop ends as soon as a project has
  // been begun.
  while (!re.projects.current) await re.send1674();
  expect(way).toHaveBeenCalledExactlyOnceWith(eGetWayType.investor);
  expect(ViewMgr.it.views).toEqual([]);
});
