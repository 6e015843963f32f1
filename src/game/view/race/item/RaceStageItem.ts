import { CmdCode } from '@gen/net';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { RaceVO } from '../RaceVO';
import { RankStageRewardProxy } from '../RankStageRewardProxy';

/** What there is for whoever has come so far in a race. */
export class RaceStageItem extends ClaimRow {
  setData({ ref, progress, state }: RaceVO['stages'][0], race: RaceVO) {
    this.width = 652;
    this.draw({
      title: `${race.caption}${race.write(ref.targetValue)}`,
      progress: `${race.write(progress)}/${race.write(ref.targetValue)}`,
      reward: ref.reward,
      state,
      claim: ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.RaceTakeStage);
        takeStage(race.info.activityId, ref.refId);
      },
    });
  }
}

export const takeStage = async (activityId: string, refId: number) =>
  showReward((await RankStageRewardProxy.re.sendTake(activityId, refId)).reward);
