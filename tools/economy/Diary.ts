/*
 * Keeps a table of a player's progress, with a column for each write and a row for each figure.
 * Write pushes the title first, because note puts its text under the newest title, and replaces
 * the remembered time and account last, because the figures in between are differences from them.
 * Rows may begin late or skip a column; print fills the gaps and groups rows by the part of their
 * name before the colon.
 */
import { arenaOrder } from '@server/arena/ladder';
import { completeSuits } from '@server/features/suit';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { Account, add } from './Account.ts';
import { featureOf, incomeShares, leads, newThings, powerShares } from './shares.ts';
import type { SteadyPlayer } from './steadyPlayer.ts';

const { DIAMONDS, DOLLAR } = eCURRENCY_INITIAL_TYPE;
/** What somebody lives on. */
const CURRENCIES = [
  ...['铜钱', '钻石', '金元宝', '经验', '情报', '竞技币', '商会贡献', '知名度', '服饰展请柬', '琉璃', '摆摊币'],
  '贸易币',
  ...['招募券', '星屑', '针线', '布料', '织锦图样', '云锦'],
];
/**
 * Looks the names up at each call, since the item tables are loaded only after this module. The
 * order here is the order of the rows.
 */
export const currencies = () => CURRENCIES.map(name => ItemRefMgr.it.getItemRefs().find(row => row.name === name)!);
const DAY = 24 * 3600;
const FIRST_COLUMN = 36;
const COLUMN = 16;
/** Less than this part of a whole is not worth a line. */
const LEAST = 0.02;
const LEAST_LEAD = 0.005;
const WIDE = 0x2e80;

const { brief } = MathUtil;
/**
 * Counts columns of a terminal, not characters: those above WIDE take two, so 铜钱 is 4 wide.
 * Spreading the text keeps surrogate pairs whole.
 */
const widthOf = (text: string) => [...text].reduce((sum, char) => sum + (char.codePointAt(0)! > WIDE ? 2 : 1), 0);
/**
 * Text that is too long still gets one space, so that cells never run together, though the rest of
 * the line shifts.
 */
const pad = (text: string, width: number) => text + ' '.repeat(Math.max(width - widthOf(text), 1));

const leadText = (me: Player, plain: Player) => `x ${(me.historyMaxPower / plain.historyMaxPower).toFixed(2)}`;

/** How much stronger one is than another, and by what. */
export function describeLead(me: Player, plain: Player) {
  // Leads below zero stay in as well, if they are large enough; sorted by value, they come last.
  const sources = Object.entries(leads(me, plain)).filter(([, lead]) => Math.abs(lead) >= LEAST_LEAD);
  const texts = sources.sort((a, b) => b[1] - a[1]).map(([name, lead]) => `${name} ${(100 * lead).toFixed(1)}%`);
  return `${leadText(me, plain)}: ${texts.join(', ')}`;
}

/** How somebody gets on, a column for each time that it is written. */
export class Diary {
  private readonly titles: string[] = [];
  private readonly rows = new Map<string, string[]>();
  /**
   * Time and account at the previous write; before the first one everything counts from zero.
   */
  private last = { seconds: 0, account: new Account() };

  constructor(private readonly player: SteadyPlayer) {}

  write(title: string, plain: SteadyPlayer) {
    const { me, shops, seconds, account } = this.player;
    const levels = shops.map(id => me.industries[id]!.level);
    const partners = Object.values(me.talents).map(({ level }) => level);
    this.titles.push(title);
    this.note('level', `${me.level}`);
    // The average level is rounded; without a starting value the sum needs at least one shop.
    this.note(
      'shops x level',
      `${shops.length} x ${Math.round(levels.reduce((sum, one) => sum + one) / shops.length)}`,
    );
    this.note('partners, best', `${partners.length}, ${Math.max(...partners)}`);
    this.note('strength', brief(me.historyMaxPower));
    this.note('chapter', `${me.mainline.place.chapterId}`);
    this.note('longest in one, days', this.longestChapter());
    // Someone who is not on the ladder has index -1, which becomes 0 and prints as a dash.
    this.note('arena', `${arenaOrder(me).indexOf(me) + 1 || '-'}`);
    this.note('suits', `${completeSuits(me).length}`);
    if (me.cumulativeCharge) {
      this.note('yuan paid, VIP', `${me.cumulativeCharge}, ${me.vipLevel}`);
      this.note('strength for money', leadText(me, plain.me));
      this.note('on the best day', this.bestDay(plain));
      this.writeShares('for money', leads(me, plain.me));
    }
    this.note('new in a day', this.mostNews());
    this.note('coins a minute', brief(me.earning.perMinute));
    this.note('coins held', brief(me.count(DOLLAR)));
    this.writeAccount();
    this.writeShares('strength', powerShares(me));
    this.writeShares('income', incomeShares(me));
    // The account goes on counting, so a copy is kept to subtract later.
    this.last = { seconds, account: account.copy() };
  }

