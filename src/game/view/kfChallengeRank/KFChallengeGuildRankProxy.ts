import { net } from '@gen/net';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { measures } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { CommonKfRankVO, topOf } from './KfRankInfoVO';

const { kfGuildRankActivity } = net.CmdEnumActivityType;

/** The races of guilds of all towns. */
export class KFChallengeGuildRankProxy extends BaseProxy {
  static readonly NAME = 'KFChallengeGuildRankProxy';
  static readonly KFTypePerson = 1;
  static readonly KFTypePlayer = 2;
  static readonly kfGuildRankActivityConfigRef = 'kfGuildRankActivityConfigRef';
  static readonly kfGuildRankActivityRef = 'kfGuildRankActivityRef';
  static readonly kfGuildRankActivityRewardRef = 'kfGuildRankActivityRewardRef';
  static readonly kfGuildRankActivityGiftRef = 'kfGuildRankActivityGiftRef';
  static readonly kfGuildRankActivityMemberRewardRef = 'kfGuildRankActivityMemberRewardRef';
  static get re() {
    return proxy(KFChallengeGuildRankProxy);
  }

  override onRegister() {
    // Whoever has done nothing for his guild has no part in what it has reached.
    measures[kfGuildRankActivity] = (_, activityId) => {
      const standings = RaceProxy.re.getStandings(activityId);
      return standings?.isHelper ? (standings.myTeam?.score ?? 0) : 0;
    };
  }

  /** How the player's guild stands; nothing when it doesn't take part. */
  getCommonKfRankVO(activityId: string) {
    const team = RaceProxy.re.getStandings(activityId)?.myTeam;
    return team ? new CommonKfRankVO(team) : undefined;
  }

  /** The guild that leads. */
  getRankTop(activityId: string) {
    return topOf(RaceProxy.re.getStandings(activityId)?.teams ?? []);
  }

  getRPPathListItem(activityId: string) {
    return activityBadge(DynamicActivityProxy.re.getActivityVOById(activityId)!);
  }
}
