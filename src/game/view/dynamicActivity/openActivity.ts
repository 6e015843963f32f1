import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { ClickEvent } from '@/qj/engine';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

/** Leads to this activity, of several of its kind. Its jump gets the id, and hands it on to the screen. */
export const openActivity = ({ activityId, ref }: DynamicActivityVO, event?: ClickEvent) =>
  GetWayMgr.it.pushMediatorOfId(ref.way, activityId, event);

/** The activity to which the calendar gives that way, if it is there. */
export const idOfWay = (way: number) => DynamicActivityProxy.re.shown.find(({ ref }) => ref.way === way)?.activityId;
