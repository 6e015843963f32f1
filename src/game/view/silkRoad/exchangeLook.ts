import type { SilkRoadCityRef } from '@gen/refs';

const HOUSES = ['', 'sand', 'sand', 'lake', 'sand', 'lake', 'snow', 'lake', 'lake', 'sand', 'snow'];

/** The exchange of a city, and who stands behind its counter. */
export const exchangeLook = ({ refId, trader }: SilkRoadCityRef): [house: string, trader: string] => [
  `ui/silkRoad/exchange-${HOUSES[refId]}.png`,
  `ui/talent/plot/${trader}.png`,
];
