/*
 * Decides whether the way to the racecourse carries a badge, with the commands that bear on it
 * listed beside the check. A closed racecourse gives none.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { racecourseOpensAt } from './openRacecourse';
import { RacecourseProxy } from './RacecourseProxy';

const { ItemBc, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle } = CmdCode;

/** The badge of the way there: something was won, a team can race, or none was ever made up. */
export const racecourseCtrl = new RPBadge(
  eOpenRefId.vehicle,
  [ItemBc, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle],
  () => {
    const { re } = RacecourseProxy;
    if (racecourseOpensAt()) return false;
    const lined = re.teams.filter(({ vehicleBattleInfos }) => vehicleBattleInfos.length);
    const isNew = !lined.length && VehicleProxy.re.all.length > 0;
    // The first two cases give true; otherwise the result is the earliest ready time among teams
    // with vehicles. With no such team `Math.min` gets nothing and gives Infinity.
    return isNew || re.reward.length > 0 || Math.min(...lined.map(({ teamRefId }) => re.getReadyTime(teamRefId)));
  },
  RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.vehicle), 'racecourse'),
);
