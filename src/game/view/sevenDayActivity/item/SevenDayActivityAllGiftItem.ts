import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { SevenDayActivityDyProxy } from '../SevenDayActivityDyProxy';

/** What so many points bring. */
export class SevenDayActivityAllGiftItem extends ClaimRow {
  setData({ activityId, ref, progress, state }: Goal) {
    const { refId, targetValue, reward } = ref;
    this.draw({
      title: Language.p648 + targetValue,
      progress: `(${progress}/${targetValue})`,
      reward,
      state,
      claim: async ({ target }) => {
        const { re } = SevenDayActivityDyProxy;
        BeMgr.it.bindCode(target, CmdCode.SevenDayActivityActiveReward);
        showReward((await re.sendCmdSevenDayActivityActiveRewardReqMsg(activityId, refId)).reward);
      },
    });
  }
}
