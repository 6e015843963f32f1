/*
 * Runs the item proxies against a test server, from the bag and the use of items to costs,
 * wardrobe and merged rewards. A test usually begins with `enter`, which makes a player with given
 * items and loads his list into `ItemProxy`. After that the client's counts, the server's counts
 * and the change events can be compared. Tips and the way to an item are replaced by spies, so
 * that they can be read and open nothing.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eITEM_TYPE, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { askForSecond, isInWardrobe } from './askForSecond';
import { BagProxy } from './BagProxy';
import { ItemProxy } from './ItemProxy';
import { ItemUtils } from './ItemUtils';
import { ItemVO } from './ItemVO';
import { cellFor } from './owned';

const city = useTestServer();
/**
 * Receives each `ItemBc` event, whose argument is the list of changed ids.
 */
const changed = vi.fn();
const wayShown = vi.spyOn(UIHelper, 'showItemGetWay').mockResolvedValue();
const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();

beforeAll(() => {
  AppFacade.it.registerProxy(ItemProxy);
  AppFacade.it.registerProxy(BagProxy);
  EventCenter.ED.on(CmdCode.ItemBc, null, changed);
});
// Calls and proxy state from one test would otherwise show up in the counts of the next.
beforeEach(() => {
  vi.clearAllMocks();
  AppFacade.it.renewProxies();
});

/**
 * Gives back the server's side of the player, so that a test can compare its count with the
 * client's.
 */
async function enter(items: Record<number, number>) {
  const me = await city.newPlayer(items);
  ItemProxy.re.getInitReqFns().fn(await NetClient.it.send(CmdCode.ItemList));
  // Loading the list may tell of changes too; a test should see just those that it causes.
  changed.mockClear();
  return me;
}

test('what is held lies in the bag by its kind; currencies and gift codes apart', async () => {
  await enter({ [Item.DIAMONDS]: 5, [Item.ZhaoMuQuan]: 2, [Item.CDK_ITEM]: 1, [Item.BiTong]: 3 });
  const bag = (type: eITEM_TYPE) => BagProxy.re.getTypeItemVOs(type).map(({ itemRefId, count }) => [itemRefId, count]);
  // The diamonds and the gift code are held as well, yet neither is among the ordinary items.
  expect(bag(eITEM_TYPE.item)).toEqual([[Item.ZhaoMuQuan, 2]]);
  expect(bag(eITEM_TYPE.training)).toEqual([[Item.BiTong, 3]]);
  expect(bag(eITEM_TYPE.talentFragment)).toEqual([]);
  const [code] = BagProxy.re.getCdkItemVOs();
  expect([code!.itemType, code!.cdkShowRp()]).toEqual([net.CmdItemType.cdkeyGift, true]);
  expect([ItemProxy.re.getCount(Item.DIAMONDS), ItemProxy.re.hasItem(Item.GOLD)]).toEqual([5, false]);
});

test('an item is used up for what it gives, and every change is told with its ids', async () => {
  await enter({ [Item.INJECTION_CARD]: 3 });
  const { reward } = await ItemProxy.re.sendItemUse(Item.INJECTION_CARD, 2);
  expect(ItemUtils.server2itemList(reward).map(({ itemRefId, count }) => [itemRefId, count])).toEqual([
    [Item.INJECTION_NUM, 2],
  ]);
  // 2 of 3 cards are used, which leaves 1 and brings 2 of the other item.
  expect([Item.INJECTION_CARD, Item.INJECTION_NUM].map(id => ItemProxy.re.getCount(id))).toEqual([1, 2]);
  // Both ids come in one event, so listeners are called once for the whole answer.
  expect(changed.mock.calls).toEqual([[[Item.INJECTION_NUM, Item.INJECTION_CARD]]]);
});

test('a tap repeated before the answer came uses nothing twice; a later one does', async () => {
  const me = await enter({ [Item.INJECTION_CARD]: 3 });
  const use = () => ItemProxy.re.sendItemUse(Item.INJECTION_CARD, 1);
  const first = use();
  // Sent while the first is still on its way, so it must not cost a second card.
  use();
  await first;
  await use();
  // Three calls but two cards gone: 3 - 2 = 1.
  expect(me.count(Item.INJECTION_CARD)).toBe(1);
});

test('nobody uses more than he has, or less than one', async () => {
  const me = await enter({ [Item.INJECTION_CARD]: 1 });
  // These are not awaited, because a refused use need not bring a reward to wait for.
  for (const count of [2, 0, -1]) ItemProxy.re.sendItemUse(Item.INJECTION_CARD, count);
  // Asked for after the three uses, the list gives the test an answer to wait on before it counts
  // the tips.
  await NetClient.it.send(CmdCode.ItemList);
  expect(tips).toHaveLength(3);
  expect(me.count(Item.INJECTION_CARD)).toBe(1);
});

