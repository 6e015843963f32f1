import type { FeastEventRef, FeastPlaceRef } from '@gen/refs';
import { FeastEventRefMgr, FeastPlaceRefMgr } from '@/data/ref/FeastGardenRefMgr';
import type { ActivityGoods, GoalRef, PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { TimerUtils } from '@/qj/util/TimerUtils';

// The flower feast: what the server decides by, and the screens show.

const HOUR = 3600_000;
/** Trouble comes to the table at noon and at midnight. */
export const TROUBLE_MS = 12 * HOUR;
/** How often a day somebody can do what. */
export const EVENTS = 3;
export const TURNS = 5;
export const SEARCHES = 6;
/** Among how many places one chooses. */
const PLACES = 3;
/** Every so many searches end at somebody's table. */
export const MEETS = 3;
/** Who stands up to trouble together. */
export const CREW = 5;
/** Whoever has had his turn at this trouble has so much strength left, in per cent. */
export const TIRED = 50;

/** Flowers and points for what is done there. */
export const PAY = {
  event: [20, 10],
  eventLost: [10, 10],
  turn: [20, 10],
  found: [12, 5],
  nothing: [5, 5],
  took: [30, 10],
  caught: [8, 5],
  won: [25, 5],
  lost: [8, 5],
  forgiven: [12, 5],
} as const;
export type Deed = keyof typeof PAY;

/** At which table the player had a word, and which. */
export interface Decision {
  eventRefId: number;
  choice: number;
}

export interface Robbery {
  playerId: number;
  name: string;
  /** A row of FeastWordRef. */
  word: number;
}

/** What is kept of a guest besides what all activities keep. */
export interface FeastState {
  day: { tables: Decision[]; turns: number; searches: number };
  /** What he has done to each trouble. */
  fought: Record<number, number>;
  /** Who has had a turn at the last of them. */
  tired: { trouble: number; ids: number[] };
  /** At whose table he stands. */
  metId: number;
  robbed: Robbery[];
}

export const freshFeast: FeastState = {
  day: { tables: [], turns: 0, searches: 0 },
  fought: {},
  tired: { trouble: -1, ids: [] },
  metId: 0,
  robbed: [],
};

export type FeastRefs = {
  feastTroubleRef: GoalRef[];
  feastScoreRef: GoalRef[];
  feastRankRef: PlaceRef[];
  feastShopRef: ActivityGoods[];
};
export const GOAL_TABLES = ['feastTroubleRef', 'feastScoreRef'] as const satisfies (keyof FeastRefs)[];
export type FeastGoalTable = (typeof GOAL_TABLES)[number];

interface Run {
  startTime: number;
}

/** The number of the trouble that is there at a time, from 0 on. */
export const troubleAt = ({ startTime }: Run, now: number) => Math.floor((now - startTime) / TROUBLE_MS);
export const troubleEnd = ({ startTime }: Run, trouble: number) => startTime + (trouble + 1) * TROUBLE_MS;

const dayOf = ({ startTime }: Run, now: number) => Math.floor((now - startTime) / TimerUtils.oneDayMilliseconds);

/** So many rows in turn, from one on. */
const inTurn = <Row>(rows: readonly Row[], from: number, count: number) =>
  Array.from({ length: count }, (_, i) => rows[(from + i) % rows.length]!);

export const eventsOf = (run: Run, now: number): FeastEventRef[] =>
  inTurn(FeastEventRefMgr.it.getRefs(), dayOf(run, now) * EVENTS, EVENTS);

/** Where one can look next. */
export const placesOf = (run: Run, now: number, searches: number): FeastPlaceRef[] =>
  inTurn(FeastPlaceRefMgr.it.getRefs(), dayOf(run, now) * 5 + searches * PLACES, PLACES);
