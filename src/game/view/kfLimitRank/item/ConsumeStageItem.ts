/*
 * Draws one goal of a race as a claim row: the target as its title, the progress towards it and
 * the reward. A claim binds the pressed button to RaceTakeStage and then calls takeStage with the
 * activity and the goal's refId.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { takeStage } from '@/game/view/race/item/RaceStageItem';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ConsumeRace } from '../ConsumeRace';

/** What there is for so many points, whoever else has more. */
export class ConsumeStageItem extends ClaimRow {
  setData({ ref, progress, state, activityId }: ConsumeRace['stages'][0]) {
    this.draw({
      title: `${Language.p19}${MathUtil.brief(ref.targetValue)}`,
      progress: MathUtil.briefOf(progress, ref.targetValue),
      reward: ref.reward,
      state,
      claim: ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.RaceTakeStage);
        takeStage(activityId, ref.refId);
      },
    });
  }
}
