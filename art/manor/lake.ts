/*
 * Builds the lake, its zigzag bridge and a boat as strings of SVG markup, which land.ts joins into
 * the grounds. The lake is given in picture coordinates, the bridge in ground coordinates that
 * `at` and `block` project, and the boat around its own 0, 0 for the caller to place. Later parts
 * cover earlier ones, so banks come before water and the deck before its rails.
 */
import { dice, down, line, oval, round, shape, times } from '../lib/paint.ts';
import { at, block, type Point, rect } from '../scenery/guild/guildShapes.ts';

// The lake before the estate, the bridge to its pavilion, and who rows there.

const WATER = `M1100 330L-380 1080V1520Q-560 1610 -760 1650Q-1100 1710 -1420 1680V1840Q-1060 1880 -800 1830Q-560 1780 -380 1770Q-120 1770 60 1680Q260 1590 470 1580Q720 1550 820 1400Q900 1290 1100 1270Z`;

export function lake() {
  const next = dice(8);
  // The start of `y` falls as `x` grows, so the ripples follow the slanting shore: 260 at x 1000,
  // about 882 at x -480. Those that miss the water are cut off by the clip path.
  const ripples = times(70, () => {
    const x = next() * 1500 - 480;
    const y = 680 - x * 0.42 + next() * 860;
    return line(`M${round(x)} ${round(y)}h${round(14 + next() * 34)}`, '#f0fdff', 4, 0.75);
  });
  // The three strokes share one outline and go from wide to narrow. The water then hides their
  // inner halves, which leaves 8 of blue, 12 of sand and 8 of green outside the edge.
  return [
    `<path d="${WATER}" fill="none" stroke="#7fb85c" stroke-width="56" stroke-linejoin="round"/>`,
    `<path d="${WATER}" fill="none" stroke="#f3e2b8" stroke-width="40" stroke-linejoin="round"/>`,
    `<path d="${WATER}" fill="none" stroke="#9be0f0" stroke-width="16" stroke-linejoin="round"/>`,
    shape(WATER, down('#58b8e0', '#8cd8ee')),
    `<clipPath id="lake"><path d="${WATER}"/></clipPath><g clip-path="url(#lake)">${ripples}</g>`,
  ].join('');
}

/** The bridge turns at every step: evil spirits walk straight on. */
export function bridge(u: number, v: number) {
  const turns: Point[] = [
    [u, v],
    [u + 92, v],
    [u + 92, v + 152],
    [u + 202, v + 152],
    [u + 202, v + 268],
  ];
  // `turns[i]` is the point before, as the slice starts at the second one. Each leg becomes a
  // centre with half sizes, and the extra 17 on both axes makes legs overlap in a full square at a
  // turn. The first leg is centred on `u + 46` with half sizes 63 and 17.
  const legs = turns.slice(1).map(([u, v], i) => {
    const [u0, v0] = turns[i]!;
    return { u: (u + u0) / 2, v: (v + v0) / 2, du: Math.abs(u - u0) / 2 + 17, dv: Math.abs(v - v0) / 2 + 17 };
  });
  const rail = (side: number) => {
    const places = turns.flatMap(([u, v], i): Point[] => {
      // The last turn has no next one and takes itself, so the last two places coincide.
      const [u2, v2] = turns[i + 1] ?? [u, v];
      return [
        [u, v],
        [(u + u2) / 2, (v + v2) / 2],
      ];
    });
    // One diagonal shift serves both directions: legs along `u` get their rail moved in `v`, and
    // legs along `v` in `u`. It must stay below 17, the half width of a leg, or the posts leave
    // the deck.
    const posts = places.map(([u, v]) => at(u + side, v - side));
    return (
      line(`M${posts.map(([x, y]) => `${x} ${y - 20}`).join('L')}`, '#d9583f', 4.5) +
      posts.map(([x, y]) => rect(x - 3, y - 24, 6, 24, '#c04a38', 2) + oval(x, y - 25, 4.5, 4, '#ffd37a')).join('')
    );
  };
  const slabs = (z: number, high: number, color: string, top: string) =>
    legs.map(({ u, v, du, dv }) => block(u, v, du, dv, z, high, color, top)).join('');
  // The deck starts at -10 and is 10 high, so its top lies at 0, where the centre line and the
  // posts are set.
  return [
    `<g opacity=".28">${slabs(-30, 1, '#1f6f94', '#1f6f94')}</g>`,
    slabs(-10, 10, '#c8966a', '#f6dcb0'),
    line(`M${turns.map(([u, v]) => at(u, v)).join('L')}`, '#e4bf8c', 3),
    rail(14),
    rail(-14),
  ].join('');
}

/** An awning boat: whoever rows it sings. */
export const boat = () =>
  [
    oval(4, 14, 78, 16, '#2f7fa4', 0.35),
    shape('M-84 -14Q-40 0 84 -16Q66 18 20 20H-34Q-66 16 -84 -14Z', '#8a5a4c'),
    shape('M-78 -10Q-40 4 78 -12L72 -4Q0 10 -70 0Z', '#c8906a'),
    shape('M-38 0Q-40 -46 2 -46Q42 -44 40 -2Q0 8 -38 0Z', down('#6a7484', '#4a5468')),
    line('M-20 2Q-22 -42 -8 -45M2 4V-46M22 2Q24 -40 14 -44', '#8a96a8', 3),
    line('M60 -14L104 22', '#e0b47c', 5),
    oval(-50, -14, 5, 8, '#ee5a48') + oval(-50, -14, 11, 13, '#ffe08a', 0.35),
  ].join('');
