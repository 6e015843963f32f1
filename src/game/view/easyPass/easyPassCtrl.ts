import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { EasyPassProxy } from './EasyPassProxy';

const { EasyPassActivity } = net.CmdEnumActivityType;

function isDue() {
  const { re } = EasyPassProxy;
  const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoingByType(EasyPassActivity);
  return isGoing && (re.hasRewardToTake() || re.hasTaskRewardToTake() || re.checkShowExchangeRP());
}

/** The badge of the pass: something is earned, or badges suffice for something new. */
class EasyPassCtrl extends RPBadge {
  /** A server that knows better may switch it. */
  setFromServer(show: boolean) {
    this.toggle(show, this.path);
  }
}

export const easyPassCtrl = new EasyPassCtrl(eOpenRefId.easyPass, [...ACTIVITY_CAUSES, CmdCode.ItemBc], isDue);
