/*
 * Plays the client against a test server and checks that the proxies, badges and windows around
 * shops agree with what the server does. The proxies are registered once; `enter` renews them,
 * creates a player and has each proxy ask the server, so a test that calls it begins with a fresh
 * player. All tests share the one server and whatever `GlobalData.player` was set last. Proxy data
 * is read right after an awaited request, whereas badges and window texts are waited for, as they
 * follow later. The celebration test is plain calculation and needs neither server nor player.
 */
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { SuitProxy } from '@/game/view/dress/SuitProxy';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { IndustryProxy } from '@/game/view/industry/IndustryProxy';
import { industryCtrl, RPIndustryPath } from '@/game/view/industry/industryCtrl';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { LuckyCatProxy } from '@/game/view/luckyCat/LuckyCatProxy';
import { ManorProxy } from '@/game/view/manor/ManorProxy';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { growStronger } from '@/game/view/talent/growStronger';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { topLevelOf } from '@/game/view/talent/talentGrowth';
import { TempleProxy } from '@/game/view/temple/TempleProxy';
import { Button, Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingExtensionDialog } from './BuildingExtensionDialog';
import { BuildingProfitDetailsDialog } from './BuildingProfitDetailsDialog';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { celebrationRange } from './celebrationRange';
import { hire, workersSoon } from './hire';
import { TalentOpera } from './operations';

const { DOLLAR, MANAGER_EXP } = eCURRENCY_INITIAL_TYPE;
const MODELS: ProxyClass[] = [
  ItemProxy,
  TalentProxy,
  BuildingProxy,
  FuncOpenProxy,
  PlayerProxy,
  ManorProxy,
  DressProxy,
  SuitProxy,
  SoulmateProxy,
  TempleProxy,
  LuckyCatProxy,
  ActivityProxy,
  IndustryProxy,
  GuildProxy,
];
const city = useTestServer();

beforeAll(() => {
  for (const type of MODELS) AppFacade.it.registerProxy(type);
});

/** Somebody whose client knows all that the server told it. */
async function enter(money = 0) {
  AppFacade.it.renewProxies();
  const me = await city.newPlayer({ [DOLLAR]: money });
  // The client's player carries the id that the server gave out, so both sides speak of the same
  // person. Level and rank start at 1, which the tests below raise as they need.
  GlobalData.player = Object.assign(new Player(), { playerId: me.id, level: 1, identityRefId: 1, managerLevel: 1 });
  // One proxy is awaited before the next is asked, so a test goes on only when the last of them is
  // done.
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  return me;
}

test('before the city has arrived no shop is known; afterwards each is bought, for sale, or closed', async () => {
  AppFacade.it.renewProxies();
  // Renewed proxies have asked for nothing yet: a single shop is undefined and the list is empty,
  // and neither access may throw.
  expect([BuildingProxy.re.getIndustryInfoVO(1), BuildingProxy.re.boughtShops]).toEqual([undefined, []]);
  await enter();
  await BuildingProxy.re.sendUnlockIndustry(1);
  // A function, so that each check reads the proxy anew and not a list from before the change. The
  // pair is [bought, for sale]; a bought shop is no longer for sale, and a closed one is neither.
  const states = () => BuildingProxy.re.industryInfoVOs.map(shop => [shop.isBought, shop.isBuyable]);
  expect(states().slice(0, 2)).toEqual([
    [true, false],
    [false, false],
  ]);
  // Level 3 opens the second and third shops while the fourth stays closed. Only the one paid for
  // above counts as bought.
  await city.gm('level', 3);
  expect(states().slice(1, 4)).toEqual([
    [false, true],
    [false, true],
    [false, false],
  ]);
  expect(BuildingProxy.re.boughtShops).toHaveLength(1);
});

test('whoever lost is led to his partners, and to his shops once only these can raise him', async () => {
  await enter(1e9);
  // The spy replaces the real way to a screen, so nothing opens and the calls keep the ids in
  // order.
  const opened = vi.spyOn(GetWayMgr.it, 'pushMediatorOfId').mockReturnValue(true);
  const { re } = TalentProxy;
  const button = new Button();
  // The talents are read afresh at each call, and the handler that `growStronger` returns is run
  // at once. The button is shared, so its label at the end stems from the last call.
  const leave = () => growStronger(button, re.talentInfoVOs)();
  leave();
  for (const { talentRefId } of re.getTypeTalentInfoVOs1(true)) await re.sendTalentLevelUp(talentRefId, topLevelOf(1));
  leave();
  await BuildingProxy.re.sendUnlockIndustry(1);
  leave();
  // First the partners can still grow; then they are at their top level, but there is no shop yet,
  // so the way still leads to them; only with a shop bought does it lead to the extension.
  expect(opened.mock.calls).toEqual([[eGetWayType.TALENT], [eGetWayType.TALENT], [eGetWayType.BUILDING_EXTENSION]]);
  expect(button.label).toBe('店铺扩建');
});

