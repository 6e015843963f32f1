/*
 * Runs the pet features against a test server, with the client's own proxies and the ref tables
 * from disk. Each test that needs a player calls keeper, which makes a new one, loads his pet list
 * and gives him items. Requests then go through PetProxy, and the tests compare pets, item counts
 * and powers. The tips collected on the way are checked in order, so each refusal must come for
 * the expected reason.
 */
import { CmdCode, net } from '@gen/net';
import { drawPet } from '@server/features/petHatch';
import { talentTeam } from '@server/talents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eAttributeType, eShopId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import type { UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { hatchCost, hatchRates, petPool } from './hatchRules';
import { PetItem } from './item/PetItem';
import { PetItemBox } from './item/PetItemBox';
import type { PetInfoVO } from './PetInfoVO';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { openAttrs } from './petRules';

// Opening a view is replaced by an empty mock, so no test loads or shows one.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { Accepted, Finished } = net.TaskState;
const [CAT, RABBIT, PANDA, FOX, DRAGON] = [2400003, 2400002, 2400009, 2400013, 2400017];
const { clock, newPlayer } = useTestServer();
AppFacade.it.registerProxy(ExpireTimerProxy);
AppFacade.it.registerProxy(DrawProxy);
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
/**
 * Not a const: keeper registers the proxy again, and petOf and the tests read whichever is
 * current.
 */
let re = AppFacade.it.registerProxy(PetProxy);

beforeAll(loadTablesFromDisk);

async function keeper(items: Record<number, number> = {}) {
  const player = await newPlayer();
  const { gm } = player;
  await gm('level', 60);
  await TalentProxy.re.sendTalentList();
  // Registered anew for this player, before his list is loaded into it, so the tests don't build
  // on the pets of the one before.
  re = AppFacade.it.registerProxy(PetProxy);
  re.getInitReqFns().fn(await player.client.send(CmdCode.PetList));
  // Given only after the list has been loaded, so pets among the items reach re later than that
  // first reply.
  for (const [id, count] of Object.entries(items)) await gm('item', id, count);
  return Object.assign(player, { gm });
}
/**
 * The first of its kind. With several alike, keep the uniqueId to be sure of one of them.
 */
const petOf = (itemRefId: number) => re.all.find(pet => pet.itemRefId === itemRefId)!;

