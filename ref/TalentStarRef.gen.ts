const TOP_STAR = 10;
const STAGES = 5;
const GROUPS = 5;

/** A group is a talent's grade. The finer he is, the more a step gives, and the fewer duplicates there are of him. */
const FLAT = [0, 60, 80, 110, 150, 200];

/** Five small steps raise the amounts; the star that they end in raises everything by a share. */
function effect(group: number, lv: number) {
  const star = Math.floor(lv / STAGES);
  const flat = Math.round(FLAT[group]! * lv * (1 + lv / 5));
  const ratio = star * 1000 + Math.max(star - 5, 0) * 500;
  const amounts = [flat, flat * 0.08, flat * 0.12, flat * 0.8, flat * 1.2];
  return lv ? amounts.map((amount, i) => `${i + 1}:${Math.round(amount)}:${ratio}`).join(',') : '';
}

/** `cost` is the number of his fragments that the next step takes. */
export default {
  key: ['refId', 'lv'],
  columns: ['refId', 'lv', 'star', 'stage', 'cost', 'effect'],
  rows: Array.from({ length: GROUPS }, (_, i) => i + 1).flatMap(group =>
    Array.from({ length: TOP_STAR * STAGES + 1 }, (_, lv) => {
      const star = Math.floor(lv / STAGES);
      return [
        group,
        lv,
        star,
        lv % STAGES,
        star < TOP_STAR ? 2 + 2 * star + Math.max(star - 4, 0) * 4 : 0,
        effect(group, lv),
      ];
    }),
  ),
};
