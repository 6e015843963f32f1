import { BuildingDecorateRefMgr } from '@/data/ref/BuildingDecorateRefMgr';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { BuildingWorkerRefMgr } from '@/data/ref/BuildingWorkerRefMgr';
import { ManagerLevelRefMgr } from '@/data/ref/ManagerLevelRefMgr';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { type Stationed, talentOperate, talentSkill } from '../talent/talentIncome';

// The rules of shop income, the same for the server that pays and the screens that explain. All prices and incomes are
// whole coins below 2^53.

/** What a shop earns by. Furniture may be listed for the whole city. */
export interface Shop {
  refId: number;
  level: number;
  workers: number;
  talents: readonly Stationed[];
  furniture: Iterable<number>;
  decoration: number;
}

interface Owner {
  identityRefId: number;
  managerLevel: number;
  /** What complete suits of manor furniture add, in ten-thousandths. */
  manorRatio: number;
  /** What complete suits of clothes add to this shop, in ten-thousandths. */
  clothesRatio: number;
  /** What his guild knows of business, in ten-thousandths. */
  guildRatio: number;
  /** What his soulmates do for this shop, in ten-thousandths. */
  soulmateRatio: number;
  /** What the spirit that looks after this shop does for it, in ten-thousandths. */
  templeRatio: number;
  /** What the lucky cat does for every shop, in ten-thousandths. */
  catRatio: number;
  /** What the month card for life does for every shop, in ten-thousandths. */
  cardRatio: number;
}

/** What features add to it. */
export type RatioName = Exclude<keyof Owner, 'identityRefId' | 'managerLevel'>;

/** The sources of a shop's income. */
export interface IncomeParts {
  /** Coins a minute. */
  base: number;
  workers: number;
  furniture: number;
  /** In per cent. */
  multiple: number;
  /** In ten-thousandths of all that. */
  operate: number;
  /** Of the one who knows the trade best, and of the others who know it. */
  keeper: number;
  skill: number;
  decoration: number;
  identity: number;
  council: number;
  manor: number;
  clothes: number;
  guild: number;
  soulmate: number;
  temple: number;
  cat: number;
  card: number;
}

export function incomeParts(shop: Shop, owner: Owner): IncomeParts {
  const ref = BuildingRefMgr.it.getBuildingRefById(shop.refId)!;
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  const furniture = [...shop.furniture].map(id => BuildingFurnitureRefMgr.it.getFurnitureRefById(id)!);
  const skills = shop.talents.map(talent => talentSkill(talent, shop.refId));
  const keeper = Math.max(0, ...skills);
  return {
    base: ref.income,
    workers: shop.workers * ref.workerIncome,
    furniture: sum(furniture.filter(({ slotId }) => Math.floor(slotId / 10) === shop.refId).map(({ attr }) => attr)),
    multiple: BuildingLevelRefMgr.it.getBuildingLevelRef(shop.level)!.multiple,
    operate: sum(shop.talents.map(talentOperate)),
    keeper,
    skill: sum(skills) - keeper,
    decoration: BuildingDecorateRefMgr.it.getDecorateRefById(shop.decoration)?.ratio ?? 0,
    identity: PlayerIdentityRefMgr.it.getPlayerIdentityRefById(owner.identityRefId)?.ratio ?? 0,
    council: ManagerLevelRefMgr.it.getManagerLevelRef(owner.managerLevel)?.ratio ?? 0,
    manor: owner.manorRatio,
    clothes: owner.clothesRatio,
    guild: owner.guildRatio,
    soulmate: owner.soulmateRatio,
    temple: owner.templeRatio,
    cat: owner.catRatio,
    card: owner.cardRatio,
  };
}

/** Coins a minute. */
export function incomeOf({ base, workers, furniture, multiple, ...ratios }: IncomeParts) {
  const own = Math.floor(((base + workers + furniture) * multiple) / 100);
  const ratio = Object.values(ratios).reduce((total, value) => total + value, 0);
  return own + Math.floor((own * ratio) / 10000);
}

/** The city earns in a second what so many taps on it bring. */
export const TAPS_A_SECOND = 10;

/** What a tap on the city brings. */
export const tapIncome = (perMinute: number) => Math.max(Math.floor(perMinute / (60 * TAPS_A_SECOND)), 1);

/** What hiring costs a shop that has so many workers. */
export function workerCost(refId: number, workers: number, count = 1) {
  const { workerCost } = BuildingRefMgr.it.getBuildingRefById(refId)!;
  let total = 0;
  for (let i = 0; i < count; i++) {
    total += Math.floor((workerCost * BuildingWorkerRefMgr.it.getCostRate(workers + i)) / 100);
  }
  return total;
}

/** A shop that opens late grows so many levels with each of its owner's. */
const LEVELS_TOGETHER = 5;

/**
 * The renown that the extension from this level to the next asks for: one shop after the other gets its turn, and none
 * runs ahead of its owner.
 */
export function extensionRenown(refId: number, level: number) {
  const from = BuildingLevelRefMgr.it.getBuildingLevelRef(level)!.needRenown;
  const to = BuildingLevelRefMgr.it.getBuildingLevelRef(level + 1)!.needRenown;
  const turn = from && Math.floor(from + ((to - from) * (refId - 1)) / (BuildingRefMgr.it.getAllRefs().length - 1));
  const { playerLevel } = BuildingRefMgr.it.getBuildingRefById(refId)!;
  const owner = PlayerLevelRefMgr.it.getPlayerLevelRefById(playerLevel + Math.floor(level / LEVELS_TOGETHER) - 1);
  return Math.max(turn, owner?.targetRenown ?? 0);
}

/** What the extension from this level to the next costs. */
export function extensionCost(refId: number, level: number) {
  const { extensionCost } = BuildingRefMgr.it.getBuildingRefById(refId)!;
  return extensionCost * BuildingLevelRefMgr.it.getBuildingLevelRef(level)!.costRate;
}

/** How many extensions in a row can be paid, when each brings renown for those that follow. */
export function extensionsFor({ refId, level }: Pick<Shop, 'refId' | 'level'>, coins: number, renown: number) {
  const levels = BuildingLevelRefMgr.it;
  let at = level;
  for (; at < levels.topLevel && renown >= extensionRenown(refId, at); at++) {
    coins -= extensionCost(refId, at);
    if (coins < 0) break;
    renown += levels.getBuildingLevelRef(at)!.renown * refId;
  }
  return at - level;
}
