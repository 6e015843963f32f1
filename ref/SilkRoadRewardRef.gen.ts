import events from './SilkRoadWeightRef.json' with { type: 'json' };

/** Levels of the player, and how much more there is for him. */
const RANGES: [range: string, times: number][] = [
  ['1_119', 1],
  ['120_159', 1.5],
  ['160_999', 2],
];

const [TRADE_COINS, MONEY, SECONDS] = [100066, 100079, 100012];
const [PET_FOOD, PET_STONE, SUPPLIES] = [200115, 200116, 200152];

const cell = (...items: [id: number, count: number][]) =>
  items.map(([id, count]) => `1_${id}_${Math.round(count)}`).join(',');

/** What the eight pedlars have left over, and for how much. */
const OFFERS: [id: number, count: number, price: number][] = [
  [PET_FOOD, 40, 6000],
  [SUPPLIES, 2, 4000],
  [200118, 1, 15_000],
  [200071, 2, 9000],
  [PET_STONE, 2, 7000],
  [200069, 12, 5000],
  [200073, 10, 6000],
  [200070, 5, 8000],
];
const DEARER = 1.6;

type Cells = [originalCost: string, cost: string, reward1: string, reward2: string, reward3: string];

/** The three ways, an offer, a stake with what it brings, or help that was good or fair. */
const CELLS: Record<number, (nth: number, times: number) => Cells> = {
  1: (nth, times) => {
    const food: [number, number][] = nth % 3 ? [[PET_FOOD, 15 * times]] : [[PET_STONE, times]];
    return ['', '', cell(...food), cell([TRADE_COINS, (8 + (nth % 5)) * times]), cell([SECONDS, 120 + 30 * (nth % 4)])];
  },
  2: (nth, times) => {
    const [id, count, price] = OFFERS[nth % OFFERS.length]!;
    return [cell([MONEY, price * times * DEARER]), cell([MONEY, price * times]), cell([id, count * times]), '', ''];
  },
  3: (_, times) => ['', cell([MONEY, 400 * times]), cell([TRADE_COINS, 6 * times]), cell([TRADE_COINS, times]), ''],
  4: (_, times) => {
    const thanks = (share: number) => cell([PET_FOOD, 24 * times * share], [TRADE_COINS, 10 * times * share]);
    return ['', '', thanks(1), thanks(0.5), ''];
  },
};

export default {
  columns: ['eventRefId', 'playerLevel', 'originalCost', 'cost', 'reward1', 'reward2', 'reward3'],
  key: ['eventRefId', 'playerLevel'],
  rows: events.rows.flatMap(([refId, type]) =>
    RANGES.map(([range, times]) => [refId!, range, ...CELLS[Number(type)]!(Number(refId) % 1000, times)]),
  ),
};
