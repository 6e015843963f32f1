/*
 * Fills a claim row with one stage of a race: the race describes it, the stage gives reward and
 * state, and a claim goes through takeStage.
 */
import { CmdCode } from '@gen/net';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { RaceVO } from '../RaceVO';
import { RankStageRewardProxy } from '../RankStageRewardProxy';

/** What there is for whoever has come so far in a race. */
export class RaceStageItem extends ClaimRow {
  setData(stage: RaceVO['stages'][0], race: RaceVO) {
    const { ref, state } = stage;
    this.width = 652;
    this.draw({
      ...race.describe(stage),
      reward: ref.reward,
      state,
      claim: ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.RaceTakeStage);
        takeStage(race.info.activityId, ref.refId);
      },
    });
  }
}

/**
 * Shows what the server's reply contains, not what the stage promised; if the request fails,
 * nothing is shown.
 */
export const takeStage = async (activityId: string, refId: number) =>
  showReward((await RankStageRewardProxy.re.sendTake(activityId, refId)).reward);
