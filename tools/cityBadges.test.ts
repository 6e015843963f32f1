/*
 * Plays a town ahead to a given level, saves it, serves it from a real server and logs the client
 * in, to see which badges then call the player. comeBackAt does this around each visit and clears
 * up afterwards, because the client's proxies, mediators and connection are shared by all tests
 * here. Inside a visit lit() tells which functions show a badge, and `follow` does what would
 * silence them. The last test needs no login: it only compares the registered badge controllers
 * with what the city listens to.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { net } from '@gen/net';
import { PLANS } from '@server/activities';
import { startServer } from '@server/main';
import { loadTables } from '@server/tables';
import { device, useBrowserSocket } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BootstrapModels } from '@/boot/BootstrapModels';
import { eShopId, eOpenRefId as Fn } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { BanquetProxy } from '@/game/view/banquet/BanquetProxy';
import { cityBadge, drawerBadge, homeBadge, streetBadge } from '@/game/view/common/badgePath';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { EmailProxy } from '@/game/view/email/EmailProxy';
import { IdentityProxy } from '@/game/view/identity/IdentityProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RankStageRewardProxy } from '@/game/view/race/RankStageRewardProxy';
import { calls, QUIET } from '@/game/view/redPoint/cityCtrl';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { TalentRecruitProxy } from '@/game/view/talentRecruit/TalentRecruitProxy';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SteadyPlayer } from './economy/steadyPlayer.ts';

// Icons show once their ways are known.
import.meta.glob('/src/game/view/*/routes.ts', { eager: true });

/**
 * In seconds, like player.seconds.
 */
const MINUTE = 60;
const { rankActivity } = net.CmdEnumActivityType;
const { Achieved } = net.TaskState;
const { dailyType, achievementType, identityTask } = net.CmdTaskType;

beforeAll(async () => {
  await loadTables();
  useBrowserSocket();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
  // Badge controllers ask this hook whether a function is open; here the answer comes from
  // OpenMgr.
  RPBaseCtrl.isOpen = fnId => OpenMgr.it.checkOpenId(fnId);
});

/** The game as somebody finds it who has played sensibly up to this level, and has looked into no other corner of it. */
async function comeBackAt(level: number, visit: () => Promise<void>) {
  const player = new SteadyPlayer();
  // Small steps of 1 for the first 600 seconds, then steps of 30, which keep the long way to a
  // higher level short. The level is checked between steps.
  while (player.me.level < level) {
    player.play();
    player.wait(player.seconds < 10 * MINUTE ? 1 : 30);
  }
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  // The server gets the parent folder as its dataDir and has to find the town in it, so the save
  // must come before the start.
  player.town.save(join(dataDir, 'server-1'));
  // Port 0 lets the system pick a free one, which is read back from server.port. The clock is the
  // player's own, so that the server goes on at the time where the played game stopped.
  const server = await startServer({ port: 0, dataDir, clock: () => player.me.now });
  try {
    await NetClient.it.connect(`ws://127.0.0.1:${server.port}`);
    // The ticket is made for the openId of the played character, so the client comes back as that
    // one and not as a newcomer.
    await LoginGameProxy.re.login(device(server.accounts.ticket(player.me.openId)));
    AppFacade.it.registerMediator(new RPMediator());
    await visit();
  } finally {
    // Runs after a failed visit too. The server is closed before its folder is deleted, and the
    // mediator goes so that the next visit can register a new one.
    AppFacade.it.removeMediator(RPMediator.NAME);
    NetClient.it.close();
    await server.close();
    player.town.end();
    rmSync(dataDir, { recursive: true });
  }
}

/** The functions whose icons or buildings show a badge. */
const lit = () =>
  Object.values(Fn)
    .map(Number)
    .filter(fnId => fnId && [cityBadge, drawerBadge, homeBadge, streetBadge].some(way => RPMgr.isShow(way(fnId))));

/**
 * Takes what is ready in each type. Gifts are checked after the task rewards have been taken, so
 * one that becomes ready through them is taken in the same pass.
 */
const tasks = async (...types: net.CmdTaskType[]) => {
  const { re } = TaskProxy;
  for (const type of types) {
    for (const { taskRefId, state } of re.getTaskInfoList(type))
      if (state === Achieved) await re.taskReward(type, taskRefId);
    for (const gift of ActiveRewardRefMgr.it.getActiveRewardRefs(type))
      if (re.isGiftReady(gift)) await re.sendTaskActiveReward(type, gift.activeRewardRefId);
  }
};

/** Features check their badges at the end of a frame, the city at the end of the next. */
async function settle() {
  // 80 ms in all, well above the two frames needed, about 33 ms at 60 a second.
  for (let frames = 0; frames < 4; frames++) await new Promise(resolve => setTimeout(resolve, 20));
}

