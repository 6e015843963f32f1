import { CmdCode } from '@gen/net';
import { EnumRp, eOpenRefId } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';

/** The badge of the random events in the city. */
export const leafEventCtrl = new RPBadge(
  eOpenRefId.LeafEvent,
  [CmdCode.BuildingRandomEventInfo, CmdCode.BuildingRandomEventComplete],
  () => RpRefMgr.it.greaterEqual(BuildingProxy.re.getEventLength(), EnumRp.LeafEvent),
);
