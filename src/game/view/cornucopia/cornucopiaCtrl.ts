import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { CornucopiaProxy } from './CornucopiaProxy';

const { Cornucopia } = eOpenRefId;
const root = RPPathMgr.prePath(Cornucopia);

/** There are pots that nobody has looked at. */
export const cornucopiaCtrl = new RPBadge(
  Cornucopia,
  ACTIVITY_CAUSES,
  () => CornucopiaProxy.re.isNew,
  RPPathMgr.p2(root, 'new'),
);

/** Something lies in the player's own pot: the only thing that the city tells. */
export const cornucopiaDueCtrl = new RPBadge(
  Cornucopia,
  ACTIVITY_CAUSES,
  () => CornucopiaProxy.re.isDue,
  RPPathMgr.p2(root, RPPathMgr.Other),
);

rechecks.anyFlag.push(() => cornucopiaCtrl.throttle());
