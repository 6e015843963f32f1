/*
 * Decides which few badges the city shows, and lights the badges of the places there. The
 * features' own controllers toggle their paths in RPMgr; each toggle asks for a new check here,
 * which reads those paths and sets the city's badges from them. The order of calls is the order of
 * importance, and the limit counts only those that are lit and can be seen. Places are worked out
 * from the same calls without the limit, together with some paths that never call from the city.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId as Fn, RPPath, WishType } from '@/data/constants';
import { GlobalTalentCityRefMgr } from '@/data/ref/GlobalTalentRefs';
import { RPArenaPath } from '@/game/view/arena/arenaCtrl';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { RPStarPath } from '@/game/view/buildingNewStar/buildingNewStarCtrl';
import { RPChatPath } from '@/game/view/chat/chatCtrl';
import { RPFashionShowPath } from '@/game/view/clothingSuitShow/fashionShowCtrl';
import {
  badgePath,
  cityBadge,
  drawerBadge,
  homeBadge,
  placeBadge,
  shopBadge,
  streetBadge,
} from '@/game/view/common/badgePath';
import { cornucopiaDueCtrl } from '@/game/view/cornucopia/cornucopiaCtrl';
import { dressCtrl } from '@/game/view/dress/dressCtrl';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { dyRankActivityCtrl } from '@/game/view/dyRankActivity/dyRankActivityCtrl';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { RPFashionPath } from '@/game/view/fashionCompetition/fashionCompetitionCtrl';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { GuildConst } from '@/game/view/guild/GuildConst';
import { RPIndustryPath } from '@/game/view/industry/industryCtrl';
import { RPInvestPath } from '@/game/view/invest/investCtrl';
import { RPInvestmentPath } from '@/game/view/investment/investmentCtrl';

import { MainCityIconCustomChecker } from '@/game/view/mainCity/MainCityIconCustomChecker';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { RPManorPath } from '@/game/view/manor/manorCtrl';
import { RPMonthCardPath } from '@/game/view/monthCard/monthCardCtrl';
import { PetProxy } from '@/game/view/pet/PetProxy';
import { shopCtrl } from '@/game/view/shop/shopCtrl';
import { RPSoulmatePath } from '@/game/view/soulmate/soulmateCtrl';
import { RPSpokesmanPath } from '@/game/view/spokesman/spokesmanCtrl';
import { RPStallPath } from '@/game/view/stall/RPStallCtrl';
import { RPSuperFactoryPath } from '@/game/view/superFactory/superFactoryCtrlFn';
import { TalentRecruitProxy } from '@/game/view/talentRecruit/TalentRecruitProxy';
import { RPVehiclePath } from '@/game/view/vehicle/vehicleCtrl';
import { RPWishPath } from '@/game/view/wishtree/RPWishTreeCtrl';
import { RPZeroBuyPath } from '@/game/view/zeroBuy/zeroBuyCtrl';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

/** More at once would guide nobody. */
const AT_ONCE = 3;

interface Call {
  /**
   * Both the city badge and the place badge stay dark unless the controller's isUse accepts this
   * function.
   */
  fnId: number;
  /** The badge in the city. */
  badge: string;
  /** The feature's own badges for which it stands. */
  paths: string[];
}

/**
 * The four makers differ only in where the badge sits. That choice matters later: checkPlaces
 * compares the badge with the street, home and drawer ones to tell which calls also have a place,
 * and an icon made here is not among those.
 */
const icon = (fnId: number, ...paths: string[]): Call => ({ fnId, badge: cityBadge(fnId), paths });
const drawer = (fnId: number, ...paths: string[]): Call => ({ fnId, badge: drawerBadge(fnId), paths });
const house = (fnId: number, ...paths: string[]): Call => ({ fnId, badge: streetBadge(fnId), paths });
const atHome = (fnId: number, ...paths: string[]): Call => ({ fnId, badge: homeBadge(fnId), paths });

const { kfGuildRankActivity, kfRankActivity, rankActivity } = net.CmdEnumActivityType;
/**
 * Left out of the carousel's paths in calls, so that one race does not light two icons and use up
 * two of the few places.
 */
const RACES = [rankActivity, kfRankActivity, kfGuildRankActivity];

/**
 * What is worth a badge in the city, the most important first: something is earned, given or free, and a tap or two takes
 * it. What is merely possible or new has its badge inside the feature only.
 */
