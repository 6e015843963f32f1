/*
 * Ranks players by the power of all their vehicles and shows the garage behind a place in that
 * ranking. scoresOf values each vehicle from its own attributes and the gear it wears; the ranking
 * takes the sum, while the answer gives the single scores.
 */
import { net } from '@gen/net';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { vehicleAttrs } from '@/game/view/vehicle/vehicleRules';
import { remembered } from '../engine/Remembered';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { gearOf } from './vehicleEquipment';

/** What each vehicle of a player is worth, with the gear of its horses, the best first. */
const scoresOf = (player: Player) =>
  Object.entries(player.vehicles)
    .map(([id, vehicle]) => ({
      vehicleRefId: vehicle.itemRefId,
      score: TalentAttrUtil.getPower(
        vehicleAttrs(vehicle)
          .calculateSelfRatio()
          .addTo(gearOf(player, Number(id))),
      ),
    }))
    .sort((a, b) => b.score - a.score);

/**
 * Adds up all vehicles, driven or not; an empty garage is worth 0.
 */
export const vehiclePower = remembered((player: Player) => scoresOf(player).reduce((sum, { score }) => sum + score, 0));

onRank(net.CmdRankType.vehicleScore, vehiclePower);

export const vehicleRank = feature(FOR_ALL, {
  RankVehicleInfo(player, { playerId }) {
    // The owner may be another player than the one who asks, so an unknown number is refused.
    const owner = player.world.players.get(playerId) ?? refuse(ResultCode.badRequest);
    return { vehicleInfo: scoresOf(owner) };
  },
});
