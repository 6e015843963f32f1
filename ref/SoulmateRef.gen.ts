import { readSoulmates } from './soulmates/readSoulmates.ts';

/** The chapter of the mainline in which each appears. */
const DEBUTS = [4, 13, 21, 30];
/** And the one after which he becomes a soulmate. */
const CHAPTERS = [20, 65, 80, 95];
/** Where each is at home among the cities of GlobalTalentCityRef. */
const CITIES = [1, 4, 6, 10];

export default {
  columns: ['refId', 'name', 'title', 'debut', 'chapter', 'city'],
  rows: readSoulmates().map(({ id, name, title }) => [
    id,
    name,
    title,
    DEBUTS[id - 1]!,
    CHAPTERS[id - 1]!,
    CITIES[id - 1]!,
  ]),
};
