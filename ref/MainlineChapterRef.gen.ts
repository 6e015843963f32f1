import { personOf } from './story/dialogueTable.ts';
import { readStory } from './story/readStory.ts';

/** The chapters that tell a story: who waits at their end, and what he says before and after. */
export default {
  columns: ['chapterId', 'name', 'bossName', 'bossIcon', 'bossBefore', 'bossAfter'],
  rows: readStory().map(({ id, title, boss }) => [id, title, boss.name, personOf(boss.name), boss.before, boss.after]),
};
