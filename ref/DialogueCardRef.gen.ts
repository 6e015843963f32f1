/*
 * Turns the meet cards into dialogue scenes. Place and hour are not written there, so they are
 * guessed from the narrator's lines, with the man's home and daytime as fallbacks.
 */
import { cardPlotId, MEET_CARDS, type MeetCard } from './soulmates/meetCards.ts';
import { dialogueTable } from './story/dialogueTable.ts';
import { readLines, type Scene } from './story/readStory.ts';

/** Where each of the four is mostly found, and which of his words tell of another place. */
const HOMES: Record<number, string> = { 1: '书房', 2: '码头', 3: '花园', 4: '老街' };
/**
 * The first match wins, so order decides: a text with both a stove and a ship plays in 香满楼.
 */
const SIGNS: [place: string, words: RegExp][] = [
  ['香满楼', /香满楼|灶|厨|打烊|林小满/],
  ['老街', /桥|街|巷|伞|灯会/],
  ['码头', /码头|甲板|船/],
  ['书房', /报馆|印刷|工坊|桌上/],
];
const HOURS: [hour: string, words: RegExp][] = [
  ['雨天', /雨/],
  ['晚上', /夜|晚上|凌晨|三点/],
  ['傍晚', /傍晚|黄昏|太阳落/],
  ['清晨', /清晨|天亮|早上|第二天/],
];
/**
 * Undefined when nothing matches, which lets the callers fall back.
 */
const found = (signs: [string, RegExp][], text: string) => signs.find(([, words]) => words.test(text))?.[0];

const scenesOf = ({ soulmate, number, scenes }: MeetCard): Scene[] =>
  scenes.map(({ level, lines }) => {
    const told = lines.filter(line => line.startsWith('旁白')).join();
    return {
      id: cardPlotId(soulmate, number, level),
      place: found(SIGNS, told) ?? HOMES[soulmate]!,
      hour: found(HOURS, told) ?? '白天',
      music: 'soulmates',
      lines: readLines(lines),
    };
  });

/** The scenes of the meet cards. */
export default dialogueTable(MEET_CARDS.flatMap(scenesOf), 'DialogueCardRef');
