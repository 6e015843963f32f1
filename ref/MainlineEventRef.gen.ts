import { CHAPTERS_A_FILE, readStory } from './story/readStory.ts';

const CHAPTER = 1;

/**
 * What the player meets on the map. A choice (`type` 1) has two answers with their results;
 * a dispatch (`type` 2) has the results of success and of failure.
 */
export default {
  columns: ['refId', 'chapterRefId', 'type', 'desc', 'answer1', 'result1', 'answer2', 'result2'],
  rows: readStory().flatMap(({ id, events }) =>
    events.map(({ isChoice, text, outcomes }, i) => [
      id * 100 + i + 1,
      id,
      isChoice ? 1 : 2,
      text,
      ...outcomes.flatMap(({ answer, result }) => [answer, result]),
    ]),
  ),
  file: (row: (string | number)[]) => `MainlineEventRef_${Math.ceil(Number(row[CHAPTER]) / CHAPTERS_A_FILE)}`,
};