test('100000 eggs hatch as the screen says', () => {
  const counts = new Map<number, number>();
  for (let i = 0; i < 100_000; i++) {
    const id = drawPet();
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  const rates = hatchRates();
  expect(rates.reduce((sum, { rate }) => sum + rate, 0)).toBeCloseTo(100);
  for (const { refId, rate } of rates) {
    // A rate in per cent of 100000 eggs: 5 per cent means 5000 pets, and the tolerance below is
    // then about 359.
    const expected = rate * 1000;
    // Five times what chance alone would do.
    expect(Math.abs((counts.get(refId) ?? 0) - expected)).toBeLessThan(5 * Math.sqrt(expected) + 5);
  }
});

test('one egg a day is free; diamonds make up for one ticket a day', async () => {
  const player = await keeper({ [Item.PET_TICKET]: 9, [Item.DIAMONDS]: 1000 });
  await expect.poll(() => re.hasPetFreeLottery()).toBe(true);
  expect((await re.requestPetLottery(FreeSummon)).reward[0]!.itemRefId).toBeGreaterThan(2400000);
  expect(re.all).toHaveLength(1);
  await expect(re.requestPetLottery(FreeSummon)).rejects.toThrow();
  const diamonds = player.count(Item.DIAMONDS);
  // Ten eggs with nine tickets leave one to be made up for, at 120 diamonds.
  expect(hatchCost(TenSummon, 9)).toMatchObject({ ticket: { count: 9 }, item: { count: 120 } });
  await re.requestPetLottery(TenSummon);
  // One free egg and ten more make 11 pets.
  expect([re.all.length, player.count(Item.PET_TICKET), diamonds - player.count(Item.DIAMONDS)]).toEqual([11, 0, 120]);
  // This single ticket pays for the next egg. The one after it would need diamonds a second time
  // that day and is refused, though 880 of them are left.
  await player.gm('item', Item.PET_TICKET, 1);
  await re.requestPetLottery(OnceSummon);
  await expect(re.requestPetLottery(OnceSummon)).rejects.toThrow();
  expect([diamonds - player.count(Item.DIAMONDS), DrawProxy.re.getTicketsLeft(petPool())]).toEqual([120, 0]);
  // One millisecond more than 24 hours, as the free egg is not yet there at the exact moment.
  clock.now += 24 * 3_600_000 + 1;
  await re.requestPetLottery(FreeSummon);
  expect(tips).toEqual(['免费的一次还没到时候', '今天用钻石补的够多了']);
});

test('the next egg is free from the moment after', async () => {
  await keeper();
  await re.requestPetLottery(FreeSummon);
  // The clock is held at exactly the free time, where the answer is still no; one millisecond
  // later it is yes.
  const now = vi.spyOn(TimerUtils, 'serverTime', 'get').mockReturnValue(re.getLotteryFreeTime());
  expect(re.hasPetFreeLottery()).toBe(false);
  now.mockReturnValue(re.getLotteryFreeTime() + 1);
  expect(re.hasPetFreeLottery()).toBe(true);
  now.mockRestore();
});

test('whoever hatches often is rewarded, once for each number; shells buy the one he misses', async () => {
  const player = await keeper({ [Item.PET_TICKET]: 10 });
  // No egg has hatched yet, so even the first reward is refused.
  await expect(re.sendHatchReward(1)).rejects.toThrow();
  await re.requestPetLottery(TenSummon);
  await re.sendHatchReward(1);
  await re.sendHatchReward(2);
  await expect(re.sendHatchReward(2)).rejects.toThrow();
  await expect(re.sendHatchReward(3)).rejects.toThrow();
  // The list is loaded again, so the states checked below rest on what the server has kept and not
  // only on what the client noted after each claim.
  re.getInitReqFns().fn(await player.client.send(CmdCode.PetList));
  const states = PetHatchRewardRefMgr.it.getRefs().map(ref => re.getHatchRewardState(ref));
  expect([re.hatchCount, ...states.slice(0, 3)]).toEqual([10, Finished, Finished, Accepted]);
  await player.gm('item', Item.EggShell, 35);
  const foxes = () => re.all.filter(({ itemRefId }) => itemRefId === FOX).length;
  // Foxes are counted before the purchase, since the ten eggs may have held some already.
  const before = foxes();
  await player.client.send(CmdCode.ShopPurchaseItem, { shopId: eShopId.PetShop, shopItemRefId: 29003, count: 1 });
  expect([foxes() - before, player.count(Item.EggShell)]).toEqual([1, 0]);
  expect(tips).toEqual(['未达到领取条件', '已领取奖励', '未达到领取条件']);
});

test('a pet strengthens whoever wears it, and only him', async () => {
  const player = await keeper({ [CAT]: 1, [FOX]: 1, [Item.PetExp]: 5000 });
  const [first, second] = TalentProxy.re.getTalentRefIds() as [number, number];
  const before = FightUtil.getTalentPower(first);
  const [cat, fox] = [petOf(CAT), petOf(FOX)];
  await re.sendWear(cat.uniqueId, first);
  // The talent already wears the cat. The fox takes its place, and the cat's talentRefId goes back
  // to 0.
  await re.sendWear(fox.uniqueId, first);
  expect([re.getPetInfoByTalentId(first)?.itemRefId, petOf(CAT).talentRefId]).toEqual([FOX, 0]);
  await re.sendLevelUp(fox.uniqueId, 15);
  await re.sendBookOpen(FOX);
  const power = PetUtil.getPetPower(FOX, petOf(FOX));
  // A lower bound, not an equality: the book entry opened above may add power beyond the pet's
  // own.
  expect(FightUtil.getTalentPower(first)).toBeGreaterThanOrEqual(before + power);
  const server = talentTeam(player.saved);
  // Client and server each work out the power; both must agree for the one who wears the fox and
  // for the one who doesn't.
  for (const id of [first, second]) expect(server.powerOf(id)).toBe(FightUtil.getTalentPower(id));
  // Giving the fox to the second takes it from the first, without a separate step to take it off.
  await re.sendWear(fox.uniqueId, second);
  expect([re.getPetInfoByTalentId(first), TalentProxy.re.getTalentInfoVO(second)!.petUniqueId]).toEqual([
    undefined,
    fox.uniqueId,
  ]);
  // Fetched again, to see that the server's list names the same pet as the client did.
  await TalentProxy.re.sendTalentList();
  expect(TalentProxy.re.getTalentInfoVO(second)!.petUniqueId).toBe(fox.uniqueId);
  await expect(re.sendWear(fox.uniqueId, 1)).rejects.toThrow();
});

test('stones fill a stage, which then goes on at the right level; a reset gives everything back', async () => {
  const player = await keeper({ [FOX]: 3, [Item.PetExp]: 5000, [Item.PetInjectCost]: 20 });
  const id = petOf(FOX).uniqueId;
  const pet = () => re.getPetInfoByUniqueId(id)!;
  await expect(re.sendInjectUp(id)).rejects.toThrow();
  // Asking for 99 with 20 stones uses only what the stage can take: 15 are spent, 5 stay, and no
  // attribute is left open.
  await re.sendInject(id, 99);
  expect([openAttrs(pet()), player.count(Item.PetInjectCost)]).toEqual([[], 5]);
  await expect(re.sendInject(id, 1)).rejects.toThrow();
  // The stones are all in, but the level is still below 10; after the level-up the same call
  // succeeds.
  await expect(re.sendInjectUp(id)).rejects.toThrow();
  await re.sendLevelUp(id, 10);
  await re.sendInjectUp(id);
  await re.sendInject(id, 5);
  // The break uses up another fox, so three become two.
  await re.sendBreak(id);
  expect([pet().injectionInfo.level, pet().breakLevel, re.all.length]).toEqual([2, 1, 2]);
  await expect(re.sendLevelUp(id, 16)).rejects.toThrow();
  // Both requests fail, but with different tips: 16 meets the cap that depends on the player's
  // level, 91 the pet's own maximum.
  await expect(re.sendLevelUp(id, 91)).rejects.toThrow();
  await expect(re.sendSell([id])).rejects.toThrow();
  await re.sendReset(id);
  // The spent experience and stones are back, and so is the fox that went into the break.
  expect([player.count(Item.PetExp), player.count(Item.PetInjectCost), re.all.length]).toEqual([5000, 20, 3]);
  await expect(re.sendReset(id)).rejects.toThrow();
  expect(tips).toEqual([
    '所有属性均附灵满时可进行进阶',
    '附灵属性已达上限',
    '强化等级未达10级',
    '已达到当前灵宠等级上限，提升玩家等级可提高上限',
    '灵宠已满级',
    '请先重置灵宠',
    '该灵宠未被强化，无法重置',
  ]);
});

test('what is worn or precious is not sold; a sale is whole or not at all', async () => {
  const player = await keeper({ [CAT]: 2, [DRAGON]: 1 });
  const [cat, other] = re.all as [PetInfoVO, PetInfoVO];
  await re.sendWear(cat.uniqueId, TalentProxy.re.getTalentRefIds()[0]!);
  // The pet that may be sold comes first, so a sale that went pet by pet would lose it before
  // reaching the worn one. The count of three below shows that nothing was sold.
  await expect(re.sendSell([other.uniqueId, cat.uniqueId])).rejects.toThrow();
  await expect(re.sendSell([other.uniqueId, petOf(DRAGON).uniqueId])).rejects.toThrow();
  // The same pet twice in one sale is refused as well, so it can't be paid for twice.
  await expect(re.sendSell([other.uniqueId, other.uniqueId])).rejects.toThrow();
  expect([re.all.length, player.count(Item.PetExp)]).toEqual([3, 0]);
  await re.sendSell([other.uniqueId]);
  expect([re.all.length, player.count(Item.PetExp)]).toEqual([2, 20]);
  expect(tips).toEqual(['请先卸下灵宠', '红色灵宠不可出售', '未选择灵宠']);
});

test('the book remembers who has left, and opens each entry once', async () => {
  await keeper({ 2400013: 1, 2400018: 1, [RABBIT]: 1 });
  expect([re.hasAnyPetCanActive(), re.hasAnyBookCanActive()]).toEqual([true, true]);
  // Sold before its entry was opened; the entry must still open afterwards.
  await re.sendSell([petOf(RABBIT).uniqueId]);
  await re.sendBookOpen(RABBIT);
  await re.sendBookOpen(6);
  await expect(re.sendBookOpen(6)).rejects.toThrow();
  await expect(re.sendBookOpen(1)).rejects.toThrow();
  // This player never had the cat, so its entry stays shut.
  await expect(re.sendBookOpen(CAT)).rejects.toThrow();
  expect(re.isBookOpen(6) && re.isBookOpen(RABBIT)).toBe(true);
});

test('stars go on on a finer sheet after the fifth break', () => {
  // Each pair is the count, then the sheet: level 5 still fills the first sheet, and level 6
  // begins again with one star on the second.
  const stars = [0, 1, 5, 6, 10].map(level => Object.values(PetUtil.getStars(level)));
  expect(stars).toEqual([
    [0, 0],
    [1, 1],
    [5, 1],
    [1, 2],
    [5, 2],
  ]);
});

test('a card names quality, level and owner; the small box has stars only when there are some', async () => {
  // Two pandas, because the break further down uses up one of them.
  await keeper({ [PANDA]: 2 });
  const [card, box] = [new PetItem(), new PetItemBox()];
  card.show(petOf(PANDA), false);
  expect([card.imgQuality.skin, card.lbLevel.text, card.lbLevel.color]).toEqual([
    'ui/vehicle/chm_img_19.png',
    '等级:1/80',
    '#6e4489',
  ]);
  expect([card.lbOwner.text, card.imgOwned.visible]).toEqual(['使用者:-', false]);
  box.setData(petOf(PANDA));
  // Tips are off for a real pet, although setData goes through setFragment, which turns them on
  // first.
  expect([box.lbStage.text, box.boxStars.visible, box.item.showTipsEnable]).toEqual(['1阶', false, false]);
  await re.sendWear(petOf(PANDA).uniqueId, TalentProxy.re.getTalentRefIds()[0]!);
  await re.sendBreak(petOf(PANDA).uniqueId);
  card.show(petOf(PANDA), false);
  box.setData(petOf(PANDA));
  // The box keeps its unlit stars as grey children, so only those that are not grey count.
  const lit = box.boxStars.children.filter(star => !(star as UIComponent).gray);
  expect([card.imgOwned.visible, box.imgOwned.visible, box.boxStars.visible, lit.length]).toEqual([
    true,
    true,
    true,
    1,
  ]);
});

test('of a range, one end is shown; a pet has at most three lines', async () => {
  await keeper({ [FOX]: 1 });
  const all = PetUtil.getPetAttribution(FOX, petOf(FOX)).calculateSelfRatio().getNotEmptyAttributions();
  const shown = PetUtil.filterAttrMax(all).map(({ attrRefId }) => attrRefId);
  // For attack and life the lower end of the range stands for both, which leaves three lines for
  // the fox.
  expect(shown).toEqual([eAttributeType.operate, eAttributeType.minAtk, eAttributeType.minHp]);
  expect(PetRefMgr.it.getRefs()).toHaveLength(20);
});