  /** The most new things that he met on one day since the last time. The first day is there to be full of them. */
  private mostNews() {
    const { levels, seconds } = this.player;
    // Starts at 1 because each day is compared with the one before. From day 1 to day 7 this takes
    // indexes 1 to 6, the first of them against index 0. Within the first day nothing is left and
    // the cell stays blank.
    const first = Math.max(Math.floor(this.last.seconds / DAY), 1);
    const days = levels
      .slice(first, Math.ceil(seconds / DAY))
      .map((level, i) => newThings(levels[first + i - 1]!, level));
    return days.length ? `${Math.max(...days)}` : '';
  }

  /** When he was furthest ahead since the last time. */
  private bestDay({ strengths: others }: SteadyPlayer) {
    const { strengths, seconds } = this.player;
    // Slice drops the fraction, so a day that had only begun at the last write is looked at again:
    // after hour 1, 1/24 becomes 0. Days count from 0 here and from 1 in the text.
    const days = Array.from({ length: Math.ceil(seconds / DAY) }, (_, day) => day).slice(this.last.seconds / DAY);
    const leadOn = (day: number) => strengths[day]! / others[day]!;
    const best = days.toSorted((a, b) => leadOn(b) - leadOn(a))[0]!;
    return `x ${leadOn(best).toFixed(2)} (${best + 1})`;
  }

  /** In which chapter he stood longest since the last time. */
  private longestChapter() {
    const { chapters, seconds } = this.player;
    // The empty entry closes the chapter he is still in with today. Arrivals on days 0 and 3, seen
    // on day 7, give stays of 3 and 4 days.
    const arrivals = [...Object.entries(chapters), ['', Math.floor(seconds / DAY)] as const];
    const stays = arrivals
      .slice(1)
      .map(([, day], i) => ({ chapter: arrivals[i]![0], days: day - arrivals[i]![1], day }));
    // A stay counts if it ended after the last write, and then with its whole length, even the
    // part before.
    const recent = stays.filter(({ day }) => day * DAY > this.last.seconds).sort((a, b) => b.days - a.days);
    return recent[0] ? `${recent[0].days} (${recent[0].chapter})` : '';
  }

  /**
   * What came in a day since the last time, and which part of as much was used; by what, what partners grew by, and what
   * he was busy with.
   */
  private writeAccount() {
    const { seconds, account } = this.player;
    // Less than a day counts as a whole one, so the first hour is not blown up to 24 times its
    // earnings.
    const days = Math.max((seconds - this.last.seconds) / DAY, 1);
    const news = account.since(this.last.account);
    for (const { refId: id, name } of currencies()) {
      const [earned = 0, used = 0] = [news.earned[id], news.used[id]];
      // Can exceed 100% when savings are spent; blank when nothing came in.
      const share = earned ? `${Math.round((100 * used) / earned)}%` : '';
      this.note(name, `${brief(earned / days)} ${share}`);
    }
    for (const [id, name] of [
      [DOLLAR, 'coins'],
      [DIAMONDS, 'diamonds'],
    ] as const) {
      const least = (news.earned[id] ?? 0) * LEAST;
      for (const [request, counts] of Object.entries(news.sources)) {
        // Gains and costs of the same request are already set off against each other here.
        const sum = counts[id] ?? 0;
        const text = `${sum < 0 ? '-' : '+'}${brief(Math.abs(sum) / days)}`;
        if (Math.abs(sum) > least) this.note(`${name}: ${request}`, text);
      }
    }
    const growth = Object.entries(news.growth);
    const least = LEAST * growth.reduce((sum, [, worth]) => sum + worth, 0);
    for (const [source, worth] of growth) if (worth > least) this.note(`growth: ${source}`, `+${brief(worth / days)}`);
    const busy: Record<string, number> = {};
    // Adds up the requests of a feature before the small ones are dropped, so many rare requests
    // can still make a line together.
    for (const [request, times] of Object.entries(news.requests)) add(busy, featureOf(request), times / days);
    for (const [feature, times] of Object.entries(busy))
      if (times >= 1) this.note(`requests: ${feature}`, `${Math.round(times)}`);
  }

  private writeShares(whole: string, shares: Record<string, number>) {
    for (const [name, share] of Object.entries(shares)) this.note(`${whole}: ${name}`, `${Math.round(100 * share)}%`);
  }

  private note(row: string, text: string) {
    const cells = this.rows.get(row) ?? [];
    // Writes by column number, which leaves holes for the columns in which the row was missing. A
    // second note to the same row in one column replaces the first.
    cells[this.titles.length - 1] = text;
    this.rows.set(row, cells);
  }

  /** Lines of a kind stand together, however late they came. */
  print(name: string) {
    const kindOf = (row: string) => row.split(':')[0]!;
    const kinds = [...new Set([...this.rows.keys()].map(kindOf))];
    // Kinds keep the order in which they first appeared, and the stable sort keeps the order of
    // rows within a kind.
    const rows = [...this.rows].sort(([a], [b]) => kinds.indexOf(kindOf(a)) - kinds.indexOf(kindOf(b)));
    console.log(`\n${name}`);
    for (const [row, cells] of [['', this.titles] as const, ...rows]) {
      const texts = this.titles.map((_, i) => pad(cells[i] ?? '', COLUMN));
      console.log((pad(row, FIRST_COLUMN) + texts.join('')).trimEnd());
    }
  }
}
