import { Language } from './Language';

/** So many times as much as is needed nobody counts any more. */
const PLENTY = 10_000;

/** Shortens large numbers for display. */
export class MathUtil {
  /** Four digits at most and a unit: 1.28亿, 1,280万. Exact below ten thousand. */
  static brief(value: number) {
    return shorten(value, 1e4);
  }

  /**
   * How much there is of what is needed: 30/20. What would read as enough and is not says how little is missing; who has
   * plenty reads only what is needed.
   */
  static briefOf(held: number, needed: number) {
    const [has, needs] = [held, needed].map(MathUtil.brief);
    if (held >= needed * PLENTY) return needs!;
    return held < needed && has === needs ? `还差${MathUtil.brief(needed - held)}` : `${has}/${needs}`;
  }

  /** For scores that decide a rank: exact up to a hundred million. */
  static activityBrief(value: number) {
    return shorten(value, 1e8);
  }
}

function shorten(value: number, from: number) {
  const size = Math.abs(value);
  if (size < from) return grouped(Math.floor(value));
  const units: [number, string][] = [
    [1e16, Language.p97],
    [1e12, Language.p96],
    [1e8, Language.p94],
    [1e4, Language.p95],
  ];
  const [unit, word] = units.find(([unit]) => size >= unit)!;
  const decimals = size >= unit * 1000 ? 0 : size >= unit * 100 ? 1 : 2;
  // Cut, not rounded: nobody shall read more than he has.
  const cut = Math.floor(size / (unit / 10 ** decimals)) / 10 ** decimals;
  return (value < 0 ? '-' : '') + grouped(cut) + word;
}

/** 1280 as 1,280. There are two decimals at most. */
const grouped = (value: number) => String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');
