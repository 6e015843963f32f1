import { RacecourseProxy } from '@/game/view/racecourse/RacecourseProxy';
import { VehicleProxy } from './VehicleProxy';

const racing = () =>
  RacecourseProxy.re.teams.flatMap(({ vehicleBattleInfos }) =>
    vehicleBattleInfos.map(({ vehicleUniqueId }) => vehicleUniqueId),
  );

/** Those of which nothing is built: the one that the player has chosen to go out in, and his racing teams. */
export const keptVehicles = (): ReadonlySet<number> => new Set([VehicleProxy.re.chosenId, ...racing()]);

/** Why a vehicle isn't sold although nothing was done to it; nothing when it can be. */
export function whyNeeded(uniqueId: number) {
  if (VehicleProxy.re.shown?.uniqueId === uniqueId) return '你出门就坐它，不能卖';
  return racing().includes(uniqueId) ? '它在赛车队里，先换下来' : '';
}
