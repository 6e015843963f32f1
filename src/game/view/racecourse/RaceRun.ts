import { LEGS } from './racecourseRules';
import type { RaceTeam } from './raceTeams';

export const LAPS = 2;
/** When the winner arrives, and how much later each of the next ones. */
const WINNER_MS = 24_000;
const GAP_MS = 650;
/** Behind the line they roll on, the first ones farthest. */
const ROLL_MS = 1900;
const ROLL = { first: 0.13, less: 0.026 };
export const RACE_MS = WINNER_MS + 4 * GAP_MS + ROLL_MS;

/** They get in each other's way: so far one is ahead or behind of where an even pace would have him, in laps. */
const SWING = 0.05;
const SWINGS = [1.6, 2.3, 1.9, 2.7, 2.1];
/** At the start they stand one behind the other. */
const ROW = 0.03;

/** A race as it was decided, at any moment of it. Teams are in the order in which they arrive. */
export class RaceRun {
  constructor(readonly teams: readonly RaceTeam[]) {}

  private shareOf(i: number, ms: number) {
    return ms / (WINNER_MS + GAP_MS * i);
  }

  /** Laps since the start. */
  progressOf(i: number, ms: number) {
    const share = this.shareOf(i, ms);
    const swing = SWINGS[i % SWINGS.length]!;
    if (share >= 1) {
      const roll = ROLL.first - ROLL.less * i;
      const over = ms - WINNER_MS - GAP_MS * i;
      return LAPS + roll * (1 - Math.exp((-over * 2.5) / ROLL_MS));
    }
    const row = this.rowOf(i) * ROW * (1 - share) ** 3;
    const luck = SWING * Math.sin(2 * Math.PI * (swing * share + i * 0.37)) * Math.sin(Math.PI * share);
    return LAPS * getGoing(share) - row + luck;
  }

  /** Who wins need not stand in front. */
  private rowOf(i: number) {
    return (i * 2 + this.teams.length) % this.teams.length;
  }

  /** The vehicle of a relay that runs now. */
  legOf(i: number, ms: number) {
    return Math.min(Math.floor(this.shareOf(i, ms) * LEGS), LEGS - 1);
  }

  hasArrived(i: number, ms: number) {
    return this.shareOf(i, ms) >= 1;
  }

  /** The teams from the first to the last, by their number. */
  orderAt(ms: number) {
    const progress = this.teams.map((_, i) => this.progressOf(i, ms));
    return this.teams.map((_, i) => i).sort((a, b) => progress[b]! - progress[a]!);
  }
}

/** An even pace after a soft start. */
const SOFT = 0.05;
const getGoing = (share: number) => (share < SOFT ? share ** 2 / (2 * SOFT) : share - SOFT / 2) / (1 - SOFT / 2);
