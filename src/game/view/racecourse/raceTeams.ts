import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { RacecourseRivalRefMgr, RacecourseTeamRefMgr } from '@/data/ref/RacecourseRefMgr';
import { RacecourseProxy } from './RacecourseProxy';

/** Whoever takes part, as the track shows him. */
export interface RaceTeam {
  rank: number;
  speed: number;
  name: string;
  motto: string;
  isOwn: boolean;
  /** By leg; who has only one drives it all the way. */
  pictures: string[];
}

export function describeTeam(entrant: net.RacecourseHorseInfo): RaceTeam {
  const { rank, speed, aiRefId, driver, teamRefId } = entrant;
  const rival = aiRefId ? RacecourseRivalRefMgr.it.getRivalRef(aiRefId) : undefined;
  if (rival) {
    const { name, motto, vehicleRefId } = rival;
    return { rank, speed, name, motto, isOwn: false, pictures: [PathUtil.getVehicle(vehicleRefId)] };
  }
  if (driver) {
    const { name, motto, vehicleRefId, paint } = driver;
    return { rank, speed, name, motto, isOwn: false, pictures: [PathUtil.getVehicle(vehicleRefId, paint)] };
  }
  const { name, text } = RacecourseTeamRefMgr.it.getTeamRef(teamRefId)!;
  return { rank, speed, name, motto: text, isOwn: true, pictures: picturesOf(teamRefId) };
}

/** The player's vehicles in the order in which they run. */
export const picturesOf = (teamRefId: number) =>
  RacecourseProxy.re
    .getRunners(teamRefId)
    .flatMap(vehicle => (vehicle ? PathUtil.getVehicle(vehicle.itemRefId, vehicle.paint) : []));

/** Above a team on the track. */
export const markOf = ({ isOwn }: RaceTeam, place: number) => (isOwn ? `${place} ${Language.p608}` : `${place}`);