test('a cost is covered when all of it is; what is short is named, with the way to it', async () => {
  await enter({ [Item.DIAMONDS]: 10, [Item.GOLD]: 1 });
  const cell = (gold: number) => `1_${Item.DIAMONDS}_10,1_${Item.GOLD}_${gold}`;
  // 10 of 10 diamonds are enough, 1 of 2 gold is not.
  expect(ItemUtils.design2itemList(cell(2)).map(item => item.isEnough)).toEqual([true, false]);
  // An empty cost becomes an empty list, and `every` is true for that.
  expect([ItemUtils.isCostEnough(cell(1)), ItemUtils.isCostEnough('')]).toEqual([true, true]);
  expect(ItemUtils.checkAndShowConsumeEnough(cell(1))).toBe(true);
  expect(tip).not.toHaveBeenCalled();

  const short = vi.fn();
  EventCenter.ED.on(NotifyName.ITEM_NOT_ENOUGH, null, short);
  expect(ItemUtils.checkAndShowConsumeEnough(cell(2))).toBe(false);
  expect(tip).toHaveBeenCalledWith('金元宝不足');
  // The event and the way shown both name the gold, the first item that is short, and not the
  // diamonds.
  expect([short.mock.lastCall, wayShown.mock.lastCall![0].itemRefId]).toEqual([[Item.GOLD], Item.GOLD]);
});

test('clothes that hang in the wardrobe are known there, and nobody pays for them again unasked', async () => {
  const [suit] = ClothingSuitRefMgr.it.getRefs();
  const [first, ...others] = ClothingSuitRefMgr.it.getPieces(suit!);
  const held = (pieces: number[]) => Object.fromEntries(pieces.map(id => [id, 1]));
  // One piece, the whole suit, and something that is not clothing.
  const cells = [`5_${first}_1`, `20_${suit!.refId}_1`, `1_${Item.GOLD}_1`];
  const ask = vi.spyOn(UIHelper, 'showConfirmView').mockReturnValue(undefined as never);
  await enter({ ...held([first!]), [Item.GOLD]: 1 });
  // One piece does not make the suit known. The gold is held too, but its type is not among the
  // clothes.
  expect(cells.map(isInWardrobe)).toEqual([true, false, false]);
  await enter(held([first!, ...others]));
  expect(cells.map(isInWardrobe)).toEqual([true, true, false]);
  const buy = vi.fn();
  for (const cell of cells) askForSecond(cell, buy);
  // All pieces are held now, so the piece and the suit each ask first, and the gold is bought at
  // once. The spy never confirms, which keeps `buy` at one call.
  expect([buy.mock.calls.length, ask.mock.calls.length]).toEqual([1, 2]);
});

test('whoever has one of two suits gets the other, and half of what stands for both', () => {
  const suits = ClothingSuitRefMgr.it.getRefs().slice(0, 2);
  const prize = { reward: suits.map(({ refId }) => `20_${refId}_1`).join(), instead: `1_${Item.DIAMONDS}_1300` };
  const [hers, his] = suits.map(suit => ClothingSuitRefMgr.it.getPieces(suit));
  // Stands in for the bag: an id counts 1 when it is listed and 0 otherwise.
  const comesTo = (...held: number[]) => cellFor(prize, id => Number(held.includes(id)));
  // With no piece held the prize stays as it is. With the first suit complete, the other comes
  // with 1300 / 2 = 650 diamonds, and with both complete the full 1300 takes their place.
  expect([comesTo(), comesTo(...hers!), comesTo(...hers!, ...his!)]).toEqual([
    prize.reward,
    `20_${suits[1]!.refId}_1,1_${Item.DIAMONDS}_650`,
    prize.instead,
  ]);
});

test('merged rewards add up like items', () => {
  const list = [new ItemVO(Item.GOLD, 1)];
  // `addItem` changes the list it is given: gold becomes 1 + 3 = 4 in its old place, and the
  // diamonds are added behind it.
  ItemUtils.addItem(list, [new ItemVO(Item.DIAMONDS, 2), new ItemVO(Item.GOLD, 3)]);
  expect(list.map(({ count }) => count)).toEqual([4, 2]);
});

// The getters fall back to an empty name and quality 0, so an id without a table row can still be
// shown.
test('an item that no table knows does no harm', () => {
  const item = new ItemVO(999999);
  expect([item.itemName, item.order, item.getItemConfig()]).toEqual(['', 0, undefined]);
});
