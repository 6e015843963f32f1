import type { Plan } from '../activities';
import { type Beginnings, every, takeTurns } from '../activities/turns';

/**
 * Of ten days the first seven belong to races that anybody can win, or that towns win; the last three to who spends. A new
 * one has a line of its own, with the day from which on it takes part.
 */
const TURNS: { runs: number; days: Beginnings; races: Record<string, string[]> }[] = [
  {
    ...{ runs: 4, days: every(10) },
    races: { '1970-01-01': ['race-money', 'race-celebration', 'race-power', 'race-workers'] },
  },
  {
    ...{ runs: 3, days: every(20, 4) },
    races: {
      '1970-01-01': [
        ...['race-guilds', 'race-arena', 'race-hatch', 'race-charm'],
        ...['race-pets', 'race-wishes', 'race-vehicles', 'race-intimacy'],
      ],
    },
  },
  {
    ...{ runs: 3, days: every(20, 14) },
    races: {
      '1970-01-01': [
        ...['towns-money', 'guilds-build', 'towns-wishes', 'towns-visits'],
        ...['guilds-recruit', 'towns-farm', 'towns-pets', 'towns-intimacy'],
      ],
    },
  },
  {
    ...{ runs: 3, days: every(20, 17) },
    races: {
      '1970-01-01': [
        ...['towns-meetings', 'towns-power', 'towns-charm', 'guilds-workers'],
        ...['towns-products', 'towns-vehicles', 'towns-hatching', 'towns-dates'],
      ],
    },
  },
  {
    ...{ runs: 3, days: every(20, 7) },
    races: { '1970-01-01': [1, 2, 3, 4, 5].flatMap(nth => [`consume-city-${nth}`, `consume-towns-${nth}`]) },
  },
];

const turns = TURNS.map(({ runs, days, races }) => ({
  ...{ runs, names: Object.values(races).flat(), turnOf: takeTurns(races, days) },
}));

function daysOf(key: string) {
  const line = turns.find(({ names }) => names.includes(key));
  if (!line) throw new Error(`${key} has no days among the races: list it in TURNS`);
  return { begins: line.turnOf(key), runs: line.runs, claims: 1 };
}
export type RaceDays = ReturnType<typeof daysOf>;

/** Gives a race its days: one runs at a time. */
export const inTurn = (plan: Omit<Plan, keyof RaceDays>): Plan => ({ ...plan, ...daysOf(plan.key), makesWay: true });
