/*
 * Keeps for each guild a running total of what every building was given, and a list of the latest
 * gifts. donate writes both; the other functions read them and fall back to zero or an empty
 * result where nothing was given.
 */
import type { net } from '@gen/net';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { levelOfBuilding } from '@/game/view/invest/investRules';
import type { Player } from '../Player';
import { shared } from '../records';

const DONATIONS = 30;

/** What each guild has built on the islands, and who gave what, the latest first. */
const buildings = shared('guildInvests', {
  donated: {} as Record<number, number>,
  donations: {} as Record<number, net.ICmdInvestDonation[]>,
});

/** So much of its goods each of a guild's buildings has taken. */
export const donatedBy = (player: Player, guildId: number) =>
  new Map(Object.entries(buildings.see(player, guildId)?.donated ?? {}).map(([id, count]) => [Number(id), count]));

export const donationsTo = (player: Player, refId: number) =>
  buildings.see(player, player.guildId)?.donations[refId] ?? [];

/**
 * Only the guild's record changes: nothing is taken from the player here, and the count is not
 * checked. The caller makes sure that he has a guild.
 */
export function donate(player: Player, refId: number, count: number) {
  const record = buildings.of(player, player.guildId);
  const before = record.donated[refId] ?? 0;
  const donated = before + count;
  const level = levelOfBuilding(donated);
  // A level is noted only on the gift that reached it: with 40 before and 20 given, only if 60
  // stands higher than 40.
  const donation: net.ICmdInvestDonation = {
    playerName: player.nickname,
    count,
    time: player.now,
    ...(level > levelOfBuilding(before) && { level }),
  };
  record.donated[refId] = donated;
  // The 31st gift pushes out the oldest, so the total cannot be recounted from this list.
  record.donations[refId] = [donation, ...(record.donations[refId] ?? [])].slice(0, DONATIONS);
  return { refId, donated };
}

export const describeBuildings = (player: Player, guildId: number) => {
  const donated = donatedBy(player, guildId);
  return InvestBuildingRefMgr.it.getRefs().map(({ refId }) => ({ refId, donated: donated.get(refId) ?? 0 }));
};
