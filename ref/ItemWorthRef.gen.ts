import { PIECES } from './clothes/wardrobe.ts';
import furniture from './ManorFurnitureRef.json' with { type: 'json' };
import pets from './PetRef.json' with { type: 'json' };
import { MEET_CARDS } from './soulmates/meetCards.ts';
import talents from './TalentRef.json' with { type: 'json' };

/** Plain clothes are worth less than their stars. */
export const PLAIN_STARS = 4;
export const worthOfPiece = (stars: number) => stars * (stars > PLAIN_STARS ? 30 : 18);

/** By quality, from green on: a partner's fragments, pets, and cards of dates. */
const FRAGMENTS = [12, 16, 22, 30, 40];
const FRAGMENTS_FROM = 1000;
const PETS = [10, 20, 120, 450, 1300, 3000];
const CARDS = [0, 600, 1000, 2000];

/**
 * What one of an item is worth in diamonds: what a patient player pays for it. Shops, offers, prizes and rewards follow
 * this list.
 */
const ITEMS: Record<number, number> = {
  100002: 1,
  100005: 0.3,
  // Attempts and what brings them back.
  100016: 50,
  100026: 20,
  100052: 20,
  200023: 40,
  200058: 30,
  200151: 16,
  200152: 20,
  200183: 20,
  // What features pay with in their own shops.
  100027: 1,
  100050: 0.5,
  100066: 0.1,
  100093: 1,
  100098: 1,
  200099: 15,
  200106: 20,
  200112: 6,
  205015: 0.005,
  205016: 0.01,
  205031: 7,
  205032: 10,
  // Coins by the time in which the city earns them: a second, ten minutes, an hour.
  100012: 0.0055,
  200011: 3.3,
  200012: 20,
  // Draws.
  100023: 0.2,
  100037: 120,
  100067: 1,
  200044: 120,
  200045: 12,
  200114: 120,
  200118: 100,
  202001: 150,
  // Partners.
  200069: 3,
  200070: 9,
  200071: 30,
  200107: 80,
  200072: 15,
  200073: 5,
  200110: 22,
  200111: 66,
  200182: 300,
  208011: 80,
  // Pets and vehicles.
  200115: 0.3,
  200116: 5,
  200009: 2.5,
  200010: 5,
  200158: 80,
  // Clothes, manor and farm.
  200059: 30,
  200067: 1.2,
  200068: 1.2,
  209001: 12,
  209002: 10,
  208001: 0.6,
  208002: 0.9,
  208003: 2.4,
  200001: 1,
  200002: 1,
  200050: 1,
  200056: 10,
  200057: 15,
  // What activities are played with.
  100054: 0.5,
  100095: 20,
  100096: 1,
  100126: 15,
  100127: 45,
  200117: 30,
  200163: 1,
  203001: 1.2,
  203003: 1.8,
  203004: 30,
  203005: 0.8,
  204001: 1.5,
  207012: 110,
  207014: 1,
  // Looks.
  1700021: 300,
  1700022: 300,
  1700023: 300,
  1700024: 300,
  1900061: 500,
  // Flowers and presents.
  210001: 20,
  210002: 40,
  210003: 90,
  210004: 200,
  210011: 120,
  210021: 120,
  210031: 120,
  210041: 120,
  200127: 8,
  200128: 60,
};

/** What goods of a worth cost in an item. */
export const priceIn = (id: number, worth: number) => `1_${id}_${Math.max(Math.round(worth / ITEMS[id]!), 1)}`;

const worthOfCost = (cost: string) =>
  cost.split(',').reduce((sum, part) => {
    const [, id, count] = part.split('_').map(Number);
    return sum + ITEMS[id!]! * count!;
  }, 0);

const WORTHS = [
  ...Object.entries(ITEMS).map(([id, worth]) => [Number(id), worth] as const),
  ...PIECES.map(({ id, stars }) => [id, worthOfPiece(stars)] as const),
  ...talents.rows.map(([id, , order]) => [Number(id) + FRAGMENTS_FROM, FRAGMENTS[Number(order) - 1]!] as const),
  ...pets.rows.map(([id, , order]) => [Number(id), PETS[Number(order) - 1]!] as const),
  ...MEET_CARDS.map(({ id, order }) => [id, CARDS[order - 1]!] as const),
  ...furniture.rows.map(row => [Number(row[0]), worthOfCost(`${row.at(-1)}`)] as const),
];

/** In thousandths: tables hold whole numbers. */
export default {
  columns: ['refId', 'worth'],
  rows: WORTHS.map(([refId, worth]) => [refId, Math.round(worth * 1000)]),
};
