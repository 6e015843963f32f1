import { readSoulmates } from './soulmates/readSoulmates.ts';

/** The chapter of the mainline after which each becomes a soulmate. */
const CHAPTERS = [20, 65, 80, 95];

export default {
  columns: ['refId', 'name', 'title', 'chapter'],
  rows: readSoulmates().map(({ id, name, title }) => [id, name, title, CHAPTERS[id - 1]!]),
};
