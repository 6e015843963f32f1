import { net } from '@gen/net';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import type { Citizen } from './city';
import type { TalentState } from './features/talent';
import type { World } from './World';

const OPEN_ID = 'resident-';
const HIGHEST_LEVEL = 60;
/** The heads of art/people/avatars.json: women bear odd numbers, men even ones. */
const HEADS = 12;

/** The same numbers every time, so that the neighbours of a city are always the same people. */
function lots(seed: number) {
  let state = seed;
  return (from: number, to: number) => {
    state = (state * 48271) % 2147483647;
    return from + (state % (to - from + 1));
  };
}

/** Lets neighbours move in until the city has so many: rankings and visits need somebody. */
export function settle(world: World, count: number) {
  const known = new Set([...world.players.values()].map(({ openId }) => openId));
  const missing = Array.from({ length: count }, (_, i) => i + 1).filter(i => !known.has(OPEN_ID + i));
  const newcomers: (Citizen & TalentState)[] = [];
  world.change(undefined, () => {
    for (const i of missing) newcomers.push(moveIn(world, i, count));
  });
  // Whoever came with the new level can be stationed now.
  world.change(undefined, () => {
    for (const player of newcomers) station(world.touch(player));
  });
}

function moveIn(world: World, i: number, count: number) {
  const draw = lots(7919 * i);
  const isMan = draw(0, 1);
  const { MALE, FEMALE } = net.CmdGenderEnum;
  const player = world.register(OPEN_ID + i, isMan ? MALE : FEMALE) as Citizen & TalentState;
  const avatar = 2 * draw(1, HEADS / 2) - (isMan ? 0 : 1);
  player.playerPersonality = [{ type: net.CmdPlayerPersonalityType.avatar, refId: avatar }];
  player.level = Math.ceil(HIGHEST_LEVEL * (i / count) ** 2) + 1;
  player.identityRefId = 1 + Math.floor(player.level / 10);
  player.vipLevel = draw(0, Math.floor(player.level / 8));
  furnish(player, draw);
  return player;
}

function furnish(player: Citizen, draw: ReturnType<typeof lots>) {
  const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(player.level)!;
  for (const { refId, playerLevel } of BuildingRefMgr.it.getAllRefs()) {
    if (playerLevel > player.level) return;
    const level = Math.max(player.level - playerLevel - draw(0, 5), 1);
    const workers = Math.floor((maxWorkerNum * draw(50, 100)) / 100);
    const talents = Array<number>(BuildingLevelRefMgr.it.getBuildingLevelRef(level)!.places).fill(-1);
    player.industries[refId] = { level, workers, talents, decoration: 0, best: { level, workers } };
    for (const [i, row] of BuildingFurnitureRefMgr.it.getRefsOfBuilding(refId).entries()) {
      const isOwned = row.playerLevel <= player.level && (!row.preRefId || player.furniture.includes(row.preRefId));
      // The first piece is the counter, which every shop has.
      if (!isOwned || (i > 0 && draw(0, 9) < 3)) continue;
      player.furniture.push(row.refId);
      player.furnitureSlots[row.slotId] = row.refId;
    }
  }
}

function station(player: Citizen & TalentState) {
  const people = Object.keys(player.talents).map(Number);
  for (const shop of Object.values(player.industries).reverse()) {
    shop.talents = shop.talents.map(() => people.pop() ?? -1);
  }
}
