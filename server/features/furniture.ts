/*
 * Keeps which furniture a player owns for the shops and which piece stands in each slot. Owning
 * and placing are separate: an unlock by the player only adds to the owned list, and a later set
 * request puts the piece into its slot, while furnish does both at once and tells the client by a
 * push. The owned pieces also give each shop a worth, by which players are ranked.
 */
import { CmdCode, net } from '@gen/net';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { boughtShop } from '../city';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

const SHOPS = 8;

const state = {
  /** All that was bought for the shops. */
  furniture: [] as number[],
  /** What stands in each place. */
  furnitureSlots: {} as Record<number, number>,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Counts owned pieces whether or not they stand in a slot; a shop with none is worth 0.
 */
const worthOf = (player: Player, buildingRefId: number) =>
  BuildingFurnitureRefMgr.it
    .getRefsOfBuilding(buildingRefId)
    .filter(({ refId }) => player.furniture.includes(refId))
    .reduce((sum, { attr }) => sum + attr, 0);

for (let shop = 1; shop <= SHOPS; shop++) {
  // This needs the rank types of the shops to follow one another in the enum: shop 1 adds 0 to the
  // first, shop 8 adds 7.
  const type: net.CmdRankType = net.CmdRankType.buildingFurnitureValue1 + shop - 1;
  onRank(type, player => worthOf(player, shop));
}

/** Puts furniture into a shop without a price. */
export function furnish(player: Player, furnitureRefId: number) {
  // A piece already owned ends the call here, so whatever the player has since put into that slot
  // stays.
  if (player.furniture.includes(furnitureRefId)) return;
  player.furniture.push(furnitureRefId);
  player.furnitureSlots[BuildingFurnitureRefMgr.it.getFurnitureRefById(furnitureRefId)!.slotId] = furnitureRefId;
  player.push(CmdCode.BuildingFurnitureBc, { furnitureRefId: [furnitureRefId] });
}

export const furniture = feature(FOR_ALL, state, {
  BuildingFurnitureList: player => ({
    furnitureRefId: player.furniture,
    usedRefId: Object.values(player.furnitureSlots),
  }),

  BuildingFurnitureUnlock(player, { furnitureRefId }) {
    const row = BuildingFurnitureRefMgr.it.getFurnitureRefById(furnitureRefId) ?? refuse(ResultCode.badRequest);
    // The slot id without its last digit is the shop: slot 23 gives 2.
    boughtShop(player, Math.floor(row.slotId / 10));
    // A piece without preRefId needs no other before it.
    const ready = player.level >= row.playerLevel && (!row.preRefId || player.furniture.includes(row.preRefId));
    if (!ready || player.furniture.includes(furnitureRefId)) refuse(ResultCode.badRequest);
    player.pay(row.cost);
    player.furniture.push(furnitureRefId);
    tally(player, 'furnitureBought');
    return { furnitureRefId };
  },

  BuildingFurnitureSet(player, { slotId, furnitureRefId }) {
    const row = BuildingFurnitureRefMgr.it.getFurnitureRefById(furnitureRefId);
    // An unknown id leaves row undefined, which matches no real slot id; the second test keeps a
    // player from placing what he does not own.
    if (row?.slotId !== slotId || !player.furniture.includes(furnitureRefId)) refuse(ResultCode.badRequest);
    player.furnitureSlots[slotId] = furnitureRefId;
    return { slotId, furnitureRefId };
  },
});
