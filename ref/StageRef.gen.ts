import { readStory } from './story/readStory.ts';

/** The stages of the mainline by chapter x 100 + their number in it. */
export default {
  columns: ['refId', 'chapterRefId', 'levelId', 'name'],
  rows: readStory().flatMap(({ id, stages }) => stages.map((name, i) => [id * 100 + i + 1, id, i + 1, name])),
};
