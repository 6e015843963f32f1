/** What the map shows of the land, seen from the back corner of the first area: x, y, width, height. */
export const LAND = [-1400, -1100, 2400, 3200] as const;
const [LEFT, TOP, WIDTH, HEIGHT] = LAND;
/** From here to there phones see when the map opens. */
const SIGHT = [-868, 580] as const;

const between = (...edges: number[]) => edges.slice(1).map((to, i) => [edges[i]!, to - edges[i]!] as const);

/** The pictures that it comes in. Phones take no texture of any height. */
export const LAND_PIECES = between(TOP, TOP + HEIGHT / 2, TOP + HEIGHT).flatMap(([y, height]) =>
  between(LEFT, ...SIGHT, LEFT + WIDTH).map(([x, width]) => ({ x, y, width, height })),
);
