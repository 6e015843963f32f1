import type { Plan } from '../activities';

/** Of ten days the first seven belong to races that anybody can win, or that towns win; the last three to who spends. */
const TURNS: { first: number; apart: number; runs: number; keys: string[] }[] = [
  { first: 0, apart: 10, runs: 4, keys: ['race-money', 'race-celebration', 'race-power', 'race-workers'] },
  {
    ...{ first: 4, apart: 20, runs: 3 },
    keys: [
      ...['race-guilds', 'race-arena', 'race-hatch', 'race-charm'],
      ...['race-pets', 'race-wishes', 'race-vehicles', 'race-intimacy'],
    ],
  },
  {
    ...{ first: 14, apart: 20, runs: 3 },
    keys: [
      ...['towns-money', 'guilds-build', 'towns-wishes', 'towns-visits', 'guilds-recruit', 'towns-farm', 'towns-pets'],
      'towns-intimacy',
    ],
  },
  {
    ...{ first: 17, apart: 20, runs: 3 },
    keys: [
      ...['towns-meetings', 'towns-power', 'towns-charm', 'guilds-workers'],
      ...['towns-products', 'towns-vehicles', 'towns-hatching', 'towns-dates'],
    ],
  },
  {
    ...{ first: 7, apart: 20, runs: 3 },
    keys: [1, 2, 3, 4, 5].flatMap(nth => [`consume-city-${nth}`, `consume-towns-${nth}`]),
  },
];

const daysOf = (key: string) => {
  const turn = TURNS.find(({ keys }) => keys.includes(key));
  if (!turn) throw new Error(`${key} has no place among the TURNS of server/race/turns.ts`);
  const { first, apart, runs, keys } = turn;
  return { day: first + keys.indexOf(key) * apart, every: keys.length * apart, runs, claims: 1 };
};
export type RaceDays = ReturnType<typeof daysOf>;

/** Gives a race its days: one runs at a time. */
export const inTurn = (plan: Omit<Plan, keyof RaceDays>): Plan => ({ ...plan, ...daysOf(plan.key), makesWay: true });
