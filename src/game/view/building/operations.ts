/** What an appointment does: the `type` of IndustryTalentOpera. */
export enum TalentOpera {
  station = 1,
  release = 2,
}

/** The `type` of DecorateOpera. */
export enum DecorateOpera {
  putOn = 1,
  takeOff = 2,
}

/** Celebration points that a celebration takes. */
export const CELEBRATION_COST = 100;

/** Events that wait in the shops at most. */
export const WAITING_EVENTS = 5;

/** Workers that one recruitment brings at most. */
export const HIRED_AT_ONCE = 10;