export const calls = (): Call[] => [
  icon(Fn.achieve, badgePath(Fn.achieve)),
  icon(Fn.welfare, badgePath(Fn.welfare)),
  drawer(Fn.email, badgePath(Fn.email)),
  // What somebody wrote to the player or did to him; somebody waits for an answer.
  icon(Fn.chat, RPChatPath.channel(net.ChatChannel.Private), RPChatPath.channel(net.ChatChannel.System)),
  drawer(Fn.friend, FriendUtil.rpAddViewPath(), FriendUtil.rpPathRecived()),
  icon(Fn.player, RPPathMgr.p2(badgePath(Fn.player), RPPath.Change_Identity)),
  drawer(Fn.makeMoney, badgePath(Fn.makeMoney)),
  // What runs for some days only.
  icon(
    Fn.activityPump,
    // Races have an icon of their own.
    ...MainCityRollingProxy.re.rollingList
      .filter(({ activityType }) => !RACES.includes(activityType))
      .map(info => activityBadge(info)),
  ),
  icon(Fn.dyRankActivity, badgePath(Fn.dyRankActivity), dyRankActivityCtrl.getBanquetRpPath()),
  icon(
    Fn.guild,
    GuildConst.NOCTIVAGANT_RED_POINT_PATH,
    GuildConst.GuildFeastRPPath,
    GuildConst.BUILD_RED_POINT_PATH,
    RPInvestPath.harvest,
  ),
  // What comes again and again.
  icon(Fn.talent, TalentRecruitProxy.re.getTalentRecruitFreePath()),
  icon(Fn.diamondsRecharge, badgePath(Fn.diamondsRecharge)),
  drawer(Fn.rewardRecovery, badgePath(Fn.rewardRecovery)),
  drawer(Fn.growFund, badgePath(Fn.growFund)),
  drawer(Fn.zeroBuy, RPZeroBuyPath.due),
  drawer(Fn.Cornucopia, cornucopiaDueCtrl.path),
  drawer(Fn.monthCard, RPMonthCardPath.cards, RPMonthCardPath.privilege),
  icon(Fn.shop, ...shopCtrl.giftPaths),
  // Nothing is given there, and many leave it for later.
  ...BuildingProxy.re.industryInfoVOs.map(({ refId }) => ({
    fnId: Fn.industry,
    badge: shopBadge(refId),
    paths: [RPIndustryPath.appointment(refId)],
  })),
  house(Fn.arena, RPArenaPath.reward()),
  house(Fn.supper, RPSuperFactoryPath.goods),
  atHome(Fn.farm, RPPathMgr.p2(FarmProxy.re.getRPPath(), RPPathMgr.None)),
  house(Fn.pet, PetProxy.re.getRPPathLotteryOne(), PetProxy.re.getRPPathHatchReward()),
  house(Fn.wishTree, ...[WishType.DIAMAND, WishType.SILVER].map(RPWishPath.free)),
  house(Fn.stall, RPStallPath.closedPath(), RPStallPath.historyPath()),
  house(Fn.vehicle, RPVehiclePath.first),
  house(Fn.fashionShow, RPFashionShowPath.reward()),
  house(Fn.investor, RPInvestmentPath.rewardBasePath()),
  house(Fn.spokesman, RPSpokesmanPath.reward, RPSpokesmanPath.bags),
  house(Fn.SilkRoad, badgePath(Fn.SilkRoad)),
  house(Fn.blessLottery, badgePath(Fn.blessLottery)),
  house(Fn.Temple, badgePath(Fn.Temple)),
  house(Fn.BuildingStar, RPStarPath.gifts, RPStarPath.rank, RPStarPath.rewards),
  drawer(Fn.ADGodBless, RPPathMgr.p2(badgePath(Fn.ADGodBless), RPPathMgr.Other)),
  // What is there once.
  atHome(Fn.Dress_Suit, RPPathMgr.p2(dressCtrl.getDressSuitBasePath(), 'Reward')),
  atHome(Fn.LEAF_CLOTHES, RPFashionPath.reward),
  drawer(Fn.clothesTarget, badgePath(Fn.clothesTarget)),
  atHome(Fn.manor, RPManorPath.book),
  atHome(Fn.soulmate, ...[1, 2, 3, 4].flatMap(id => [RPSoulmatePath.letters(id), RPSoulmatePath.touch(id)])),
  house(
    Fn.globalTalent,
    ...GlobalTalentCityRefMgr.it.getRefs().map(({ refId }) => RPPathMgr.p2(badgePath(Fn.globalTalent), refId)),
  ),
  drawer(Fn.vip, badgePath(Fn.vip)),
  drawer(Fn.NativeFriendShare, badgePath(Fn.NativeFriendShare)),
  icon(Fn.main, badgePath(Fn.main)),
];

