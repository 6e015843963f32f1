import orders from './PetOrderRef.json' with { type: 'json' };
import pets from './PetRef.json' with { type: 'json' };

/** Stones that fill one attribute in one stage, and what each is worth, for a pet of middling quality. */
const STONES = 5;
const STONE = 1800;
/** What a new stage gives by itself. */
const STAGE = 3500;
const LEVELS_PER_STAGE = 10;
/** By attribute: the column of its cap, what a point of it is worth, and the ends of its range. */
const ATTRS: Record<string, { column: number; worth: number; ends: number[] }> = {
  1: { column: 0, worth: 1, ends: [1] },
  2: { column: 1, worth: 10, ends: [2, 3] },
  4: { column: 2, worth: 1, ends: [4, 5] },
};

function stagesOf(refId: number, order: number, attrId: string) {
  const [, , strength, maxLevel] = orders.rows[order - 1] as [number, number, number, number];
  const attrs = attrId.split(',').map(id => ATTRS[id]!);
  return Array.from({ length: maxLevel / LEVELS_PER_STAGE }, (_, i) => {
    const caps = [0, 0, 0];
    const effect: string[] = [];
    for (const { column, worth, ends } of attrs) {
      caps[column] = Math.round((STONE * strength) / 100 / worth) * STONES * (i + 1);
      const given = Math.round((STAGE * strength * i) / 100 / attrs.length / worth);
      if (given) effect.push(...ends.map(end => `${end}:${given}`));
    }
    return [refId, i + 1, i * LEVELS_PER_STAGE, effect.join(','), ...caps];
  });
}

/** The stages of each pet's soul: from which level on, what they give, and how far stones can raise each attribute. */
export default {
  key: ['petId', 'level'],
  columns: ['petId', 'level', 'needLevel', 'effect', 'operate', 'minAtk', 'minHp'],
  rows: pets.rows.flatMap(([refId, , order, attrId]) => stagesOf(refId as number, order as number, attrId as string)),
};
