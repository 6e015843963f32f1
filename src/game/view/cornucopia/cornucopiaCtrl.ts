import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { CornucopiaProxy } from './CornucopiaProxy';

/** There are new pots, or something lies in the player's own. */
export const cornucopiaCtrl = new RPBadge(eOpenRefId.Cornucopia, ACTIVITY_CAUSES, () => {
  const { re } = CornucopiaProxy;
  return re.isNew || re.pots.some(({ refId }) => re.getWaiting(refId) > 0);
});

rechecks.anyFlag.push(() => cornucopiaCtrl.throttle());
