/*
 * Draws group portraits: the people of one type in `BigFourRef` stand in a row on the card of a
 * grade, inside a rim.
 */
import { addressOf } from '../lib/made.ts';
import { single } from '../lib/picture.ts';
import { rasterise } from '../lib/raster.ts';
import { svg } from '../lib/svg.ts';
import { table } from '../lib/table.ts';
import { personBox, personSvg } from '../people/cast/figure.ts';
import { TALENTS } from '../people/cast/people.ts';
import { partnerCard } from '../scenery/partners/partnerCard.ts';

const [WIDTH, HEIGHT] = [702, 400];
const PERSON = { width: 232, height: 325 };
/** For high hair. */
const ABOVE = 36;
const EDGE = 10;
/**
 * (702 - 20 - 232) / 3 = 150, so neighbours overlap by 82 and the fourth ends at 692, just at the
 * edge. A fifth would be cut off.
 */
const STEP = (WIDTH - 2 * EDGE - PERSON.width) / 3;

/** Four people side by side, on the ground of a grade. */
function four(type: number, grade: number) {
  // The order of the rows is the order from left to right; later people cover earlier ones.
  const people = table('BigFourRef').filter(row => row.type === type);
  const images = people.map(({ talentRefId }, i) => {
    const person = TALENTS[Number(talentRefId)]!;
    const [x, y, width, height] = personBox(person);
    // The box starts `ABOVE` higher and grows by as much, so the feet stay where they were.
    const picture = rasterise(personSvg(person), PERSON.width, [x, y - ABOVE, width, height + ABOVE]);
    const place = `x="${EDGE + i * STEP}" y="${HEIGHT - EDGE - PERSON.height}"`;
    return `<image ${place} width="${PERSON.width}" height="${PERSON.height}" href="${addressOf(picture)}"/>`;
  });
  const inner = `x="${EDGE}" y="${EDGE}" width="${WIDTH - 2 * EDGE}" height="${HEIGHT - 2 * EDGE}" rx="30"`;
  return svg(
    [0, 0, WIDTH, HEIGHT],
    `<rect width="${WIDTH}" height="${HEIGHT}" rx="38" fill="#d98c52"/><rect width="${WIDTH}" height="${HEIGHT - 5}" rx="38" fill="#fff6e2"/>
    <clipPath id="four"><rect ${inner}/></clipPath><g clip-path="url(#four)">${partnerCard(grade, WIDTH, HEIGHT)}${images.join('')}</g>`,
  );
}

export const pictures = () => [
  single('ui/bigFour/masters.png', WIDTH, () => four(1, 4)),
  single('ui/bigFour/beauties.png', WIDTH, () => four(2, 6)),
];
