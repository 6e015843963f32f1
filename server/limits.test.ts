/*
 * Adds up what a player can buy for diamonds or money in a year and holds the weekly average
 * against a table of limits. soldAYear yields reward cells with the number of times each can be
 * had; the last test splits the cells into items, sums them by name and divides by WEEKS. Goods
 * without a limit count as infinite, so they can't hide in an average. Both tests read the tables
 * that beforeAll loads.
 */
import { net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, WishType } from '@/data/constants';
import { GuildBargainRefMgr } from '@/data/ref/GuildBargainRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { ShopPeriod } from '@/data/ref/ShopItemRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { turnPool } from '@/game/view/activityRank/contestRules';
import { oddsOf, type Pool } from '@/game/view/draw/drawRules';
import { A_DAY } from '@/game/view/dynamicActivity/activityRules';
import { furniturePool } from '@/game/view/furnitureLottery/furnitureRules';
import { limitPool } from '@/game/view/limitLottery/limitRules';
import { petPool } from '@/game/view/pet/hatchRules';
import { ticketsForDiamonds } from '@/game/view/talentRecruit/recruitRules';
import { treasurePool } from '@/game/view/treasure/treasureRules';
import { wishPool } from '@/game/view/wishtree/wishRules';
import { PLANS, type Plan, plansOf } from './activities';
import { diamonds, item } from './activities/rewardCells';
import { toItems } from './items';
import { loadTables } from './tables';

beforeAll(loadTables);

/**
 * What makes partners stronger, and how much of it diamonds and money bring one player in a week, taken over a year. Who
 * raises a limit sees in `npm run economy 365 "buys all"` how far it leads.
 */
const A_WEEK: Record<string, number> = {
  招募券: 79,
  星屑: 18,
  笔筒: 51,
  账谱: 25,
  秘籍: 12,
  宝典: 4,
  药膳方: 19,
  灵宠哨: 8,
  灵宠口粮: 820,
  精铁: 20,
  改装零件: 20,
  铭文: 1,
  经验锤: 1,
  高级经验锤: 2,
  // For clothes, which raise what all shops earn.
  金元宝: 3040,
  织锦图样: 54,
  云锦: 20,
  // For soulmates.
  热咖啡: 7,
  一包点心: 7,
  油纸伞: 2,
  生辰蛋糕: 1,
  出游券: 10,
  // Attempts, for the highest VIP level.
  研制次数: 21,
  精力: 21,
  带货次数: 21,
  历练次数: 21,
  摆摊体力: 21,
  蜜会体力: 21,
  贸易体力: 21,
  试镜次数: 21,
  竞技场门票: 26,
  名帖: 27,
};

const { PET_TICKET, ZhaoMuQuan } = eCURRENCY_INITIAL_TYPE;
const { activityRank, FurnitureLottery, LimitLottery, Treasure } = net.CmdEnumActivityType;
const WEEKS = 52;
/**
 * 364 days, so that it is a whole number of weeks.
 */
const DAYS = 7 * WEEKS;
/**
 * Counted in days since 1970, as 86,400,000 milliseconds are one day.
 */
const FIRST_DAY = Date.UTC(2027, 0, 1) / 86_400_000;
/**
 * How often a year a shop's stock comes back; what never resets is sold once.
 */
const PERIODS: Record<ShopPeriod, number> = {
  [ShopPeriod.never]: 1,
  [ShopPeriod.day]: DAYS,
  [ShopPeriod.week]: WEEKS,
  [ShopPeriod.month]: 12,
};
/** Two pedlars come on three evenings a week. */
const PEDLARS = 6 * WEEKS;
const UNLIMITED = Number.POSITIVE_INFINITY;

/**
 * The fields that matter here from rows of many activity tables. A row may lack any of them.
 */
interface Goods {
  reward?: string;
  cost?: unknown;
  productId?: number;
  isPaid?: boolean;
  limit?: number;
  resetType?: number;
}

type Sold = [reward: string, times: number];

/**
 * A cell ends with its count, so cutting the 0 off leaves the type and id that diamond prices
 * begin with. A missing cost turns into the text "undefined" and does not match.
 */
const isForDiamonds = (cost: unknown) => `${cost}`.startsWith(diamonds(0).slice(0, -1));

function runsAYear({ begins, isWelcome }: Pick<Plan, 'begins' | 'isWelcome'>) {
  let runs = 0;
  // Goes from one beginning to the next and counts those within the year.
  for (let day = begins.next(FIRST_DAY); day <= FIRST_DAY + DAYS; day = begins.next(day)) runs++;
  // A welcome plan counts once, however often it begins.
  return isWelcome ? 1 : runs;
}

