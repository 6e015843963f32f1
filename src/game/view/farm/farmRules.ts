import type { net } from '@gen/net';
import type { FarmSeedRef, FarmUnlockRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';

const MINUTE = 60_000;
/** What one portion of fertiliser spares a crop. */
export const FERTILISER_MS = 60 * MINUTE;
export const RIPE = 3;
/** How much of its time a crop has lived when it sprouts, and when it is grown up but green. */
const STAGES = [0, 0.2, 0.6];

export const growthMs = ({ minutes }: FarmSeedRef) => minutes * MINUTE;

/** From seed, 0, to `RIPE`, as its pictures are numbered. */
export function stageOf(seed: FarmSeedRef, harvestTime: number, now: number) {
  if (harvestTime <= now) return RIPE;
  const age = 1 - (harvestTime - now) / growthMs(seed);
  return STAGES.findLastIndex(from => from <= Math.max(age, 0));
}

export const isRipe = ({ seedRefId, harvestTime }: Omit<net.ICmdFarmLandVO, 'index'>, now: number) =>
  seedRefId > 0 && harvestTime <= now;

/** Either of both opens a land; those without a VIP level come with the farm. */
export const canUnlock = ({ level, vipLevel }: FarmUnlockRef, player: { level: number; vipLevel: number }) =>
  player.level >= level || (vipLevel > 0 && player.vipLevel >= vipLevel);

export const unlockText = ({ level, vipLevel }: FarmUnlockRef) => StringUtil.format(Language.p378, level, vipLevel);
