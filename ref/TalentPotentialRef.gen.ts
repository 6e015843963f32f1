/** The constellations, each with what its points give besides strength; the last point breaks through. */
const MAPS: [name: string, attr: number][] = [
  ['启明星图', 6],
  ['北斗星图', 7],
  ['南斗星图', 8],
  ['紫微星图', 9],
  ['银河星图', 6],
  ['凤凰星图', 8],
];
const POINTS = 10;

/** Row by row what lighting the next point costs and adds. */
export default {
  columns: ['step', 'map', 'name', 'isBreak', 'cost', 'effect'],
  rows: MAPS.flatMap(([name, attr], map) =>
    Array.from({ length: POINTS }, (_, point) => {
      const step = map * POINTS + point + 1;
      const isBreak = point === POINTS - 1;
      const share = isBreak ? 200 : 40;
      const strength = [1, 2, 3, 4, 5].map(type => `${type}:0:${isBreak ? 300 : 50}`);
      return [
        step,
        map + 1,
        name,
        Number(isBreak),
        `1_200073_${(isBreak ? 10 : 2) * (map + 1) + point}`,
        [`${attr}:0:${share}`, ...strength].join(','),
      ];
    }),
  ),
};
