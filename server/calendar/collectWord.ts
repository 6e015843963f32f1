/*
 * Builds two plans in which players gather single words and trade a whole sentence of them for a
 * reward. The plan's way picks its sentences from MISSING, rowOf turns each into an exchange row,
 * and the ways to find words are the same for both plans.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import type { CollectWordFindRef, CollectWordRefs } from '@/game/view/collectWord/collectWordRules';
import { MISSING, SENTENCES, wordId } from '../../ref/collectWords';
import type { Plan } from '../activities';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';

/**
 * In seconds: 14400.
 */
const FOUR_HOURS = 4 * 3600;

/** By the place of a sentence: the rarest reward first. */
const REWARDS: [reward: string, limit: number][] = [
  ['1_208012_1,1_100002_80', 2],
  ['1_200118_2,1_100002_40', 3],
  ['1_200012_2,1_100002_20', 5],
  ['1_200011_5,1_100005_40', 5],
];

/**
 * Stat names are checked against Stats, so a misspelt one fails to compile.
 */
const FINDS: [stat: keyof Stats, times: number, name: string][] = [
  ['loginDays', 1, '进城逛逛'],
  ['celebrations', 2, '办两场庆典'],
  ['shopEvents', 1, '管一件店里的事'],
  ['stages', 1, '走一关主线'],
  ['arenaWins', 1, '赢一场竞技'],
  ['goodsBought', 1, '买一样东西'],
  ['flowersGiven', 1, '送一束花'],
  ['productsDeveloped', 1, '研制一件新品'],
];

/**
 * Position decides both refId and reward, so a plan can have at most four sentences; a fifth finds
 * no entry in REWARDS and throws. Spreading the sentence splits it into characters, each a cell of
 * one word. A character that occurs twice gives two cells, not one with a count of 2.
 */
const rowOf = (sentence: keyof typeof SENTENCES, i: number) => ({
  refId: i + 1,
  ...SENTENCES[sentence],
  reward: REWARDS[i]![0],
  limit: REWARDS[i]![1],
  cost: [...sentence].map(word => `1_${wordId(word)}_1`).join(','),
});

const tablesOf = (way: eGetWayType): CollectWordRefs => ({
  collectWordConfigRef: [{ askCDTime: FOUR_HOURS, askApplyCount: 20, swapLogCount: 50 }],
  collectWordExchangeRef: MISSING[way]!.map(rowOf),
  collectWordFindRef: FINDS.map(([stat, times, name]): CollectWordFindRef => ({ stat, times, name })),
});

type Collecting = Pick<Plan, 'key' | 'name' | 'icon' | 'way' | 'feast' | 'description'>;

/**
 * The key also goes to weekOf, so it has to be known there.
 */
const collecting = (plan: Collecting): Plan<CollectWordRefs> => ({
  ...plan,
  type: net.CmdEnumActivityType.CollectWord,
  isMain: true,
  ...weekOf(plan.key),
  tables: tablesOf(plan.way),
});

/** A street has lost its words. */
export const plans = [
  collecting({
    key: 'words-snow',
    name: '借雪集字',
    icon: 'icon/snowflake',
    way: eGetWayType.WordsSnow,
    feast: 'snow',
    description: '黑板上的字让热气熏掉了。找街坊换一换，凑齐一句话。',
  }),
  collecting({
    key: 'words-moon',
    name: '多出来的字',
    icon: 'icon/moon-cake',
    way: eGetWayType.WordsMoon,
    feast: 'moon',
    description: '每家窗台上都有几个多出来的字。给出去一个，换回来一句。',
  }),
];
