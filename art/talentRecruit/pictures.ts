/*
 * Supplies the fair by day, a veiled evening version as a backdrop, a lantern and the back of a
 * card. The two composed pictures each collect gradients in a Paint, whose svg call comes last and
 * wraps up the finished art.
 */
import { single, skin } from '../lib/picture.ts';
import { fairLantern, jobFair } from '../scenery/partners/jobFair.ts';
import { at, oval, Paint, path, rect, times } from '../scenery/partners/paint.ts';

const CARD = [274, 376] as const;
const STAR = 'M0,-62L18,-22L60,-18L28,12L38,56L0,32L-38,56L-28,12L-60,-18L-18,-22Z';

/** What all cards look like before they are turned over. */
function cardBack() {
  const paint = new Paint('back');
  const [width, height] = CARD;
  const [x, y] = [width / 2, height / 2 - 4];
  // Twelve rays at steps of 30 degrees close the circle. At 260 units they reach past the farthest
  // corner, about 236 from the centre, and the clip below trims them.
  const rays = times(12, i => at(x, y, path('M0,0L-26,-260H26Z', '#ffe9b0', 'opacity=".16"'), 1, i * 30));
  // Painted from back to front. The gold face is 6 units shorter than the dark one, which leaves a
  // dark edge at the foot.
  const art = [
    rect(0, 0, width, height, 36, '#8f3a52'),
    rect(0, 0, width, height - 6, 36, '#ffd27a'),
    rect(8, 8, width - 16, height - 22, 29, '#fff6e2'),
    `<clipPath id="in"><rect x="14" y="14" width="${width - 28}" height="${height - 34}" rx="24"/></clipPath>`,
    `<g clip-path="url(#in)">${rect(0, 0, width, height, 0, paint.fall('#f7694a', '#c24a70', '#7a3f86'))}${rays}</g>`,
    oval(x, y, 88, 88, '#fff6e2', 'opacity=".22"'),
    oval(x, y, 74, 74, paint.ball('#ff9a6b')),
    at(x, y, path(STAR, paint.body('#ffd25a'), 'stroke="#fff6e2" stroke-width="7" stroke-linejoin="round"'), 0.84),
  ];
  return paint.svg(width, height, art.join(''));
}

/** The fair in the evening, out of focus for the cards that lie before it. */
function veiledFair() {
  const paint = new Paint('veil');
  // The veil must follow the fair in the SVG to dim it, and match its 1000 by 1334 units to leave
  // no bare strip.
  const veil = rect(0, 0, 1000, 1334, 0, paint.fall('#9c3f63/0.78', '#f2846a/0.72', '#a8405c/0.84', '#65305c/0.95'));
  return paint.svg(1000, 1334, jobFair('evening') + veil);
}

export const pictures = () => [
  single('ui/talentRecruit/fair.png', 1000, () => jobFair('day')),
  single('ui/talentRecruit/evening.png', 500, veiledFair),
  skin('talentRecruit/lantern', [160, 150], () => fairLantern()),
  skin('talentRecruit/back', [...CARD], cardBack),
];
