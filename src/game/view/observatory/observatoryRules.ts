import type { DialogueRef } from '@/data/ref/DialogueRefMgr';
import { timesCell } from '@/data/timesCell';
import { judgeLook, mostFor, type Occasion } from '@/game/view/dress/dressRules';
import type { ActivityGoods, GoalRef } from '@/game/view/dynamicActivity/activityRules';

export const STARS = 3;
/** As many runs of a stage at once. */
export const AT_ONCE = 10;

/** What the edition is; its one row. */
export interface ObservatoryConfigRef {
  /** The edition's function-open id. */
  fnId: number;
  /** 0 where the race of the star-gazers runs beside it. */
  feedback: number;
  /** Presents that one feast has for its guests. */
  giftCount: number;
  /** Which map it is played on. */
  skin: number;
  desc: string;
  suitIds: [woman: number, man: number];
  /** What a run of a stage costs. */
  cost: string;
  /** Divinations a day. */
  readings: number;
  /** What each of them brings, whatever it says. */
  readingReward: string;
  hostReward: string;
  guestReward: string;
  /** Presents that one guest may take in a day. */
  guestLimit: number;
}

export interface ObservatoryStageRef extends Pick<Occasion, 'styles'> {
  refId: number;
  /** Of what a full wardrobe is worth there, three stars take so much. */
  share: number;
  name: string;
  desc: string;
  /** What happened there, once somebody has passed. */
  done: string;
  /** For each star. */
  drop: string;
}

/** What a buff is good for: more per cent of what falls, a better score, one star more. */
export type BuffKind = 'drop' | 'score' | 'star';

export interface ObservatoryBuffRef {
  refId: number;
  name: string;
  desc: string;
  kind: BuffKind;
  value: number;
  /** Of a hundred divinations so many give it. */
  chance: number;
}

interface ObservatorySignRef {
  refId: number;
  name: string;
  desc: string;
}

/** Goals whose reward is a piece of the suit are only for who can wear it. */
export interface ObservatoryGoalRef extends GoalRef {
  name: string;
  way?: number;
  male?: boolean;
  /** A scene that comes with it, where the edition has one. */
  tale?: number;
}

export interface ObservatoryGoodsRef extends ActivityGoods {
  name: string;
}

interface ObservatoryFeastRef {
  refId: number;
  name: string;
  door: string;
  host: string;
  guest: string;
  last: string;
}

export type ObservatoryRefs = {
  observatoryConfigRef: ObservatoryConfigRef[];
  observatoryStageRef: ObservatoryStageRef[];
  observatoryBuffRef: ObservatoryBuffRef[];
  observatorySignRef: ObservatorySignRef[];
  observatoryTaskRef: ObservatoryGoalRef[];
  observatorySignInRef: ObservatoryGoalRef[];
  observatoryStarRef: ObservatoryGoalRef[];
  observatoryShopRef: ActivityGoods[];
  observatoryGiftRef: ObservatoryGoodsRef[];
  observatoryFeastRef: ObservatoryFeastRef[];
  observatoryDialogueRef: DialogueRef[];
};

export const GOAL_TABLES = ['observatoryTaskRef', 'observatorySignInRef', 'observatoryStarRef'] as const;
export type GoalTable = (typeof GOAL_TABLES)[number];

/** What the server keeps of a player in the activity, besides what all activities do. */
export interface ObservatoryState {
  /** The most stars that he had at each stage. */
  stages: Record<number, number>;
  /** Buffs that wait for the next stage. */
  buffs: number[];
  /** What the stars said last. */
  signs: { sign: number; buff: number; at: number }[];
  night: { readings: number; presents: number };
  /** Feasts at which he took his present. */
  feasts: number[];
  hasHosted: boolean;
}

export const occasionOf = ({ styles, share }: ObservatoryStageRef): Occasion => {
  return { styles, target: Math.floor(mostFor(styles) * share) };
};

/** Everybody gets through, whatever he wears: it is about how bright the stars are. */
export function judgeStage(look: readonly number[], stage: ObservatoryStageRef, buffs: readonly ObservatoryBuffRef[]) {
  const occasion = occasionOf(stage);
  const { total } = judgeLook(look, occasion);
  const score = Math.round((total * (100 + sumOf(buffs, 'score'))) / 100);
  const star = Math.floor((score * STARS) / occasion.target) + sumOf(buffs, 'star');
  return { score, star: Math.min(Math.max(star, 1), STARS) };
}

export const dropOf = ({ drop }: ObservatoryStageRef, star: number, buffs: readonly ObservatoryBuffRef[]) =>
  timesCell(drop, (star * (100 + sumOf(buffs, 'drop'))) / 100);

export const sumOf = (buffs: readonly ObservatoryBuffRef[], kind: BuffKind) =>
  buffs.filter(buff => buff.kind === kind).reduce((sum, { value }) => sum + value, 0);