/** What the things at home and the drawers show besides, to those who have come there. */
const atPlaceOnly = (): [fnId: number, ...paths: string[]][] => [
  [Fn.LEAF_CLOTHES, dressCtrl.getPath(), dressCtrl.getDressBoxPath()],
  [Fn.Dress_Suit, dressCtrl.getDressSuitBasePath2()],
  [Fn.DesignWorkshop, RPPathMgr.fnId2(Fn.leaf, Fn.DesignWorkshop)],
  [Fn.manor, badgePath(Fn.manor)],
  [Fn.soulmate, badgePath(Fn.soulmate), badgePath(Fn.soulmateCard)],
  [Fn.mihui, badgePath(Fn.mihui)],
  [Fn.farm, FarmProxy.re.getPlantRPPath()],
  // Attempts that are all there come back no more until some are spent.
  [Fn.Bargain, badgePath(Fn.Bargain)],
  [Fn.investor, RPInvestmentPath.countPath()],
  [Fn.arena, RPArenaPath.tickets()],
  ...[Fn.rank, Fn.LeafEvent, Fn.foreshow, Fn.LimitBene].map((fnId): [number, string] => [fnId, badgePath(fnId)]),
];

/**
 * Whose badges the city keeps to itself: nothing is earned there, or a guest or the diamonds speak for them. For
 * activities the carousel does.
 */
export const QUIET = [
  Fn.soulmateCard,
  Fn.mihui,
  Fn.bag,
  Fn.rank,
  Fn.foreshow,
  Fn.Bargain,
  Fn.DesignWorkshop,
  Fn.Redpacket,
  Fn.bigFour,
  Fn.colouredGlaze,
  Fn.dyLimitBuyGift,
  Fn.Zodiac,
  Fn.Questionnaire,
];

/**
 * Reads badges that others have set and toggles only the city's own. Its lists are built anew at
 * each check, because the activities and industries behind them come from proxies and change while
 * the game runs.
 */
class CityFn extends RPBaseFn {
  protected onCheck() {
    const all = calls();
    // Visibility is asked before the limit is applied, so a badge that is out of sight does not
    // take the place of one that could be seen. One lit path is enough.
    const isCalling = ({ fnId, badge, paths }: Call) =>
      this.owner.isUse(fnId) &&
      paths.some(path => RPMgr.isShow(path)) &&
      MainCityIconCustomChecker.it.isBadgeSeen(badge);
    // filter keeps the order, so with five calls lit the first three in the list win and the other
    // two wait until one of them goes out.
    const shown = all.filter(isCalling).slice(0, AT_ONCE);
    // All are toggled, not just the chosen ones, so a call that has lost its place goes dark. The
    // comparison is by object, which works because shown and all come from the same list.
    for (const call of all) this.toggle(shown.includes(call), call.badge);
    this.checkPlaces(all);
    return true;
  }

  /**
   * Gives places their badges regardless of the limit: a house whose call came fourth is dark in
   * that respect, yet its place badge is lit.
   */
  private checkPlaces(all: Call[]) {
    // A function must stand only once in atPlaceOnly, as a second entry would replace the paths of
    // the first.
    const places = new Map(atPlaceOnly().map(([fnId, ...paths]) => [fnId, paths]));
    // Adds the paths of a call to those that only the place shows. The arena, for one, ends up
    // with its tickets and its reward, and either lights its place.
    for (const { fnId, badge, paths } of all)
      if ([streetBadge, homeBadge, drawerBadge].some(badgeOf => badgeOf(fnId) === badge))
        places.set(fnId, [...(places.get(fnId) ?? []), ...paths]);
    // Runs over all places, lit or not, so that those with nothing left go dark.
    for (const [fnId, paths] of places)
      this.toggle(this.owner.isUse(fnId) && paths.some(path => RPMgr.isShow(path)), placeBadge(fnId));
  }
}

/** The city's own badges: of all that features tell, the few most important things. */
class CityCtrl extends RPBaseCtrl {
  protected readonly fn = new CityFn(this, Fn.industry);
  /**
   * Opened functions change what isUse says without any badge being toggled, so they need a cause
   * of their own.
   */
  protected readonly causes = [CmdCode.FuncOpenBc];

  /**
   * The hook is set before the base class starts, so no toggle from then on is missed. Checks are
   * put off by throttle, so many toggles in a row do not each run through the whole list.
   */
  override start() {
    RPMgr.onToggle = () => this.throttle();
    super.start();
  }

  /**
   * The hook is replaced by an empty function first, so that toggles during or after the stop no
   * longer ask for a check.
   */
  override stop() {
    RPMgr.onToggle = () => {};
    super.stop();
  }
}

/**
 * Made on loading, like the other controllers; calls is a function, so no proxy is asked for its
 * lists before the first check.
 */
export const cityCtrl = new CityCtrl();
