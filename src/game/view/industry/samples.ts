/*
 * Opens the industry windows in ready-made game states, one named sample for each case. `prosper`
 * raises money and level through `gm`, then buys, levels, staffs and furnishes shops through the
 * proxies; `visit` wraps it and opens one shop. Other samples build on these or, like `settle`,
 * open a window with fixed data. Steps that change the state are awaited one by one, because the
 * next step works with what the last one left behind.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { TalentOpera } from '@/game/view/building/operations';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { canBuy } from './furnitureShop';
import { IndustryFurnitureInfo } from './IndustryFurnitureInfo';
import { IndustryGiveFlower } from './IndustryGiveFlower';
import { IndustryGiveFlowerTips } from './IndustryGiveFlowerTips';
import { IndustryMain } from './IndustryMain';
import { IndustryPart } from './IndustryPart';
import { IndustryProxy } from './IndustryProxy';
import { IndustryRankDialog } from './IndustryRankDialog';
import { IndustrySettle } from './IndustrySettle';
import { IndustryUnlockTips } from './IndustryUnlockTips';
import { IndustryViewOthers } from './IndustryViewOthers';

const LEVEL = 12;

/** With the best furniture up to that quality. */
async function furnish(shopId: number, order: number) {
  // Rows go out one at a time in table order, so where several share a slot, the last one that
  // passes is the one that stays set.
  for (const row of BuildingFurnitureRefMgr.it.getRefsOfBuilding(shopId)) {
    if (row.order > order || !canBuy(row)) continue;
    await IndustryProxy.re.sendBuildingFurnitureUnlock(row.refId);
    await IndustryProxy.re.sendBuildingFurnitureSet(row.slotId, row.refId);
  }
}

/** A player whose first shops have come some way. */
export async function prosper(gm: Gm, shops = 7) {
  await gm('item', Item.DOLLAR, 1e13);
  await gm('item', Item.DIAMONDS, 3650);
  await gm('item', Item.GOLD, 920);
  await gm('item', Item.RENOWN, 1e5);
  await gm('level', 42);
  const building = BuildingProxy.re;
  for (let refId = 1; refId <= shops; refId++) {
    // A shop that is already bought is left as it is, so running `prosper` again doesn't pile more
    // levels and workers on it.
    if (building.getIndustryInfoVO(refId)!.isBought) continue;
    await building.sendUnlockIndustry(refId);
    // Earlier shops get further: shop 1 has 10 level-ups and 7 rounds of hiring, shop 7 has 4 and
    // 1.
    for (let level = 1; level < LEVEL - refId; level++) await building.sendBuildingLevelUp(refId);
    for (let workers = 0; workers < 8 - refId; workers++) await building.sendIndustryRecruitment(refId, 10);
    // Odd shops get furniture up to order 3, even ones up to order 1.
    await furnish(refId, 1 + (refId % 2) * 2);
  }
  const people = TalentProxy.re.getTalentRefIds();
  for (const index of [0, 1, 2]) {
    // The third to fifth talents of the list take places 0 to 2 in shop 1. One who already has a
    // shop stays there.
    const talentInfo = { index, refId: people[index + 2]! };
    if (!building.getShopOfTalent(talentInfo.refId))
      await building.sendIndustryTalentOpera(1, talentInfo, TalentOpera.station);
  }
}

const visit =
  (refId: number, part = '') =>
  async (gm: Gm) => {
    await prosper(gm);
    await ViewMgr.it.push(IndustryMain, [refId, part]);
  };

export const samples: Samples = {
  restaurant: visit(1),
  bakery: visit(2),
  flowers: visit(3),
  clothes: visit(4),
  books: visit(5),
  coffee: visit(6),
  jewels: visit(7),
  decorate: visit(1, IndustryPart.decorate),
  async rank(gm) {
    await prosper(gm);
    await ViewMgr.it.push(IndustryRankDialog, 2);
  },
  async others(gm) {
    await prosper(gm);
    await RankProxy.re.send2203(net.CmdRankType.makeMoney);
    await ViewMgr.it.push(IndustryViewOthers, RankProxy.re.getRanks(net.CmdRankType.makeMoney)[0]!.getPlayerId());
  },
  async baskets(gm) {
    await prosper(gm);
    await RankProxy.re.send2203(net.CmdRankType.makeMoney);
    // `send2203` has to finish before the ranking is read. This takes the third entry, so at least
    // three players must be ranked.
    const host = RankProxy.re.getRanks(net.CmdRankType.makeMoney)[2]!.getPlayerId();
    const { giftsLeft } = await IndustryProxy.re.sendIndustryOthers(host);
    if (giftsLeft) await IndustryProxy.re.sendIndustryGiveFlower(host, 1);
    await ViewMgr.it.push(IndustryGiveFlower);
  },
  async gift(gm) {
    await samples.others!(gm);
    // The `others` sample has just loaded the ranking, so it is read here without asking again.
    const host = RankProxy.re.getRanks(net.CmdRankType.makeMoney)[0]!.getPlayerId();
    await ViewMgr.it.push(IndustryGiveFlowerTips, [await IndustryProxy.re.sendIndustryOthers(host), 1]);
  },
  async locked(gm) {
    await visit(2)(gm);
    await ViewMgr.it.push(IndustryUnlockTips, [2, 15]);
  },
  settle: () =>
    ViewMgr.it.push(IndustrySettle, ['座无虚席', [new ItemVO(Item.DOLLAR, 1.28e8), new ItemVO(Item.RENOWN, 90)]]),
  'baskets-none': () => ViewMgr.it.push(IndustryGiveFlower),
  async furniture(gm) {
    await visit(1)(gm);
    await ViewMgr.it.push(IndustryFurnitureInfo, BuildingFurnitureRefMgr.it.getFurnitureRefById(113)!);
  },
  /** Gilded, and as full of people as a shop gets. */
  async cinema(gm) {
    await gm('level', 130);
    await gm('item', Item.DOLLAR, 1e14);
    await BuildingProxy.re.sendUnlockIndustry(8);
    for (let level = 1; level < LEVEL + 3; level++) await BuildingProxy.re.sendBuildingLevelUp(8);
    for (let workers = 0; workers < LEVEL; workers++) await BuildingProxy.re.sendIndustryRecruitment(8, 10);
    await furnish(8, 4);
    await ViewMgr.it.push(IndustryMain, [8, '']);
  },
};
