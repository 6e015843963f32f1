/*
 * Fills one row of the running order from a team and its current place, which the caller passes
 * because `RaceTeam` carries only its result rank.
 */
import { RaceOrderItemUI } from '@gen/ui/racecourse/item/RaceOrderItemUI';
import type { RaceTeam } from '../raceTeams';

/** Somebody in the order of this moment. */
export class RaceOrderItem extends RaceOrderItemUI {
  setData([team, place]: [team: RaceTeam, place: number]) {
    this.imgCard.skin = team.isOwn ? 'card-hot' : 'card';
    this.imgVehicle.skin = team.pictures[0]!;
    this.lbRank.text = `${place}`;
    this.lbName.text = team.name;
  }
}
