import { dialogueTable } from './story/dialogueTable.ts';
import { CHAPTERS_A_FILE, readStory } from './story/readStory.ts';

const GROUP = 2;

/** The mainline's story; its groups are chapter x 100 + scene. */
export default dialogueTable(
  readStory().flatMap(({ scenes }) => scenes),
  row => `DialogueMainRef_${Math.ceil(Math.floor(Number(row[GROUP]) / 100) / CHAPTERS_A_FILE)}`,
);