/** What somebody does who follows a badge. */
const follow: { [fnId: number]: () => Promise<unknown> } = {
  [Fn.achieve]: () => tasks(dailyType, achievementType),
  [Fn.talent]: () => TalentRecruitProxy.re.sendTalentRecruit(0, net.WishTreeCostType.FreeSummon),
  [Fn.makeMoney]: () => TaskProxy.re.sendDollarRewardTake(),
  // Receives first, then reads each email in the list as it stands after that.
  [Fn.email]: async () => {
    await EmailProxy.re.sendEmailReceive();
    for (const { emailId } of EmailProxy.re.emails) await EmailProxy.re.sendEmailRead(emailId);
  },
  [Fn.dyRankActivity]: async () => {
    for (const info of DynamicActivityProxy.re.shown.filter(({ activityType }) => activityType === rankActivity))
      for (const { ref, state } of new RaceVO(info).stages)
        if (state === Achieved) await RankStageRewardProxy.re.sendTake(info.activityId, ref.refId);
    // Only the first winner matters, and only while no index is set yet.
    const [winner] = BanquetProxy.re.winners;
    if (winner && !BanquetProxy.re.index) await BanquetProxy.re.sendTakeReward(winner.index);
  },
  [Fn.player]: async () => {
    await tasks(identityTask);
    // Looked up again after the rewards above, since the step up depends on the states they leave
    // behind. An empty list passes as well, because every() is true for it.
    if (TaskProxy.re.getTaskInfoList(identityTask).every(({ state }) => state === net.TaskState.Finished))
      await IdentityProxy.re.sendIdentityUp();
    if (!GlobalData.player.dailyReward) await IdentityProxy.re.sendIdentityDailyReward();
  },
  [Fn.shop]: async () => {
    // Goes through all shops of this mall and buys each free thing once. A shop without a VO
    // counts as empty.
    for (const { id } of ShopRefMgr.it.getShopRefsByMall(eShopId.HundredGoodsShop))
      for (const goods of ShopProxy.re.getShopExchangeVO(id)?.getGoods() ?? [])
        if (goods.isFree && !goods.isSoldOut) await ShopProxy.re.requestShopPurchaseItem(id, goods.ref.refId);
  },
};

test('a newcomer is called by three things at most, and each falls silent when he has followed it', () =>
  comeBackAt(9, async () => {
    // Badges light up some time after the login, so this asks again until there are exactly three,
    // for 20 seconds at most.
    await vi.waitFor(() => expect(lit()).toHaveLength(3), 20_000);
    // Gifts come before seats that are free and a head with something to do.
    expect(lit()).toContain(Fn.welfare);
    // The loop follows the first lit badge that has an entry in `follow`, and then looks afresh,
    // because following one may light another. It ends when none of those left can be followed. A
    // badge that stayed lit would be chosen again and again until the test runs out of time, which
    // is how a badge that does not fall silent is noticed.
    const followed = new Set<number>();
    // Luck may bring a partner to station or a scene to hear as well.
    for (let next = lit().find(fnId => (fnId in follow)); next; next = lit().find(fnId => fnId in follow)) {
      followed.add(next);
      await follow[next]!();
      // Without this wait the count below could still see badges from before the step.
      await settle();
      expect(lit().length).toBeLessThanOrEqual(3);
    }
    // Guards against a loop that ends early: email must have been among the badges followed.
    expect([...followed]).toContain(Fn.email);
  }));

test('who has been everywhere but looked into nothing is called by no more', () =>
  comeBackAt(15, async () => {
    // Exactly three here too, although a player of level 15 has more functions open than one of
    // level 9.
    await vi.waitFor(() => expect(lit()).toHaveLength(3), 20_000);
  }));

test('each feature with badges is heard in the city, or quiet on purpose', () => {
  // Climbs from a function to the topmost one above it, since the city shows a badge on the icon
  // of the parent. An id without an entry or parent is its own root.
  const rootOf = (fnId: number): number => {
    const parent = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.parentId;
    return parent ? rootOf(parent) : fnId;
  };
  // Activities on the carousel are reached by their way, so the function that the way jumps to
  // counts as heard.
  const onCarousel = PLANS.map(({ way }) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass);
  const known = [...calls().map(({ fnId }) => rootOf(fnId)), ...onCarousel, ...QUIET];
  // A controller is covered if either its own id or its root is known. Ids from the carousel and
  // from QUIET are taken as they are, without climbing.
  const forgotten = RPBaseCtrl.all
    .map(ctrl => ctrl.fnId)
    .filter(fnId => ![fnId, rootOf(fnId)].some(id => known.includes(id)));
  // Compares names instead of numbers, so that a failure tells which features were left out.
  expect(forgotten.map(fnId => Fn[fnId])).toEqual([]);
});
