import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { badgePath } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { hasReward } from './activityRewards';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

/** After these the badges of any activity may be different. */
export const ACTIVITY_CAUSES = [
  NotifyName.MAIN_CITY_UPDATE_ICON,
  CmdCode.GetPlayerDynamicActivityInfo,
  CmdCode.PlayerDynamicInfoChangeBc,
];

/** The badge of one activity below that of its function, and the one of a table in it. */
export function activityBadge({ activityId, ref }: DynamicActivityVO, table?: string) {
  const path = RPPathMgr.p2(badgePath(GetAwayRefMgr.it.getGetAwayRefById(ref.way)!.jumpClass), activityId);
  return table ? RPPathMgr.p2(path, table) : path;
}

/** The badge for what else is due in the activity of a kind, besides what its tables owe: its card and the city show it. */
export const dueBadge = (type: net.CmdEnumActivityType) => () => {
  const info = DynamicActivityProxy.re.getActivityVO(type);
  return info ? activityBadge(info, 'due') : '';
};

class ActivityFn extends RPBaseFn {
  private lit: string[] = [];

  protected onCheck() {
    const activities = DynamicActivityProxy.re.shown.filter(({ ref }) => GetWayMgr.it.isOpen(ref.way));
    const due = activities.flatMap(info =>
      Object.keys(info.refs)
        .filter(table => hasReward(info, table))
        .map(table => activityBadge(info, table)),
    );
    for (const path of new Set([...this.lit, ...due])) this.toggle(due.includes(path), path);
    this.lit = due;
    return true;
  }
}

/** Badges of all that an activity owes the player. What else an activity calls for has a controller of its own. */
class ActivityCtrl extends RPBaseCtrl {
  protected readonly fn = new ActivityFn(this, eOpenRefId.activityPump);
  protected readonly causes = [
    ...ACTIVITY_CAUSES,
    CmdCode.RaceInfo,
    CmdCode.GuildNameInfo,
    CmdCode.GuildNameBc,
    CmdCode.FuncOpenBc,
  ];
}

export const activityCtrl = new ActivityCtrl();
