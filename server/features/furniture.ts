import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { boughtShop, type Citizen } from '../city';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

const state = {
  /** All that was bought for the shops. */
  furniture: [] as number[],
  /** What stands in each place. */
  furnitureSlots: {} as Record<number, number>,
};

export type FurnitureState = typeof state;

export const furniture = feature(state, {
  BuildingFurnitureList: player => ({
    furnitureRefId: player.furniture,
    usedRefId: Object.values(player.furnitureSlots),
  }),

  BuildingFurnitureUnlock(player, { furnitureRefId }) {
    const row = BuildingFurnitureRefMgr.it.getFurnitureRefById(furnitureRefId) ?? refuse(ResultCode.badRequest);
    boughtShop(player as Citizen, Math.floor(row.slotId / 10));
    const ready = player.level >= row.playerLevel && (!row.preRefId || player.furniture.includes(row.preRefId));
    if (!ready || player.furniture.includes(furnitureRefId)) refuse(ResultCode.badRequest);
    player.pay(row.cost);
    player.furniture.push(furnitureRefId);
    tally(player, 'furnitureBought');
    return { furnitureRefId };
  },

  BuildingFurnitureSet(player, { slotId, furnitureRefId }) {
    const row = BuildingFurnitureRefMgr.it.getFurnitureRefById(furnitureRefId);
    if (row?.slotId !== slotId || !player.furniture.includes(furnitureRefId)) refuse(ResultCode.badRequest);
    player.furnitureSlots[slotId] = furnitureRefId;
    return { slotId, furnitureRefId };
  },
});
