/*
 * Makes up a whole `Look` from a talent's id. The trade decides which tops, coats and accessories
 * are possible, and a `Lots` seeded with the id draws from these and from the lists for hair, skin
 * and face. The draws share that one source, so adding, removing or moving one can change what
 * later ones yield for existing ids. Repeated values in a list make that value likelier.
 */
import type { Sex } from './body.ts';
import { hash, Lots } from './chance.ts';
import { PALETTES } from './colors.ts';
import { EYE_COLORS } from './eyes.ts';
import { FABRICS } from './fabrics.ts';
import type { Mood } from './face.ts';
import { HAIR_STYLES } from './hair/styles.ts';
import type { Look } from './model.ts';
import { piece } from './pieces.ts';
import type { Sticker } from './stickers.ts';

type TradeName =
  'manager' | 'cook' | 'musician' | 'captain' | 'designer' | 'student' | 'doctor' | 'traveller' | 'actor' | 'gardener';

/** Places in the lists of tops, coats and accessories; -1 is none. */
interface Trade {
  name: TradeName;
  tops: number[];
  coats: number[];
  heads: number[];
}

const trade = (name: TradeName, tops: number[], coats: number[], heads: number[]): Trade => ({
  name,
  tops,
  coats,
  heads,
});

/** What each trade wears, the same for women and men. New ones go at the end. */
const TRADES = [
  trade('manager', [2, 3], [1], [6, -1, -1]),
  trade('cook', [2], [-1], [12]),
  trade('musician', [5, 1], [3, -1], [13]),
  trade('captain', [2], [6], [14]),
  trade('designer', [3, 0], [2, 0], [1, 6, 15]),
  trade('student', [7], [-1], [-1, 6]),
  trade('doctor', [2, 7], [2], [-1, 6]),
  trade('traveller', [1, 3], [0], [8, 15]),
  trade('actor', [0, 2], [5, 4], [7, -1]),
  trade('gardener', [1, 2], [-1], [2]),
];

/**
 * Places in the list of hair colours. Pink, lilac, silver and jade (4, 5, 8, 9) occur for women
 * only.
 */
const HAIR_COLORS_WORN: Record<Sex, number[]> = {
  f: [0, 1, 2, 3, 6, 10, 11, 0, 2, 11, 10, 1, 4, 5, 7, 8, 9],
  m: [0, 1, 2, 3, 10, 11, 0, 2, 11, 10, 6, 7],
};
/** Hats that sit low, and women's hair that fits under them. */
const LOW_HATS = [12, 14, 15];
const FLAT_HAIR = [0, 1, 4, 6, 7, 8];

const MALE_FACES: Sticker[] = ['none', 'none', 'none', 'none', 'none', 'beard', 'moustache'];
const FEMALE_FACES: Sticker[] = ['none', 'none', 'mole', 'freckles'];
const MOODS: Mood[] = ['smile', 'smile', 'open', 'calm', 'smile', 'open', 'wink', 'happy'];
const PEARL = 11;

/** The look of a talent follows from the id; sex and trade can be given. */
export function talentLook(id: number, given: { sex?: Sex; trade?: TradeName } = {}): Look {
  // A given sex skips the first draw, so the rest may differ from the look that the same id gets
  // without it. The trade comes from a hash and uses up no draw.
  const lots = new Lots(`talent${id}`);
  const sex = given.sex ?? lots.of(['f', 'm'] as const);
  const { name, tops, coats, heads } =
    TRADES.find(({ name }) => name === given.trade) ?? TRADES[hash(id) % TRADES.length]!;
  const palette = lots.below(PALETTES.length);
  const pale = lots.of([5, 11, 5, 2, 1]);
  const coat = lots.of(coats);
  const head = lots.of(heads);
  const style = lots.below(HAIR_STYLES[sex].length);
  const white = name === 'doctor' || name === 'cook';
  // Patterned fabric is left to tops that are neither white nor under a coat.
  const plain = coat >= 0 || white;

  const flat = sex === 'f' && LOW_HATS.includes(head);
  const pieces = [piece('hair', flat ? lots.of(FLAT_HAIR) : style, lots.of(HAIR_COLORS_WORN[sex]))];
  // An actress wears a dress in place of top, bottom and coat, even if a coat was drawn; her
  // accessory stays.
  if (sex === 'f' && name === 'actor') {
    pieces.push(piece('dress', lots.of([1, 6, 7, 4, 11]), palette, { fabric: lots.of(['plain', 'star']) }));
  } else {
    // A cook's top is pearl, a manager's pale under the coat, a gardener's, without a coat, in the
    // main palette.
    const topColor = white ? PEARL : coat < 0 ? palette : pale;
    pieces.push(
      piece('top', lots.of(tops), topColor, { fabric: plain ? 'plain' : lots.of(FABRICS) }),
      piece('bottom', sex === 'm' ? 8 : lots.of([0, 2, 5]), palette),
    );
    if (coat >= 0) pieces.push(piece('coat', coat, name === 'doctor' ? PEARL : palette));
  }
  if (head >= 0) pieces.push(piece('accessory', head, palette));

  const sticker = lots.of(sex === 'm' ? MALE_FACES : FEMALE_FACES);
  // Properties are evaluated from top to bottom, so their order is the order of the draws. The
  // mood comes last, and a beard that skips it shifts nothing.
  return {
    sex,
    skin: lots.of([0, 0, 1, 1, 2, 3]),
    tilt: lots.of([-4, -2, 2, 4]),
    palette,
    face: {
      eye: lots.of(EYE_COLORS),
      shape: lots.below(4),
      sticker,
      mood: sticker === 'beard' ? 'calm' : lots.of(MOODS),
    },
    pieces,
  };
}
