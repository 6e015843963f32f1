import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, PLANS } from '../activities';
import type { Player } from '../Player';
import { shared } from '../records';
import { characterOf, residentsOf, type Temper } from '../residents';
import { pickUnheard, readWords } from '../words';

interface Line {
  /** When it is said: an hour of the day, or what somebody did. */
  occasion: string;
  temper: Temper;
  /** The tale that it belongs to and its episode, as "鹅 3". */
  thread: string;
  /** Who of the tale says it. */
  who: string;
  text: string;
  /** Words in a player's message that it answers. */
  keys: string;
}

const LINES = readWords<keyof Line>('chat') as Line[];
const SINGLE = LINES.filter(({ thread }) => !thread);
const ANSWERS = SINGLE.filter(({ keys }) => keys).map(line => ({ ...line, keys: line.keys.split(',') }));

const EPISODES = new Map<string, Line[]>();
for (const line of LINES) {
  if (line.thread) EPISODES.set(line.thread, [...(EPISODES.get(line.thread) ?? []), line]);
}

/** How far each tale has been told, and who plays in it. */
const tales = shared('tales', {
  day: 0,
  episodes: {} as Record<string, number>,
  cast: {} as Record<string, number>,
});

const HOUR = 3600_000;

/** Once a week it rains, and in winter it snows. */
function weatherOn(day: number) {
  if (Math.floor(day / TimerUtils.oneDayMilliseconds) % 7 !== 3) return undefined;
  return [11, 0, 1].includes(new Date(day).getMonth()) ? 'snow' : 'rain';
}

/** What the town tells of a day: when it happens, a row of GameServerMsgRef, and what goes into its places. */
export function newsOf(time: number) {
  const day = TimerUtils.zeroPoint(time);
  const weather = weatherOn(day);
  const news: [hour: number, row: string, ...args: string[]][] = [
    [6.5, 'morning'],
    weather ? [9, weather] : [10.2, 'goose'],
    [12, 'clock'],
    [18.5, 'lamp'],
  ];
  for (const { name, startTime, endTime } of PLANS.filter(({ isMain }) => isMain).map(plan => lastRun(plan, time))) {
    if (startTime === day) news.push([8, 'fair', name]);
    if (endTime === day + 24 * HOUR) news.push([19, 'last', name]);
  }
  return news.map(([hour, ...words]) => ({ time: day + hour * HOUR, words }));
}

/** What people speak of at a time. */
export function occasionsAt(time: number) {
  const day = TimerUtils.zeroPoint(time);
  const hour = (time - day) / HOUR;
  const occasions = ['idle', 'idle', 'outfit', 'purchase', 'lost'];
  const now = hour < 5 || hour >= 20 ? 'night' : hour < 10 ? 'morning' : hour >= 11 && hour < 14 ? 'lunch' : 'idle';
  occasions.push(now, now, now);
  if (TimerUtils.getNowTimeWeek(time) > 5) occasions.push('weekend');
  const weather = weatherOn(day);
  if (weather) occasions.push(weather, weather);
  return occasions;
}

const fill = (text: string, name: string) => text.replaceAll('{name}', name);

const temperOf = (resident: Player) => characterOf(resident)?.temper;
const has = (resident: Player, temper: Temper) => temperOf(resident) === temper;

/** Somebody with something to say on an occasion, if possible something that was not heard just now. */
export function lineFor(residents: Player[], occasion: string, heard: readonly string[], name = '') {
  const speaker = pick(residents);
  // Without somebody to speak of, only what stands by itself will do.
  const fits = ({ text }: Line) => name || !text.includes('{name}');
  const lines = SINGLE.filter(line => line.occasion === occasion && speaker && has(speaker, line.temper) && fits(line));
  const line = pickUnheard(lines, heard);
  return speaker && line && { speaker, text: fill(line.text, name) };
}

/** Who knows the answer to what a player asks, and what it is. The id of a function in it stands for its level. */
export function answerTo(residents: Player[], text: string) {
  const line = ANSWERS.find(({ keys }) => keys.some(key => text.includes(key)));
  const speaker = line && pick(residents.filter(one => has(one, line.temper)));
  return speaker && { speaker, text: line.text.replace(/\{(\d+)\}/, (_, fnId) => `${levelOf(fnId)}`) };
}

const levelOf = (fnId: string) => FunctionOpenRefMgr.it.getFunctionOpenRefById(Number(fnId))!.level;

/** The next episode of a tale, for one that fits the occasion; two different days lie between two of the same tale. */
export function nextEpisode(player: Player, occasions: string[], isWelcome = false) {
  const state = tales.of(player);
  const today = TimerUtils.zeroPoint(player.now);
  if (state.day === today && !isWelcome) return [];
  const names = [...new Set([...EPISODES.keys()].map(thread => thread.split(' ')[0]!))];
  const due = names.flatMap(name => {
    const episode = (state.episodes[name] ?? 0) + 1;
    const lines = EPISODES.get(`${name} ${episode}`);
    return lines && occasions.includes(lines[0]!.occasion) ? [{ name, episode, lines }] : [];
  });
  // A tale that has begun goes on before another begins.
  const tale = pick(due.filter(({ episode }) => episode > 1)) ?? pick(due);
  if (!tale) return [];
  state.day = today;
  state.episodes[tale.name] = tale.episode;
  const cast = new Set<number>();
  return tale.lines.flatMap(({ who, temper, text }) => {
    const role = `${tale.name} ${who}`;
    const residents = residentsOf(player);
    const free = residents.filter(one => has(one, temper) && !cast.has(one.playerId));
    const speaker = residents.find(({ playerId }) => playerId === state.cast[role]) ?? pick(free);
    if (!speaker) return [];
    state.cast[role] = speaker.playerId;
    cast.add(speaker.playerId);
    return [{ speaker, text }];
  });
}
