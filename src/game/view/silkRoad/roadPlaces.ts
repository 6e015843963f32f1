// Where the cities and the road lie on the caravan's two maps: for their drawing, and for whoever walks there.

type Point = readonly [x: number, y: number];
/** Two handles and an end. */
type Curve = readonly [number, number, number, number, number, number];

interface RoadMap {
  start: Point;
  /** The way to each city from the one before it; the second map begins at the pass. */
  stages: readonly (readonly Curve[])[];
  /** Name plates by city. */
  plates: Readonly<Record<number, Point>>;
}

export const ROAD_MAPS: readonly RoadMap[] = [
  {
    start: [178, 906],
    stages: [
      [[300, 956, 480, 950, 580, 880]],
      [
        [660, 816, 560, 772, 430, 764],
        [300, 756, 190, 756, 152, 706],
      ],
      [
        [150, 664, 300, 652, 420, 640],
        [540, 628, 640, 640, 610, 594],
      ],
      [
        [580, 548, 440, 552, 320, 540],
        [210, 528, 130, 520, 168, 476],
      ],
      [
        [220, 430, 420, 470, 520, 440],
        [600, 414, 610, 396, 590, 366],
      ],
    ],
    plates: { 1: [178, 934], 2: [604, 888], 3: [136, 720], 4: [600, 620], 5: [152, 500], 6: [584, 394] },
  },
  {
    start: [60, 1010],
    stages: [
      [[190, 930, 480, 960, 586, 876]],
      [
        [670, 806, 560, 772, 430, 760],
        [300, 748, 190, 752, 152, 696],
      ],
      [
        [140, 650, 300, 648, 420, 636],
        [540, 624, 640, 640, 606, 586],
      ],
      [
        [570, 540, 430, 548, 320, 530],
        [200, 510, 130, 480, 180, 420],
      ],
    ],
    plates: { 7: [596, 900], 8: [150, 720], 9: [600, 614], 10: [170, 448] },
  },
];

const NEAR_CITIES = 6;
const mapOf = (cityId: number) => (cityId > NEAR_CITIES ? 1 : 0);

export const roadPath = ({ start, stages }: RoadMap) =>
  `M${start.join(' ')}${stages.flatMap(stage => stage.map(curve => `C${curve.join(' ')}`)).join('')}`;

const mix = (a: number, b: number, c: number, d: number, t: number) =>
  a * (1 - t) ** 3 + 3 * b * t * (1 - t) ** 2 + 3 * c * t * t * (1 - t) + d * t ** 3;

/** A place on the road: 2.5 is half way from the second city to the third. */
export function placeOnRoad(at: number) {
  const map = mapOf(Math.ceil(at));
  const { start, stages } = ROAD_MAPS[map]!;
  // The first map begins in its first city, the second one stage before it.
  const way = at - (map ? NEAR_CITIES : 1);
  const index = Math.min(Math.max(Math.ceil(way) - 1, 0), stages.length - 1);
  const curves = stages.flatMap((stage, i) => stage.map(curve => ({ curve, stage: i })));
  const first = curves.findIndex(({ stage }) => stage === index);
  const { length } = stages[index]!;
  const along = Math.max(way - index, 0) * length;
  const nth = Math.min(Math.floor(along), length - 1);
  const [x0, y0] = first + nth ? curves[first + nth - 1]!.curve.slice(4) : start;
  const [x1, y1, x2, y2, x3, y3] = curves[first + nth]!.curve;
  const t = along - nth;
  return { map, x: mix(x0!, x1, x2, x3, t), y: mix(y0!, y1, y2, y3, t) };
}
