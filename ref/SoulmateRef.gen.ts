import { readSoulmates } from './soulmates/readSoulmates.ts';

/** The chapter of the mainline in which each appears. */
const DEBUTS = [4, 13, 21, 30];
/** And the one after which he becomes a soulmate. */
const CHAPTERS = [20, 65, 80, 95];

export default {
  columns: ['refId', 'name', 'title', 'debut', 'chapter'],
  rows: readSoulmates().map(({ id, name, title }) => [id, name, title, DEBUTS[id - 1]!, CHAPTERS[id - 1]!]),
};
