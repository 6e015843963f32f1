import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';

export const CONFIG = 'collectWordConfigRef';
export const EXCHANGE = 'collectWordExchangeRef';
export const FIND = 'collectWordFindRef';

export interface CollectWordConfigRef {
  /** Seconds until somebody may be asked for the same word again. */
  askCDTime: number;
  /** How many requests of each kind are listed, and how many records. */
  askApplyCount: number;
  swapLogCount: number;
}

/** A sentence that brings a reward, and whoever misses it. */
export interface CollectWordExchangeRef extends ActivityGoods {
  who: string;
  figure: string;
  /** What happened to the sentence, and what is said when it is whole. */
  text: string;
  done: string;
  /** What he says to a word: one that he gives, needs, keeps. */
  give: string;
  ask: string;
  refuse: string;
}

/** A word lies on the way of whoever has done something so often today. */
export interface CollectWordFindRef {
  stat: string;
  times: number;
  name: string;
}

export type CollectWordRefs = {
  collectWordConfigRef: CollectWordConfigRef[];
  collectWordExchangeRef: CollectWordExchangeRef[];
  collectWordFindRef: CollectWordFindRef[];
};

/** The words of a sentence, one for each place. */
export const wordsOf = ({ cost }: { cost: string }) => cost.split(',').map(entry => Number(entry.split('_')[1]));

/** The sentence that lacks least, of those that can still be exchanged; the first of them when there are several. */
export function nearest<Row extends { cost: string }>(rows: readonly Row[], count: (word: number) => number) {
  const lack = (row: Row) => wordsOf(row).filter(word => !count(word)).length;
  return rows.toSorted((a, b) => lack(a) - lack(b))[0];
}

export const sayWord = (text: string, word: string) => text.replace('{word}', word);
