import { clothingId, letterId, SECOND_CLOTHING } from './soulmates/ids.ts';
import { readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

/** With which letter he has something new to wear: his second clothing, his third and so on. */
const CLOTHES = [2, 3, 4, 6, 8];

/** Clothes, and what comes for who has them already; or something small. */
function giftOf(soulmate: number, number: number) {
  const clothing = CLOTHES.indexOf(number) + 2;
  return clothing > 1 ? [`7_${clothingId(soulmate, clothing)}_1`, SECOND_CLOTHING] : ['1_100002_50', ''];
}

export default {
  columns: ['refId', 'soulmateRefId', 'title', 'level', 'joy', 'reward', 'instead'],
  rows: readSoulmates().flatMap(man =>
    sectionsOfKind(man, '来信').map(({ number, title, level }) => [
      letterId(man.id)(number),
      man.id,
      title,
      level,
      `1_200106_${5 + 5 * number}`,
      ...giftOf(man.id, number),
    ]),
  ),
};
