/** The attempts of one kind: how many a player without VIP keeps, in how many minutes one comes back, how many are sold at once. */
const COUNTS: { itemRefId: number; limit: number; minutes: number; sold?: number }[] = [
  { itemRefId: 100014, limit: 5, minutes: 30 },
  { itemRefId: 100022, limit: 5, minutes: 30 },
  { itemRefId: 100025, limit: 10, minutes: 20 },
  { itemRefId: 100026, limit: 5, minutes: 60 },
  { itemRefId: 100051, limit: 3, minutes: 240 },
  { itemRefId: 100052, limit: 5, minutes: 60 },
  { itemRefId: 100065, limit: 5, minutes: 60 },
  { itemRefId: 100072, limit: 5, minutes: 60 },
  { itemRefId: 100075, limit: 5, minutes: 60 },
  { itemRefId: 100078, limit: 5, minutes: 60 },
  { itemRefId: 100080, limit: 10, minutes: 30 },
  { itemRefId: 100092, limit: 60, minutes: 10, sold: 30 },
  { itemRefId: 100125, limit: 5, minutes: 60 },
];
const VIP_LEVELS = 16;
/** So often a day somebody buys attempts of a kind. Only the highest levels have one more: money brings little strength. */
export const attemptsSold = (vipLevel: number) => 2 + Math.floor(vipLevel / 12);
/** Diamonds for the first purchase of a day, the second and so on; the last price holds for all that follow. */
const PRICES = [20, 40, 60, 80, 100];

export default {
  columns: ['vipLevel', 'itemRefId', 'restoreLimit', 'restoreMinutes', 'buyLimit', 'cost', 'reward'],
  key: ['vipLevel', 'itemRefId'],
  rows: Array.from({ length: VIP_LEVELS }, (_, vipLevel) =>
    COUNTS.map(({ itemRefId, limit, minutes, sold = 1 }) => [
      vipLevel,
      itemRefId,
      limit,
      minutes,
      attemptsSold(vipLevel),
      PRICES.map(price => `1_100002_${price}`).join('#'),
      `1_${itemRefId}_${sold}`,
    ]),
  ).flat(),
};