test('what the screens explain is what the server pays', async () => {
  await enter(1_000_000);
  const { re } = BuildingProxy;
  // Has to be asked before the purchase, because the promise made to a buyer is what gets compared
  // with the income afterwards.
  const announced = BuildingUtil.getFirstIncome(1);
  await re.sendUnlockIndustry(1);
  expect(BuildingUtil.getShopIncome(re.getIndustryInfoVO(1)!)).toBe(announced);
  const places = () => re.getIndustryInfoVO(1)!.talentInfo.filter(({ unlock }) => unlock).length;
  expect(places()).toBe(1);
  for (let i = 0; i < 3; i++) await re.sendBuildingLevelUp(1);
  expect(places()).toBe(2);
  // Workers, furniture and a stationed talent each touch a different part of the income, so the
  // comparison below covers more than the base value.
  await re.sendIndustryRecruitment(1, 10);
  await IndustryProxy.re.sendBuildingFurnitureUnlock(121);
  const [talent] = TalentProxy.re.talentInfoVOs;
  await re.sendIndustryTalentOpera(1, { index: 0, refId: talent!.talentRefId }, TalentOpera.station);
  const { value } = await re.sendBuildingMakeMoneySpeed(1);
  expect(BuildingUtil.getShopIncome(re.getIndustryInfoVO(1)!)).toBe(value);
  // A shop's income counts by the minute, the player's speed by the second, rounded down: 150 a
  // minute would give 2. With one shop bought, its income is the whole sum.
  expect(GlobalData.player.makeMoneySpeed).toBe(Math.floor(value / 60));
});

test('whoever taps faster than the server answers hires as often as he taps', async () => {
  await enter(1_000_000);
  const { re } = BuildingProxy;
  await re.sendUnlockIndustry(1);
  const shop = () => re.getIndustryInfoVO(1)!;
  // `hire` runs up to its first await without a pause, so all five taps are counted before any
  // answer: the goal climbs 3, 6, 9, 12, 15. The first call does the sending; the other four only
  // raise the goal and return.
  const taps = Array.from({ length: 5 }, () => hire(shop(), 3));
  expect([shop().workerNum, workersSoon(shop())]).toEqual([0, 15]);
  // The first promise lasts until the goal is reached, so waiting for all of them includes the
  // requests that carry the later taps.
  await Promise.all(taps);
  expect([shop().workerNum, workersSoon(shop())]).toEqual([15, 15]);
});

test('somebody who moves to another shop leaves the first, and its badge tells of the free place', async () => {
  await enter(1_000_000);
  // Shop 2 is closed at level 1, so the level must rise before both can be bought.
  await city.gm('level', 2);
  const { re } = BuildingProxy;
  for (const id of [1, 2]) await re.sendUnlockIndustry(id);
  industryCtrl.start();
  const free = () => [1, 2].map(id => RPMgr.isShow(RPIndustryPath.appointment(id)));
  // The larger shop earns more by him.
  await vi.waitFor(() => expect(free()).toEqual([false, true]));
  const people = TalentProxy.re.getTalentRefIds();
  const station = (shop: number, refId: number) =>
    re.sendIndustryTalentOpera(shop, { index: 0, refId }, TalentOpera.station);
  await station(1, people[0]!);
  await station(2, people[1]!);
  await vi.waitFor(() => expect(free()).toEqual([false, false]));
  // No request takes him out of shop 1 first. The server frees his old place by itself, and he
  // displaces the person who held place 0 of shop 2, who is then at leisure again; hence the badge
  // on shop 1.
  await station(2, people[0]!);
  expect(re.industryInfoVOs.slice(0, 2).map(shop => shop.stationed)).toEqual([[], [people[0]]]);
  await vi.waitFor(() => expect(free()).toEqual([true, false]));
});

test('the range of a celebration follows the VIP level, but its first row is for everybody', () => {
  const row = (id: number, rewardMinute: number, targetVipLevel = 0) => ({ id, rewardMinute, targetVipLevel });
  // At VIP 0 only row 1 counts, although it asks for 9. At VIP 1 row 2 is the least with 20
  // minutes; row 5 ties with it and row 3 ties with row 1, and on a tie the earlier row stays. VIP
  // 3 adds row 4 with 60 minutes as the most.
  const rows = [row(1, 30, 9), row(2, 20, 1), row(3, 30, 1), row(4, 60, 3), row(5, 20, 1)];
  const range = (vipLevel: number) => celebrationRange(rows, vipLevel).map(({ id }) => id);
  expect([0, 1, 3].map(range)).toEqual([
    [1, 1],
    [2, 1],
    [2, 4],
  ]);
});

test('whoever looks at what a shop earns sees it grow with the council and with his own rank', async () => {
  const { saved } = await enter(1e9);
  // The windows open without waiting for any pictures to load.
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  await BuildingProxy.re.sendUnlockIndustry(1);
  await ViewMgr.it.push(BuildingProfitDetailsDialog, 1);
  const { ui } = ViewMgr.it.getMediator<BuildingProfitDetailsDialog>(BuildingProfitDetailsDialog.NAME)!;
  const before = ui.labProfitSpeed.text;
  // The change is made on the server's own record. Nothing here asks for the new value, so the
  // open window has to follow the news by itself.
  city.server.world.change(saved, () => saved.grant(MANAGER_EXP, 100_000));
  await expect.poll(() => ui.labProfitSpeed.text).not.toBe(before);

  await ViewMgr.it.push(BuildingExtensionDialog, 1);
  const extension = ViewMgr.it.getMediator<BuildingExtensionDialog>(BuildingExtensionDialog.NAME)!.ui;
  const known = extension.lbIncome.text;
  city.server.world.change(saved, () => Object.assign(saved, { identityRefId: 9 }));
  await expect.poll(() => extension.lbIncome.text).not.toBe(known);
  ViewMgr.it.popAll();
});
