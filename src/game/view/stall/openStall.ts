import { openView } from '@/game/view/common/openView';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { StallProxy } from './StallProxy';
import { KF_ARENA, pitchOf } from './stallRules';

/** Goes to a stall wherever it is, to take it back or to try again. */
export async function openStall(stallRefId: number) {
  const { areaId, streetId, place } = pitchOf(stallRefId)!;
  if (StallProxy.re.getTeamIn(areaId)?.stallRefId === stallRefId)
    return openView(async () => (await import('./StallTeamView')).StallTeamView, areaId);
  if (areaId !== KF_ARENA) {
    const info = await StallProxy.re.sendStallInfo(stallRefId);
    return openView(async () => (await import('./StallDetailsView')).StallDetailsView, info);
  }
  await KFStallProxy.re.sendKFStallInfo(streetId);
  const stallVo = KFStallMgr.it.kfStallVoDic.get(streetId)!;
  const stallPointVO = stallVo.points.find(({ index }) => index === place);
  return openView(async () => (await import('./KFStallChallengeView')).KFStallChallengeView, {
    ...{ stallVo, stallPointVO, rank: place },
  });
}
