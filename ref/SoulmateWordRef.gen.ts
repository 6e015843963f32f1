/*
 * Flattens what each soulmate says into one table. Talks depend on stage and hour, greetings on
 * nothing, and answers on an occasion and sometimes a gift.
 */
import { DEAREST_GIFTS } from './soulmates/gifts.ts';
import { labelled, readSoulmates, sectionsOfKind, type WrittenSoulmate } from './soulmates/readSoulmates.ts';

/**
 * The index is the stage, so the empty first entry leaves 0 for words that need none; 相熟 gives 2.
 */
const STAGES = ['', '初识', '相熟', '知心', '知己'];
const HOURS: Record<string, string> = { '@清晨': 'dawn', '@傍晚': 'evening', '@晚上': 'night' };
const OCCASIONS: Record<string, string> = {
  最爱: 'dearest',
  喜欢: 'liked',
  平常: 'plain',
  开局: 'gameStart',
  领先: 'gameAhead',
  落后: 'gameBehind',
  赢: 'gameWon',
  输: 'gameLost',
  认输: 'gameResigned',
};

/** What he says, with the stage of intimacy and the hour that it needs, or the gift that it thanks for. */
function wordsOf(man: WrittenSoulmate) {
  const lines = (kind: string) => sectionsOfKind(man, kind).flatMap(section => section.lines);
  const talks = lines('谈').map(line => {
    const { label, text } = labelled(line);
    // Without a known hour in the second label the cell stays empty.
    return [man.id, 'talk', STAGES.indexOf(label[0]!), HOURS[label[1]!] ?? '', 0, text];
  });
  const greetings = lines('招呼').map(text => [man.id, 'greeting', 0, '', 0, text]);
  const answers = [...lines('收礼'), ...lines('游戏')].map(line => {
    const { label, text } = labelled(line);
    // The gift is 0 unless the second label is a key of DEAREST_GIFTS.
    return [man.id, OCCASIONS[label[0]!]!, 0, '', DEAREST_GIFTS[label[1]!]?.[0] ?? 0, text];
  });
  return [...talks, ...greetings, ...answers];
}

export default {
  columns: ['soulmateRefId', 'occasion', 'stage', 'hour', 'gift', 'desc'],
  key: [],
  rows: readSoulmates().flatMap(wordsOf),
};
