import { clothingId } from './soulmates/ids.ts';
import { readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

/** What the talents' power gains by each of his clothes, half by attack and half by life. */
const POWER = [500, 2000, 4000, 8000, 16_000, 40_000];
const ends = (value: number) => [0.8, 1.2].map(part => Math.round(value * part));

export default {
  columns: ['refId', 'soulmateRefId', 'name', 'occasion', 'desc', 'minAtk', 'maxAtk', 'minHp', 'maxHp'],
  rows: readSoulmates().flatMap(man =>
    sectionsOfKind(man, '衣').map(({ title, notes: [occasion = '', desc = ''] }, i) => {
      const power = POWER[i]!;
      return [clothingId(man.id, i + 1), man.id, title, occasion, desc, ...ends(power / 20), ...ends(power / 2)];
    }),
  ),
};
