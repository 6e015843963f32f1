import { FEASTS } from '../art/scenery/activity/feasts';

/** What the game draws itself of a feast: the letters of the title with their outlines, and what drifts through the air. */
export default {
  columns: ['refId', 'letters', 'edge', 'rim', 'air'],
  rows: Object.entries(FEASTS).map(([name, { title, air }]) => [name, title.letters[1], title.edge, title.rim, air]),
};
