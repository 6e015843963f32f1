/*
 * Gives the tables of an activity a row type that depends on its kind. Known maps a kind to the
 * shape that the matching game view module declares, and TablesOf looks a kind up there, falling
 * back to the loose Tables for one that has no entry. Generic code such as sellForMoney passes the
 * kind through, so its callback gets tables that are already typed. All of it exists at compile
 * time only: the type imports load no view code here, and nothing checks at runtime that the rows
 * really have the declared shape.
 */
import type { net } from '@gen/net';
import type { ContestRefs } from '@/game/view/activityRank/contestRules';
import type { ClimbingRefs } from '@/game/view/climbing/climbingRules';
import type { CollectWordRefs } from '@/game/view/collectWord/collectWordRules';
import type { CyclicityRefs } from '@/game/view/cyclicityActivity/cyclicityRules';
import type { DressSaleRefs } from '@/game/view/dressSale/DressSaleProxy';
import type { LimitRewardRefs } from '@/game/view/dyLimitTimeActivity/dyLimitTimeRules';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import type { EasyPassRefs } from '@/game/view/easyPass/easyPassRules';
import type { FeastRefs } from '@/game/view/feast/feastRules';
import type { FlopRefs } from '@/game/view/flop/flopRules';
import type { FurnitureRefs } from '@/game/view/furnitureLottery/furnitureRules';
import type { PagodaRefs } from '@/game/view/glazedPagoda/pagodaRules';
import type { GrowFundRefs } from '@/game/view/growFund/growFundRules';
import type { ConsumeRefs } from '@/game/view/kfLimitRank/consumeRules';
import type { LimitRefs } from '@/game/view/limitLottery/limitRules';
import type { ClothingRefs } from '@/game/view/normalClothing/clothingRules';
import type { ObservatoryRefs } from '@/game/view/observatory/observatoryRules';
import type { PayPuzzleRefs } from '@/game/view/payPuzzle/puzzleRules';
import type { OfferRefs } from '@/game/view/rechargeActivity/offerRefs';
import type { SelectShopRefs } from '@/game/view/selectShop/selectShopRules';
import type { SevenDayRefs } from '@/game/view/sevenDayActivity/sevenDayRules';
import type { SevenHappyRefs } from '@/game/view/sevenHappy/sevenHappyRules';
import type { TreasureRefs } from '@/game/view/treasure/treasureRules';
import type { EggRefs } from '@/game/view/welfare/eggRules';

/**
 * Stands for all kinds at once, which is what TablesOf compares its parameter with.
 */
type Kind = net.CmdEnumActivityType;

/** The rows of each table that an activity brings along. */
export type Tables = Record<string, object[]>;

/** What they are by the kind of activity, for whoever reads them. */
interface Known {
  [net.CmdEnumActivityType.Climbing]: ClimbingRefs;
  [net.CmdEnumActivityType.ClothingActivity]: ClothingRefs;
  [net.CmdEnumActivityType.CollectWord]: CollectWordRefs;
  [net.CmdEnumActivityType.CyclicityActivity]: CyclicityRefs;
  [net.CmdEnumActivityType.EasyPassActivity]: EasyPassRefs;
  [net.CmdEnumActivityType.Flop]: FlopRefs;
  [net.CmdEnumActivityType.FurnitureLottery]: FurnitureRefs;
  [net.CmdEnumActivityType.GarmentShop]: DressSaleRefs;
  [net.CmdEnumActivityType.GlazedPagoda]: PagodaRefs;
  [net.CmdEnumActivityType.GrowFundActivity]: GrowFundRefs;
  [net.CmdEnumActivityType.LimitLottery]: LimitRefs;
  [net.CmdEnumActivityType.SevenHappy]: SevenHappyRefs;
  [net.CmdEnumActivityType.Treasure]: TreasureRefs;
  /**
   * Not to be mixed up with rankActivity below, whose tables have another shape, RaceRefs.
   */
  [net.CmdEnumActivityType.activityRank]: ContestRefs;
  [net.CmdEnumActivityType.feastActivity]: FeastRefs;
  /**
   * Five kinds share OfferRefs, so a change to that shape reaches the readers of each of them.
   */
  [net.CmdEnumActivityType.firstCharge]: OfferRefs;
  /**
   * Shares its shape with limitRank.
   */
  [net.CmdEnumActivityType.kfLimitRank]: ConsumeRefs;
  [net.CmdEnumActivityType.limitBuyGift]: OfferRefs;
  [net.CmdEnumActivityType.limitRank]: ConsumeRefs;
  [net.CmdEnumActivityType.limitReward]: LimitRewardRefs;
  [net.CmdEnumActivityType.observatory]: ObservatoryRefs;
  [net.CmdEnumActivityType.oneYuanBuy]: OfferRefs;
  [net.CmdEnumActivityType.payPuzzle]: PayPuzzleRefs;
  [net.CmdEnumActivityType.rankActivity]: RaceRefs;
  [net.CmdEnumActivityType.rechargeActivity]: OfferRefs;
  [net.CmdEnumActivityType.rechargeEgg]: EggRefs;
  [net.CmdEnumActivityType.selectShop]: SelectShopRefs;
  [net.CmdEnumActivityType.sevenDayActivity]: SevenDayRefs;
  [net.CmdEnumActivityType.stochasticRecharge]: OfferRefs;
}

/**
 * The first test holds only if K covers the whole enum, as when the kind is not known: the answer
 * is then plain Tables, where K would otherwise be split into a union of all the shapes in Known.
 * A single kind fails that test and is looked up, so TablesOf of Flop is FlopRefs.
 */
export type TablesOf<K extends Kind> = Kind extends K ? Tables : K extends keyof Known ? Known[K] : Tables;
