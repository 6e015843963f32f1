import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { racecourseOpensAt } from './openRacecourse';
import { RacecourseProxy } from './RacecourseProxy';

const { ItemBc, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle } = CmdCode;

/** The badge of the way there: something was won, or a team can race. */
export const racecourseCtrl = new RPBadge(
  eOpenRefId.vehicle,
  [ItemBc, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle],
  () => {
    const { re } = RacecourseProxy;
    if (racecourseOpensAt()) return false;
    const canRace = re.teams.some(
      ({ teamRefId, vehicleBattleInfos }) => vehicleBattleInfos.length > 0 && re.isReady(teamRefId),
    );
    return re.reward.length > 0 || canRace;
  },
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.vehicle), 'racecourse'),
);
