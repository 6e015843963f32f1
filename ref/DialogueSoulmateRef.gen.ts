import { dialogueTable } from './story/dialogueTable.ts';

export default dialogueTable([], 'ref0');
