/*
 * Checks the game's tables on disk against each other, so that an item never sends the player to a
 * place where it can't be had. The first test goes through the items and asks for each way in
 * `obtain` whether the item, or a form it also comes in, turns up there. A shop answers by its
 * goods, another way by its entry in `FOUND` or by the tables of activities that open the same
 * view. The second test compares the names of ways with those of the shops and activities they
 * lead to. Both gather what is wrong in a list, so a failure shows every case at once.
 */
import { PLANS } from '@server/activities';
import { beforeAll, expect, test } from 'vitest';
import { eShopId, eCURRENCY_INITIAL_TYPE as Item, eGetWayType as Way } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { RefTableMgr, type TableName } from '@/data/ref/RefTableMgr';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { sellerOf } from '@/game/view/shop/openShop';
import { SHOP_WAYS } from '@/game/view/shop/shopWays';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { FIRST_WORD, WORDS } from '../../../../ref/collectWords';

// `FOUND` holds just table names and ids, so it can be built before this has run. Rows are looked
// up inside the tests, when the tables are there.
beforeAll(loadTablesFromDisk);

const PATTERN = 209001;
/** The shops of diamonds and gold stand side by side. */
const MALL = 1;
/** The dream pavilion has a screen of its own. */
const SHOPS = { ...SHOP_WAYS, [Way.COLOURED_GLAZE]: eShopId.ColouredGlaze };

/** Where each way leads: the tables that name what is found there, and what rules give without one. */
const FOUND: Partial<Record<Way, (TableName | number)[]>> = {
  [Way.BUILDING]: [Item.DOLLAR, Item.MAKE_MONEY_SPEED, Item.SECOND_MAKE_MONEY, Item.MARKETING_POINT],
  [Way.BUILDING_EXTENSION]: [Item.RENOWN],
  [Way.BUILDING_SEND]: [Item.MAKE_MONEY_SPEED],
  [Way.BUILDING_RECRUIT]: [Item.MAKE_MONEY_SPEED],
  [Way.MARKETING_VIEW]: [Item.DOLLAR, Item.RENOWN, Item.EXPERIENCE],
  [Way.MoneyCard]: [Item.DOLLAR],
  [Way.Daily_Task]: ['DailyTaskRef', 'ActiveRewardRef', Item.TaskActivityNum],
  [Way.ACHIEVEMENT_TASK_VIEW]: ['AchievementTaskRef', 'ActiveRewardRef'],
  [Way.MAINLINE]: ['MainlineRewardRef'],
  [Way.mainlineClothes]: ['MainlineRewardClothesRef'],
  [Way.arena]: ['ArenaRankRef', Item.HOUSE_CONTRACT, Item.FLARESTAR],
  [Way.Bargain]: ['BargainStageRef', 'VehicleRef', 'VehicleEquipmentRef', Item.BargainNum, Item.CUOSHANGMENGPIAO],
  [Way.LeafEvent]: [Item.INFOMATION, Item.MANAGER_EXP, Item.TempleCoin],
  [Way.Temple]: ['TempleRef', 'GodBuyRef'],
  [Way.Global_Talent]: ['GlobalTalentRef', 'GlobalTalentLevelRef', Item.POSTCARD],
  [Way.investor]: ['InvestmentRef', Item.INJECTION_NUM],
  [Way.Invest]: ['InvestCityRef'],
  [Way.SilkRoad]: ['SilkRoadRewardRef', 'SilkRoadItemRef', Item.SILK_ROAD_COIN1, Item.SILK_ROAD_COIN2],
  [Way.STALL]: [Item.STALL_ITEM, Item.STALL_STRENGTH, Item.SILVER_COIN],
  [Way.SUPER_FACTORY_Production]: ['SuperFactoryProductRef'],
  [Way.Friends]: [Item.FriendNum, Item.Charming],
  [Way.RECHARGE_DIAMOND]: [Item.DIAMONDS],
  [Way.Monthly_Card]: ['MonthlyCardRef'],
  [Way.TalentRecruit]: ['TalentRef'],
  [Way.DIAMOND_WISH]: ['WishPrizeRef', Item.WISH_DIAMOND_COIN],
  [Way.PET_LOTTERY]: ['PetRef', 'PetHatchRewardRef'],
  [Way.Mount_Shop]: ['RacecourseGoodsRef', Item.HORSE_MONEY, Item.HORSE_SHOP_MONEY],
  [Way.home]: [Item.HOME_LEVEL_UP_COST],
  [Way.FARM]: ['FarmSeedRef'],
  [Way.ManorMake]: ['ManorFurnitureRef'],
  [Way.homeBook]: ['ManorRewardRef'],
  [Way.DesignWorkshop]: ['DesignWorkshopRef'],
  [Way.Dress_Decompose]: [Item.NEEDLEWORK, Item.CLOTH, PATTERN],
  [Way.CLOTHES_TARGET]: ['ClothesTargetRef'],
  [Way.FashionCompetition]: ['FashionLikeRewardRef', 'FashionRankRewardRef', Item.FASHION_COMPETITION_LIKE_COUNT],
  [Way.FASHION_SHOW]: [Item.FASHION_SHOW_ITEM],
  [Way.Yuan_You_Tian_Ding]: ['SoulmateGiftRef', Item.THE_KEY_OF_MIND, Item.PHYSICAL],
  [Way.SoulmateMeetCard]: ['SoulmateCardRef'],
  [Way.mihui_LY]: ['SoulmateStageRef', Item.SOULMATE_HONEY_CLUB],
  [Way.BuildingStar]: [Item.BUILDING_STAR_TI_LI, Item.ZI_MING, Item.AUDITION_HEAT, Item.AUDITION_NUM],
  [Way.SHANG_HUI]: ['GuildBoxRef', Item.GUILD_TRIAL_CHALLENGE],
  [Way.Guild_Juanxian]: [Item.GUILD_CONTRIBUTION],
  [Way.guildPublicity]: [Item.GUILD_PUBLICITY_COUNT],
  [Way.WordsSnow]: WORDS.map((_, i) => FIRST_WORD + i),
  [Way.WordsMoon]: WORDS.map((_, i) => FIRST_WORD + i),
  // Each race by what is spent has these presents.
  [Way.RANK_ACTIVITY_GIFT]: [208026, 208027, 208028],
};

