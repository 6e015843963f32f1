/*
 * Picks the right window for a stall from its id alone, be it the player's own, one among all
 * towns or another's in a local market. The views are imported only when they are opened.
 */
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GONE, KFStallProxy } from './KFStallProxy';
import { StallProxy } from './StallProxy';
import { KF_ARENA, pitchOf } from './stallRules';

/** Goes to a stall wherever it is. Whom the player looks for there may have gone; then he sees the street. */
export async function openStall(stallRefId: number, keeper?: string) {
  const { re } = StallProxy;
  const { areaId, streetId, place } = pitchOf(stallRefId)!;
  const team = re.getTeamIn(areaId);
  // Only while it is still open does his own stall get its own window; a closed one goes on like
  // any other.
  if (team?.stallRefId === stallRefId && re.isOpen(team)) return openOwnStall(areaId);
  if (areaId === KF_ARENA) return KFStallProxy.re.showPoint(streetId, place, keeper);
  const info = await re.sendStallInfo(stallRefId);
  // Without a `keeper` whoever is there will do.
  if (!keeper || info.playerName === keeper)
    return openView(async () => (await import('./StallDetailsView')).StallDetailsView, stallRefId);
  UIHelper.showTips(GONE);
  return openView(async () => (await import('./StallStreetView')).StallStreetView, [areaId]);
}

export const openOwnStall = (areaId: number) =>
  areaId === KF_ARENA
    ? openView(async () => (await import('./KFStallMyInfoView')).KFStallMyInfoView, areaId)
    : openView(async () => (await import('./StallTeamView')).StallTeamView, areaId);
