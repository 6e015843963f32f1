/**
 * Every model of the game. A proxy may use earlier ones when it registers, and the daily resets follow this order.
 */
export const MODEL_ORDER = `
  ItemProxy BagProxy EmailProxy EasyPassProxy FriendProxy GlobalTalentProxy DynamicActivityProxy FarmProxy
  TalentProxy VehicleProxy BuildingProxy ChatProxy VipProxy QuestionnaireProxy TaskProxy FuncOpenProxy
  SoulmateProxy ActivityProxy WelfareProxy DyLimitTimeActivityProxy SevenDaySignProxy DressProxy InvestmentProxy
  PlayerProxy ZeroBuyProxy RechargeProxy GuideNewProxy GuildProxy BanquetProxy LimitGiftProxy
  LimitTimeConsumeProxy ChatPrivateProxy ArenaProxy WishTreeProxy ShopProxy RankProxy SuperFactoryProxy FightProxy
  MainlineProxy ManorProxy StallProxy IdentityProxy ExpireTimerProxy RPProxy NoticeProxy ErrorCodeProxy
  BattleProxy BargainProxy KFChallengeRankProxy KFChallengeGuildRankProxy PuckyProxy CyclicityActivityProxy
  PetProxy ADProxy GlazedPagodaProxy FlopProxy TalentRecruitProxy ZodiacProxy KfLimitRankProxy GuildMassProxy
  DyRechargeEggProxy FashionCompetitionProxy SelectShopProxy DyCumulativeChargeProxy GuildNoctivagantProxy
  RedPacketProxy GuildBargainProxy DiamondConsumeProxy PlayerAppendInfoProxy LimitLotteryProxy LimitBeneProxy
  ActivityRankProxy DyRankActivityProxy DyOneYuanBuyProxy DyFirstChargeProxy DyRechargeActivityProxy
  DynamicTaskProxy IndustryProxy GrowFundProxy DynamicTreasureProxy DyLimitBuyGiftProxy ClothingSuitShowProxy
  SevenDayActivityDyProxy DirectBuyProxy GuildFeastProxy GuildPublicityProxy WxShareProxy ADGodBlessProxy
  LuckyCatProxy ChangeProxy SilkRoadProxy StochasticRechargeProxy BuildingStarNewProxy ObservatoryProxy FeastProxy
  RewardRecoveryProxy CornucopiaProxy WxFunctionProxy BlessLotteryProxy InvestProxy NormalClothingProxy
  DressSaleProxy FuncForeshowProxy TempleProxy NewHandGiftProxy ClimbingProxy PayPuzzleProxy SuitProxy
  DynamicActivityItemProxy GuildNameProxy MainCityRollingProxy CustomerProxy RankStageRewardProxy KFStallProxy
  SpokesmanProxy CdkProxy RemoteProxy DesignWorkshopProxy CollectWordProxy FurnitureLotteryProxy
  RacecourseProxy DrawProxy RaceProxy
`
  .trim()
  .split(/\s+/);
