/*
 * Lists the pictures of the daily contest: the square at each hour, the sky, the leaves for the
 * days, the people in their poses, and the things they carry, lift or eat from. Scenes and people
 * become files of their own through `single`, while the small things are skins, mostly sized by
 * the box they are drawn in. Nothing is drawn here yet; each entry only holds the function that
 * will do it.
 */
import { single, skin } from '../lib/picture.ts';
import { smallPersonSvg } from '../people/cast/figure.ts';
import { inMood, type Mood } from '../people/cast/moods.ts';
import { TALENTS, TOWNSFOLK } from '../people/cast/people.ts';
import type { Pose } from '../people/smallPeople.ts';
import {
  BILL,
  billSvg,
  CARRIED_GIFT,
  GIFT,
  giftPoleSvg,
  giftStallsSvg,
  giftSvg,
  POLE,
  PRICE_TAG,
  priceTagSvg,
} from '../scenery/contest/carriedGift.ts';
import {
  CONTEST_SKY,
  CONTEST_SQUARE,
  contestSkySvg,
  contestSquareSvg,
  SQUARE_HOURS,
  type SquareHour,
} from '../scenery/contest/contestSquare.ts';
import {
  dayLeafSvg,
  firstStoolSvg,
  LEAF_PARTS,
  type LeafPart,
  lifterCratesSvg,
  stoolCushionSvg,
} from '../scenery/contest/dayLeaf.ts';
import {
  commonPotSvg,
  ownBowlSvg,
  plateSvg,
  ROUND_TABLE,
  roundTableSvg,
  turntableSvg,
  turntableTopSvg,
} from '../scenery/contest/roundTable.ts';

/**
 * Drawings count days from 0 and file names from 1, so day 0 is in `-1` and day 6 in `-7`.
 */
const DAYS = 7;
/**
 * Each id has to be in `TALENTS` or `TOWNSFOLK`. The names beginning with `lift-` and `hold-` are
 * built from these ids, but those with `carry-` and `dine-` spell them out, so a changed id has to
 * be changed there too.
 */
const [HE, SHE, AUNT, LAMP, QIAN] = [310017, 310018, 300041, 310001, 300030];

/** Who is there, how he stands, and how he feels. */
const PEOPLE: [name: string, id: number, pose: Pose, mood?: Mood][] = [
  ...[HE, SHE].flatMap((id): (typeof PEOPLE)[number][] => [
    [`lift-${id}`, id, { left: 96, right: 92, nod: 3 }, 'calm'],
    [`hold-${id}`, id, { left: 44, right: 66, nod: 4 }, 'hurt'],
  ]),
  ['carry-310017', HE, { left: 34, right: 72, lean: -3 }, 'hurt'],
  ['carry-310018', SHE, { left: 76, right: 34, lean: 3 }, 'laugh'],
  ['dine-310017', HE, { left: 82, right: 70 }, 'hurt'],
  ['dine-310018', SHE, { left: 40, right: 30, nod: 4 }, 'laugh'],
  ['dine-300041', AUNT, { left: 20, right: 20 }, 'laugh'],
  ['dine-300030', QIAN, { left: 12, right: 12 }, 'smile'],
  ['dine-310001', LAMP, { left: 12, right: 12 }, 'smile'],
];

/** The square where somebody compares something every day, and what stands there by the hour. */
export const pictures = () => [
  ...(Object.keys(SQUARE_HOURS) as SquareHour[]).map(hour =>
    single(`ui/activityRank/${hour}.png`, CONTEST_SQUARE[2], () => contestSquareSvg(hour)),
  ),
  single('ui/activityRank/sky.png', CONTEST_SKY[2], contestSkySvg),
  ...Array.from({ length: DAYS }, (_, day) =>
    (Object.keys(LEAF_PARTS) as LeafPart[]).map(part =>
      single(`ui/activityRank/${part}-${day + 1}.png`, 600, () => dayLeafSvg(part, day)),
    ),
  ).flat(),
  ...PEOPLE.map(([name, id, pose, mood]) => {
    // Both lists are searched as one, and `TOWNSFOLK` wins if an id is in both. The `!` checks
    // nothing: an unknown id would show only when the picture is drawn.
    const person = { ...TALENTS, ...TOWNSFOLK }[id]!;
    return single(`ui/activityRank/${name}.png`, 400, () => smallPersonSvg(mood ? inMood(person, mood) : person, pose));
  }),
  single('ui/activityRank/stalls.png', CARRIED_GIFT[2], giftStallsSvg),
  single('ui/activityRank/table.png', ROUND_TABLE[2], roundTableSvg),
  single('ui/activityRank/turntable.png', ROUND_TABLE[2], turntableSvg),
  single('ui/activityRank/top.png', 564, turntableTopSvg),
  skin('activityRank/bill', [BILL[2], BILL[3]], billSvg, { density: 1.3 }),
  skin('activityRank/crates', [160, 140], lifterCratesSvg),
  skin('activityRank/stool', [160, 120], firstStoolSvg),
  skin('activityRank/cushion', [120, 44], stoolCushionSvg),
  skin('activityRank/pole', [POLE[2], POLE[3]], giftPoleSvg),
  skin('activityRank/gift', [GIFT[2], GIFT[3]], giftSvg),
  skin('activityRank/tag', [PRICE_TAG[2], PRICE_TAG[3]], priceTagSvg),
  skin('activityRank/pot', [240, 220], commonPotSvg),
  skin('activityRank/bowl', [220, 90], ownBowlSvg),
  skin('activityRank/plate', [120, 56], () => plateSvg()),
  skin('activityRank/plate-great', [120, 56], () => plateSvg(true)),
];
