import { eOpenRefId as Fn } from '@/data/constants';
import type { Feature, Requests } from './feature';
import { checkOpen } from './features/funcOpen';
import type { Player } from './Player';

/** The function that somebody needs for what a feature does, by the name of its file. */
export const FEATURES: Record<string, Fn> = {
  arena: Fn.arena,
  bargain: Fn.Bargain,
  blessLottery: Fn.blessLottery,
  buildingNewStar: Fn.BuildingStar,
  change: Fn.change,
  clothingSuitShow: Fn.fashionShow,
  clothingSuitShowHelp: Fn.fashionShow,
  clothingSuitShowVisits: Fn.fashionShow,
  compose: Fn.bagFormationDecompose,
  designWorkshop: Fn.DesignWorkshop,
  farm: Fn.farm,
  fashionCompetition: Fn.FashionCompetition,
  friend: Fn.friend,
  globalTalent: Fn.globalTalent,
  guild: Fn.guild,
  guildBargain: Fn.guildBargain,
  guildConstruct: Fn.guild,
  guildFeast: Fn.guildFeast,
  guildNoctivagant: Fn.guild,
  guildOffice: Fn.guild,
  guildPublicity: Fn.guildPublicity,
  guildSkill: Fn.guildTechnology,
  guildTrial: Fn.guildTrial,
  invest: Fn.Invest,
  investBuildings: Fn.Invest,
  investment: Fn.investor,
  investPackages: Fn.Invest,
  kfStall: Fn.kfStall,
  manor: Fn.manor,
  monthCard: Fn.monthCard,
  pet: Fn.pet,
  petHatch: Fn.petLottery,
  redpacket: Fn.Redpacket,
  rewardRecovery: Fn.rewardRecovery,
  shop: Fn.shop,
  silkRoad: Fn.SilkRoad,
  soulmate: Fn.soulmate,
  soulmateGame: Fn.soulmate,
  soulmateGifts: Fn.soulmate,
  soulmateHoney: Fn.mihui,
  soulmateMeet: Fn.soulmateCard,
  soulmateMeetings: Fn.soulmateYjyytd,
  soulmateSkills: Fn.soulmate,
  spokesman: Fn.spokesman,
  stall: Fn.stall,
  suit: Fn.Dress_Suit,
  superFactory: Fn.supper,
  superFactoryPlunder: Fn.supper,
  talentRecruit: Fn.talentRecruit,
  talentStudies: Fn.talent,
  temple: Fn.Temple,
  theatre: Fn.BuildingStar,
  vehicle: Fn.vehicle,
  vehicleEquipment: Fn.EquipPlayer,
  vehicleRefit: Fn.vehicle,
  vipPackages: Fn.VipChargeGift,
  zeroBuy: Fn.zeroBuy,
  zodiac: Fn.Zodiac,
};

/** Requests that need another one than the rest of their feature. */
const REQUESTS: Partial<Record<keyof Requests, Fn>> = {
  AdGetReward: Fn.ADGodBless,
  AdWatch: Fn.ADGodBless,
  GlobalTalentSignFor: Fn.giftExpress,
  IdentityDailyReward: Fn.industryDayReward,
  IdentityUp: Fn.industryLevel,
  LimitGiftBuy: Fn.limitGift,
  RankDailyReward: Fn.rank,
  TalentAureoleUp: Fn.talentAureole,
  TalentBookLevelUp: Fn.talentBook,
  TalentBookLevelUpAll: Fn.talentBook,
  TalentOnBattle: Fn.talentFormation,
  TalentRecruitWish: Fn.talentRecruitWish,
  VehicleEngrave: Fn.vehicleEpigraph,
  WeekendRewardTake: Fn.weekendReward,
};

/** Whoever comes to the city asks how everything stands, and may look at others whatever he has. */
const LOOKS = /(Info|List|Count|Rank|History|Record|Tips|Reports?|Scheme|Past|Log|NewPlayer|Visit|Invited)$/;

const functionOf = (feature: string, request: string) =>
  REQUESTS[request as keyof Requests] ?? (LOOKS.test(request) ? undefined : FEATURES[feature]);

/** The same feature, which refuses whoever doesn't have its function yet. */
export function guarded(name: string, { state, handlers }: Feature): Feature {
  const behindDoors = Object.entries(handlers).map(([request, handler]) => {
    const fnId = functionOf(name, request);
    if (!fnId) return [request, handler];
    const answer = handler as (player: Player, req: object) => unknown;
    return [
      request,
      (player: Player, req: object) => {
        checkOpen(player, fnId);
        return answer(player, req);
      },
    ];
  });
  return { state, handlers: Object.fromEntries(behindDoors) };
}
