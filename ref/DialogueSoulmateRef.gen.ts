/*
 * Gathers four kinds of written sections for each soulmate into scenes of one dialogue table. Each
 * kind has its own id function, which keeps the numbering apart from the reading.
 */
import { epilogueId, letterId, meetingId, plotId } from './soulmates/ids.ts';
import { readSoulmates, type Section, sectionsOfKind, type WrittenSoulmate } from './soulmates/readSoulmates.ts';
import { dialogueTable } from './story/dialogueTable.ts';
import { readLines, type Scene } from './story/readStory.ts';

/**
 * Looked up by the man's id, hence the empty entry at 0.
 */
const MUSIC = ['', 'shenYan', 'guNanfeng', 'xieYunzhi', 'jiangZhaoye'];
/** Letters are read on paper. */
const DESK = '书房 晚上';

function scenesOf(man: WrittenSoulmate): Scene[] {
  // `words` may reword each line before it is read; letters use it to put the man's name in place
  // of `他:`.
  const scenes = (kind: string, id: (number: number) => number, words = (line: string) => line) =>
    sectionsOfKind(man, kind).map(({ number, notes, lines }: Section) => {
      const [place = '', hour = ''] = (notes[0] ?? DESK).split(' ');
      return { id: id(number), place, hour, music: MUSIC[man.id]!, lines: readLines(lines.map(words)) };
    });
  return [
    ...scenes('偶遇', meetingId(man.id)),
    ...scenes('短剧', plotId(man.id)),
    ...scenes('尾声', epilogueId(man.id)),
    ...scenes('来信', letterId(man.id), line => line.replace('他:', `${man.name}/平:`)),
  ];
}

/** What soulmates say to the player when they meet, and what they write. */
export default dialogueTable(readSoulmates().flatMap(scenesOf), 'ref0');
