import { RacecourseSayRefMgr } from '@/data/ref/RacecourseRefMgr';
import { pick } from '@/qj/util/chance';
import { LAPS, type RaceRun } from './RaceRun';
import { FINISH } from './raceTrack';

export interface Said {
  /** One of the two, or a team. */
  who: string;
  /** The vehicle of the team that speaks. */
  picture?: string;
  text: string;
}

/** Who says little has so many sentences a day, and counts them. */
const FEW = { who: '叶知秋', most: 5 };
const LATE = 0.86;
/** In laps: side by side, and far behind. */
const BESIDE = 0.008;
const BEHIND = 0.06;

/** Two people who see the same race. */
export class Commentary {
  private readonly said = new Set<string>();
  private few = 0;
  private leader = -1;

  constructor(private readonly run: RaceRun) {}

  /** A line for a moment, such as `won`; none is said twice. */
  say(when: string, name = '', other = ''): Said | undefined {
    const lines = RacecourseSayRefMgr.it
      .getLines(when)
      .filter(({ text, who }) => !this.said.has(text) && (who !== FEW.who || this.few < FEW.most));
    const line = pick(lines);
    if (!line) return undefined;
    this.said.add(line.text);
    if (line.who === FEW.who) this.few++;
    return { who: line.who, text: line.text.replaceAll('{name}', name).replaceAll('{other}', other) };
  }

  /** What there is to be seen just now. */
  look(ms: number): Said | undefined {
    const { run } = this;
    const order = run.orderAt(ms);
    const [first, second] = order as [number, number];
    const last = order.at(-1)!;
    const nameOf = (i: number) => run.teams[i]!.name;
    const before = this.leader;
    this.leader = first;
    const lead = run.progressOf(first, ms) - run.progressOf(second, ms);
    if (run.progressOf(first, ms) > LAPS * LATE) return this.say('last') ?? this.say('close');
    if (before >= 0 && before !== first) return this.say('pass', nameOf(first), nameOf(before));
    if (lead < BESIDE) return this.say('side', nameOf(first), nameOf(second));
    const isInBend = Math.abs(Math.cos(2 * Math.PI * (run.progressOf(first, ms) + FINISH))) < 0.4;
    if (isInBend) return this.say('bend', nameOf(first));
    if (run.progressOf(first, ms) - run.progressOf(last, ms) > BEHIND && Math.random() < 0.5) {
      return this.say('slow', nameOf(last));
    }
    return this.say('lead', nameOf(first));
  }
}
