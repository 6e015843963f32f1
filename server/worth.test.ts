/*
 * Weighs what the game sells, draws and gives away by `worthOf`, so that a mistyped price or
 * reward in the tables shows up as a failing test. Two generators turn tables of very different
 * shapes into plain offers of a name, a price and a reward, and `list` prints those that break a
 * rule. Draws are judged by the mean worth of their pool, and the rows of activities directly.
 * Most tests collect the offenders and expect none, so a failure names the rows to look at.
 */
import { net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, WishType } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { GuildBargainRefMgr } from '@/data/ref/GuildBargainRefMgr';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { turnPool } from '@/game/view/activityRank/contestRules';
import { pieceCost } from '@/game/view/designWorkshop/workshopRules';
import { oddsOf, type Pool } from '@/game/view/draw/drawRules';
import { furniturePool } from '@/game/view/furnitureLottery/furnitureRules';
import { worthOf } from '@/game/view/item/worth';
import { limitPool } from '@/game/view/limitLottery/limitRules';
import { petPool } from '@/game/view/pet/hatchRules';
import { fragmentOf, fragmentsOfDuplicate } from '@/game/view/talent/talentGrowth';
import { recruitPool } from '@/game/view/talentRecruit/recruitRules';
import { treasurePool } from '@/game/view/treasure/treasureRules';
import { wishPool } from '@/game/view/wishtree/wishRules';
import { PLANS, plansOf } from './activities';
import { loadTables } from './tables';

// Offers are gathered inside the tests and not while the module loads, since this hook runs only
// before the first test.
beforeAll(loadTables);

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const { activityRank, FurnitureLottery, LimitLottery, selectShop, Treasure } = net.CmdEnumActivityType;
/**
 * Brings a product's price to the scale of `worthOf`: a price of 6 counts as 600 diamonds.
 */
const A_YUAN = 100;
/** Looks have prices of their own. */
const ITEM = `${net.CmdItemType.item}_`;
/** So long somebody has a card that never ends. */
const DAYS = 365;
/**
 * A product id without a row throws here and so fails the test that asked.
 */
const priceOf = (productId: number) => ProductRefMgr.it.getProductRefById(productId)!.price * A_YUAN;

/**
 * The columns of many tables in one shape. A table has only some of them, so whoever reads a row
 * has to check that a field is there before using it.
 */
interface Row {
  refId: number;
  reward?: string;
  cost?: string;
  productId?: number;
  isPaid?: boolean;
  instead?: string;
  stat?: string;
  /**
   * The price in tenths of the worth: 8 promises that one pays 80 for what is worth 100.
   */
  tenths?: number;
  falling?: readonly number[];
}

interface Offer {
  name: string;
  /** In diamonds. */
  price: number;
  reward: string;
}

/**
 * Flattens the tables of one activity and keeps the table's name with each row, as a refId alone
 * would not tell which table a failure is in.
 */
const rowsOf = (tables: object) =>
  Object.entries(tables).flatMap(([table, rows]) => (rows as Row[]).map(row => ({ table, ...row })));

/** What is sold for money. */
function* forMoney(): Iterable<Offer> {
  for (const { name, price, reward } of ProductRefMgr.it.getAllProducts())
    if (reward) yield { name, price: price * A_YUAN, reward };
  for (const table of ['LimitGiftRef', 'NewHandGiftRef', 'InvestPackageRef', 'GodBuyRef'] as const)
    for (const { refId, productId, reward } of RefTableMgr.it.gain(table) as readonly Row[])
      if (productId) yield { name: `${table} ${refId}`, price: priceOf(productId), reward: reward! };
  // The first reward counts once and the daily one for each day. A card whose `days` is 0 is
  // reckoned with 365 daily rewards.
  for (const { name, days, reward, dailyReward, productId } of MonthlyCardRefMgr.it.getRefs())
    yield { name, price: priceOf(productId), reward: [reward, ...Array(days || DAYS).fill(dailyReward)].join(',') };
  for (const { key, tables } of PLANS) {
    const rows = rowsOf(tables);
    // Paid rows have no price of their own: they are sold together, at the price of the first row
    // that has a product. So they make one offer, with `instead` counted in place of the reward
    // where a row has it.
    const road = rows.filter(({ isPaid }) => isPaid);
    const seller = rows.find(({ productId }) => productId);
    if (road.length && seller)
      yield {
        name: key,
        price: priceOf(seller.productId!),
        reward: road.map(({ reward, instead }) => instead ?? reward).join(','),
      };
    // Paid rows are left out here, or each would be held against the price of the whole bundle.
    for (const { table, refId, reward, productId, isPaid } of rows)
      if (reward && productId && !isPaid) yield { name: `${key} ${table} ${refId}`, price: priceOf(productId), reward };
  }
}