/** By whoever draws as often as he may. */
const drawn = (pool: Pool, days: number): Sold[] =>
  oddsOf(pool).map(({ prize, overall }) => [prize.reward, ((pool.paidADay ?? UNLIMITED) * days * overall) / 100]);

function* soldAYear(): Iterable<Sold> {
  // One day's tickets in the cell, had on each of the days.
  yield [item(ZhaoMuQuan, ticketsForDiamonds(false)), DAYS];
  yield [item(PET_TICKET, petPool().paidADay), DAYS];
  // Takes the last row as the highest level, so the table has to be in rising order.
  const { refId: topLevel } = VipLevelRefMgr.it.getRefs().at(-1)!;
  for (const { buyLimit, reward } of VipModuleChallengeCountRefMgr.it.getRowsOfLevel(topLevel))
    yield [reward, buyLimit * DAYS];
  // An amount of 0 means no limit. Two a day make 728 a year, five a week 260.
  for (const { item: reward, price, amount, period } of RefTableMgr.it.gain('ShopItemRef')!)
    if (isForDiamonds(price)) yield [reward, (amount || UNLIMITED) * PERIODS[period as ShopPeriod]];
  for (const { reward } of LimitGiftRefMgr.it.getLimitGiftRefs()) yield [reward, WEEKS];
  const bargains = GuildBargainRefMgr.it.getAllRefs();
  // The visits are spread evenly: 312 over, say, 24 bargains make 13 of each.
  for (const { reward } of bargains) yield [reward, PEDLARS / bargains.length];
  // Rows sold for diamonds or money count, the rest are skipped. A limit of 2 that resets daily,
  // in a plan of 7 days that begins 4 times a year, makes 2 * 4 * 7 = 56; without the daily reset
  // it is 8.
  for (const plan of PLANS)
    for (const { reward, cost, productId, isPaid, limit = 1, resetType } of Object.values(
      plan.tables,
    ).flat() as Goods[])
      if (reward && (isForDiamonds(cost) || productId || isPaid))
        yield [reward, limit * runsAYear(plan) * (resetType === A_DAY ? plan.runs : 1)];
  // drawn turns odds into an average: 10 paid draws a day over 364 days at 2 percent bring a prize
  // 72.8 times. A pool without paidADay counts as endless.
  yield* drawn(wishPool(WishType.DIAMAND, false), DAYS);
  for (const { key, tables, ...plan } of plansOf(LimitLottery)) {
    const pool = limitPool(key, tables.limitLotteryConfigRef[0]!, tables.limitLotteryPrizeRef, false, 0);
    // The days a lottery is open in a year: the length of one run times the number of runs.
    yield* drawn(pool, plan.runs * runsAYear(plan));
  }
  // Pools of this lottery that cost something other than diamonds are left out.
  for (const { key, tables, ...plan } of plansOf(FurnitureLottery))
    for (const row of tables.furnitureLotteryPoolRef.filter(({ cost }) => isForDiamonds(cost)))
      yield* drawn(furniturePool(key, row, tables.furnitureLotteryPrizeRef, 0), plan.runs * runsAYear(plan));
  for (const { key, tables, ...plan } of plansOf(Treasure)) {
    const pool = treasurePool({ activityId: key, closeTime: 0 }, tables.treasureConfigRef[0]!, tables.treasureRef);
    yield* drawn(pool, plan.runs * runsAYear(plan));
  }
  for (const { key, tables, ...plan } of plansOf(activityRank))
    yield* drawn(turnPool(key, tables.activityRankDishRef, 0), plan.runs * runsAYear(plan));
}

test('no shop sells anything for diamonds without end', () => {
  // A missing amount counts like 0 here.
  const endless = RefTableMgr.it.gain('ShopItemRef')!.filter(({ price, amount }) => isForDiamonds(price) && !amount);
  expect(endless).toEqual([]);
});

test('what makes partners stronger is sold in small portions', () => {
  const counts: Record<string, number> = {};
  for (const [reward, times] of soldAYear())
    for (const { itemRefId, count } of toItems([reward])) {
      const { name } = ItemRefMgr.it.getItemRef(itemRefId)!;
      // Items with the same name add up across all sources: 30 in a cell that can be had 728 times
      // are 420 a week.
      counts[name] = (counts[name] ?? 0) + (count * times) / WEEKS;
    }
  // Written as "not within the limit" rather than "above it", so that a name nothing sells, whose
  // count is undefined, is reported too. A misspelt name in A_WEEK can't pass unnoticed.
  const generous = Object.entries(A_WEEK).filter(([name, limit]) => !(counts[name]! <= limit));
  // Compared as text, so a failure shows the names with the amounts reached.
  expect(generous.map(([name]) => `${name}: ${counts[name]}`)).toEqual([]);
});
