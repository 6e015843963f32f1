import { eOpenRefId } from '@/data/constants';
import { hasTarget } from '@/game/view/clothesTarget/clothesTargets';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { FuncForeshowProxy } from '@/game/view/funcForeshow/FuncForeshowProxy';
import { GuildFeastProxy } from '@/game/view/guildFeast/GuildFeastProxy';
import type { CityEntry } from './cityEntries';

/** Decides which entry icons the city shows. */
export class MainCityIconCustomChecker {
  static readonly it = new MainCityIconCustomChecker();

  /** What an icon needs besides its open function. */
  private readonly conditions: { [fnId: number]: (() => boolean) | undefined } = {
    [eOpenRefId.guildFeast]: () => GuildFeastProxy.re.isFeasting,
    [eOpenRefId.foreshow]: () => FuncForeshowProxy.re.news.length + FuncForeshowProxy.re.coming.length > 0,
    [eOpenRefId.clothesTarget]: hasTarget,
  };

  isShown({ fnId, exists }: CityEntry) {
    return exists && OpenMgr.it.checkOpenId(fnId) && (this.conditions[fnId]?.() ?? true);
  }
}
