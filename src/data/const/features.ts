import { net } from '@gen/net';
export enum TaskTabType {
  DAILY = 0,
  ACHIEVEMENT = 1,
}

/** Page on which the vehicle detail opens. */
export enum VehicleDetailViewType {
  INFO = 0,
  ENHANCE = 1,
}

export enum VehicleGarageShowType {
  Enhance = 0,
  Refit = 1,
}

export enum eOPENING_SOUND_TYPE {
  NONE = 0,
  LOOP = 1,
}

/** Direction of a collect-word exchange. */
export enum ECollectWordGiveOrAsk {
  Give = 0,
  Ask = 1,
}

export enum eArenaRefId {
  six = 6,
}

export enum eBUILD_REFID {
  six = 6,
}

export enum eBUILDING_INDUSTRY_REFID {
  houseRefId = 101,
}

export enum CommonType {
  LiShang = 1,
}

/** `attrRefId` of the attributes of talents, pets and vehicles. */
export enum eAttributeType {
  operate = 1,
  minAtk = 2,
  maxAtk = 3,
  minHp = 4,
  maxHp = 5,
  crit = 6,
  def = 7,
  damageAdd = 8,
  damageDel = 9,
}

/** Ids of the shops that code names. */
export enum eShopId {
  HundredGoodsShop = 1,
  ClothesShop = 2,
  WishTreeShop = 3,
  soulmateShop = 4,
  ColouredGlaze = 5,
  DiamondShop = 6,
  MysteryShop = 8,
  ArenaShop = 21,
  GuildShop = 22,
  HoneyClubShop = 23,
  StallShop = 24,
  SilkRoadShop = 25,
  BuildingStarShop = 26,
  FashionShowShop = 27,
  ManorShop = 28,
  PetShop = 29,
}

/** Draw pools of the wish tree. */
export enum WishType {
  DIAMAND = 1,
  SILVER = 2,
  CARD = 3,
}

/** Ids of MonthlyCardRef. */
export enum eMonthCardType {
  silver = 1,
  gold = 2,
  life = 3,
  lifePrivilege = 4,
}

/** A daily reward: not earned yet, ready, taken. */
export enum eReceiveStatus {
  cannotReceive = 0,
  canReceive = 1,
  received = 2,
}

/** Which activity a shared gift row serves: the clothing shop or the furniture lottery. */
export enum GiftConsumeType {
  RestConsumeType1 = 1,
  RestConsumeType2 = 2,
}

/** A shop of the city: its condition not met, ready to be bought, bought. */
export enum eBUILDING_INDUSTRY_STATE {
  notUnlock = 0,
  canUnlock = 1,
  isUnlock = 2,
}

export enum eBUILDING_TUPE {
  shop = 1,
}

/** A random event asks for a choice between two answers, or for a talent to be sent. */
export enum eBUILDING_RANDOM_EVENT_TYP {
  choice = 1,
  talent = 2,
}

/** Phases of a dynamic activity; in `rewarding` its rewards are claimed. */
export enum DynamicActivityState {
  notStarted = 0,
  going = 1,
  rewarding = 2,
  closed = 3,
}

export enum ERankActivityType {
  /** The observatory's race. */
  type24 = 24,
}

/** The ranking list of each kind of race. */
export const CHALLENGE_RANK_TYPE = {
  1: net.CmdRankType.activityMakeMoney,
  2: net.CmdRankType.activityPower,
  3: net.CmdRankType.activityArena,
  4: net.CmdRankType.activityVehicleScore,
  5: net.CmdRankType.activityClothingCount,
  6: net.CmdRankType.activitySoulMateIntimacy,
  7: net.CmdRankType.activitySoulMateMeeting,
  8: net.CmdRankType.activityPrayCount,
  9: net.CmdRankType.activityInjectionCount,
  10: net.CmdRankType.activityTradeWarCount,
  11: net.CmdRankType.activityTalentMarketRefresh,
  12: net.CmdRankType.activityGlobalTalentGift,
  13: net.CmdRankType.activityGuildPower,
  14: net.CmdRankType.activityGuildExp,
  15: net.CmdRankType.activityGuildMakeMoney,
  16: net.CmdRankType.activityFarm,
  17: net.CmdRankType.activityCelebration,
  18: net.CmdRankType.activityStage,
  19: net.CmdRankType.activityPetSummon,
  20: net.CmdRankType.activityPetPower,
  21: net.CmdRankType.activityVehiclePower,
  22: net.CmdRankType.activityRecruitCount,
  23: net.CmdRankType.activitySoulmateRandomCount,
  24: net.CmdRankType.activityObservatory,
  25: net.CmdRankType.activityCharmRank,
} as const;
export type RaceKind = keyof typeof CHALLENGE_RANK_TYPE;

/** Kinds of RankRef rows; those of `None` carry badges in the rank list. */
export enum eRankType {
  None = 0,
}

/** Index into the words for kinds of notices. */
export enum eNOTICE_TYPE {
  GAME = 1,
  LOGIN,
  ROLL_SYSTEM,
  CUSTOM,
}

export enum eWebsiteType {
  internal = 0,
}

/** What a purchase of ActivityCopyPriceRef buys. */
export enum eActivityCopyPrice {
  globalTalentStrength = 3,
}

export enum eBackgroundMusic {
  Soulmate = 1,
}

export const OVERTIME_COUNT = 8000;
export const ClothingSuit98 = 98;

/** Font sizes by key. */
export const textSizeMap: Readonly<Record<number, number>> = { 1: 52, 2: 44, 3: 48, 4: 52 };

/** Animations of the skeleton that shows success and failure. */
export const MeSkeletonStatusConsts = {
  IDLE: 'idle',
  TO_FAIL: 'toFail',
  FAIL: 'fail',
  TO_IDLE: 'toIdle',
  TO_SUC: 'toSuc',
  SUC: 'Suc',
};

export const Rome: Readonly<Record<number, string>> = { 1: 'Ⅰ', 2: 'Ⅱ', 3: 'Ⅲ', 4: 'Ⅳ', 5: 'Ⅴ' };
export const TalentOrderCharacter: Readonly<Record<number, string>> = { 1: 'a', 2: 'b', 3: 'c', 4: 'd', 5: 'e' };
