import { PIECES, SUITS } from './clothes/wardrobe.ts';
import { WISH_SUITS } from './clothes/wishSuits.ts';

const [DIAMOND, SILVER, CARD] = [1, 2, 3];
const GEM = 200112;
const item = (id: number, count: number) => `1_${id}_${count}`;
const suit = (id: number) => `20_${id}_1`;

type Prize = [reward: string, rate: number, grade: number, instead?: string];

const starsOf = (id: number) => SUITS.find(suit => suit.id === id)!.stars;

/** The pieces of suits, which share a rate. Who has one gets gems that buy another. */
function piecesOf(suitIds: number[], rate: number): Prize[] {
  const pieces = PIECES.filter(({ suit }) => suitIds.includes(suit));
  return pieces.map(({ id, stars }) => [`5_${id}_1`, rate / pieces.length, 4, item(GEM, stars + 1)]);
}

/** In ten-thousandths; each pool's come to the whole. The table has a thousand times as much, for the pieces' sake. */
const COMMON: Record<number, Prize[]> = {
  [DIAMOND]: [
    [item(100002, 300), 100, 4],
    [item(200044, 1), 300, 4],
    [item(200045, 4), 1500, 3],
    [item(200068, 20), 1500, 3],
    [item(208001, 20), 1700, 2],
    [item(100005, 50), 1900, 2],
    [item(200067, 30), 2300, 1],
  ],
  [SILVER]: [
    [item(200045, 2), 1500, 3],
    [item(200068, 5), 2000, 3],
    [item(100023, 100), 1000, 2],
    [item(200011, 2), 2300, 1],
    [item(200067, 10), 2950, 1],
  ],
  [CARD]: [],
};

const ofFigure = ({ great, fine, silver, card }: (typeof WISH_SUITS)[number]): Record<number, Prize[]> => ({
  [DIAMOND]: [
    ...great.map((id): Prize => [suit(id), starsOf(id) > 5 ? 40 : 70, 5, item(GEM, 40)]),
    ...piecesOf([fine], 550),
  ],
  [SILVER]: piecesOf(silver, 250),
  [CARD]: piecesOf([card, ...great], 10_000),
});

export default {
  columns: ['refId', 'poolId', 'male', 'reward', 'rate', 'grade', 'instead'],
  rows: WISH_SUITS.flatMap((suits, male) =>
    [DIAMOND, SILVER, CARD].flatMap(pool =>
      [...ofFigure(suits)[pool]!, ...COMMON[pool]!].map(([reward, rate, grade, instead = ''], i) => [
        pool * 1000 + male * 500 + i + 1,
        ...[pool, male, reward, Math.round(rate * 1000), grade, instead],
      ]),
    ),
  ),
};
