/*
 * Hands out the badge paths of races and keeps one badge of its own, for the banquet. The paths of
 * a race come from activityBadge, for the activity as a whole or for one of its tables; that of
 * the banquet is the path given to RPBadge in the constructor.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { BanquetProxy } from '@/game/view/banquet/BanquetProxy';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/**
 * The activity must be known to DynamicActivityProxy when a path is asked for.
 */
const raceOf = (activityId: string) => new RaceVO(DynamicActivityProxy.re.getActivityVOById(activityId)!);

/** The badges of races, which any activity lights for what it owes, and that of the banquet of their winners. */
class DyRankActivityCtrl extends RPBadge {
  constructor() {
    // Due while the banquet has not disappeared and index is still 0 or unset.
    const isDue = () => !BanquetProxy.re.isBanquetDisappear() && !BanquetProxy.re.index;
    const causes = [CmdCode.BanquetInfo, CmdCode.BanquetTakeReward, CmdCode.FuncOpenBc];
    // The values above are plain constants because super takes them, and this cannot be used
    // before super has returned.
    super(eOpenRefId.dyRankActivity, causes, isDue, RPPathMgr.fnId2(eOpenRefId.rankActivityBanner, 'banquet'));
  }

  getRPPathListItem(activityId: string) {
    return activityBadge(raceOf(activityId).info);
  }

  /** What the player's place has brought. */
  getRPPathGift(activityId: string) {
    const race = raceOf(activityId);
    return activityBadge(race.info, race.placeTables[0]);
  }

  getRPPathRankStage(activityId: string) {
    const race = raceOf(activityId);
    return activityBadge(race.info, race.stageTable);
  }

  getBanquetRpPath() {
    return this.path;
  }
}

export const dyRankActivityCtrl = new DyRankActivityCtrl();
