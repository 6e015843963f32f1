import { single, skin } from '../lib/picture.ts';
import { type Box, rasterise, rounded } from '../lib/raster.ts';
import {
  levelStoneSvg,
  ROADS,
  type RoadName,
  rewardAwningSvg,
  STRETCH,
  stretchSvg,
  TERRACE,
} from '../scenery/gifts/passRoad.ts';
import { summitSvg } from '../scenery/gifts/passSummit.ts';

const [LEFT, , WIDTH] = STRETCH;
/** The end of the road, for who thinks of buying it. */
const GATE: Box = [67, 104, 616, 326];
const TERRACES = [0, 1, 2, 3];

/** One terrace, cut out of a stretch that has been walked up to `reached` terraces from below. */
const terrace = (road: RoadName, n: number, state: string, reached: number) =>
  single(`ui/road/${road}/${n}-${state}.png`, WIDTH, () => stretchSvg(road, reached), [
    LEFT,
    n * TERRACE,
    WIDTH,
    TERRACE,
  ]);

/** Roads of rewards: what they lead to, and their terraces before, under and behind the player. */
export const pictures = () => [
  ...(Object.keys(ROADS) as RoadName[]).flatMap(road => [
    single(`ui/road/${road}/summit.png`, WIDTH, () => summitSvg(road)),
    { path: `ui/road/${road}/gate.png`, draw: () => rounded(rasterise(summitSvg(road), GATE[2] * 1.5, GATE), 36) },
    ...TERRACES.flatMap(n => [
      terrace(road, n, 'ahead', 0),
      terrace(road, n, 'here', TERRACES.length - n),
      terrace(road, n, 'past', TERRACES.length),
    ]),
  ]),
  skin('road/free', [132, 170], () => rewardAwningSvg(false)),
  skin('road/paid', [132, 170], () => rewardAwningSvg(true)),
  ...(['past', 'here', 'ahead'] as const).map(state =>
    skin(`road/stone-${state}`, [140, 100], () => levelStoneSvg(state)),
  ),
];
