/*
 * Plays the vehicle features through the real proxies against a test server, from building and
 * driving to refining, selling, gear and racing teams. Each test gets a new player from driver(),
 * acts through re, and then compares the client's state with counts, saved data or tips of the
 * server. Refused requests show up as rejected promises, and the tips list tells in which order
 * and why they were refused.
 */
import { CmdCode } from '@gen/net';
import { shownVehicle } from '@server/features/vehicle';
import { talentTeam } from '@server/talents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eAttributeType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RacecourseProxy } from '@/game/view/racecourse/RacecourseProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { VehicleListItem } from './item/VehicleListItem';
import { keptVehicles } from './keptVehicles';
import { quickPlan, takenFor } from './quickPlan';
import { VehicleProxy } from './VehicleProxy';
import { VehicleUtil } from './VehicleUtil';
import { echoOf, PARTS, refOf, scoreOf } from './vehicleRules';
import { CAREFUL, hasRoll, namesOf, refineCost } from './workshopRules';

// Nothing here needs a real view, so opening one is replaced by empty spies.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const [BICYCLE, CHERRY, VAN, OLD_TIMER, SWAN] = [400001, 400003, 400005, 400010, 400014];
const [SADDLE, HELMET] = [410013, 410043];
const { operate, minAtk, minHp } = eAttributeType;
const { newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
AppFacade.it.registerProxy(RacecourseProxy);
/**
 * Not a constant: driver() puts a new proxy here for each player, and the helpers below read
 * whichever is current.
 */
let re = AppFacade.it.registerProxy(VehicleProxy);

beforeAll(loadTablesFromDisk);

/**
 * A new player at the given level with the given items, on top of the 60 iron and 15 refit items
 * that a newcomer holds. The proxy is registered before any request, so that the answers reach the
 * new one.
 */
async function driver(items: Record<number, number> = {}, level = 82) {
  const player = await newPlayer();
  const { gm } = player;
  re = AppFacade.it.registerProxy(VehicleProxy);
  await gm('level', level);
  await TalentProxy.re.sendTalentList();
  // Does by hand what a login would do: sends each initial request and feeds the answer to its
  // handler.
  for (const { cmdCode, fn } of re.getInitReqFns())
    fn((await player.client.send(cmdCode as typeof CmdCode.VehicleInfoList)) as never);
  for (const [id, count] of Object.entries(items)) await gm('item', id, count);
  return Object.assign(player, { gm });
}
/**
 * The first vehicle of a kind. Where a player owns several of them, the tests look for the others
 * themselves.
 */
const vehicleOf = (itemRefId: number) => re.all.find(vehicle => vehicle.itemRefId === itemRefId)!;
/**
 * map() makes a new array, so sorting it leaves the proxy's own order alone.
 */
const ids = () => re.all.map(({ itemRefId }) => itemRefId).sort();
/**
 * Works out each talent's power on both sides, from the server's saved data and from the client's
 * proxies, and wants the same number.
 */
const agrees = (player: Awaited<ReturnType<typeof driver>>, talentRefIds: number[]) => {
  const team = talentTeam(player.saved);
  for (const id of talentRefIds) expect(team.powerOf(id)).toBe(FightUtil.getTalentPower(id));
};

test('a newcomer can build his first vehicle; better ones take older ones that nobody needs', async () => {
  const player = await driver();
  expect([player.count(Item.ALUMINIUM), player.count(Item.RefitItem)]).toEqual([60, 15]);
  await re.sendCompose(BICYCLE, 2);
  await expect(re.sendCompose(OLD_TIMER)).rejects.toThrow();
  await re.sendCompose(VAN);
  // One of the two bicycles went into the VAN, and the 60 iron is spent to the last.
  expect([ids(), player.count(Item.ALUMINIUM)]).toEqual([[BICYCLE, VAN], 0]);
  // A driven VAN is no ingredient, so the OLD_TIMER is still refused although there is iron enough
  // now.
  await re.sendPutOn(vehicleOf(VAN).uniqueId, TalentProxy.re.getTalentRefIds()[0]!);
  await player.gm('item', Item.ALUMINIUM, 200);
  await expect(re.sendCompose(OLD_TIMER)).rejects.toThrow();
  // The order matters: the last bicycle becomes a second VAN, and that one goes into the OLD_TIMER
  // while the driven VAN stays.
  await re.sendQuickCompose([VAN, OLD_TIMER]);
  expect(ids()).toEqual([VAN, OLD_TIMER]);
  await expect(re.sendCompose(12345)).rejects.toThrow();
  // Both refusals of the OLD_TIMER give the same reason, a lack of old vehicles. The tip for the
  // unknown id isn't looked at.
  expect(tips.slice(0, 2)).toEqual(['还差几辆没动过的旧座驾', '还差几辆没动过的旧座驾']);
});

test('a vehicle strengthens its driver, and only him; client and server agree after every change', async () => {
  const player = await driver(
    { [SWAN]: 2, [Item.ALUMINIUM]: 500, [Item.RefitItem]: 900, [Item.EPIGRAPH]: 20, [SADDLE]: 1, [HELMET]: 2 },
    125,
  );
  const [first, second] = TalentProxy.re.getTalentRefIds() as [number, number];
  const { uniqueId } = vehicleOf(SWAN);
  // Runs one change and wants the first talent to be stronger after it. The second is compared
  // with the server too, so a bonus given to the wrong one would show.
  const rises = async (change: () => Promise<unknown>) => {
    const before = FightUtil.getTalentPower(first);
    await change();
    expect(FightUtil.getTalentPower(first)).toBeGreaterThan(before);
    agrees(player, [first, second]);
  };
  await rises(() => re.sendPutOn(uniqueId, first));
  await rises(() => re.sendLevelUp(uniqueId, 20));
  for (const part of PARTS) await rises(() => re.sendTurning(uniqueId, part, CAREFUL));
  for (const part of PARTS) await rises(() => re.sendEngrave(uniqueId, part));
  // One line on every part is enough for the first echo.
  expect(echoOf(re.getVehicle(uniqueId)!)).toBe(1);
  // A roll counts only once it is kept, so both requests together make up the change.
  await rises(async () => {
    await re.sendRefine(uniqueId, 1);
    await re.sendRefineConfirm(uniqueId, true);
  });
  await rises(() =>
    re.stable.sendWear(
      re.stable.all.slice(0, 2).map(piece => piece.vehicleEquipmentUniqueId),
      uniqueId,
    ),
  );
  // Moves the vehicle without taking it off first: the first talent must lose it in the same step.
  await re.sendPutOn(uniqueId, second);
  expect([re.getVehicleOf(first), TalentProxy.re.getTalentInfoVO(second)!.carUniqueId]).toEqual([undefined, uniqueId]);
  const other = re.all.find(vehicle => vehicle.uniqueId !== uniqueId)!;
  // The other way round: when the second talent gets another SWAN, the one he drove is left
  // without a driver.
  await re.sendPutOn(other.uniqueId, second);
  expect(re.getVehicle(uniqueId)!.talentRefId).toBe(0);
  agrees(player, [first, second]);
  // Fetches the list again, so that the last check reads what the server holds and not what the
  // client worked out.
  await TalentProxy.re.sendTalentList();
  expect(TalentProxy.re.getTalentInfoVO(second)!.carUniqueId).toBe(other.uniqueId);
});

test('a roll is kept or dropped; what is locked stays, and costs more', async () => {
  const player = await driver({ [BICYCLE]: 1, [Item.RefitItem]: 1000 });
  const { uniqueId } = vehicleOf(BICYCLE);
  const now = () => re.getVehicle(uniqueId)!;
  const values = () => now().refinements.map(({ value }) => value);
  // There is nothing to keep before the first roll.
  await expect(re.sendRefineConfirm(uniqueId, true)).rejects.toThrow();
  await re.sendRefine(uniqueId, 1);
  // Read before the confirmation, which turns these numbers into the values and clears the roll.
  const rolled = now().refinements.map(entry => entry.rolled);
  await re.sendRefineConfirm(uniqueId, true);
  expect([values(), hasRoll(now())]).toEqual([rolled, false]);
  await re.sendRefineLock(uniqueId, operate, true);
  await re.sendRefineLock(uniqueId, minAtk, true);
  // A bicycle has three attributes. Two may be locked; the third has to stay open, or a roll would
  // change nothing.
  await expect(re.sendRefineLock(uniqueId, minHp, true)).rejects.toThrow();
  const held = player.count(Item.RefitItem);
  await re.sendRefine(uniqueId, 1);
  // With two locks a roll costs 6, and refineCost on the client names the same price that the
  // server took.
  expect([held - player.count(Item.RefitItem), refineCost(now())]).toEqual([6, 6]);
  expect(now().refinements.map(entry => entry.rolled > 0)).toEqual([false, false, true]);
  await re.sendRefineConfirm(uniqueId, false);
  // Dropping the second roll leaves the values of the first.
  expect(values()).toEqual(rolled);
});

test('a lock that is set while a roll waits holds what is better', async () => {
  await driver({ [BICYCLE]: 1, [Item.RefitItem]: 100 });
  const { uniqueId } = vehicleOf(BICYCLE);
  // Client and server share this process, so fixing Math.random decides what the server rolls.
  const luck = vi.spyOn(Math, 'random');
  const valueAt = (attr: number) => re.getVehicle(uniqueId)!.refinements.find(entry => entry.attr === attr)!.value;
  // Locks the first attribute between the roll and its confirmation, and opens it again so that
  // the next round can roll it too.
  const rollAndLock = async (chance: number) => {
    luck.mockReturnValue(chance);
    await re.sendRefine(uniqueId, 1);
    await re.sendRefineLock(uniqueId, operate, true);
    await re.sendRefineConfirm(uniqueId, true);
    await re.sendRefineLock(uniqueId, operate, false);
  };
  await rollAndLock(0.5);
  const [first, other] = [operate, minHp].map(valueAt) as [number, number];
  await rollAndLock(0.1);
  // The roll at 0.1 is worse than the one at 0.5. The locked attribute keeps its old value, while
  // the open one takes the lower number.
  expect(valueAt(operate)).toBe(first);
  expect(valueAt(minHp)).toBeLessThan(other);
  await rollAndLock(0.9);
  // The roll at 0.9 is better, so this time the lock holds the new number.
  expect(valueAt(operate)).toBeGreaterThan(first);
  luck.mockRestore();
});

test('a full garage still makes one vehicle of several', async () => {
  // 42 bicycles fill the garage. Another bicycle would be one too many, but a VAN uses up at least
  // one of them.
  const player = await driver({ [BICYCLE]: 42, [Item.ALUMINIUM]: 300 });
  await expect(re.sendCompose(BICYCLE)).rejects.toThrow();
  await re.sendCompose(VAN);
  expect(re.all.length).toBeLessThanOrEqual(42);
  // 300 iron was added to the newcomer's 60, so anything below 360 shows that the VAN was paid
  // for.
  expect(player.count(Item.ALUMINIUM)).toBeLessThan(360);
});

test('a part turns out as well as was asked for, and holds one result', async () => {
  const player = await driver({ [BICYCLE]: 1, [Item.RefitItem]: 2000 });
  const { uniqueId } = vehicleOf(BICYCLE);
  const held = player.count(Item.RefitItem);
  // Results are random, so one good turning would prove little; forty in a row have to reach 60.
  for (let i = 0; i < 40; i++) {
    await re.sendTurning(uniqueId, 2, CAREFUL);
    expect(scoreOf(re.getVehicle(uniqueId)!, 2)).toBeGreaterThanOrEqual(60);
  }
  // Each turning replaces the one before, so a single entry is left, and 40 turnings at 15 items
  // cost 600.
  expect([re.getVehicle(uniqueId)!.turnings.length, held - player.count(Item.RefitItem)]).toEqual([1, 600]);
  await expect(re.sendTurning(uniqueId, 5)).rejects.toThrow();
  await expect(re.sendPaint(uniqueId, 0)).rejects.toThrow();
  await re.sendPaint(uniqueId, 2);
  // Nothing was chosen to be shown, yet the server shows the only vehicle there is, with its new
  // paint.
  expect(shownVehicle(player.saved)).toEqual({ itemRefId: BICYCLE, paint: 2 });
});

test('a reset gives all iron back, a sale what was engraved; what is driven, raised or precious stays', async () => {
  const player = await driver({ [BICYCLE]: 1, [CHERRY]: 1, [SWAN]: 1, [Item.ALUMINIUM]: 40, [Item.EPIGRAPH]: 3 }, 118);
  const [bicycle, cherry, swan] = [BICYCLE, CHERRY, SWAN].map(id => vehicleOf(id).uniqueId) as [number, number, number];
  await re.sendLevelUp(bicycle, 5);
  await expect(re.sendLevelUp(bicycle, 31)).rejects.toThrow();
  // One vehicle that can't be sold stops the whole sale, so the CHERRY is still there when the
  // three are counted.
  await expect(re.sendSale([cherry, bicycle])).rejects.toThrow();
  await expect(re.sendSale([cherry, swan])).rejects.toThrow();
  expect(re.all).toHaveLength(3);
  await re.sendReset(bicycle);
  // 60 from the start and 40 added: all the iron that the levels took is back.
  expect(player.count(Item.ALUMINIUM)).toBe(100);
  await expect(re.sendReset(bicycle)).rejects.toThrow();
  // Unlike levels, engraving doesn't stand in the way of a sale; what it cost is given back then.
  await re.sendEngrave(bicycle, 1);
  await re.sendEngrave(bicycle, 1);
  await re.sendPutOn(bicycle, TalentProxy.re.getTalentRefIds()[0]!);
  await expect(re.sendSale([bicycle])).rejects.toThrow();
  await re.sendTakeOff(bicycle);
  await re.sendSale([bicycle]);
  // The sale brings 10 iron, and the epigraph items are 3 again. With the bicycle gone the SWAN is
  // shown, not the CHERRY.
  expect([player.count(Item.ALUMINIUM), player.count(Item.EPIGRAPH), re.shown!.itemRefId]).toEqual([110, 3, SWAN]);
  expect(tips).toEqual([
    '座驾已满级',
    '该座驾已被强化，无法出售',
    '红色和金色座驾无法出售',
    '该座驾未被强化，无法重置',
    '请先卸下座驾',
  ]);
});

test('gear grows on gear of its quality, and gives it back', async () => {
  const player = await driver({ [SWAN]: 1, [SADDLE]: 3, [HELMET]: 1 }, 125);
  const { uniqueId } = vehicleOf(SWAN);
  const [saddle, second] = re.stable.all.map(piece => piece.vehicleEquipmentUniqueId) as [number, number];
  // Two saddles can't be put on in one request; put on one after the other, the second takes the
  // place of the first.
  await expect(re.stable.sendWear([saddle, second], uniqueId)).rejects.toThrow();
  await re.stable.sendWear([saddle], uniqueId);
  await re.stable.sendWear([second], uniqueId);
  expect(re.stable.wornBy(uniqueId).map(piece => piece.vehicleEquipmentUniqueId)).toEqual([second]);
  await re.stable.sendLevelUp(second);
  // The helmet was used up to raise the saddle: gear of another kind will do.
  expect(re.stable.all.some(piece => piece.vehicleEquipmentRefId === HELMET)).toBe(false);
  await re.stable.sendLevelUp(second);
  await expect(re.stable.sendSplit([second])).rejects.toThrow();
  await re.stable.sendReset(second);
  // After the reset all four pieces are there again, the helmet among them, and the saddle is back
  // at level 0.
  expect([re.stable.all.length, re.stable.get(second)!.level]).toEqual([4, 0]);
  // Without a vehicle the same request takes the piece off, which a split asks for.
  await re.stable.sendWear([second]);
  const parts = player.count(Item.RefitItem);
  const free = re.stable.all.find(piece => piece.vehicleEquipmentRefId === HELMET)!;
  await re.stable.sendSplit([second, free.vehicleEquipmentUniqueId]);
  expect([re.stable.all.length, player.count(Item.RefitItem) - parts]).toEqual([2, 12]);
  expect(tips).toEqual(['操作无效，请重试', '请先卸下马具']);
});

test('old vehicles that stand about become better ones, each of them used once', async () => {
  const player = await driver({ [BICYCLE]: 3, [CHERRY]: 1, [OLD_TIMER]: 1, [Item.ALUMINIUM]: 100 });
  // A driver keeps the CHERRY out of the plan even though the set of kept vehicles is empty.
  await re.sendPutOn(vehicleOf(CHERRY).uniqueId, TalentProxy.re.getTalentRefIds()[0]!);
  const plan = quickPlan(re.all, new Set(), player.count(Item.ALUMINIUM));
  // Finer ones are planned first. There is no order 3, as nothing that could go into one stands
  // about.
  expect(plan.map(id => refOf(id).order)).toEqual([4, 2, 2, 2]);
  await re.sendQuickCompose(plan);
  // Four idle vehicles go in and four come out, so with the driven CHERRY there are still five. Of
  // 160 iron 20 is left.
  expect([re.all.length, player.count(Item.ALUMINIUM)]).toEqual([5, 20]);
  expect(
    (await player.client.send(CmdCode.RankVehicleInfo, { playerId: player.saved.playerId })).vehicleInfo[0],
  ).toEqual(expect.objectContaining({ vehicleRefId: plan[0], score: VehicleUtil.powerOf(vehicleOf(plan[0]!)) }));
});

test('nobody builds with or sells the vehicle in which he goes out, nor those of his racing teams', async () => {
  await driver({ [BICYCLE]: 1, [CHERRY]: 1, [Item.ALUMINIUM]: 100 }, 200);
  const [shown, racer] = [BICYCLE, CHERRY].map(id => vehicleOf(id).uniqueId) as [number, number];
  await expect(re.sendSale([shown, racer])).rejects.toThrow();
  // The choice has to be made expressly, because keptVehicles reads the chosen id.
  await re.sendShow(shown);
  await RacecourseProxy.re.sendLineUp(1, [racer]);
  await expect(re.sendCompose(VAN)).rejects.toThrow();
  await expect(re.sendSale([shown])).rejects.toThrow();
  await expect(re.sendSale([racer])).rejects.toThrow();
  // Iron is plentiful here, so the plan is empty only because both vehicles are kept.
  expect(quickPlan(re.all, keptVehicles(), 1000)).toEqual([]);
  // Out of the team, the CHERRY can be used at once; the bicycle is still kept, so one build is
  // all that the plan holds.
  await RacecourseProxy.re.sendLineUp(1, []);
  const plan = quickPlan(re.all, keptVehicles(), 1000);
  expect(takenFor(plan, re.all, keptVehicles()).map(taken => namesOf(taken!))).toEqual(['樱桃单车']);
  await re.sendQuickCompose(plan);
  expect(re.shown!.uniqueId).toBe(shown);
  // One tip for each of the four refusals, in the order of the requests: sale, build, sale, sale.
  expect(tips).toEqual([
    ...['你出门就坐它，不能卖', '还差几辆没动过的旧座驾', '你出门就坐它，不能卖', '它在赛车队里，先换下来'],
  ]);
});

test('a row marks what is better than what a talent has, and names nobody when nobody drives', async () => {
  await driver({ [BICYCLE]: 1 });
  const row = new VehicleListItem();
  const vehicle = vehicleOf(BICYCLE);
  const power = VehicleUtil.powerOf(vehicle);
  const marked = (compared?: number | null) => {
    row.setData(vehicle, compared);
    return row.imgRP.visible;
  };
  // Nothing to compare with gives no mark, nor does equal power; it takes at least one point more.
  // The owner is read last, after the row was filled four times.
  expect([marked(), marked(null), marked(power), marked(power - 1), row.txtOwner.text]).toEqual([
    false,
    false,
    false,
    true,
    '',
  ]);
  expect([row.txtLevel.text, row.txtPower.text, row.listAttr.array.length]).toEqual(['Lv.0', `势力:${power}`, 3]);
});
