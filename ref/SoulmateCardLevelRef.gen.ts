import { cardPlotId, MEET_CARDS, type MeetCard } from './soulmates/meetCards.ts';

const FILM = 205031;
const DIAMONDS = '1_100002';
/** By quality: what the card gives by itself, and what its scenes cost. */
const WORTH: Record<number, { atk: number; hp: number; costs: number[] }> = {
  2: { atk: 120, hp: 1200, costs: [30, 45, 75, 90] },
  3: { atk: 200, hp: 2000, costs: [60, 90, 105, 135] },
  4: { atk: 360, hp: 3600, costs: [120, 150, 210, 240] },
};
/** Of what the card gives by itself, for each scene. */
const A_SCENE = 0.5;
const [LOWER, UPPER] = [0.8, 1.2];
const DIAMONDS_A_SCENE = 10;

/** How a scene ended, without who said it. */
const lastWords = (lines: string[]) => lines.at(-1)!.replace(/^\S+( \S+)?: /, '');

function levelsOf({ id, soulmate, number, order, scenes }: MeetCard) {
  const { atk, hp, costs } = WORTH[order]!;
  const attributes = (level: number) =>
    [atk * LOWER, atk * UPPER, hp * LOWER, hp * UPPER].map(value => Math.round(value * (1 + A_SCENE * level)));
  return [
    [id, 0, '', '', '', 0, ...attributes(0), ''],
    ...scenes.map(({ level, title, lines }) => [
      id,
      level,
      title,
      lastWords(lines),
      `1_${FILM}_${costs[level - 1]}`,
      cardPlotId(soulmate, number, level),
      ...attributes(level),
      `${DIAMONDS}_${DIAMONDS_A_SCENE * level}`,
    ]),
  ];
}

/** The card by itself, and what each of its scenes adds. */
export default {
  columns: [
    'cardRefId',
    'level',
    'name',
    'desc',
    'cost',
    'dialogGroupRefId',
    'minAtk',
    'maxAtk',
    'minHp',
    'maxHp',
    'reward',
  ],
  key: ['cardRefId', 'level'],
  rows: MEET_CARDS.flatMap(levelsOf),
};
