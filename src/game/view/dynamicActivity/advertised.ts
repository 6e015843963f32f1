import { net } from '@gen/net';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/** Whoever ticked the box does not want to see the pop-up again that day. */
export const isSilenced = (key: string) =>
  TimerUtils.isToday(Number(DynamicActivityProxy.re.getActivityPumpSelect(key) || 0));

const greetsItself = net.CmdEnumActivityType.rechargeEgg;

/** The newest activity that the player can go to; he is told of it when he comes. */
export function advertised() {
  const { re } = DynamicActivityProxy;
  return re.announced
    .filter(({ activityType }) => activityType !== greetsItself)
    .filter(({ activityId, ref }) => re.activityIsOpenAndGoing(activityId) && GetWayMgr.it.isOpen(ref.way))
    .sort((a, b) => b.startTime - a.startTime)[0];
}
