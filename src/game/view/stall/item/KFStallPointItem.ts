/*
 * Turns a place in the market of all towns into the shape that the common stall item draws, and
 * decides what a tap on it opens. `describe` gathers the figures and tucks the challenge's
 * arguments into `target`; `setData` of the parent draws them and hands the same object back to
 * `choose`.
 */
import { GlobalData } from '@/data/GlobalData';
import { GameUtil } from '@/game/view/common/GameUtil';
import { shortServerName } from '@/game/view/common/serverName';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFStallChallengeView, type StallTarget } from '../KFStallChallengeView';
import type { KFStallPointVO, KFStallVO } from '../KFStallMgr';
import { openOwnStall } from '../openStall';
import { KF_ARENA, pitchOf, stallIdOf } from '../stallRules';
import { type PitchVO, StallShopInfoItem } from './StallShopInfoItem';

interface PointVO extends PitchVO {
  target: StallTarget;
}

/** One of the places of a stall in the market of all towns. */
export class KFStallPointItem extends StallShopInfoItem {
  static describe(stallVo: KFStallVO, stallPointVO: KFStallPointVO): PointVO {
    const { index, playerId, playerName, playerPersonality, serverId, talents, showTime, endTime } = stallPointVO;
    // Guards count together: 300 of 500 and 100 of 500 make 400 / 1000 = 0.4. Without guards both
    // sums are 0, and the `|| 1` below makes that 0 and not NaN.
    const sum = (figure: 'hp' | 'maxHp') =>
      talents.reduce((total, one) => total + GameUtil.longToNumber(one[figure]), 0);
    return {
      pitch: pitchOf(stallIdOf(KF_ARENA, stallVo.refId, index))!,
      playerId,
      playerName,
      playerPersonality,
      note: shortServerName(serverId),
      life: sum('hp') / (sum('maxHp') || 1),
      isOwn: playerId === GlobalData.player.playerId,
      safeUntil: GameUtil.longToNumber(showTime),
      endTime: GameUtil.longToNumber(endTime),
      target: { stallVo, stallPointVO, rank: index },
    };
  }

  /**
   * Works only on what `describe` made, because a plain PitchVO carries no `target`.
   */
  protected override choose({ isOwn, target }: PointVO) {
    return isOwn ? openOwnStall(KF_ARENA) : ViewMgr.it.push(KFStallChallengeView, target);
  }
}
