/*
 * Answers for the city which icons show, which badges count and which openings are worth a
 * celebration. An icon needs to exist, the player's level, its open function and, where the table
 * has one, a condition of its own. Lists and badges go through the same `isShown`, so a badge
 * can't count for an icon that the city hides.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { hasTarget } from '@/game/view/clothesTarget/clothesTargets';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CornucopiaProxy } from '@/game/view/cornucopia/CornucopiaProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { FuncForeshowProxy } from '@/game/view/funcForeshow/FuncForeshowProxy';
import { LimitBeneProxy } from '@/game/view/limitBene/LimitBeneProxy';
import { StochasticRechargeProxy } from '@/game/view/rechargeActivity/StochasticRechargeProxy';
import { RewardRecoveryProxy } from '@/game/view/rewardRecovery/RewardRecoveryProxy';
import { SelectShopProxy } from '@/game/view/selectShop/SelectShopProxy';
import { ZeroBuyProxy } from '@/game/view/zeroBuy/ZeroBuyProxy';
import { ALL_ENTRIES, type CityEntry, DRAWER_ENTRIES, MORE, RACES } from './cityEntries';
import type { Sight } from './FunctionOpenedView';

const { limitCaravan } = net.CmdEnumActivityType;

/** Decides which entry icons the city shows. */
export class MainCityIconCustomChecker {
  static readonly it = new MainCityIconCustomChecker();

  /** What an icon needs besides its open function. */
  private readonly conditions: { [fnId: number]: (() => boolean) | undefined } = {
    // These are functions because the one checker is made while the module loads; the proxies are
    // asked anew at each check.
    [eOpenRefId.foreshow]: () => FuncForeshowProxy.re.news.length + FuncForeshowProxy.re.coming.length > 0,
    [eOpenRefId.clothesTarget]: hasTarget,
    [eOpenRefId.rewardRecovery]: () => RewardRecoveryProxy.re.canRecover,
    [eOpenRefId.zeroBuy]: () => !ZeroBuyProxy.re.isSettled,
    [eOpenRefId.StochasticRecharge]: () => !!StochasticRechargeProxy.re.findFirstOpenActivity(),
    [eOpenRefId.LimitBene]: () => !!LimitBeneProxy.re.getLimitBeneVO(),
    [eOpenRefId.SelectShop]: () => SelectShopProxy.re.isOpen,
    [eOpenRefId.limitCaravan]: () => DynamicActivityProxy.re.activityIsOpen(limitCaravan),
    [eOpenRefId.Cornucopia]: () => CornucopiaProxy.re.isThere,
  };

  isShown({ fnId, from, exists }: CityEntry) {
    const isTime = GlobalData.player.level >= from && OpenMgr.it.checkOpenId(fnId);
    // A function without a condition gives undefined, which `??` turns into true; a condition that
    // says false stays false.
    return exists && isTime && (this.conditions[fnId]?.() ?? true);
  }

  /** A race that only comes in some days is no reason to celebrate. */
  isNews(sight: Sight) {
    // Compared by identity, so callers must hand over the `RACES` object itself and no copy. Other
    // sights are news at once.
    return (
      sight !== RACES || DynamicActivityProxy.re.announced.some(({ ref }) => ref.way === eGetWayType.DyRankActivity)
    );
  }

  /** Those of a list that show. */
  shown(entries: CityEntry[]) {
    return entries.filter(entry => this.isShown(entry));
  }

  /** False for the badge of an icon that the player can't see yet. */
  isBadgeSeen(badge: string) {
    const entry = ALL_ENTRIES.find(one => one.badge === badge);
    // A badge that belongs to no entry here isn't held back.
    if (!entry) return true;
    // An entry in the drawer is reached through `MORE`, so it needs that icon as well as its own.
    return this.isShown(entry) && (!DRAWER_ENTRIES.includes(entry) || this.isShown(MORE));
  }
}
