import { loadTables } from '@server/tables';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { SteadyPlayer } from './lib/steadyPlayer.ts';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Steps to a partner's next star. */
const STAGES = 5;

/** An hour at first; from then on a quarter of an hour every two, and the night off. */
function isPlaying(seconds: number) {
  return seconds < HOUR || (seconds % DAY < 16 * HOUR && seconds % (2 * HOUR) < 15 * MINUTE);
}

const name = (seconds: number) => {
  const [unit, word] = (
    [
      [DAY, 'd'],
      [HOUR, 'h'],
      [MINUTE, 'm'],
    ] as const
  ).find(([unit]) => seconds >= unit) ?? [1, 's'];
  return `${(seconds / unit).toFixed(1)}${word}`;
};

/** Prints how the city grows under somebody who plays sensibly: `npm run economy [days]`. */
async function main(days: number) {
  await loadTables();
  const player = new SteadyPlayer();
  const { me } = player;
  /** How many partners he has, the highest level, the stars of all, and the steps in which they learnt. */
  const talents = () => {
    const all = Object.values(me.talents);
    const stars = all.reduce((sum, { starRefId }) => sum + Math.floor(starRefId / STAGES), 0);
    return `${all.length}/${Math.max(...all.map(({ level }) => level))}/${stars}/${player.steps}`;
  };
  const report = (event: string) => {
    const shops = player.shops.map(id => `${me.industries[id]!.level}/${me.industries[id]!.workers}`).join(' ');
    const figures = [me.earning.perMinute, me.count(eCURRENCY_INITIAL_TYPE.DOLLAR)].map(value =>
      MathUtil.brief(value).padStart(9),
    );
    console.log(
      name(player.seconds).padStart(6),
      event.padEnd(8),
      String(me.level).padStart(3),
      talents().padStart(16),
      MathUtil.brief(me.historyMaxPower).padStart(9),
      `${me.mainline.place.chapterId}-${me.mainline.place.level}`.padStart(6),
      ...figures,
      ' ',
      shops,
    );
  };
  console.log(
    '  time event  level  people/level/stars/lessons    power  story  a minute      money   level/workers of each shop',
  );
  let shops = 0;
  let [idle, longestIdle] = [0, 0];
  const marks = [
    10 * MINUTE,
    20 * MINUTE,
    30 * MINUTE,
    HOUR,
    6 * HOUR,
    DAY,
    3 * DAY,
    7 * DAY,
    14 * DAY,
    30 * DAY,
    90 * DAY,
    180 * DAY,
    360 * DAY,
  ];
  while (player.seconds < days * DAY) {
    if (isPlaying(player.seconds)) player.play();
    if (player.seconds < HOUR) {
      idle = player.hasChoice ? 0 : idle + 1;
      longestIdle = Math.max(longestIdle, idle);
    }
    while (shops < player.shops.length) report(`shop ${++shops}`);
    if (player.seconds >= marks[0]!) report(`(${name(marks.shift()!)})`);
    player.wait(player.seconds < HOUR ? 1 : isPlaying(player.seconds) ? 30 : 15 * MINUTE);
  }
  player.end();
  console.log(`In the first hour at most ${longestIdle} s without anything to afford`);
}

main(Number(process.argv[2] ?? 14));