/** Columns that take instead of giving. */
const TAKES = /cost|price|consume|need/i;

/**
 * Whether a cell that gives something mentions the id. Cells are cut at whatever is not a digit
 * and compared as whole numbers: '1_200050_20' yields 1, 200050 and 20, so 200050 is found there
 * but 20005 is not. A column whose name matches `TAKES` is passed over, for an item that is spent
 * there is not obtained there.
 */
const names = (rows: readonly object[], id: number) =>
  rows.some(row =>
    Object.entries(row).some(([column, cell]) => !TAKES.test(column) && `${cell}`.split(/\D+/).includes(`${id}`)),
  );

/**
 * A way without a row makes this throw, and so fails the test that asks.
 */
const nameOf = (way: Way) => GetAwayRefMgr.it.getGetAwayRefById(way)!.name;
/**
 * Ways with the same `jumpClass` count as one place when activities are searched.
 */
const fnOf = (way: Way) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;

/** A suit comes piece by piece or whole, a partner also as fragments. */
function formsOf(id: number) {
  // The suits that have this item among their pieces; there may be several.
  const suits = ClothingSuitRefMgr.it.getRefs().filter(suit => ClothingSuitRefMgr.it.getPieces(suit).includes(id));
  // No partner is left as undefined here, and drops out where the forms are put together.
  const partner = TalentRefMgr.it.getAllRefs().find(({ refId }) => fragmentOf(refId) === id);
  // The id itself comes first, then its pieces if it is a suit, then the suits it belongs to and
  // the partner it is a fragment of. A way is right when one of these is found there.
  return [
    id,
    ...ClothingSuitRefMgr.it.getPieces({ refId: id }),
    ...[...suits, partner].flatMap(one => one?.refId ?? []),
  ];
}

/**
 * Whether a way gives exactly this id; the caller tries the other forms. A way that isn't in
 * `SHOPS` asks for shop 0, which must not exist, or the way would be judged by that shop's goods.
 */
function isFound(id: number, way: Way) {
  const shop = ShopRefMgr.it.getShopRefById(SHOPS[way] ?? 0);
  // For a shop its goods decide alone: an entry in `FOUND` for the same way would not be looked
  // at.
  if (shop) return names(ShopItemRefMgr.it.getShopItemRefs(sellerOf(id, shop)), id);
  // Activities are matched by the view they open and not by the way itself, so a plan also speaks
  // for other ways into the same view.
  const tables = PLANS.filter(plan => fnOf(plan.way) === fnOf(way)).flatMap(plan => Object.values(plan.tables));
  // A number in `FOUND` must be the id itself, a name stands for a table to be searched. A way
  // without an entry gives undefined, and the activities decide.
  const found = FOUND[way]?.some(one => (typeof one === 'number' ? one === id : names(RefTableMgr.it.gain(one)!, id)));
  return found || tables.some(rows => names(rows, id));
}

test('each way to an item leads to where it is', () => {
  const wrong = ItemRefMgr.it.getItemRefs().flatMap(({ refId, name, obtain }) => {
    const forms = formsOf(refId);
    // '12,30' becomes the ways 12 and 30. An item with an empty `obtain` has no ways and passes.
    const ways = (obtain ? obtain.split(',') : []).map(way => Number.parseInt(way, 10));
    // One form that is found is enough to keep a way out of the list.
    return ways.filter(way => !forms.some(id => isFound(id, way))).map(way => `${refId} ${name}: ${nameOf(way)}`);
  });
  expect(wrong).toEqual([]);
});

test('what leads to a shop or an activity bears its name', () => {
  // The keys of an object are strings, so the way is turned back into a number before its name is
  // looked up. `SHOP_WAYS` is used here and not `SHOPS`, so the way added there is not compared.
  const shops = Object.entries(SHOP_WAYS).map(([way, shopId]) => {
    const { mall, name } = ShopRefMgr.it.getShopRefById(shopId)!;
    return { way: Number(way), name: mall === MALL ? '商城' : name };
  });
  // Where several activities take turns, the way names what they have in common.
  const alone = PLANS.filter(plan => PLANS.every(({ way, name }) => way !== plan.way || name === plan.name));
  // Two plans with one way but different names have both dropped out of `alone`, as one way can't
  // bear two names.
  expect([...shops, ...alone].filter(({ way, name }) => nameOf(way) !== name)).toEqual([]);
});
