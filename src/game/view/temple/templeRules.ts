import { TempleRefMgr } from '@/data/ref/TempleRefMgr';

// What the spirits of the house ask for and give: for the server and the screens.

/** How often each spirit was treated, and as often again when it was the right thing. */
type Care = Readonly<Record<number, number>>;

/** Temple coins for a treat. */
export const TREAT_COST = 10;
/** Treats from each level to the next. */
const STEPS = [4, 8, 11, 13, 15, 19, 24, 28, 34, 50, 75, 105, 140, 180, 220, 260, 300, 340, 380];
export const TOP_LEVEL = STEPS.length + 1;
/** None gets further ahead of the last one: they would be jealous. */
const AHEAD = 3;
/** What a level adds to the income of a spirit's shops, in ten-thousandths. */
const RATIO = 200;
/** Every so many levels its daily present grows by itself once. */
const PRESENT_LEVELS = 5;

/** The level of a spirit, and how far it is to the next one. */
export function growthOf(care: Care, refId: number) {
  let done = care[refId] ?? 0;
  let level = 1;
  for (const step of STEPS) {
    if (done < step) return { level, done, step };
    done -= step;
    level++;
  }
  return { level, done: 0, step: 0 };
}

export const levelOf = (care: Care, refId: number) => growthOf(care, refId).level;

/** The spirit that wants to be looked after before this one grows further. */
export function rivalOf(care: Care, refId: number) {
  const rows = TempleRefMgr.it.getRefs();
  const last = rows.reduce((least, row) => (levelOf(care, row.refId) < levelOf(care, least.refId) ? row : least));
  return levelOf(care, refId) - levelOf(care, last.refId) >= AHEAD ? last : undefined;
}

export const ratioOf = (level: number) => level * RATIO;

/** What the spirits add to a shop, in ten-thousandths. */
export function shopRatio(care: Care, shopId: number) {
  const keeper = TempleRefMgr.it.getKeeper(shopId);
  return keeper ? ratioOf(levelOf(care, keeper.refId)) : 0;
}

export const presentTimes = (level: number) => 1 + Math.floor(level / PRESENT_LEVELS);
