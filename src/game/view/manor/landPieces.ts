const between = (edges: number[]) => edges.slice(1).map((to, i) => [edges[i]!, to - edges[i]!] as const);

/**
 * The pictures of the land, seen from the back corner of the first area. What lies between the middle edges is in sight
 * when the map opens. Phones take no texture of any height.
 */
export const LAND_PIECES = between([-1100, 340, 1780]).flatMap(([y, height]) =>
  between([-1400, -640, 640, 1000]).map(([x, width]) => ({ x, y, width, height })),
);
