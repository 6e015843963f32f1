/*
 * Registers a step in the life of residents that brings their shops up to their level: shop level,
 * workers, staff and furniture. Staff is handed out afresh on each run, while workers and
 * furniture are never lost.
 */
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { followProgress } from '../player/progress';
import { onLife } from '../residents';

/** The shops of a resident grow up with him. */
onLife((player, draw) => {
  // Whoever comes with a new level can work in the shops at once.
  followProgress(player);
  const { maxWorkerNum, targetRenown } = PlayerLevelRefMgr.it.getPlayerLevelRefById(player.level)!;
  const people = Object.keys(player.talents).map(Number);
  const rows = BuildingRefMgr.it.getAllRefs().filter(({ playerLevel }) => playerLevel <= player.level);
  // The last shops in the table choose staff first; once people run out, places get -1.
  for (const { refId, playerLevel } of rows.toReversed()) {
    const old = player.industries[refId];
    // At player level 20, a shop that opens at 8 with a draw of 3 grows to 9, but stays at 10 if
    // it was there already. Renown caps either.
    const grown = Math.max(player.level - playerLevel - draw(0, 5), old?.level ?? 1);
    const level = Math.min(grown, BuildingLevelRefMgr.it.getLevelOfRenown(targetRenown));
    const workers = Math.max(Math.floor((maxWorkerNum * draw(50, 100)) / 100), old?.workers ?? 0);
    const { places } = BuildingLevelRefMgr.it.getBuildingLevelRef(level)!;
    const talents = Array.from({ length: places }, () => people.pop() ?? -1);
    player.industries[refId] = { level, workers, talents, decoration: old?.decoration ?? 0, best: { level, workers } };
    for (const [i, row] of BuildingFurnitureRefMgr.it.getRefsOfBuilding(refId).entries()) {
      const isOwned = player.furniture.includes(row.refId);
      // A piece bought earlier in this loop already counts as owned, so it can open the next one
      // in the same run.
      const isOffered = row.playerLevel <= player.level && (!row.preRefId || player.furniture.includes(row.preRefId));
      // The first piece is the counter, which every shop has.
      if (isOwned || !isOffered || (i > 0 && draw(0, 9) < 3)) continue;
      player.furniture.push(row.refId);
      player.furnitureSlots[row.slotId] = row.refId;
    }
  }
});
