/*
 * Fills one row of the result from a team's final rank and speed; the picture is that of its first
 * leg, whoever drove last.
 */
import { RaceResultItemUI } from '@gen/ui/racecourse/item/RaceResultItemUI';
import type { RaceTeam } from '../raceTeams';

/** A team as it has arrived. */
export class RaceResultItem extends RaceResultItemUI {
  setData({ rank, name, motto, speed, isOwn, pictures }: RaceTeam) {
    this.imgCard.skin = isOwn ? 'card-hot' : 'card';
    this.imgVehicle.skin = pictures[0]!;
    this.lbRank.text = `${rank}`;
    this.lbName.text = name;
    this.lbMotto.text = motto;
    this.lbSpeed.text = `时速${speed}`;
  }
}
