/** A ball that a machine holds when it is new. */
export interface EggBallRef {
  refId: number;
  name: string;
  words: string;
  reward: string;
  /** From 1 to 4; gives it its colour. */
  rare: number;
}

export interface EggConfigRef {
  refId: number;
  stat: 'yuanPaid';
  /** So much earns a draw. */
  yuan: number;
  /** Draws a day that cost nothing. */
  free: number;
  /** Machines that can be had besides the day's own, and what each costs. */
  changes: number;
  changeCost: string;
}

export type EggRefs = { eggBallRef: EggBallRef[]; eggConfigRef: EggConfigRef[] };

/** What the server keeps of a player in a run. */
export interface EggProgress {
  /** Draws taken of those that payments have earned. */
  spent: number;
  round: number;
  /** The ball in the nest, 0 for none. */
  laid: number;
  /** Every day brings a new machine. */
  day: { gone: number[]; free: number; changes: number };
}

/** Each ball in the machine is as likely as the other. */
export const layBall = (balls: readonly number[], random = Math.random) => Math.floor(random() * balls.length);

/** In percent. */
export const chanceOf = (balls: readonly number[]) => (balls.length ? 100 / balls.length : 0);

export const earnedDraws = (yuanPaid: number, { yuan }: EggConfigRef) => Math.floor(yuanPaid / yuan);
