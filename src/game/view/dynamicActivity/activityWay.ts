import type { net } from '@gen/net';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import { idOfWay } from './openActivity';

type Kind = net.CmdEnumActivityType;

/** A way that is open while such an activity is there: `GetWayMgr.it.register(way, route, duringActivity(way, type))`. */
export const duringActivity =
  (way: number, ...types: Kind[]) =>
  () =>
    DynamicActivityProxy.re.getPause(way, types);

/** Leads to the screen of an activity. It gets the id of the one that is meant, or that has this way of its own. */
export const leadToActivity = <Type extends ViewClass>(way: number, type: Kind, load: () => Promise<Type>) =>
  GetWayMgr.it.register(way, activityId => openView(load, activityId || idOfWay(way)), duringActivity(way, type));
