import { PIECES } from './clothes/wardrobe.ts';
import { WISH_SUITS } from './clothes/wishSuits.ts';
import { priceIn, worthOfPiece } from './ItemWorthRef.gen.ts';

const [DIAMOND, SILVER, CARD] = [1, 2, 3];
const PATTERN = 209001;
const item = (id: number, count: number) => `1_${id}_${count}`;

type Prize = [reward: string, rate: number, grade: number, instead?: string];

const partsOf = (suitIds: number[]) => PIECES.filter(({ suit }) => suitIds.includes(suit));
const worthOf = (pieces: typeof PIECES) => pieces.reduce((sum, { stars }) => sum + worthOfPiece(stars), 0);
/** Who has something already gets patterns for two thirds of its worth, which raise the suits that he has. */
const patternsFor = (pieces: typeof PIECES) => priceIn(PATTERN, (worthOf(pieces) * 2) / 3);

/** The pieces of suits, which share a rate. */
function piecesOf(suitIds: number[], rate: number): Prize[] {
  const pieces = partsOf(suitIds);
  return pieces.map(piece => [`5_${piece.id}_1`, rate / pieces.length, 4, patternsFor([piece])]);
}

/** Whole suits: one comes the more often the less it is worth, so that both figures draw alike. */
const suitsOf = (suitIds: number[]) =>
  suitIds.map(
    (id): Prize => [`20_${id}_1`, Math.round(45_000 / worthOf(partsOf([id]))), 5, patternsFor(partsOf([id]))],
  );

/** In ten-thousandths; each pool's come to the whole. The table has a thousand times as much, for the pieces' sake. */
const COMMON: Record<number, Prize[]> = {
  [DIAMOND]: [
    [item(100002, 300), 100, 4],
    [item(200044, 1), 300, 4],
    [item(200045, 4), 1500, 3],
    [item(PATTERN, 4), 1500, 3],
    [item(208001, 40), 1700, 2],
    [item(100005, 100), 1900, 2],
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

/** What clothes share in the pool of diamonds. */
const CLOTHES = 700;

const clothesOf = (great: number[], fine: number) => {
  const suits = suitsOf(great);
  return [...suits, ...piecesOf([fine], CLOTHES - suits.reduce((sum, [, rate]) => sum + rate, 0))];
};

const ofFigure = ({ great, fine, silver, card }: (typeof WISH_SUITS)[number]): Record<number, Prize[]> => ({
  [DIAMOND]: clothesOf(great, fine),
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
