/*
 * Sets up two badges under the same tab, one for a free draw and one for rewards to collect. Both
 * are checked on the same causes and take their answer from DynamicTreasureProxy.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { ACTIVITY_CAUSES } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DynamicTreasureProxy } from './DynamicTreasureProxy';

/**
 * The draw codes are added because a free draw depends on DrawProxy as well as on the activity.
 */
const causes = [...ACTIVITY_CAUSES, CmdCode.DrawBc, CmdCode.DrawInfo];
const TAB = RPPathMgr.fnId2(eOpenRefId.welfare, eOpenRefId.DynamicTreasure);

/** A draw is free. */
export const dynamicTreasureCtrl = new RPBadge(
  eOpenRefId.DynamicTreasure,
  causes,
  () => DynamicTreasureProxy.re.isFree(),
  RPPathMgr.p2(TAB, RPPath.TREASURE_FREE_BTN),
);

/** The draws of today have earned something, or a task has. */
export const treasureRewardCtrl = new RPBadge(
  eOpenRefId.DynamicTreasure,
  causes,
  () => DynamicTreasureProxy.re.hasReward(),
  RPPathMgr.p2(TAB, RPPath.TREASURE_MAIN),
);
