import { net } from '@gen/net';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { KfRankInfoVO, topOf } from './KfRankInfoVO';

/** The races of people of all towns, and so of the towns. */
export class KFChallengeRankProxy extends BaseProxy {
  static readonly NAME = 'KFChallengeRankProxy';
  static readonly KFTypePerson = 1;
  static readonly KFTypeServer = 2;
  /** A town's name was tapped: its people are to be shown. */
  static readonly KFEventClickServerName = 'KFEventClickServerName';
  static readonly configRefName = 'kfRankActivityConfigRef';
  static readonly activityRefName = 'kfRankActivityRef';
  static get re() {
    return proxy(KFChallengeRankProxy);
  }

  private standingsOf(table: string, key: 'refId' | 'type', value: number) {
    const races = DynamicActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.kfRankActivity);
    const race = races.find(({ refs }) => (refs[table]?.[0] as Record<string, number> | undefined)?.[key] === value);
    return race && RaceProxy.re.getStandings(race.activityId);
  }

  /** By the row that configures the race; nothing before its standings are known. */
  getRankInfo(refId: number) {
    const standings = this.standingsOf(KFChallengeRankProxy.configRefName, 'refId', refId);
    return standings && new KfRankInfoVO(standings);
  }

  /** Who leads the race of that kind. */
  getRankTop(type: number) {
    return topOf(this.standingsOf(KFChallengeRankProxy.activityRefName, 'type', type)?.people ?? []);
  }

  getRPPathListItem(activityId: string) {
    return activityBadge(DynamicActivityProxy.re.getActivityVOById(activityId)!);
  }
}
