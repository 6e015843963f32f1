/*
 * Keeps a player's lands and lets him sow, fertilise, harvest and open new ones. A land is a seed
 * id and a harvest time under its number, and a missing entry means that the land isn't open.
 * Requests that change something first check that the farm is open and add the lands that come
 * with it, then look at the land itself. Residents' farms are sown by chance instead, without
 * paying for seeds.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { FarmSeedRefMgr } from '@/game/view/farm/FarmSeedRefMgr';
import { FarmUnlockRefMgr } from '@/game/view/farm/FarmUnlockRefMgr';
import { canUnlock, FERTILISER_MS, growthMs, isRipe, unlockText } from '@/game/view/farm/farmRules';
import { harvestRatio } from '@/game/view/home/homeRules';
import { pick } from '@/qj/util/chance';
import { paySeconds } from '../city';
import { feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { tally } from '../stats';
import { checkOpen, hasFunction } from './funcOpen';
import { homeLevelOf } from './home';

const { Fertilizer } = eCURRENCY_INITIAL_TYPE;
/**
 * A template for a bare land, where seed id 0 means that nothing grows. It is copied into each
 * land, since a shared object would change them all together.
 */
const EMPTY = { seedRefId: 0, harvestTime: 0 };

const state = {
  /** The lands that are open, by their number. */
  farm: recordOf(EMPTY),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const describe = ({ farm }: Player, index: number) => ({ index, ...farm[index]! });
const numbersOf = ({ farm }: Player) => Object.keys(farm).map(Number);

/** Some lands come with the farm. */
function settle(player: Player) {
  if (!hasFunction(player, eOpenRefId.farm)) return;
  // Only missing lands are filled in, so repeated calls leave growing crops alone.
  for (const { index, vipLevel } of FarmUnlockRefMgr.it.getRefs()) if (!vipLevel) player.farm[index] ??= { ...EMPTY };
}

/** What grows there, for whoever comes by. */
export const farmlandOf = (player: Player) => numbersOf(player).map(index => describe(player, index));

function enter(player: Player) {
  checkOpen(player, eOpenRefId.farm);
  settle(player);
}

function landOf(player: Player, index: number) {
  // Must come before the lookup, or a land that belongs to the farm from the start could be
  // missing and be refused.
  enter(player);
  return player.farm[index] ?? refuse(ResultCode.badRequest);
}

/** The better the home, the more a crop is worth. Among the leaves lies a packet of something finer. */
function reap(player: Player, index: number) {
  // Expects an open land with a ripe crop; FarmHarvest filters for that before it calls.
  const land = player.farm[index]!;
  // The seed's row has to be read before the land is emptied below, which wipes the seed id.
  const { seconds, reward, order } = FarmSeedRefMgr.it.getFarmSeedRefById(land.seedRefId)!;
  // Candidates are the seeds one order above this one. For the highest order there are none, hence
  // the check on found at the end.
  const found = pick(FarmSeedRefMgr.it.getRefs().filter(seed => seed.order === order + 1));
  Object.assign(land, EMPTY);
  // The home stretches the seconds that are paid: 600 seconds at a ratio of 1.5 pay as 900.
  const income = paySeconds(player, Math.round(seconds * harvestRatio(homeLevelOf(player))));
  return [...income, ...player.grant(reward), ...(found ? player.grant(found.refId, 1) : [])];
}

/** Whoever has a farm sows what is left empty, now this and now that. */
onLife((resident, draw) => {
  settle(resident);
  const seeds = FarmSeedRefMgr.it.getRefs();
  for (const land of Object.values(resident.farm)) {
    // One land in five rests.
    const seed = draw(0, 4) ? seeds[draw(0, seeds.length - 1)]! : undefined;
    // Crops are left at different stages: a draw of 25 for a seed that grows eight hours makes it
    // ripe in two, and a draw of 0 makes it ripe now.
    const harvestTime = seed ? resident.now + (growthMs(seed) * draw(0, 100)) / 100 : 0;
    Object.assign(land, { seedRefId: seed?.refId ?? 0, harvestTime });
  }
});

export const farm = feature({ fnId: eOpenRefId.farm, looks: ['FarmInfo'] }, state, {
  FarmInfo(player) {
    settle(player);
    return { farmland: farmlandOf(player) };
  },

  FarmPlantTree(player, { index, seedRefId }) {
    const land = landOf(player, index);
    const seed = FarmSeedRefMgr.it.getFarmSeedRefById(seedRefId) ?? refuse(ResultCode.badRequest);
    // A ripe crop still occupies its land, so it has to be harvested before the next seed goes in.
    if (land.seedRefId) refuse(ResultCode.farmNoPlace);
    if (!player.count(seedRefId)) refuse(ResultCode.farmNoSeed);
    player.pay(seedRefId, 1);
    Object.assign(land, { seedRefId, harvestTime: player.now + growthMs(seed) });
    return { farmland: describe(player, index) };
  },

  FarmUseFood(player, { index, foodRefId }) {
    const land = landOf(player, index);
    if (foodRefId !== Fertilizer) refuse(ResultCode.badRequest);
    if (!land.seedRefId || isRipe(land, player.now)) refuse(ResultCode.farmNothingGrows);
    if (!player.count(Fertilizer)) refuse(ResultCode.farmNoFood);
    player.pay(Fertilizer, 1);
    // The harvest can't be moved into the past: a crop with less time left than the fertiliser
    // saves is ripe right now.
    land.harvestTime = Math.max(land.harvestTime - FERTILISER_MS, player.now);
    return { farmland: describe(player, index) };
  },

  FarmHarvest(player, { quick, index }) {
    enter(player);
    if (quick) checkOpen(player, eOpenRefId.FarmAuto);
    const wanted = quick ? numbersOf(player) : [index];
    // Closed and unripe lands are passed over without a word, so a quick harvest takes what is
    // ready; it is refused only when nothing is.
    const ripe = wanted.filter(one => player.farm[one] && isRipe(player.farm[one], player.now));
    if (!ripe.length) refuse(ResultCode.farmNotRipe);
    const reward = ripe.flatMap(one => reap(player, one));
    tally(player, 'farmHarvests', ripe.length);
    // Described after reaping, so the client sees these lands empty.
    return { reward, farmland: ripe.map(one => describe(player, one)) };
  },

  FarmUnlockIndex(player, { index }) {
    enter(player);
    const row = FarmUnlockRefMgr.it.getFarmUnlockRefByIndex(index);
    if (!row || player.farm[index]) refuse(ResultCode.badRequest);
    // Lands open one after the other: number 5 needs number 4 first. This is checked before the
    // land's own condition, so a player who skips ahead is told about the order.
    if (!player.farm[index - 1]) refuse(ResultCode.farmOrder);
    if (!canUnlock(row, player)) refuse(ResultCode.farmLocked, unlockText(row));
    player.farm[index] = { ...EMPTY };
    return { farmland: describe(player, index) };
  },
});