/** What is sold for diamonds, gold and whatever else has a price. */
function* forItems(): Iterable<Offer> {
  // A price is a text of type, id and count, joined by underscores. Those in DOLLAR are skipped,
  // because this generator is for what is not paid with money.
  for (const { refId, shopId, item, price } of RefTableMgr.it.gain('ShopItemRef')!)
    if (!price.startsWith(`1_${DOLLAR}_`))
      yield { name: `shop ${shopId}: ${refId}`, price: worthOf(price), reward: item };
  for (const { refId, cost, rare } of DesignWorkshopRefMgr.it.getRefs())
    for (const piece of ClothingSuitRefMgr.it.getPieces({ refId }))
      yield { name: `sewn ${piece}`, price: worthOf(pieceCost({ cost, rare })), reward: `${ITEM}${piece}_1` };
  for (const table of ['LimitGiftRef', 'InvestPackageRef'] as const)
    for (const { refId, cost, reward } of RefTableMgr.it.gain(table) as readonly Row[])
      if (cost) yield { name: `${table} ${refId}`, price: worthOf(cost), reward: reward! };
  // This price is a plain number and is taken as diamonds, without `worthOf`.
  for (const { refId, name, reward, price } of GuildBargainRefMgr.it.getAllRefs())
    yield { name: `peddler ${refId} ${name}`, price, reward };
  for (const { refId, consumeGoods, targetGoods } of ItemComposeRefMgr.it.getItemComposeRefByShow())
    yield { name: `made ${refId}`, price: worthOf(consumeGoods), reward: targetGoods };
  for (const { key, tables } of PLANS)
    for (const { table, refId, reward, cost } of rowsOf(tables))
      if (reward && typeof cost === 'string' && cost && !key.startsWith('words'))
        yield { name: `${key} ${table} ${refId}`, price: worthOf(cost), reward };
}

/**
 * Puts the ratio first: a reward worth 150 at a price of 200 begins with "0.75". Rewards are cut
 * after 60 characters to keep a failure readable.
 */
const list = (offers: Offer[]) =>
  offers.map(
    ({ name, price, reward }) =>
      `${(worthOf(reward) / price).toFixed(2)} ${name}: ${Math.round(worthOf(reward))} for ${Math.round(price)} ${reward.slice(0, 60)}`,
  );

test('whatever is sold for money is worth more than the diamonds that it buys', () => {
  // Written as "not at least" so that a worth of NaN, which fails every comparison, is reported
  // too.
  const poor = [...forMoney()].filter(({ price, reward }) => !(worthOf(reward) >= price));
  expect(list(poor)).toEqual([]);
});

test('the same thing costs about the same wherever it is sold', () => {
  // At a price of 100 the reward has to be worth more than 50 and less than 300. The negation
  // catches NaN here as well.
  const odd = [...forItems()].filter(
    ({ price, reward }) => !(worthOf(reward) > price / 2 && worthOf(reward) < price * 3),
  );
  expect(list(odd)).toEqual([]);
});

test('what is called a discount is one', () => {
  const dear = PLANS.flatMap(({ key, tables }) =>
    rowsOf(tables).flatMap(({ table, refId, reward, cost, tenths = 10, falling }) => {
      // Rows that promise no discount are passed over. One with `falling` but without `tenths` is
      // still checked, against the full price of 10.
      if (tenths === 10 && !falling) return [];
      // A cost of 80 for a worth of 100 gives 8, which may differ from `tenths` by less than 0.5.
      const share = (10 * worthOf(cost!)) / worthOf(reward!);
      return Math.abs(share - tenths) < 0.5 ? [] : [`${key} ${table} ${refId}: ${share} in place of ${tenths}`];
    }),
  );
  expect(dear).toEqual([]);
});

test('nothing is free by mistake', () => {
  // Catches a count of 0 as well as one that is missing or no number, since both 0 and NaN are
  // falsy.
  const free = RefTableMgr.it.gain('ShopItemRef')!.filter(({ price }) => !Number(price.split('_')[2]));
  expect(free).toEqual([]);
});

