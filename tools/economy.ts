import { RESIDENTS } from '@server/residents';
import { loadTables } from '@server/tables';
import { MathUtil } from '@/data/MathUtil';
import { Diary, describeLead } from './economy/Diary.ts';
import { buyEverything, keepMonthCards } from './economy/paying.ts';
import { SteadyPlayer } from './economy/steadyPlayer.ts';
import { Town } from './economy/Town.ts';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How many minutes somebody stays at first, and at which hours he comes by from then on. */
const PLAYERS = [
  { name: 'ordinary, twenty minutes a day', first: 20, visits: [12, 21] },
  { name: 'keen, two hours a day', first: 60, visits: [8, 12, 18, 21] },
  { name: 'ordinary, and buys all that is for sale', first: 20, visits: [12, 21], spend: buyEverything },
  { name: 'ordinary, with two month cards', first: 20, visits: [12, 21], spend: keepMonthCards },
  // One a second.
  { name: 'idle, two minutes a day', first: 10, visits: [21], requests: 120 },
];
const MARKS = [
  ['hour 1', HOUR],
  ['day 1', DAY],
  ['day 7', 7 * DAY],
  ['day 30', 30 * DAY],
  ['day 90', 90 * DAY],
  ['day 180', 180 * DAY],
  ['day 365', 365 * DAY],
] as const;
/** In the first hour. */
const STEP = 15;
/** From the second day on the neighbours live a month at once. */
const MONTH = 30 * DAY;

/** Nobody waits for the end to hear how far the others are ahead of the first player. */
const NEWS_EVERY = 10 * DAY;

function tellNews({ seconds }: Town, [first, ...others]: { name: string; player: SteadyPlayer }[]) {
  const { me } = first!.player;
  console.log(
    `day ${(seconds / DAY).toFixed()}: chapter ${me.mainline.place.chapterId}, ${MathUtil.brief(me.historyMaxPower)}`,
  );
  for (const { name, player } of others) console.log(`  ${name} ${describeLead(player.me, me)}`);
}

/**
 * Prints how players get on, and what becomes of all that they earn: `npm run economy [days] [words of their names]`.
 * The first one is always there: others are held against him.
 */
async function main(days: number, wanted: string[]) {
  await loadTables();
  const town = new Town(RESIDENTS);
  const isWanted = (name: string, i: number) => !i || !wanted.length || wanted.some(word => name.includes(word));
  const players = PLAYERS.filter(({ name }, i) => isWanted(name, i)).map(({ name, spend, requests, ...plan }) => {
    const player = new SteadyPlayer(town, name, spend, requests);
    return { ...plan, name, player, diary: new Diary(player) };
  });
  for (const [title, end] of MARKS.filter(([, end]) => end <= days * DAY)) {
    while (town.seconds < end) {
      const hour = (town.seconds % DAY) / HOUR;
      const isFirst = town.seconds < HOUR;
      for (const { player, first, visits } of players) {
        if (isFirst ? town.seconds < first * MINUTE : visits.includes(hour)) player.visit();
      }
      town.seconds += isFirst ? STEP : HOUR;
      if (town.seconds < DAY || town.seconds % MONTH === 0) town.world.runErrands();
      if (!isFirst && (town.seconds % NEWS_EVERY === 0 || town.seconds === end)) tellNews(town, players);
    }
    for (const { diary } of players) diary.write(title, players[0]!.player);
  }
  for (const { name, diary } of players) diary.print(name);
  console.log('\nBelow the line of coins: earned a day since the column before, and how much of it was used.');
  town.end();
}

const [days = 90, ...names] = process.argv.slice(2);
main(Number(days), names);
