/*
 * Collects figures about a player over time and prints them as a text table. Each call of write
 * adds one cell to the rows, headed by its title, and print shows what has gathered so far. Income
 * is reckoned from the difference to the account as it stood at the previous write.
 */
import { arenaRankOf } from '@server/arena/ladder';
import { completeSuits } from '@server/features/suit';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import type { SteadyPlayer } from './steadyPlayer.ts';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
/** What somebody lives on. */
const CURRENCIES = [
  ...['铜钱', '钻石', '金元宝', '经验', '情报', '竞技币', '商会贡献', '知名度', '服饰展请柬', '琉璃'],
  ...['招募券', '星屑', '针线', '布料', '织锦图样', '云锦'],
];
/**
 * The names must match those in the item table exactly: one that isn't found comes out as
 * undefined, and writeAccount fails on it.
 */
export const currencies = () => CURRENCIES.map(name => ItemRefMgr.it.getItemRefs().find(row => row.name === name)!);
const DAY = 24 * 3600;
const COLUMN = 16;
const WIDE = 0x2e80;

const { brief } = MathUtil;
/**
 * Chinese characters take two places in a terminal, so 铜钱 is 4 wide. Spreading the text goes by
 * code points, not by halves of a surrogate pair.
 */
const widthOf = (text: string) => [...text].reduce((sum, char) => sum + (char.codePointAt(0)! > WIDE ? 2 : 1), 0);
/**
 * At least one space stays, even after a text that is wider than its column.
 */
const pad = (text: string, width: number) => text + ' '.repeat(Math.max(width - widthOf(text), 1));

/** How somebody gets on, a column for each time that it is written. */
export class Diary {
  private readonly rows = new Map<string, string[]>();
  /**
   * Starts from nothing, so the first write covers the whole time until then.
   */
  private last = { seconds: 0, earned: {} as Record<number, number>, used: {} as Record<number, number> };

  constructor(private readonly player: SteadyPlayer) {}

  write(title: string) {
    const { me, shops } = this.player;
    // There must be at least one shop, for the sum below has no start value.
    const levels = shops.map(id => me.industries[id]!.level);
    const partners = Object.values(me.talents).map(({ level }) => level);
    this.note('', title);
    this.note('level', `${me.level}`);
    this.note(
      'shops x level',
      `${shops.length} x ${Math.round(levels.reduce((sum, one) => sum + one) / shops.length)}`,
    );
    this.note('partners, best', `${partners.length}, ${Math.max(...partners)}`);
    this.note('strength', brief(me.historyMaxPower));
    this.note('chapter', `${me.mainline.place.chapterId}`);
    this.note('arena', `${arenaRankOf(me) || '-'}`);
    this.note('suits', `${completeSuits(me).length}`);
    this.note('coins a minute', brief(me.earning.perMinute));
    this.note('coins held', brief(me.count(DOLLAR)));
    this.writeAccount();
  }

  /** What came in a day since the last time, and which part of as much was used. */
  private writeAccount() {
    const { seconds, account } = this.player;
    // Less than a day counts as a whole one: 600 earned in half a day is shown as 600, in three
    // days as 200.
    const days = Math.max((seconds - this.last.seconds) / DAY, 1);
    for (const { refId: id, name } of currencies()) {
      const [earned, used] = (['earned', 'used'] as const).map(
        side => (account[side][id] ?? 0) - (this.last[side][id] ?? 0),
      ) as [number, number];
      // Of 300 earned and 75 used it says 25%. It passes 100% when savings are spent, and stays
      // blank when nothing was earned, which would divide by zero.
      const share = earned ? `${Math.round((100 * used) / earned)}%` : '';
      this.note(name, `${brief(earned / days)} ${share}`);
    }
    // Copies, because the account goes on adding to the same objects and the next difference would
    // be zero.
    this.last = { seconds, earned: { ...account.earned }, used: { ...account.used } };
  }

  private note(row: string, text: string) {
    // The map keeps the order in which rows were first noted, and that is the order in print.
    this.rows.set(row, [...(this.rows.get(row) ?? []), text]);
  }

  print(name: string) {
    console.log(`\n${name}`);
    for (const [row, cells] of this.rows)
      console.log(
        pad(row, COLUMN) +
          cells
            .map(cell => pad(cell, COLUMN))
            .join('')
            .trimEnd(),
      );
  }
}