test('whatever one picks for the basket is worth the same', () => {
  const worths = plansOf(selectShop)[0]!.tables.selectShopShelfRef.map(({ reward }) => worthOf(reward));
  // With the cheapest choice at 100, the dearest may be worth 129 but not 130.
  expect(Math.max(...worths) / Math.min(...worths)).toBeLessThan(1.3);
});

/**
 * `overall` is in percent, hence the division: prizes worth 200 at 25 and 40 at 75 come to 50 + 30
 * = 80. What is `extra` has no odds and is added in full.
 */
const meanOf = (pool: Pool) =>
  oddsOf(pool).reduce((sum, { prize, overall }) => sum + (worthOf(prize.reward) * overall) / 100, 0) +
  (pool.extra ? worthOf(pool.extra) : 0);

/** Who recruits for long meets those whom he knows. */
const duplicatesOf = (pool: Pool): Pool => ({
  ...pool,
  prizes: pool.prizes.map(prize => {
    // The first talent of a grade stands for all of that grade; a grade without any throws.
    const { refId } = TalentRefMgr.it.getAllRefs().find(({ order }) => order === prize.grade)!;
    return { ...prize, reward: `${ITEM}${fragmentOf(refId)}_${fragmentsOfDuplicate(refId)}` };
  }),
});

test('a draw brings what it costs', () => {
  const pools = [
    ...plansOf(FurnitureLottery).flatMap(({ key, tables }) =>
      tables.furnitureLotteryPoolRef.map(row => furniturePool(key, row, tables.furnitureLotteryPrizeRef, 0)),
    ),
    ...plansOf(Treasure).map(({ key, tables }) =>
      treasurePool({ activityId: key, closeTime: 0 }, tables.treasureConfigRef[0]!, tables.treasureRef),
    ),
    ...plansOf(LimitLottery).map(({ key, tables }) =>
      limitPool(key, tables.limitLotteryConfigRef[0]!, tables.limitLotteryPrizeRef, false, 0),
    ),
    ...plansOf(activityRank).map(({ key, tables }) => turnPool(key, tables.activityRankDishRef, 0)),
    ...[WishType.DIAMAND, WishType.SILVER, WishType.CARD].flatMap(kind => [
      wishPool(kind, false),
      wishPool(kind, true),
    ]),
    petPool(),
    ...[0, 1].map(type => duplicatesOf(recruitPool(type))),
  ];
  // Rounded before it is compared, so a share of 0.554 becomes 0.55 and fails, while 0.556 passes.
  const shares = pools.map(pool => [pool.key, Number((meanOf(pool) / worthOf(pool.price)).toFixed(2))] as const);
  expect(shares.filter(([, share]) => !(share > 0.55 && share < 1.4))).toEqual([]);
});

test('whoever has the clothes of a goal already gets something else', () => {
  const CLOTHES = [net.CmdItemType.clothing, net.CmdItemType.clothingSuit];
  // The underscore belongs to the test: without it type 1 would also match an item of type 12.
  const isClothes = (cell: string) => CLOTHES.some(type => cell.startsWith(`${type}_`));
  const doubles = PLANS.flatMap(({ key, tables }) =>
    rowsOf(tables).flatMap(({ table, refId, stat, reward, instead }) =>
      stat && !instead && reward?.split(',').some(isClothes) ? [`${key} ${table} ${refId}: ${reward}`] : [],
    ),
  );
  expect(doubles).toEqual([]);
});

test('what comes instead of something that one has keeps its worth', () => {
  // Wishes belong to no activity, so their rows join the others as one more pair of a name and its
  // rows.
  const wishes: [string, Row[]] = ['wishes', RefTableMgr.it.gain('WishPrizeRef')!];
  // For a reward worth 100 a replacement worth 60 will do and one worth 59 will not.
  const poor = [...PLANS.map(({ key, tables }) => [key, rowsOf(tables)] as const), wishes].flatMap(([name, rows]) =>
    rows.flatMap(({ refId, reward, instead }) =>
      instead && worthOf(instead) < 0.6 * worthOf(reward!)
        ? [`${name} ${refId}: ${worthOf(instead)} for ${worthOf(reward!)}`]
        : [],
    ),
  );
  expect(poor).toEqual([]);
});
