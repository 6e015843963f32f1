/*
 * Turns the stages of each honey chapter into rows, with style names replaced by ids. The first of
 * a stage's words becomes the invitation.
 */
import styles from './ClothingStyleRef.json' with { type: 'json' };
import { HONEY_CHAPTERS } from './soulmates/honeyClub.ts';

/**
 * Keyed by name, as stages name their styles; an unknown name leaves an empty place in the joined
 * list.
 */
const STYLES = new Map(styles.rows.map(([id, name]) => [name, id]));
/** What a look has to be worth for three stars: later chapters ask for finer clothes. */
const FIRST_TARGET = 900;
/**
 * Chapter 3 asks for 900 + 2 * 150 = 1200.
 */
const MORE_A_CHAPTER = 150;
const DAILY_LIMIT = 3;
/** For each star. */
const DROP = '1_205031_1';
const REWARD = '1_100002_20,1_200106_2';

export default {
  columns: [
    'refId',
    'chapterRefId',
    'name',
    'styles',
    'target',
    'desc',
    'invitation',
    'words',
    'place',
    'dailyLimit',
    'drop',
    'reward',
  ],
  rows: HONEY_CHAPTERS.flatMap(({ id: chapter, number, stages }) =>
    stages.map(({ id, name, styles, situation, words: [invitation = '', ...words], place }) => [
      id,
      chapter,
      name,
      styles.map(style => STYLES.get(style)!).join(),
      FIRST_TARGET + (number - 1) * MORE_A_CHAPTER,
      situation,
      invitation,
      words.join('|'),
      place,
      DAILY_LIMIT,
      DROP,
      REWARD,
    ]),
  ),
};
