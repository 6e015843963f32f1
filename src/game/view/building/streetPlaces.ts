// The shopping street climbs from the city through the seasons to the gate of the silk road.

export const STREET_HEIGHT = 4400;

/** The land is too high for one texture: it is cut into this many bands. */
export const BANDS = 8;

/** Where the houses stand and how large they are, in the order in which they open: the street is walked upwards. */
export const HOUSE_PLACES = {
  talentShop: { x: 170, y: 4184, size: 0.94 },
  talkHall: { x: 584, y: 4126, size: 0.86 },
  guild: { x: 172, y: 3792, size: 0.86 },
  clothesShop: { x: 582, y: 3752, size: 0.94 },
  bargain: { x: 168, y: 3440, size: 0.92 },
  arena: { x: 584, y: 3398, size: 0.9 },
  famous: { x: 170, y: 2930, size: 0.92 },
  globalTalent: { x: 584, y: 2884, size: 0.9 },
  wishTree: { x: 166, y: 2576, size: 0.92 },
  petHome: { x: 630, y: 2504, size: 0.84 },
  petCall: { x: 456, y: 2592, size: 0.5 },
  clothesShow: { x: 168, y: 2214, size: 0.9 },
  vehicle: { x: 586, y: 2166, size: 0.92 },
  investment: { x: 168, y: 1864, size: 0.92 },
  banquet: { x: 586, y: 1812, size: 0.9 },
  spokesman: { x: 375, y: 1534, size: 1 },
  stallRow: { x: 164, y: 1318, size: 0.9 },
  blessLottery: { x: 590, y: 1256, size: 0.94 },
  temple: { x: 166, y: 966, size: 0.92 },
  buy: { x: 586, y: 938, size: 0.9 },
  silkWay: { x: 375, y: 632, size: 0.96 },
};
export type HouseName = keyof typeof HOUSE_PLACES;

/** Where the street's middle lies. */
export const middle = (y: number) => 375 + Math.sin(y / 352) * 22;
