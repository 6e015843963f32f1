import { clothingId, letterId } from './soulmates/ids.ts';
import { readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

/** With which letter he has something new to wear: his second clothing, his third and so on. */
const CLOTHES = [2, 3, 4, 6, 8];

function rewardOf(soulmate: number, number: number) {
  const clothing = CLOTHES.indexOf(number) + 2;
  return `1_200106_${5 + 5 * number},${clothing > 1 ? `7_${clothingId(soulmate, clothing)}_1` : '1_100002_50'}`;
}

export default {
  columns: ['refId', 'soulmateRefId', 'title', 'level', 'reward'],
  rows: readSoulmates().flatMap(man =>
    sectionsOfKind(man, '来信').map(({ number, title, level }) => [
      letterId(man.id)(number),
      man.id,
      title,
      level,
      rewardOf(man.id, number),
    ]),
  ),
};
