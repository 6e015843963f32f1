/*
 * Lists the pictures of a map: two wide images for each theme, a stone for each state, the chest
 * shut and open, cards, star columns and small signs. An entry pairs a name and a size with a
 * function that draws it. The constants and helpers below the list are read only when it is built
 * or drawn, so `pictures` must not be called while this module is still loading. The arrow forward
 * depends on exact path text in the back icon: if that text changes, `replace` finds nothing and
 * the arrow still points back.
 */
import { readFileSync } from 'node:fs';
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { land, near, sky, THEMES } from '../scenery/tale/journey.ts';
import { gate, type StepState, stone, treasure } from '../scenery/tale/steps.ts';

/**
 * Boxes are left, top, width, height. The sizes of stone, chest and gate are written again in the
 * list and must follow any change here.
 */
const SKY = [-125, 0, 1000, 520];
const STONE = [-112, -56, 224, 112];
const CHEST = [-92, -92, 184, 112];
const GATE = [-154, -256, 308, 280];

const STATES: StepState[] = ['done', 'now', 'ahead', 'boss'];
/**
 * Gives back a function and not a drawing, so the list can pass `chest(false)` as it is.
 */
const chest = (open: boolean) => () => drawing(treasure(open), CHEST);

/** The way back, turned round. */
const next = () =>
  readFileSync(new URL('../skins/icon-back.svg', import.meta.url), 'utf8').replace(
    'M46 24L30 39l16 15',
    'M34 24l16 15-16 15',
  );

/** The landscapes of the map, and what lies on the road. */
export const pictures = () => [
  ...THEMES.flatMap(theme => [
    single(`ui/mainline/${theme}-sky.png`, 1000, () => drawing(sky(theme), SKY)),
    single(`ui/mainline/${theme}.png`, 1000, () => drawing(land(theme) + near(theme))),
  ]),
  ...STATES.map(state => skin(`mainline/stone-${state}`, [224, 112], () => drawing(stone(state), STONE))),
  skin('mainline/chest', [184, 112], chest(false)),
  skin('mainline/chest-open', [184, 112], chest(true)),
  skin('mainline/next', [80, 80], next),
  skin('mainline/dot', [18, 12], () => DOT),
  skin('mainline/call', [96, 90], () => CALL),
  ...[2, 3].map(kind =>
    skin(`ui/plot/clothes/jq_sjtz_0${kind}.png`, [210, 260], () => suitCard(kind === 3), { atlas: 'mainline' }),
  ),
  ...[1, 2, 3, 4, 5, 6, 7].map(count =>
    skin(`ui/common/newStar_v_0${count}.png`, [26, 24 * count + 2], () => starColumn(count), { atlas: 'mainline' }),
  ),
  skin('mainline/gate', [308, 280], () => drawing(gate(), GATE)),
];

const DOT =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 18 12"><ellipse cx="9" cy="7" rx="9" ry="5" fill="#c99a72" opacity=".5"/><ellipse cx="9" cy="5" rx="9" ry="5" fill="#fffaf0"/></svg>';

const CALL =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 90"><path d="M20 3h56a17 17 0 0 1 17 17v30a17 17 0 0 1-17 17H60L48 84 36 67H20A17 17 0 0 1 3 50V20A17 17 0 0 1 20 3z" fill="#fff9ec" stroke="#d98c52" stroke-width="5" stroke-linejoin="round"/></svg>';

const suitCard = (isChosen: boolean) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 210 260"><rect x="2" y="4" width="206" height="254" rx="24" fill="#c98a54"/><rect x="2" y="2" width="206" height="250" rx="24" fill="${isChosen ? '#fff0b8' : '#fffdf6'}" stroke="${isChosen ? '#f7a02e' : '#d98c52'}" stroke-width="${isChosen ? 6 : 4}"/></svg>`;

const STAR = 'M13 2.4l3.2 6.7 7.4.9-5.4 5 1.4 7.3L13 18.7l-6.6 3.6 1.4-7.3-5.4-5 7.4-.9z';

/**
 * Stars stand 24 apart, with 2 more at the end for the outline: three give 26 by 74, the size that
 * the list works out by the same sum.
 */
const starColumn = (count: number) => {
  const stars = Array.from(
    { length: count },
    (_, i) =>
      `<path transform="translate(0 ${i * 24})" d="${STAR}" fill="#ffc93c" stroke="#9a4e16" stroke-width="2.4" stroke-linejoin="round"/>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 26 ${24 * count + 2}">${stars.join('')}</svg>`;
};
